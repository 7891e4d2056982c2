namespace Game.Battle;

/// <summary>
/// Something that flies at a target: an arrow, or what a monster throws. It follows its path once a frame, tells when it lands, and sticks
/// in what it hit or falls to the ground.
/// </summary>
public sealed partial class CommonArrow : Component
{
    private const float ReachFrom = 0.99f, ReachTo = 1.1f;

    /// <summary>Nearer to the player's own eye an arrow would be a dark slab across the picture.</summary>
    private const float EyeRoom = 3;

    /// <summary>Whoever waits for a landing hears of it by then, whatever the arrow does.</summary>
    private const float LimitSendTime = 3;

    // What the template has of it.
    public Transform OriginTransform;
    public Trail? tr;
    public Particles? ps;
    public MeshRenderer[] meshRenderer = [];
    public HitShaderEffectProperty? hitShaderProperty;
    public ArrowHitAnim? arrowHitAnim;
    public ArrowTrail? trailControl;
    public EffectSoundPlayer? soundPlayer;

    private ArrowFlyingPath path = null!;
    private Vec3 currentPosition;
    /// <summary>Without the slope of its arc, which comes on top in every step.</summary>
    private Quat straight;
    private float frac, sendArrivedTime, length;
    private bool isReached, alreadySendArrived;

    private enum PathKeyLocation { Flying, ReachTarget, Falling, EndFalling }

    public int Id { get; private set; }
    public ArrowShooterInfo? ShooterInfo { get; private set; }
    public ArrowTargetInfo? TargetInfo { get; private set; }
    public c_BattleFiredSkill? FiredSkill { get; set; }
    public bool Flying { get; set; }

    /// <summary>Where a shot that misses flies; moves with the one it was meant for.</summary>
    public Transform? MissedAimObject { get; private set; }

    private bool IsMiss => TargetInfo!.HitPointResult.IsMissed();

    /// <summary>Turns a part of the way to a point.</summary>
    public static void LookAtLerp(Transform transform, Vec3 point, Vec3 up, float ratio) =>
        transform.Rotation = Quat.Slerp(transform.Rotation, Quat.Look(point - transform.Position, up), ratio);

    /// <summary>Gets ready for a flight from where it is now.</summary>
    public void Init(int id, ArrowShooterInfo shooter, ArrowTargetInfo target, c_BattleFiredSkill firedSkill, ArrowFlyingPath flyingPath)
    {
        Id = id;
        ShooterInfo = shooter;
        TargetInfo = target;
        FiredSkill = firedSkill;
        path = flyingPath;
        isReached = false;
        alreadySendArrived = false;
        sendArrivedTime = 0;
        frac = 0;
        MissedAimObject = ArrowManager.TryToCreateMissedAimObject(target);
        OriginTransform.LocalScale = Vec3.One;
        (currentPosition, straight) = (OriginTransform.Position, OriginTransform.Rotation);
        length = meshRenderer.FirstOrDefault().OrNull()?.Mesh.OrNull()?.Bounds.Size.Z ?? 0;
        if (trailControl)
        {
            var isFarShot = Cache.Room.BattleMode == BattleMode.DType;
            trailControl.Activate(true);
            trailControl.SetWidth(isFarShot ? 0.03f : 0.01f, isFarShot ? 0.3f : 0.1f);
        }
        AddTrailPoint();
    }

    /// <summary>One step of the flight: once at the launch, then with every frame.</summary>
    public void UpdateArrowTransform()
    {
        TellWhenOverdue();
        if (!Flying || !Owner.InScene || Cache.Room.isEnd || GamePauseControl.IsPaused) return;
        if (ShooterInfo is not { } shooter || !shooter.ShooterObject || TargetPoint is not { } target) return;

        var launch = shooter.ShooterObject.Transform.Position + shooter.LocalOriginPos;
        var distance = Vec3.Distance(launch, target);
        var way = (target - launch).Normalised * (distance * path.GetLastKeyTimeFrame().Time);
        var location = Move(launch, way, out var position);
        OriginTransform.Position = position;
        if (TargetInfo!.ListTargetPlayer is [TheHumanHud]
            && Vec3.Distance(position, Camera.Main!.Transform.Position) < EyeRoom) ShowMeshes(false);
        AddTrailPoint();
        var ahead = IsMiss && location != PathKeyLocation.Flying
            ? launch + way + Vec3.Up * (distance * path.GetLastKeyTimeFrame().Value)
            : launch + way * distance;
        OriginTransform.Rotation = straight;
        LookAtLerp(OriginTransform, ahead, shooter.WorldUp, Math.Min(Clock.FrameTime * 30, 1));
        straight = OriginTransform.Rotation;
        var euler = OriginTransform.Euler;
        OriginTransform.Euler = new(euler.X - path.GetCurveAngle(), euler.Y, euler.Z);

        if (location != PathKeyLocation.Flying && !isReached)
        {
            isReached = true;
            Land(way.Normalised);
        }
        // Whoever heard of the landing may have ended the battle, and the arrow with it.
        if (!Flying) return;
        if (!IsMiss && isReached) Stick();
        else if (location == PathKeyLocation.EndFalling)
        {
            SoundController.I.playOneShot("Effect_Battle", "Hit_Ground", 0, OriginTransform.Position);
            EndFlying(Remove);
        }
    }

