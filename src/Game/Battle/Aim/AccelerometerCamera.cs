/// <summary>Turns the view as the hand moves: by the tilt of the device, or by a finger on the drag pad.</summary>
public sealed class AccelerometerCamera : ComponentSingleton<AccelerometerCamera>, CooperativeTransformModifier.IModifier
{
    /// <summary>Seconds in which a changed weapon or buff takes effect.</summary>
    private const float TransitionSeconds = 0.5f;

    private const float JoystickStaticSpeed = 0.8f;

    private readonly ExclusiveRoutine transition = new();
    private Settings settings = new(Vec2.One, Vec2.One, Vec2.One);
    private Vec2 target, reached;
    private float gyroSpeed;
    private bool upDownReverse, leftRightReverse;
    private AccelerationMode mode;

    public enum AccelerationMode { Lock, Joystick, Death }

    public AccelerometerInput AccInput { get; } = new();

    public bool IsActive => true;
    public Vec3 LocalPosition => Vec3.Zero;
    public Vec3 LocalRotation => new(reached.X, reached.Y, 0);

    /// <summary>How far the aim goes with and without zoom, and how fast it follows.</summary>
    private readonly record struct Settings(Vec2 MinZoomSensitivity, Vec2 MaxZoomSensitivity, Vec2 Speed)
    {
        public static Settings Lerp(Settings a, Settings b, float share) => new(
            Vec2.Lerp(a.MinZoomSensitivity, b.MinZoomSensitivity, share),
            Vec2.Lerp(a.MaxZoomSensitivity, b.MaxZoomSensitivity, share),
            Vec2.Lerp(a.Speed, b.Speed, share));
    }

    public void SetAccelerationMode(AccelerationMode asked) => mode = asked;

    /// <summary>0 without zoom, 1 for all of it.</summary>
    public void SetZoomRatio(float ratio) =>
        AccInput.Sensitivity = Vec2.Lerp(settings.MinZoomSensitivity, settings.MaxZoomSensitivity, ratio);

    public void SmoothSettingTransition(c_BattlePlayerStatus playerStatus)
    {
        upDownReverse = OptionInfo.I.ReverseUpDown == 1;
        leftRightReverse = OptionInfo.I.ReverseLeftRight == 1;
        transition.Start(this, Change(new(
            new Vec2(playerStatus.gyroSensMinZoomX, playerStatus.gyroSensMinZoomY) / 1000,
            new Vec2(playerStatus.gyroSensMaxZoomX, playerStatus.gyroSensMaxZoomY) / 1000,
            new Vec2(playerStatus.aimAccelerationX, playerStatus.aimAccelerationY) / 1000)));
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        if (isAwakeDestroy) return;
        gyroSpeed = OptionInfo.I.GyroSpeed;
        mode = OptionInfo.I.Mode == 2 ? AccelerationMode.Joystick : AccelerationMode.Lock;
    }

    protected override void OnFixedStep()
    {
        target = mode switch
        {
            AccelerationMode.Lock => AccInput.GetFilteredAcceleration_Lock(upDownReverse),
            AccelerationMode.Joystick => AccInput.GetFilteredAcceleration_Joystick(),
            _ => Vec2.Zero,
        };
        if (mode == AccelerationMode.Lock && leftRightReverse) target.X = -target.X;
    }

    protected override void OnFrame()
    {
        var isDragged = CameraDragUtil.ExistInstance() && CameraDragUtil.I.isDrag;
        var share = isDragged ? new(JoystickStaticSpeed, JoystickStaticSpeed) : settings.Speed * (gyroSpeed * Clock.FrameTime);
        reached = new(Maths.Lerp(reached.X, -target.Y, share.Y), Maths.Lerp(reached.Y, target.X, share.X));
    }

    private IEnumerator Change(Settings next)
    {
        var from = settings;
        for (float passed = 0; passed < TransitionSeconds;)
        {
            yield return null;
            passed += Clock.FrameTime;
            settings = Settings.Lerp(from, next, passed / TransitionSeconds);
            SetZoomRatio(0);
            AccInput.LockedSensitivity = settings.MinZoomSensitivity;
        }
    }
}
