namespace Game.Support;

/// <summary>A motor that a plug-in brings, beside the device's own of <see cref="Vibration"/>. Without one nothing happens.</summary>
public sealed class Vibrator(IMotor? plugIn = null) : IDisposable
{
    private IMotor? motor;

    public bool isInitialized { get; private set; }

    public void Init() => (motor, isInitialized) = (plugIn, true);
    public void Vibrate(long milliseconds) => VibratePattern([0, milliseconds], -1);
    public void VibratePattern(long[] pattern, int repeat) => motor?.Vibrate(pattern, repeat);
    public void Cancel() => motor?.Cancel();
    public void Dispose() => motor = null;
}
