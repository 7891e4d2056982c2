namespace Game.Battle;

using HPType = HPPanel.HPType;

/// <summary>A monster as big as a rider.</summary>
public sealed class TheMonsterB : TheBasePlayer
{
    private const float LongestReleaseSecs = 2;

    private readonly TheMonster monster;
    private readonly TransformCache spineTr;

    /// <summary>The shot that is decided and has not left yet, and until when it waits for the animation.</summary>
    private (c_BattleFiredSkill Skill, ArrowTargetInfo Target, float Due)? pending;

    public TheMonsterB(TheMonster creature, c_BattlePlayer battlePlayer)
    {
        Creature = monster = creature;
        PLAYERID = battlePlayer.playerId;
        Transform = creature.CachedTransform;
        Type = PlayerType.MONSTER_B;
        InitHP(battlePlayer.Ability!.CalcHealth, 0);
        if (!creature.ViewPointTransform) BattleLog.LogError("No ViewPointTransform");
        AimSpace.I.TargetTr = creature.ViewPointTransform.OrNull() ?? Transform;
        BattleField.I.AddMonster(Transform);
        CommonUtility.ChangeLayersRecursively(Transform, Layers.Enemy);
        spineTr = new BTypeSpineTransformCache(Transform);
    }

    private string Suffix => WorkaroundUtil.GetEffectPostfix(Type);

    /// <summary>A shot whose wind-up was never told finds no animation to leave from; the fight must not wait for it.</summary>
    public override void Update()
    {
        if (Clock.Now > pending?.Due) TriggerSkill_OnFire(null);
    }

    public override void OnCast(long sourceId, List<long> listTargetId, int skillId, float castingTime, string AnimGroupName, Action? onTimeOut)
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

    public override void OnHitNonSync(c_BattleFiredSkill firedSkill, ArrowTargetInfo targetinfo, Vec3 hitpos, int arrowId, ColorVal4? hitcolor,
        Vec3 hitdir)
    {
        CameraEffect.I.StartShakeEx(ShakeStyle.Attack, 0, 0, 0);
        var part = targetinfo.CharAnimationColliderTransform!;
        EffectUtil.ShowRemoteHitEffect(firedSkill, Transform, part, targetinfo.TargetOffsetPos, Suffix, 0);
        if (!firedSkill.isDead && part.Get<Collider>() is var zone && zone) monster.TriggerHit(zone, targetinfo.HitPointResult);
        if (hitcolor is not null) monster.ShowHitShaderEffect(hitcolor, firedSkill.hitPoint);
        monster.TriggerHitStateSound(firedSkill, false);
    }

    public override void OnHitSync(c_BattleFiredSkill firedSkill, ArrowTargetInfo targetinfo, Vec3 hitpos, int arrowId, ColorVal4? hitcolor,
        bool isBlock, Vec3 hitdir)
    {
        UpdateHP(firedSkill);
        var offset = targetinfo.CharAnimationColliderTransform!.Position - Transform.Position;
        EffectUtil.ShowOnHit3DTrackingDamageUI(firedSkill, Transform, offset, monster.ObjectId, false);
    }

    public override void OnHitItem(c_BattleFiredSkill firedSkill)
    {
        if (firedSkill.Skill?.SkillFunction is not (SkillFunction.MirrorImageItemEffect or SkillFunction.SpurItemEffect))
            EffectUtil.ShowRemoteHitEffect(firedSkill, Transform, spineTr.CachedTransform, Vec3.Zero, Suffix, 0);
        UpdateHP(firedSkill);
        ShowGain(firedSkill.shieldDamage, firedSkill.healthDamage, HPType.EnemyShield, HPType.EnemyHp);
        if (firedSkill.damage > 0) ShowDamage(firedSkill.shieldDamage, firedSkill.healthDamage, Vec3.Zero);
    }

