/*
 * Turns what strikes the opposing rider into effects, numbers, bar icons and changed state. An
 * arrow comes in two steps: OnHitNonSync plays the impact alone, and OnHitSync applies the
 * confirmed result. Arrows and items share Take, which refreshes his movement and takes over the
 * new totals; buffs and option ticks go their own way. A broken shield leads to BreakArmour by
 * whichever road it comes. Fully drawn shots at either head end in ShowDazed, whose stars are
 * cleared by a timed routine.
 */
namespace Game.Battle;

using HPType = HPPanel.HPType;

/// <summary>What arrows, buffs and items do to him.</summary>
public sealed partial class TheHumanEnemy
{
    private static readonly Vec3 AboveMount = new(0, 0.7f, 0), AboveHead = new(0.3f, 1.3f, 0);
    private const float SmallStars = 0.4f;

    /// <summary>The end of one daze must not take the stars of the next.</summary>
    private readonly ExclusiveRoutine daze = new();

    /// <summary>
    /// Health, shield and bars stay untouched here, since the outcome is not confirmed yet. The
    /// target info must carry the transform of the struck collider.
    /// </summary>
    public override void OnHitNonSync(c_BattleFiredSkill firedSkill, ArrowTargetInfo targetinfo, Vec3 hitpos, int arrowId,
        ColorVal4? hitcolor, Vec3 hitdir)
    {
        var zone = targetinfo.CharAnimationColliderTransform!;
        MyCharacter.PlayBattleFacialAnimationByName("Hit");
        CameraEffect.I.StartShakeEx(ShakeStyle.Attack);
        // The effect hangs on the spine, so the world point of impact becomes an offset from it: a
        // zone at height 1.5 with an offset of 0.1 and a spine at 1.2 gives 0.4.
        body.ShowHit(firedSkill, zone.Position + targetinfo.TargetOffsetPos - body.Spine.Position);
        // The var pattern matches even null; the second operand is what keeps a missing collider
        // out.
        if (zone.Below<Collider>() is var struck && struck) MyCharacter.TriggerHit(struck, targetinfo.HitPointResult);
        if (hitcolor is not null) MyCharacter.ShowHitShaderEffect(hitcolor, firedSkill.hitPoint);
        MyCharacter.TriggerHitStateSound(firedSkill, true);
        if (firedSkill.isShieldBreak) MyCharacter.TriggerBattleStateSound(StateSoundPlayer.STATE.State_Parts_Destroy);
    }

    public override void OnHitSync(c_BattleFiredSkill firedSkill, ArrowTargetInfo targetinfo, Vec3 hitpos, int arrowId, ColorVal4? hitcolor,
        bool isBlock, Vec3 hitdir)
    {
        var zone = targetinfo.CharAnimationColliderTransform!;
        // Before the armour, so that the shield is already up to date when the parts change.
        Take(firedSkill);
        // A head shot that was not fully drawn matches no case and brings no daze.
        switch (firedSkill.hitPoint)
        {
            case HitPoint.Body:
                MyCharacter.MovePvpWeakPoint(zone, targetinfo.TargetOffsetPos, targetinfo.HitNormal, targetinfo.ColliderIndex);
                break;
            case HitPoint.HorseHead when firedSkill.isFullShot:
                // Already in seconds, and already lessened by his own resistance in OnBattleStart.
                ShowDazed(firedSkill, BattleConstants.StunBuffID, StunTimeSec, vehicleHeadTr, AboveMount, 1);
                break;
            case HitPoint.Head when firedSkill.isFullShot:
                // Milliseconds become seconds, 1500 giving 1.5. A shooter without a weapon gives
                // 0.
                var seconds = AimCancelTime(firedSkill.sourceId) * 0.001f;
                ShowDazed(firedSkill, BattleConstants.KnockBackBuffID, seconds, humanFaceTr, AboveHead, SmallStars);
                break;
        }
        // A deadly shot leaves the armour as it is, even when it breaks the shield.
        if (firedSkill is { isDead: false, isShieldBreak: true })
        {
            Cache.Room.TryEnablePvpWeakPoint(PLAYERID);
            BreakArmour();
        }
        // Also enters this arrow in the list. The count is checked before the entry, so 21 arrows
        // can be listed before the one with the lowest id goes.
        CheckStuckArrowToDelete(arrowId);
        // A confirmed hit on the rider himself ends his decoy early.
        SummonUtil.StopSummonClone(PLAYERID);
        EffectUtil.ShowOnHit3DTrackingDamageUI(firedSkill, Transform, zone.Position - Transform.Position, MyCharacter.ObjectId, isBlock);
    }

