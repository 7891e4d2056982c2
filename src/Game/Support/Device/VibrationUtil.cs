namespace Game.Support;

/// <summary>Lets the device vibrate where the player wants it.</summary>
public static class VibrationUtil
{
    private static bool IsWanted => OptionInfo.I.UseVibration == 1;

    public static void Vibrate()
    {
        if (IsWanted) Vibration.Vibrate();
    }

    public static void Vibrate(long milliseconds)
    {
        if (IsWanted) Vibration.Vibrate(milliseconds);
    }

    public static void Vibrate(long[] pattern, int repeat)
    {
        if (IsWanted) Vibration.Vibrate(pattern, repeat);
    }
}