    public override void OnHitBuff(long sourceId, c_BattleFiredBuff firedBuff, ArrowTargetInfo? targetInfo, List<SkillFunction> listSkillFunc)
    {
        var isArrowRain = firedBuff.buffId == BuffIds.ArrowRain;
        EffectUtil.ShowRemoteBuffEffect(firedBuff, isArrowRain ? Transform : spineTr.CachedTransform, Suffix, 0);
        EffectUtil.ShowOnHitBuff3DTrackingDamageUI(sourceId, PLAYERID, firedBuff, Transform, Vec3.Zero, monster.ObjectId);
        BattleUIManager.BaseScene.UpdateBuffState(PLAYERID, firedBuff, 0);
        if (!isArrowRain) return;
        if (firedBuff.status == SkillStatus.Doing) FeelArrowRain();
        else if (firedBuff.status is SkillStatus.End or SkillStatus.Remove) ReturnBow(sourceId);
    }

    public override void OnSpecialOption(int targetHelath, int healthDamage, int targetShield, int shieldDamage, bool shieldBreak)
    {
        ShowGain(shieldDamage, healthDamage, HPType.EnemyDotHp, HPType.EnemyDotHp);
        if (healthDamage + shieldDamage > 0) ShowDamage(shieldDamage, healthDamage, new(0, 1, 0));
    }

    public override void SpecialOptionEffect(string effectName, int specialOptionID, long playerID, long skillInstanceID) =>
        SpOptEffectUtility.I.PlayEffect(effectName, specialOptionID, playerID, Transform, spineTr.CachedTransform.OrNull() ?? Transform, skillInstanceID);

    public override void OnBattleStartCutSceneStart() => FollowTarget(false);

    public override void OnBattleStartCutSceneEnd()
    {
        FollowTarget(true);
        monster.StartLoopSound();
    }

    public override void OnBattleEndCutSceneStart() => FollowTarget(false);

    public override void OnPlayerRevival(long playerId, int curHealth, int curShield) => monster.StartLoopSound();

    /// <summary>A blow without anything that flies arrives at once: the fight waits for it.</summary>
    private void TriggerSkill_OnFire(ProjectileEffectData? projectile)
    {
        if (pending is not var (skill, target, _)) return;
        pending = null;
        if (ProjectileUtil.CreateShooterInfoFromProjectile(projectile, ShooterType.Monster) is { } shooter)
            ArrowManager.I.CreateMonsterShootObject(shooter, target, skill, projectile!);
        else
            target.OnArrowArrived?.Invoke(skill, target, target.TargetPlayer.Transform.Position, 0, null, Vec3.Zero, ShooterType.Monster);
    }

    private void UpdateHP(c_BattleFiredSkill firedSkill)
    {
        if (firedSkill.isShieldBreak) BreakShield();
        (NowHP, Shield) = (firedSkill.targetHealth, firedSkill.targetShield);
        BattleUIManager.BaseScene.OnHit(firedSkill, PLAYERID);
    }

    private void ShowDamage(int shieldDamage, int healthDamage, Vec3 offset) =>
        EffectUtil.ShowOnSpecialOption3DTrackingDamageUI(shieldDamage, healthDamage, Transform, offset, monster.ObjectId);

    private void FeelArrowRain()
    {
        monster.TriggerHit(HitPoint.Body);
        monster.TriggerHitStateSound(HitPoint.Body, true);
        CameraEffect.I.StartShakeEx(ShakeStyle.Attack, 0, 0, 0);
    }

    private static void ReturnBow(long shooterId)
    {
        BattleUIManager.I.LockSkillSlot = BattleUIManager.I.HoldingArrowLoader = false;
        PlayerManager.I.GetPlayerSurely(shooterId).RevertState();
    }

    /// <summary>The body turns to the player and rides on; cut scenes have their own movements.</summary>
    private void FollowTarget(bool isOn)
    {
        monster.EnableTargetSpineAngle(isOn);
        monster.EnableBottomLayer(isOn);
    }
}
