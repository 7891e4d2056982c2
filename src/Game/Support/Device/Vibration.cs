namespace Game.Support;

/// <summary>A device's motor. Lengths are milliseconds.</summary>
public interface IMotor
{
    /// <param name="pattern">Rest and run in turn, beginning with a rest.</param>
    /// <param name="repeat">Where in the pattern it begins again at the end; -1: it does not.</param>
    void Vibrate(long[] pattern, int repeat);
    void Cancel();
}

/// <summary>The way to the motor. The game asks through <see cref="VibrationUtil"/>, which knows what the player wants.</summary>
public static class Vibration
{
    private const long UsualLength = 400;

    private static IMotor? vibrator;

    /// <param name="motor">A desktop has none, and nothing happens.</param>
    public static void Init(IMotor? motor = null) => vibrator = motor;

    public static bool HasVibrator() => vibrator is not null;
    public static void Vibrate(long milliseconds = UsualLength) => Vibrate([0, milliseconds], -1);
    public static void Vibrate(long[] pattern, int repeat) => vibrator?.Vibrate(pattern, repeat);
    public static void Cancel() => vibrator?.Cancel();
}
