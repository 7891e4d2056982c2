namespace Game.Battle;

/// <summary>The mark that a large monster shows while it winds up: enough hits on it break the skill off.</summary>
public sealed class PlayerPveSkillCancelPoint : Component
{
    private const string Effect = "FX_Cancel";

    /// <summary>Its collider is a child of the object that is shown.</summary>
    public MonsterColliderData? SkillCancelPointData;

    private readonly ExclusiveRoutine moving = new();
    private MarkEffect? effect;
    /// <summary>The bone that it came from, while it is detached.</summary>
    private Transform? home;
    private Vec3 firstPosition;
    /// <summary>While it swings: between which places, and where it is now.</summary>
    private Vec3 centre, swungFrom, swungTo;
    private int skillId;

    /// <summary>None while it is closed.</summary>
    public SceneObject? ActiveSkillCancelPointGO { get; private set; }
    public SceneObject? ActiveSkillCancelColliderObj => GetPveSkillCancelPointCollider().OrNull()?.Owner;

    private Transform? Point => GetPveSkillCancelPointCollider().OrNull()?.Transform.Parent;

    public Collider? GetPveSkillCancelPointCollider() => SkillCancelPointData?.Collider;

    public void PreLoadFx() => MarkEffect.Preload(Effect, this);

    /// <exception cref="Orin2ClientException">The template names no mark.</exception>
    public void CreateSkillCancelPoint(int skillid)
    {
        if (Point is var point && !point) throw new Orin2ClientException("SkillCancelPointData is null");
        skillId = skillid;
        ClearSkillCancelPoint();
        (ActiveSkillCancelPointGO = point.Owner).IsActive = true;
        effect = MarkEffect.Show(Effect, this, SkillCancelPointData!.Collider);
        StartMovingPoint();
    }

    public void ClearSkillCancelPoint()
    {
        ActiveSkillCancelPointGO.OrNull()?.IsActive = false;
        effect.OrNull()?.Hide();
        (ActiveSkillCancelPointGO, effect) = (null, null);
        moving.Stop();
    }

    /// <summary>It stays where it is, or goes on swinging there, whatever the body does from now on.</summary>
    public void DetachPoint(Transform parent)
    {
        if (Point is var point && !point) return;
        var before = point.Parent!;
        if (!home) home = before;
        point.MoveUnder(parent, true);
        (point.LocalRotation, swungTo) = (Quat.None, point.LocalPosition);
        (centre, swungFrom) = (Here(centre), Here(swungFrom));

        Vec3 Here(Vec3 place) => parent.ToLocal(before.ToWorld(place));
    }

    public void AttachPoint()
    {
        moving.Stop();
        if (!home || Point is var point && !point) return;
        point.MoveUnder(home, true);
        (point.LocalPosition, point.LocalRotation, home) = (firstPosition, Quat.None, null);
    }

    /// <summary>Swings the open mark to and fro until it closes, if its skill's row says so.</summary>
    public void StartMovingPoint() => moving.Start(this, DoMovingPoint());

    protected override void OnCreated()
    {
        if (Point is var point && !point) return;
        (point.Owner.IsActive, firstPosition, point.LocalRotation) = (false, point.LocalPosition, Quat.None);
    }

    /// <summary>Every frame poses the body anew, and the mark with it.</summary>
    protected override void OnLateFrame()
    {
        if (!moving.Running) return;
        Point!.LocalPosition = swungTo;
        // It was placed above the mark as the pose has it.
        if (WorldUI.CanGetInstance()) WorldUI.I.PlaceCount();
    }

    private IEnumerator DoMovingPoint()
    {
        if (l_Skill.Find(skillId) is not { MonSkillCancelMoveTime: > 0 } skill || Point is var point && !point) yield break;
        centre = swungTo = point.LocalPosition;
        var seconds = skill.MonSkillCancelMoveTime / 1000f;
        var (paces, angle) = (skill.MonSkillCancelLength / 100, (skill.MonSkillCancelDirection + 90) * Maths.Radians);
        for (var swing = new Vec3(MathF.Cos(angle), MathF.Sin(angle), 0) * paces; ; swing = -swing)
        {
            swungFrom = swungTo;
            for (var passed = Clock.StepTime; passed < seconds; passed += Clock.StepTime)
            {
                swungTo = Vec3.Lerp(swungFrom, centre + swing, passed / seconds);
                yield return Wait.FixedStep;
            }
            yield return Wait.FixedStep;
        }
    }
}
