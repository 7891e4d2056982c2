namespace Game.Battle;

/// <summary>What arrows do to a large monster: to its body, its parts, its weak point, and the mark that breaks off its skill.</summary>
public abstract partial class LargeMonsterActor
{
    /// <summary>It has nothing else to do than to reel from a hit on its weak point.</summary>
    protected virtual bool IsResting => State == EnemyState.ATTACK_READY;

    public override void OnHitSync(c_BattleFiredSkill firedSkill, ArrowTargetInfo targetinfo, Vec3 hitpos, int arrowId, ColorVal4? hitcolor,
        bool isBlock, Vec3 hitdir)
    {
        Take(firedSkill);
        EffectUtil.ShowOnHit3DTrackingDamageUI(
            firedSkill, targetinfo.CharAnimationColliderTransform!, targetinfo.TargetOffsetPos, monster.ObjectId, false);
        CheckStuckArrowToDelete(arrowId);
    }

    public override void OnShowSkillCancelPoint(c_BattlePlayerParts parts) => PartsUtil.ShowSkillCancelPoint(monster, parts);
    public override void OnHideSkillCancelPoint(c_BattlePlayerParts parts) => PartsUtil.HideSkillCancelPoint(monster);
    public override void OnShowWeakPoint(int index) => PartsUtil.ShowWeakPoint(monster, index);
    public override void OnHideWeakPoint(int index) => PartsUtil.HideWeakPoint(monster);

    public override void DoBreakParts(HitPoint hitpoint, BreakablePartsStatus breakablePartsStatus)
    {
        monster.BreakParts(hitpoint, breakablePartsStatus);
        if (breakablePartsStatus != BreakablePartsStatus.Broken) return;
        // What burns on it goes on at the limb that is left.
        foreach (var part in monster.FindColliderByHitpoint(hitpoint))
            foreach (var effect in part.AllBelow<EffectTriad>())
                effect.Transform.Position = BeforeFur(part.Transform.Position);
    }

    /// <summary>A shot that the rules had let go before the arrow landed still counts.</summary>
    public override void DoSkillCancel(long skillInstanceId, ArrowTargetInfo targetInfo)
    {
        BattleUIManager.BaseScene.SkillCancle_Off();
        monster.TriggerBattleStateSound(StateSoundPlayer.STATE.State_SkillCancel_Success);
        // The mark itself is hidden by now.
        var mark = targetInfo.CharAnimationColliderTransform!;
        EffectUtil.ShowBossSkillCancelBreakEffect(mark.Parent!, mark.Position - mark.Parent!.Position, Suffix);
        SHOOT_OnEndAnimation();
        monster.TriggerBossSkillCancel(GroggySkill_OnEndAnimation);
    }

    public override void OnBattleEnd() => HidePoints();

    public override void OnBattleEndCutSceneStart() => HidePoints();

    protected virtual void GroggySkill_OnEndAnimation() => monster.ResetTrigger(AnimationConstants.stringHash_Fire);

    /// <returns>False for a hit on the body itself.</returns>
    protected bool ShowPointHit(c_BattleFiredSkill firedSkill, ArrowTargetInfo target)
    {
        var (point, offset) = (target.CharAnimationColliderTransform!, target.TargetOffsetPos);
        switch (firedSkill.FiredParts?.hitType)
        {
            case HitType.DestroyParts:
                EffectUtil.ShowBossBreakablePartsHitEffect(point, offset, Suffix);
                return true;
            case HitType.SkillCancel:
                EffectUtil.ShowBossSkillCancelHitEffect(point, offset, Suffix);
                WorldUI.I.DownCountByHit();
                return true;
            case HitType.Weak:
                EffectUtil.ShowBossWeakPointHitEffect(point, offset, Suffix);
                if (IsResting) monster.TriggerHitWeak();
                return true;
            default:
                return false;
        }
    }

    /// <summary>What an arrow has brought shows where it struck.</summary>
    protected override void ShowBuff(long sourceId, c_BattleFiredBuff firedBuff, ArrowTargetInfo? target)
    {
        if (target?.CharAnimationColliderTransform is var part && !part)
        {
            base.ShowBuff(sourceId, firedBuff, target);
            return;
        }
        EffectUtil.ShowRemoteBuffEffect(firedBuff, part, InSight(target!), firedBuff.skillInstanceId, Suffix);
        EffectUtil.ShowOnHitBuff3DTrackingDamageUI(sourceId, PLAYERID, firedBuff, part, Struck(target!), monster.ObjectId);
    }

    protected override Vec3 InSight(ArrowTargetInfo target) =>
        target.CharAnimationColliderTransform is var part && !part
            ? target.TargetOffsetPos
            : BeforeFur(part.Position + Struck(target)) - part.Position;

    /// <summary>From the part to where the arrow has struck; a part that is gone leaves the limb on which it stood.</summary>
    private static Vec3 Struck(ArrowTargetInfo target) =>
        target.CharAnimationColliderTransform.OrNull()?.Get<Collider>().OrNull()?.IsOn == false ? Vec3.Zero : target.TargetOffsetPos;

    /// <summary>Fur and plates stand out over the zones that are struck, and would swallow what bursts there.</summary>
    private Vec3 BeforeFur(Vec3 place) =>
        place + (MainCamera.I.Transform.Position - place).Normalised * (Type == PlayerType.MONSTER_D ? 2 : 1);

    private void HidePoints()
    {
        BattleUIManager.BaseScene.SkillCancle_Off();
        PartsUtil.HideSkillCancelPoint(monster);
        PartsUtil.HideWeakPoint(monster);
    }
}
