namespace Game.Tests.Support;

public sealed class FrameCheckTests : GameTest
{
    /// <param name="pause">Seconds that one frame takes after three readings, as when the window was away.</param>
    [Theory, InlineData(24, 0, 0, true), InlineData(26, 0, 0, false), InlineData(26, 4, 0, true), InlineData(30, 0, 5, false)]
    public void A_device_that_is_too_slow_gets_the_low_settings_and_keeps_them(int rate, int stall, float pause, bool isLowered)
    {
        OptionInfo.I.Quality = 2;
        OptionInfo.I.Save(false, false);
        var check = FPSCheck.I;
        check.StartCheck(10);
        check.StartCheck(1000);
        var now = 100.0;
        for (var reading = 0; check.IsCheck && reading < 100; reading++)
        {
            var frames = reading == 5 && stall > 0 ? stall : rate;
            // A whole reading's worth of frames, which are half a second's.
            for (var i = 0; i < frames / 2; i++) check.Count((float)(now += 1.0 / frames));
            if (reading == 3) now += pause;
        }
        Assert.False(check.IsCheck);
        Assert.Equal(isLowered, OptionInfo.I.IsLowRender);
        OptionInfo.ReleaseInstance();
        Assert.Equal(isLowered ? 0 : 2, OptionInfo.I.Quality);
    }
}
