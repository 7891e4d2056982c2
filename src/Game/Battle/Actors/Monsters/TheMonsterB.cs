namespace Game.Battle;

/// <summary>A monster as big as a rider.</summary>
public sealed class TheMonsterB(TheMonster creature, c_BattlePlayer battlePlayer)
    : MonsterActor(creature, battlePlayer, PlayerType.MONSTER_B, new BTypeSpineTransformCache(creature.CachedTransform))
{
    private const float LongestReleaseSecs = 2;

    /// <summary>The shot that is decided and has not left yet, and until when it waits for the animation.</summary>
    private (c_BattleFiredSkill Skill, ArrowTargetInfo Target, double Due)? pending;

    /// <summary>A shot whose wind-up was never told finds no animation to leave from; the fight must not wait for it.</summary>
    public override void Update()
    {
        if (Clock.Now > pending?.Due) TriggerSkill_OnFire(null);
    }

    public override void OnCast(long sourceId, List<long> listTargetId, int skillId, float castingTime, string AnimGroupName,
        Action? onTimeOut)
    {
        if (WorkaroundUtil.IsAttackingSkill(skillId)) monster.TriggerSkill(AnimGroupName, TriggerSkill_OnFire, null);
    }

    /// <summary>The shot itself leaves when the skill's animation comes to it.</summary>
    public override void OnFire(c_BattleFiredSkill firedSkill, ArrowTargetInfo targetInfo, Action<bool>? onReadyToCast)
    {
        if (!WorkaroundUtil.IsAttackingSkill(firedSkill.skillId)) return;
        // One that still waits arrives now, or it never would.
        TriggerSkill_OnFire(null);
        pending = (firedSkill, targetInfo, Clock.Now + LongestReleaseSecs);
        monster.TriggerFire(false);
    }

    public override void OnHitSync(c_BattleFiredSkill firedSkill, ArrowTargetInfo targetinfo, Vec3 hitpos, int arrowId, ColorVal4? hitcolor,
        bool isBlock, Vec3 hitdir)
    {
        Take(firedSkill);
        var offset = targetinfo.CharAnimationColliderTransform!.Position - Transform.Position;
        EffectUtil.ShowOnHit3DTrackingDamageUI(firedSkill, Transform, offset, monster.ObjectId, false);
    }

    public override void OnBattleStartCutSceneStart() => FollowTarget(false);

    public override void OnBattleStartCutSceneEnd()
    {
        FollowTarget(true);
        monster.StartLoopSound();
    }

    public override void OnBattleEndCutSceneStart() => FollowTarget(false);

    protected override void React(c_BattleFiredSkill firedSkill, ArrowTargetInfo target)
    {
        ShakeView();
        if (!firedSkill.isDead && target.CharAnimationColliderTransform!.Get<Collider>() is var zone && zone)
            monster.TriggerHit(zone, target.HitPointResult);
    }

    private void TriggerSkill_OnFire(ProjectileEffectData? projectile)
    {
        if (pending is not var (skill, target, _)) return;
        pending = null;
        Release(skill, target, projectile);
    }

    /// <summary>The body turns to the player and rides on; cut scenes have their own movements.</summary>
    private void FollowTarget(bool isOn)
    {
        monster.EnableTargetSpineAngle(isOn);
        monster.EnableBottomLayer(isOn);
    }
}
