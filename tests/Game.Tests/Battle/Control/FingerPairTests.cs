namespace Game.Tests.Battle.Control;

public sealed class FingerPairTests : GameTest
{
    [Fact]
    public void Two_fingers_are_told_from_one()
    {
        Input.AimStart = new(0.5f, 0.25f);
        Host.HoldButton(true);
        Host.Run();
        Assert.False(WorkaroundUtil.IsRemoteTouchBegan());
        Host.Steer(new(5, 0));
        Host.Run();
        Assert.Equal((true, false), (WorkaroundUtil.IsRemoteTouchBegan(), WorkaroundUtil.IsRemoteTouchEnded()));
        Host.HoldButton(false);
        Host.Run();
        Assert.Equal((false, true), (WorkaroundUtil.IsRemoteTouchBegan(), WorkaroundUtil.IsRemoteTouchEnded()));
        Host.EndSteering();
        Host.Run(2);
        Assert.False(WorkaroundUtil.IsRemoteTouchEnded());
    }
}
