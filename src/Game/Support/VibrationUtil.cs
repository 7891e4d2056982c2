namespace Game.Support;

/// <summary>Lets the device vibrate where the player wants it.</summary>
public static class VibrationUtil
{
    private const long UsualLength = 400;

    public static void Vibrate(long milliseconds = UsualLength)
    {
        if (OptionInfo.I.UseVibration == 1) Device.Vibrate((int)milliseconds);
    }
}
