namespace Game.Battle;

/// <summary>Turns the view as the hand moves: by the tilt of the device, or by a finger on the drag pad.</summary>
public sealed class AccelerometerCamera : ComponentSingleton<AccelerometerCamera>, CooperativeTransformModifier.IModifier
{
    /// <summary>Seconds in which a changed weapon or buff takes effect.</summary>
    private const float TransitionSeconds = 0.5f;

    /// <summary>The share of the way that the view follows a dragging finger in each frame.</summary>
    private const float JoystickStaticSpeed = 0.8f;

    private static readonly Vec3 thirdCameraPlace = new(35, 25, 0);

    public Mode mode;
    public AccelerometerInput AccInput = new();

    private readonly ExclusiveRoutine transition = new();
    private Settings settings = new(Vec2.One, Vec2.One, Vec2.One);
    /// <summary>Degrees: to the right and upwards; pitch and yaw.</summary>
    private Vec2 lastAcceleration, lastRotation;
    private Vec2 speed;
    private float GyroStaticSpeed, zoomRatio;
    private bool upDownReverse, leftRightReverse;

    /// <summary>What the zoom takes away: how far the aim goes, or how fast it follows.</summary>
    public enum Mode { DynamicSensitivity, DynamicSpeed }

    public enum AccelerationMode { Default, Scroll, Lock, Joystick, Death }

    public AccelerationMode GetAccelerationMode { get; private set; } = AccelerationMode.Lock;

    public bool IsActive => true;
    public Vec3 LocalPosition => BattleField.ExistInstance() && BattleField.I.IsThirdCamera ? thirdCameraPlace : Vec3.Zero;
    public Vec3 LocalRotation => lastRotation;

    /// <summary>How far the aim goes without zoom and with it, and how fast it follows.</summary>
    public readonly record struct Settings(Vec2 MinZoomSensitivity, Vec2 MaxZoomSensitivity, Vec2 MinZoomSpeed)
    {
        public Vec2 MaxZoomSpeed => new(
            MinZoomSpeed.X * Share(MaxZoomSensitivity.X, MinZoomSensitivity.X),
            MinZoomSpeed.Y * Share(MaxZoomSensitivity.Y, MinZoomSensitivity.Y));

        public static Settings Lerp(Settings a, Settings b, float share) => new(
            Vec2.Lerp(a.MinZoomSensitivity, b.MinZoomSensitivity, share),
            Vec2.Lerp(a.MaxZoomSensitivity, b.MaxZoomSensitivity, share),
            Vec2.Lerp(a.MinZoomSpeed, b.MinZoomSpeed, share));

        private static float Share(float part, float whole) => whole == 0 ? 1 : part / whole;
    }

    /// <summary>What a developer sets holds until the next blow or buff.</summary>
    public Settings Sensitivity
    {
        get => settings;
        set
        {
            transition.Stop();
            Take(value);
        }
    }

    public void SetAccelerationMode(AccelerationMode asked) => GetAccelerationMode = asked;
    public void SetGyorSpeed() => GyroStaticSpeed = OptionInfo.I.GyroSpeed;
    public void SetGyroUpDownReverse(bool isReversed) => upDownReverse = isReversed;
    public void SetGyroLeftRightReverse(bool isReversed) => leftRightReverse = isReversed;

    /// <summary>0 without zoom, 1 for all of it.</summary>
    public void SetZoomRatio(float ratio)
    {
        zoomRatio = ratio;
        var slows = mode == Mode.DynamicSpeed;
        AccInput.Sensitivity = Vec2.Lerp(settings.MinZoomSensitivity, settings.MaxZoomSensitivity, slows ? 0 : ratio);
        speed = Vec2.Lerp(settings.MinZoomSpeed, settings.MaxZoomSpeed, slows ? ratio : 0);
    }

    public void SmoothSettingTransition(c_BattlePlayerStatus playerStatus)
    {
        SetGyroUpDownReverse(OptionInfo.I.ReverseUpDown == 1);
        SetGyroLeftRightReverse(OptionInfo.I.ReverseLeftRight == 1);
        transition.Start(this, Change(new(
            new Vec2(playerStatus.gyroSensMinZoomX, playerStatus.gyroSensMinZoomY) / 1000,
            new Vec2(playerStatus.gyroSensMaxZoomX, playerStatus.gyroSensMaxZoomY) / 1000,
            new Vec2(playerStatus.aimAccelerationX, playerStatus.aimAccelerationY) / 1000)));
    }

    /// <summary>The first lesson begins with the aim beside the target.</summary>
    public void TutorialSetting()
    {
        (lastAcceleration, lastRotation) = (new(10, 0), new(0, 10));
        AccInput.TutorialSetting();
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        if (isAwakeDestroy) return;
        SetGyorSpeed();
        if (BattleTutorial.I.AimsByDragging) SetAccelerationMode(AccelerationMode.Joystick);
        AccInput.Centre();
    }

    protected override void OnFixedStep()
    {
        if (ReplayManager.I.IsReplayMode) return;
        lastAcceleration = GetAccelerationMode switch
        {
            AccelerationMode.Default => AccInput.GetFilteredAcceleration(),
            AccelerationMode.Scroll => AccInput.GetFilteredAcceleration_Scroll(),
            AccelerationMode.Lock => AccInput.GetFilteredAcceleration_Lock(upDownReverse),
            AccelerationMode.Joystick => AccInput.GetFilteredAcceleration_Joystick(),
            _ => Vec2.Zero,
        };
        if (GetAccelerationMode == AccelerationMode.Lock && leftRightReverse) lastAcceleration.X = -lastAcceleration.X;
    }

    protected override void OnFrame()
    {
        if (BattleTutorial.I.StopCameraMove) return;
        var isDragged = CameraDragUtil.ExistInstance() && CameraDragUtil.I.isDrag;
        var share = isDragged ? new(JoystickStaticSpeed, JoystickStaticSpeed) : speed * (GyroStaticSpeed * Clock.FrameTime);
        lastRotation = new(
            Maths.Lerp(lastRotation.X, -lastAcceleration.Y, share.Y), Maths.Lerp(lastRotation.Y, lastAcceleration.X, share.X));
    }

    /// <summary>Every blow begins one, also at full draw: the zoom keeps its share.</summary>
    private IEnumerator Change(Settings next)
    {
        var from = settings;
        for (float passed = 0; passed < TransitionSeconds;)
        {
            yield return null;
            passed += Clock.FrameTime;
            Take(Settings.Lerp(from, next, passed / TransitionSeconds));
        }
    }

    private void Take(Settings next)
    {
        settings = next;
        SetZoomRatio(zoomRatio);
        AccInput.LockedSensitivity = settings.MinZoomSensitivity;
    }
}
