namespace Game.Battle;

/// <summary>Where the player looks by himself: towards the opponent, and after a defeat at whoever has won.</summary>
public sealed class AimSpace : ComponentSingleton<AimSpace>, CooperativeTransformModifier.IModifier
{
    /// <summary>The winner stands a little beside the middle of the picture.</summary>
    private const float YAngleOffset = -10;

    /// <summary>Follow the target's height.</summary>
    public bool VerticalTargetTraking = true;

    private bool bDeath;
    private float defeatPitch;

    /// <summary>The view point of the opponent.</summary>
    public Transform? TargetTr { get; set; }
    /// <summary>Degrees: pitch and yaw.</summary>
    public Vec2 BaseAngle { get; set; }

    public bool IsActive => true;
    public Vec3 LocalPosition => Vec3.Zero;
    public Vec3 LocalRotation { get; private set; }

    public void SetDeath(bool isDead)
    {
        bDeath = isDead;
        if (!isDead) return;
        AccelerometerCamera.I.SetAccelerationMode(AccelerometerCamera.AccelerationMode.Death);
        var look = DrawCustomSetting.CameraFov;
        (float View, float Pitch)? seen = Cache.Status.CurrentBattleMode switch
        {
            BattleMode.BType => (look.BTypeFov, look.BOffsetY),
            BattleMode.CType => (look.CTypeFov, look.COffsetY),
            BattleMode.DType => (look.DTypeFov, look.DOffsetY),
            _ => null,
        };
        if (seen is { } settled) (MainCamera.I.camera.FieldOfView, defeatPitch) = settled;
    }

    protected override void OnFrame()
    {
        if (TargetTr == null) return;
        if (bDeath) LookAtWinner();
        else if (VerticalTargetTraking) LookAtHeight(TargetTr.Position);
    }

    private void LookAtWinner()
    {
        if (PlayerManager.I.AnyEnemy?.Creature is var winner && winner == null) return;
        var way = winner.Transform.Position - Transform.Position;
        LocalRotation = new(defeatPitch, Relative(way with { Y = 0 }).Y + YAngleOffset, 0);
    }

    private void LookAtHeight(Vec3 target)
    {
        var way = target - Transform.Position;
        var pitch = Relative(new(0, way.Y, MathF.Sqrt(way.X * way.X + way.Z * way.Z))).X;
        LocalRotation = new(pitch + BaseAngle.X, BaseAngle.Y, 0);
    }

    private Vec3 Relative(Vec3 direction)
    {
        var turn = Quat.Look(direction.Normalised);
        return (Transform.Parent is var parent && parent ? parent.Rotation.Inverse * turn : turn).Euler;
    }
}
