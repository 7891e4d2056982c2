/// <summary>Lets the device vibrate where the player wants it.</summary>
public static partial class VibrationUtil
{
    /// <param name="pattern">Milliseconds; none for the device's own length. With several, pauses and vibrations take turns.</param>
    public static void Vibrate(params long[] pattern)
    {
        if (OptionInfo.I.UseVibration == 1) Run(pattern);
    }

    /// <summary>Written for devices that can; a desktop cannot.</summary>
    static partial void Run(long[] pattern);
}