    public override void OnHitBuff(long sourceId, c_BattleFiredBuff firedBuff, ArrowTargetInfo? targetInfo,
        List<SkillFunction> listSkillFunc)
    {
        // Ticks in between change neither his movement nor the decoy; only the start and the end
        // do.
        if (firedBuff.status is SkillStatus.Start or SkillStatus.End or SkillStatus.Remove)
        {
            ApplySkillOptions();
            ApplySummonOptions(firedBuff.status, listSkillFunc);
        }
        // These are placed at his root; other buffs are placed at the spine.
        var isFromGround = firedBuff.buffId is SkillIds.Dumpling or SkillIds.RiceBall or BuffIds.ArrowRain;
        // The spur is shown under id 0, and OnSummonStart ends it under the same id.
        if (listSkillFunc.Contains(SkillFunction.SpurItemEffect)) body.ShowSpur(firedBuff.status, 0);
        else if (!BuffIds.IsSeenAtUse(firedBuff.buffId))
            EffectUtil.ShowRemoteBuffEffect(
                firedBuff, isFromGround ? Transform : body.Spine, RiderBody.Suffix, firedBuff.skillInstanceId, body.Spine);
        TakeArrowRain(sourceId, firedBuff);

        // Healing arrives as negative damage: a shield of -30 and health of -20 show one gain of
        // 50, counted as the shield's.
        ShowGain(firedBuff.shieldDamage, firedBuff.healthDamage, HPType.EnemyShield, HPType.EnemyHp);
        if (firedBuff.damage > 0)
            EffectUtil.ShowOnHitBuff3DTrackingDamageUI(sourceId, PLAYERID, firedBuff, Transform, Vec3.Up, MyCharacter.ObjectId);
        BattleUIManager.BaseScene.UpdateBuffState(PLAYERID, firedBuff, 0);
        // Only a breaking buff alters the HP fields here: the shield drops to 0 and the bar starts
        // again at full health.
        if (!firedBuff.isShieldBreak) return;
        BreakShield();
        BreakArmour();
    }

    public override void OnHitItem(c_BattleFiredSkill firedSkill)
    {
        // A hit without a skill passes this test too and shows its effect. The two excluded items
        // show themselves through their buffs.
        if (firedSkill.Skill?.SkillFunction is not (SkillFunction.MirrorImageItemEffect or SkillFunction.SpurItemEffect))
            body.ShowHit(firedSkill);
        Take(firedSkill);
        ShowGain(firedSkill.shieldDamage, firedSkill.healthDamage, HPType.EnemyShield, HPType.EnemyHp);
        if (firedSkill.damage > 0) ShowDamage(firedSkill.shieldDamage, firedSkill.healthDamage, Vec3.Zero);
    }

    public override void OnSpecialOption(int targetHelath, int healthDamage, int targetShield, int shieldDamage, bool shieldBreak)
    {
        // Negative parts heal: health -30 with shield 0 makes -30, shown as 30 gained, and the
        // damage branch is skipped.
        var damage = healthDamage + shieldDamage;
        if (healthDamage < 0) DamageUIRoot.I.ShowHpUpByType(HPType.EnemyDotHp, -damage);
        if (shieldDamage < 0) DamageUIRoot.I.ShowHpUpByType(HPType.EnemyDotShield, -damage);
        if (damage > 0)
        {
            ShowDamage(shieldDamage, healthDamage, Vec3.Up);
            SummonUtil.StopSummonClone(PLAYERID);
        }
        if (shieldBreak) BreakArmour();
    }

