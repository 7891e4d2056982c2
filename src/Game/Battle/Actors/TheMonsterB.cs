using HPType = HPPanel.HPType;

/// <summary>A monster as big as a rider.</summary>
public sealed class TheMonsterB : TheBasePlayer
{
    private readonly TheMonster monster;
    private readonly TransformCache spineTr;
    private ArrowTargetInfo? lastTargetInfo;
    private c_BattleFiredSkill? lastFiredSkill;

    public TheMonsterB(TheMonster creature, c_BattlePlayer battlePlayer)
    {
        Creature = monster = creature;
        PLAYERID = battlePlayer.playerId;
        Transform = creature.CachedTransform;
        Type = PlayerType.MONSTER_B;
        InitHP(battlePlayer.Ability!.CalcHealth, 0);
        AimSpace.I.TargetTr = creature.ViewPointTransform.OrNull()
            ?? throw new Orin2ClientException($"{creature.Owner.Name}: No ViewPointTransform");
        BattleField.I.AddMonster(Transform);
        CommonUtility.ChangeLayersRecursively(Transform, Layers.Enemy);
        spineTr = new BTypeSpineTransformCache(Transform);
    }

    private string Suffix => WorkaroundUtil.GetEffectPostfix(Type);

    /// <summary>Its script moves it.</summary>
    public override void Update() { }

    public override void OnCast(long sourceId, List<long> listTargetId, int skillId, float castingTime, string AnimGroupName, Action? onTimeOut)
    {
        if (WorkaroundUtil.IsAttackingSkill(skillId)) monster.TriggerSkill(AnimGroupName, TriggerSkill_OnFire, null);
    }

    /// <summary>The shot itself leaves when the skill's animation comes to it.</summary>
    public override void OnFire(c_BattleFiredSkill firedSkill, ArrowTargetInfo targetInfo, Action<bool>? onReadyToCast)
    {
        if (!WorkaroundUtil.IsAttackingSkill(firedSkill.skillId)) return;
        (lastTargetInfo, lastFiredSkill) = (targetInfo, firedSkill);
        monster.TriggerFire(false);
    }

    public override void OnHitNonSync(c_BattleFiredSkill firedSkill, ArrowTargetInfo targetinfo, Vec3 hitpos, int arrowId, ColorVal4? hitcolor,
        Vec3 hitdir)
    {
        CameraEffect.I.StartShakeEx(ShakeStyle.Attack, 0, 0, 0);
        var part = targetinfo.CharAnimationColliderTransform!;
        EffectUtil.ShowRemoteHitEffect(firedSkill, Transform, part, targetinfo.TargetOffsetPos, Suffix, 0);
        if (!firedSkill.isDead) monster.TriggerHit(part.Owner.Require<Collider>(), targetinfo.HitPointResult);
        if (hitcolor is not null) monster.ShowHitShaderEffect(hitcolor, firedSkill.hitPoint);
        monster.TriggerHitStateSound(firedSkill, false);
    }

    public override void OnHitSync(c_BattleFiredSkill firedSkill, ArrowTargetInfo targetinfo, Vec3 hitpos, int arrowId, ColorVal4? hitcolor,
        bool isBlock, Vec3 hitdir)
    {
        UpdateHP(firedSkill);
        var offset = targetinfo.CharAnimationColliderTransform!.Position - Transform.Position;
        EffectUtil.ShowOnHit3DTrackingDamageUI(firedSkill, Transform, offset, monster.ObjectId);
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
        EffectUtil.ShowOnHitBuff3DTrackingDamageUI(PLAYERID, firedBuff, Transform, Vec3.Zero, monster.ObjectId);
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
        if (lastFiredSkill is not { } skill || lastTargetInfo is not { } target) return;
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
