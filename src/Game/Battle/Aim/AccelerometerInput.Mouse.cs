namespace Game.Battle;

/// <summary>
/// A hand feels how it holds a phone; a mouse has no such place. So wherever the same tilt would come to mean another direction (the zoom
/// ends, a buff slows the hand, the mouse is pushed against a limit), the tilt is moved and the aim stays.
/// </summary>
public sealed partial class AccelerometerInput
{
    /// <summary>A whole lean is half a right angle.</summary>
    private const float LeanPerTilt = 2;

    /// <summary>Straight ahead, wherever the last battle has left the mouse.</summary>
    public void Centre()
    {
        Input.Lean = Vec2.Zero;
        lastFilteredAcceleration = ReadDevice();
        AimAt(Vec2.Zero);
    }

    private void KeepAim(ref Vec2 setting, Vec2 value)
    {
        var aim = LockedAim;
        setting = value;
        AimAt(aim);
    }

    private void AimAt(Vec2 aim)
    {
        var missing = aim - LockedAim;
        var by = new Vec2(sensitivity.X == 0 ? 0 : missing.X / sensitivity.X, sensitivity.Y == 0 ? 0 : missing.Y / sensitivity.Y);
        lastFilteredAcceleration += by;
        Input.Lean += by * LeanPerTilt;
    }
}
