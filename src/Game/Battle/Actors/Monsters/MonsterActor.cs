namespace Game.Battle;

using HPType = HPPanel.HPType;

/// <summary>
/// What monsters of all sizes have in common: their place on the field, and what items, buffs and special options do to them.
/// </summary>
public abstract class MonsterActor : TheBasePlayer
{
    protected readonly TheMonster monster;
    private readonly TransformCache spineTr;

    protected MonsterActor(TheMonster creature, c_BattlePlayer battlePlayer, PlayerType type, TransformCache spine)
    {
        (Creature, monster, spineTr) = (creature, creature, spine);
        (PLAYERID, Transform, Type) = (battlePlayer.playerId, creature.CachedTransform, type);
        InitHP(battlePlayer.Ability!.CalcHealth, 0);
        if (!creature.ViewPointTransform) BattleLog.LogError("No ViewPointTransform");
        AimSpace.I.TargetTr = creature.ViewPointTransform.OrNull() ?? Transform;
        BattleField.I.AddMonster(Transform);
        CommonUtility.ChangeLayersRecursively(Transform, Layers.Enemy);
    }

    protected string Suffix => WorkaroundUtil.GetEffectPostfix(Type);

    /// <summary>Where the player looks: the feet of a giant are out of his sight.</summary>
    private Transform Middle => spineTr.CachedTransform.OrNull() ?? Transform;

    public override void PreloadAssets() => EffectUtil.PreloadEffect(WorkaroundUtil.BossLightningEffect + Suffix);

    public override void OnHitNonSync(c_BattleFiredSkill firedSkill, ArrowTargetInfo targetinfo, Vec3 hitpos, int arrowId,
        ColorVal4? hitcolor, Vec3 hitdir)
    {
        EffectUtil.ShowRemoteHitEffect(firedSkill, Transform, targetinfo.CharAnimationColliderTransform, InSight(targetinfo), Suffix, 0);
        React(firedSkill, targetinfo);
        if (hitcolor is not null) monster.ShowHitShaderEffect(hitcolor, firedSkill.hitPoint);
        monster.TriggerHitStateSound(firedSkill, false);
    }

    public override void OnHitItem(c_BattleFiredSkill firedSkill)
    {
        if (firedSkill.Skill?.SkillFunction is not (SkillFunction.MirrorImageItemEffect or SkillFunction.SpurItemEffect))
            EffectUtil.ShowRemoteHitEffect(firedSkill, Transform, spineTr.CachedTransform, Vec3.Zero, Suffix, 0);
        Take(firedSkill);
        ShowGain(firedSkill.shieldDamage, firedSkill.healthDamage, HPType.EnemyShield, HPType.EnemyHp);
        if (firedSkill.damage > 0) ShowDamage(firedSkill.shieldDamage, firedSkill.healthDamage, Vec3.Zero);
    }

    public override void OnHitBuff(long sourceId, c_BattleFiredBuff firedBuff, ArrowTargetInfo? targetInfo,
        List<SkillFunction> listSkillFunc)
    {
        ShowBuff(sourceId, firedBuff, targetInfo);
        // Only what is done to a giant counts in a party's damage meter.
        BattleUIManager.BaseScene.UpdateBuffState(PLAYERID, firedBuff, Type == PlayerType.MONSTER_D ? sourceId : 0);
        TakeArrowRain(sourceId, firedBuff);
    }

    public override void OnSpecialOption(int targetHelath, int healthDamage, int targetShield, int shieldDamage, bool shieldBreak)
    {
        ShowGain(shieldDamage, healthDamage, HPType.EnemyDotHp, HPType.EnemyDotHp);
        if (healthDamage + shieldDamage > 0) ShowDamage(shieldDamage, healthDamage, new(0, 1, 0));
    }

    public override void SpecialOptionEffect(string effectName, int specialOptionID, long playerID, long skillInstanceID) =>
        SpOptEffectUtility.I.PlayEffect(
            effectName, specialOptionID, playerID, Transform, Middle, skillInstanceID);

    public override void OnPlayerRevival(long playerId, int curHealth, int curShield) => monster.StartLoopSound();

    /// <summary>From the part that an arrow has struck to where the player sees what it does there.</summary>
    protected virtual Vec3 InSight(ArrowTargetInfo target) => target.TargetOffsetPos;

    /// <summary>How its body and the player's view take an arrow that has just landed.</summary>
    protected abstract void React(c_BattleFiredSkill firedSkill, ArrowTargetInfo target);

    protected virtual void ShowBuff(long sourceId, c_BattleFiredBuff firedBuff, ArrowTargetInfo? target)
    {
        EffectUtil.ShowRemoteBuffEffect(firedBuff, firedBuff.buffId == BuffIds.ArrowRain ? Transform : spineTr.CachedTransform, Suffix, 0);
        EffectUtil.ShowOnHitBuff3DTrackingDamageUI(sourceId, PLAYERID, firedBuff, Middle, Vec3.Zero, monster.ObjectId);
    }

    protected void Take(c_BattleFiredSkill firedSkill)
    {
        UpdateHP(firedSkill);
        BattleUIManager.BaseScene.OnHit(firedSkill, PLAYERID);
    }

    /// <summary>Lets a decided shot leave. A blow without anything that flies arrives at once: the fight waits for it.</summary>
    protected static void Release(c_BattleFiredSkill skill, ArrowTargetInfo target, ProjectileEffectData? projectile)
    {
        if (ProjectileUtil.CreateShooterInfoFromProjectile(projectile, ShooterType.Monster) is { } shooter)
        {
            ArrowManager.I.CreateMonsterShootObject(shooter, target, skill, projectile!);
            return;
        }
        var place = target.CharAnimationColliderTransform.OrNull()?.Position ?? target.MissedAimPosition;
        target.OnArrowArrived?.Invoke(skill, target, place, 0, null, Vec3.Zero, ShooterType.Monster);
    }

    protected static void ShakeView() => CameraEffect.I.StartShakeEx(ShakeStyle.Attack);

    private void ShowDamage(int shieldDamage, int healthDamage, Vec3 offset) =>
        EffectUtil.ShowOnSpecialOption3DTrackingDamageUI(shieldDamage, healthDamage, Middle, offset, monster.ObjectId);
}
