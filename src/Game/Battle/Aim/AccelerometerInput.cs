namespace Game.Battle;

/// <summary>
/// Turns the tilt of the device, or a finger on the drag pad, into a direction. While the string is drawn the tilt reached so far keeps the
/// sensitivity it had, so that the zoom does not make the aim jump. All filters take a new sample, and give degrees to the right and
/// upwards.
/// </summary>
[Filled]
public sealed partial class AccelerometerInput
{
    /// <summary>Degrees for the whole tilt.</summary>
    private static readonly Vec2 scale = new(150, 75);
    private static readonly Vec2 minAccelerationLimit = new(-0.5f, -0.3f), maxAccelerationLimit = new(0.5f, 0.5f);

    /// <summary>How far a tilt beyond the limit pushes the view upwards, and how much of that in a second.</summary>
    private const float MaxScroll = 0.2f, ScrollSpeed = 0.2f;

    /// <summary>Degrees from the level to which a drag can raise or lower the view.</summary>
    private const float Steepest = 80;

    /// <summary>The weight of a new sample.</summary>
    public float lowPassFilterFactor = 0.1f;

    private Vec2 sensitivity = Vec2.One, lockedSensitivity = Vec2.One;
    private Vec2 lastFilteredAcceleration, keyboardAcceleration, lockedAcceleration, dragged;
    private float scrolled;
    private double lastQueryTime;

    public Vec2 Sensitivity { get => sensitivity; set => KeepAim(ref sensitivity, value); }
    public Vec2 LockedSensitivity { get => lockedSensitivity; set => KeepAim(ref lockedSensitivity, value); }

    private Vec2 Tilt => lastFilteredAcceleration + keyboardAcceleration;

    /// <summary>The tilt at which the aim rests.</summary>
    private static Vec2 Balance => new(0, OptionInfo.I.AimBalance);

    private Vec2 LockedAim => Times(lockedAcceleration - Balance, lockedSensitivity) + Times(Tilt - lockedAcceleration, sensitivity);

    public void LockAcceleration() => KeepAim(ref lockedAcceleration, Tilt);
    public void UnlockAcceleration() => KeepAim(ref lockedAcceleration, Vec2.Zero);

    /// <summary>The first lesson begins with the aim a little beside the target.</summary>
    public void TutorialSetting() => keyboardAcceleration.X = 0.03f;

    public Vec2 GetFilteredAcceleration()
    {
        Sample();
        return Times(Clamp(Times(Tilt - Balance, sensitivity)), scale);
    }

    /// <summary>Holding the device beyond its limit moves the view on.</summary>
    public Vec2 GetFilteredAcceleration_Scroll()
    {
        var elapsed = Clock.Since(lastQueryTime) is <= 1 and var seconds ? seconds : 0;
        lastQueryTime = Clock.Now;
        Sample();
        var aim = Times(Tilt - Balance, sensitivity);
        var held = Clamp(aim);
        scrolled = Math.Clamp(scrolled + MathF.Sign(aim.Y - held.Y) * elapsed * ScrollSpeed, 0, MaxScroll);
        return Times(held + new Vec2(0, scrolled), scale);
    }

    public Vec2 GetFilteredAcceleration_Lock(bool isUpsideDown)
    {
        Sample();
        var way = new Vec2(1, isUpsideDown ? -1 : 1);
        var held = Clamp(Times(LockedAim, way));
        AimAt(Times(held, way));
        return Times(held, scale);
    }

    public Vec2 GetFilteredAcceleration_Joystick() => dragged;

    /// <summary>Sideways without end, but never over straight up or down: the land would stand on its head.</summary>
    public void SetCameraDrag(CameraDragUtil pad) => pad.OnMove += (x, y) =>
    {
        // A pitch that is read back lies between 0 and 360.
        var level = MathF.IEEERemainder(AimSpace.I.LocalRotation.X, 360);
        dragged = new(dragged.X + x, Math.Clamp(dragged.Y + y, level - Steepest, level + Steepest));
    };

    /// <summary>To the side and forwards: 1 for an axis that points straight down, 0 for a level one; even in the angle.</summary>
    public static Vec2 ReadDevice() => new(Ratio(Input.Tilt.X), Ratio(Input.Tilt.Z));

    private void Sample() => lastFilteredAcceleration = Vec2.Lerp(lastFilteredAcceleration, ReadDevice(), lowPassFilterFactor);

    private static float Ratio(float axis) => Maths.Lerp(1, -1, MathF.Acos(Math.Clamp(axis, -1, 1)) / MathF.PI);

    private static Vec2 Clamp(Vec2 aim) =>
        new(Math.Clamp(aim.X, minAccelerationLimit.X, maxAccelerationLimit.X),
            Math.Clamp(aim.Y, minAccelerationLimit.Y, maxAccelerationLimit.Y));

    private static Vec2 Times(Vec2 a, Vec2 b) => new(a.X * b.X, a.Y * b.Y);
}