    /// <summary>A buff or an option changed how his mount goes.</summary>
    public void ApplySkillOptions() => MoveUtil.ApplyHumanEnemeyParameters(BattlePlayer!.Status!);

    private void ApplySummonOptions(SkillStatus status, List<SkillFunction> functions)
    {
        // The decoy must exist before the controller is told to send it out or take it back.
        if (functions.Contains(SkillFunction.MirrorImageItemEffect) && PlayerManager.I.IsSummonCloneExist(PLAYERID))
            SummonUtil.ApplySummonParameters(status, PLAYERID);
    }

    private void Take(c_BattleFiredSkill hit)
    {
        ApplySkillOptions();
        // On a shield break this first refills the bar and plays the sound, then the totals
        // carried by the hit overwrite both values.
        UpdateHP(hit);
        BattleUIManager.BaseScene.OnHit(hit, PLAYERID);
        if (hit.isPvpSkillCancel) body.CancelSkill();
    }

    /// <summary>
    /// Refreshes the weak point, sounds the break and swaps the model's parts. The shield value is
    /// the caller's affair.
    /// </summary>
    private void BreakArmour()
    {
        UpdatePvpPartsVisiblity();
        MyCharacter.TriggerBattleStateSound(StateSoundPlayer.STATE.State_Parts_Destroy);
        PvpPartsUtil.ReplaceParts(body.Model);
    }

    private void ShowDamage(int shieldDamage, int healthDamage, Vec3 offset) =>
        EffectUtil.ShowOnSpecialOption3DTrackingDamageUI(shieldDamage, healthDamage, Transform, offset, MyCharacter.ObjectId);

    /// <summary>Stars around a head, and a sign on his bar.</summary>
    private void ShowDazed(c_BattleFiredSkill hit, int iconId, float seconds, TransformCache head, Vec3 offset, float scale)
    {
        // Stars of a daze still running go first, so that two blows in a row leave one set.
        if (daze.Running) EffectUtil.HideStunEffect();
        // Without a living head transform the stars circle the spine instead.
        EffectUtil.ShowStunEffect(true, Transform, head.CachedTransform.OrNull() ?? body.Spine, offset, scale);
        daze.Start(GameManager.I, WaitForStunEffectOff(seconds));
        // The icon runs as long as the stars. A bar that is gone is passed over.
        BattleUIManager.BaseScene.EnemyPlayerInfo.OrNull()?.AddBuff(IconOf(hit, iconId), seconds);
    }

    private IEnumerator WaitForStunEffectOff(float yieldTime)
    {
        yield return Wait.RealSeconds(yieldTime);
        // The character may have been destroyed during the wait.
        if (MyCharacter) EffectUtil.HideStunEffect();
    }

    /// <summary>Milliseconds that a blow of this shooter to the head throws his aim off.</summary>
    private int AimCancelTime(long shooterId)
    {
        if (Cache.Room.GetPlayer(shooterId)?.Weapon is not { } weapon) return 0;
        // Only active options of the rider who was struck count, not the shooter's. Increasing of
        // 1 adds the value, anything else subtracts it.
        var percent = Cache.Room.BattleFiredSpecialOption
            .Where(option => option.PlayerID == PLAYERID && option.Effect.EffectFunc == SpOptEffectFunc.AimCancelTime && option.IsActive)
            .Sum(option => option.Effect.Increasing == 1 ? option.Effect.Value : -option.Effect.Value);
        // With a base of 1000 and options of +20 and -50 the sum is -30, so 1000 - 300 leaves 700.
        // The cast drops fractions.
        return weapon.AimCancelTime + (int)(percent * weapon.AimCancelTime / 100f);
    }
}
