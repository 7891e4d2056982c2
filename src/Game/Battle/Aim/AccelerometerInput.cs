/// <summary>
/// Turns the tilt of the device, or a finger on the drag pad, into a direction. While the string is drawn the tilt reached so far keeps the
/// sensitivity it had, so that the zoom does not make the aim jump.
/// </summary>
public sealed class AccelerometerInput
{
    /// <summary>The weight of a new sample.</summary>
    private const float lowPassFilterFactor = 0.1f;

    /// <summary>Degrees for the whole tilt.</summary>
    private static readonly Vec2 scale = new(150, 75);
    private static readonly Vec2 minAccelerationLimit = new(-0.5f, -0.3f);
    private static readonly Vec2 maxAccelerationLimit = new(0.5f, 0.5f);

    private Vec3 lastFilteredAcceleration;
    private Vec2 lockedAcceleration;
    private Vec2 dragged;

    public Vec2 Sensitivity { get; set; } = Vec2.One;
    public Vec2 LockedSensitivity { get; set; } = Vec2.One;

    private Vec2 Tilt => new(lastFilteredAcceleration.X, lastFilteredAcceleration.Z);

    public void LockAcceleration() => lockedAcceleration = Tilt;
    public void UnlockAcceleration() => lockedAcceleration = Vec2.Zero;

    /// <summary>Degrees to the right and upwards. Takes a new sample: once a step.</summary>
    public Vec2 GetFilteredAcceleration_Lock(bool isUpsideDown)
    {
        var device = Input.Tilt;
        lastFilteredAcceleration = Vec3.Lerp(lastFilteredAcceleration, new(Ratio(device.X), Ratio(device.Y), Ratio(device.Z)), lowPassFilterFactor);
        var (tilt, balance) = (Tilt, OptionInfo.I.AimBalance);
        var x = lockedAcceleration.X * LockedSensitivity.X + (tilt.X - lockedAcceleration.X) * Sensitivity.X;
        var y = (lockedAcceleration.Y - balance) * LockedSensitivity.Y + (tilt.Y - lockedAcceleration.Y) * Sensitivity.Y;
        if (isUpsideDown) y = -y;
        return new(
            Math.Clamp(x, minAccelerationLimit.X, maxAccelerationLimit.X) * scale.X,
            Math.Clamp(y, minAccelerationLimit.Y, maxAccelerationLimit.Y) * scale.Y);
    }

    public Vec2 GetFilteredAcceleration_Joystick() => dragged;

    public void SetCameraDrag(CameraDragUtil pad) => pad.OnMove += (x, y) => dragged += new Vec2(x, y);

    /// <summary>1 for an axis that points straight down, 0 for a level one; even in the angle.</summary>
    private static float Ratio(float axis) => Maths.Lerp(1, -1, MathF.Acos(Math.Clamp(axis, -1, 1)) / MathF.PI);
}