    /// <summary>Tells of the landing, once in a flight.</summary>
    public void NotifyArrowArrived(Vec3 hitPosition, ColorVal4? hitColour, Vec3 hitDirection)
    {
        if (alreadySendArrived || TargetInfo is not { } target || FiredSkill is not { } skill) return;
        var fired = target.FiredSkillList.Find(row => row.skillInstanceId == skill.skillInstanceId);
        target.OnArrowArrived?.Invoke(fired!, target, hitPosition, Id, hitColour, hitDirection, ShooterInfo!.ShooterType);
        alreadySendArrived = true;
    }

    /// <summary>Forgets its flight before it rests; its trail comes back from the field.</summary>
    public void ResetData()
    {
        StopAll();
        if (MissedAimObject) MissedAimObject.Owner.Destroy();
        if (TargetInfo?.Anchor is var anchor && anchor) anchor.Owner.Destroy();
        Id = 0;
        ShooterInfo = null;
        TargetInfo = null;
        FiredSkill = null;
        MissedAimObject = null;
        Flying = false;
        TakeTrailHome();
        ShowParts(true);
        if (arrowHitAnim) arrowHitAnim.Reset();
    }

    public void StopAll()
    {
        StopRoutines();
        if (trailControl) trailControl.StopRoutines();
    }

    protected override void OnLateFrame() => UpdateArrowTransform();

    private Vec3? TargetPoint
    {
        get
        {
            if (IsMiss) return MissedAimObject ? MissedAimObject.Position : null;
            if (!TargetInfo!.CharColliderTransform) return null;
            var followed = Cache.Room.BattleMode is BattleMode.PvP or BattleMode.BType
                ? TargetInfo.CharColliderTransform
                : TargetInfo.CharAnimationColliderTransform;
            return followed ? followed.Position + TargetInfo.TargetOffsetPos : null;
        }
    }

    private void TellWhenOverdue()
    {
        if (!Flying || alreadySendArrived) return;
        sendArrivedTime += Clock.FrameTime;
        if (sendArrivedTime >= LimitSendTime) NotifyArrowArrived(OriginTransform.Position, null, Vec3.Zero);
    }

    private PathKeyLocation Move(Vec3 launch, Vec3 way, out Vec3 position)
    {
        var end = launch + way;
        var step = path.GetFlyingSpeed() * Clock.FrameTime;
        if (ArrowManager.I.DynamicPathUpdateOn)
        {
            currentPosition = Vec3.MoveTowards(launch, end, frac);
            frac += step;
        }
        else currentPosition = Vec3.MoveTowards(currentPosition, end, step);
        position = path.GetCurrentPathPosition(launch, end, currentPosition, out var x);
        if (!IsMiss && x >= 1) return PathKeyLocation.ReachTarget;
        return x < ReachFrom ? PathKeyLocation.Flying
            : x <= ReachTo ? PathKeyLocation.ReachTarget
            : x < path.GetLastKeyTimeFrame().Time ? PathKeyLocation.Falling
            : PathKeyLocation.EndFalling;
    }

    /// <summary>A landing that could not be shown must not keep the arrow in the air.</summary>
    private void Land(Vec3 direction)
    {
        var isMiss = IsMiss;
        if (isMiss && TargetInfo!.TargetPlayer is TheHumanHud) SoundController.I.playOneShot("Effect_Battle", "Arrow_Pass", 0);
        else if (isMiss) SoundController.I.playOneShot("Effect_Battle", "Miss", 0, OriginTransform.Position);
        try
        {
            NotifyArrowArrived(
                OriginTransform.Position, isMiss ? null : hitShaderProperty.OrNull()?.HitRimColor, isMiss ? Vec3.Zero : direction);
        }
        catch (Exception e)
        {
            EngineLog.Write(e, "a landed arrow");
        }
    }

    private void AddTrailPoint()
    {
        if (trailControl && trailControl.IsActive)
            trailControl.AddPathPoint(BattleField.I.Agent.Transform.ToLocal(OriginTransform.Position));
    }

    private void TakeTrailHome()
    {
        if (!trailControl || trailControl.Transform.Parent == Transform) return;
        trailControl.Transform.MoveUnder(Transform, false);
        (trailControl.Transform.LocalScale, trailControl.Owner.IsActive) = (Vec3.One, false);
    }
}
