namespace Game.Battle;

using GotHitType = MyDamagePanel.GotHitType;
using HPType = HPPanel.HPType;

/// <summary>What blows, buffs and items do to him.</summary>
public abstract partial class TheHumanHud
{
    public override void OnHitSync(c_BattleFiredSkill firedSkill, ArrowTargetInfo targetinfo, Vec3 hitpos, int arrowId, ColorVal4? hitcolor,
        bool isBlock, Vec3 hitdir)
    {
        VibrationUtil.Vibrate(JoltMs);
        ApplySkillOptions();
        UpdatePlayerStatus(firedSkill.targetHealth, firedSkill.targetShield, firedSkill.isShieldBreak, firedSkill.targetMorale);
        BattleUIManager.BaseScene.OnHit(firedSkill, PLAYERID);
        EffectUtil.ShowHudHitEffect(firedSkill);

        var weapon = Cache.Room.GetPlayer(firedSkill.sourceId)?.Weapon;
        var cancelTime = weapon is null ? 0 : AimCancelTime(weapon);
        CameraUtil.StartImpactEffect(firedSkill, weapon?.AimCancelAngle ?? 0, cancelTime, StunTimeSec);
        CameraUtil.StartBounceCrosshairs(firedSkill.sourceId);

        DamageUIRoot.I.ShowMyDamageByType(isBlock ? GotHitType.ShieldSuccess : KindOf(firedSkill.hitPoint), firedSkill.damage);
        if (firedSkill.hitPoint == HitPoint.HorseHead && firedSkill.isFullShot)
            ShowBuffIcon(firedSkill, BattleConstants.StunBuffID, StunTimeSec);
        if (firedSkill.hitPoint == HitPoint.Head)
        {
            ShowBuffIcon(firedSkill, BattleConstants.KnockBackBuffID, cancelTime * 0.001f);
            if (firedSkill.isFullShot) TryOpenNogroggy();
        }
        playerAudio.TriggerHitHUD(firedSkill.hitPoint);
        if (firedSkill.isPvpSkillCancel && ReplayManager.I.Player?.ShootsWithin(userSkillCancelTime) != true) BreakOffShot();
    }

    public override void OnHitBuff(long sourceId, c_BattleFiredBuff firedBuff, ArrowTargetInfo? targetInfo,
        List<SkillFunction> listSkillFunc)
    {
        UpdatePlayerStatus(firedBuff.targetHealth, firedBuff.targetShield, false, firedBuff.targetMorale);
        if (firedBuff.status == SkillStatus.Doing) FeelTick(sourceId, firedBuff);
        else if (firedBuff.status != SkillStatus.None) ApplySkillOptions();

        if (!BuffIds.IsSeenAtUse(firedBuff.buffId)) EffectUtil.ShowHudBuffEffect(firedBuff);
        if (firedBuff.damage > 0) DamageUIRoot.I.ShowMyDamageByType(GotHitType.Dot, firedBuff.damage);
        else ShowGain(firedBuff.shieldDamage, firedBuff.healthDamage, HPType.MyShield, HPType.MyHp);
        BattleUIManager.BaseScene.UpdateBuffState(PLAYERID, firedBuff, 0);
        AchievementUtil.UpdateBattleBuf(firedBuff);
    }

    public override void OnHitItem(c_BattleFiredSkill firedSkill)
    {
        ApplySkillOptions();
        UpdatePlayerStatus(firedSkill.targetHealth, firedSkill.targetShield, firedSkill.isShieldBreak, firedSkill.targetMorale);
        BattleUIManager.BaseScene.OnHit(firedSkill, PLAYERID);
        EffectUtil.ShowHudHitEffect(firedSkill);
        if (firedSkill.damage > 0) DamageUIRoot.I.ShowMyDamageByType(GotHitType.Instant, firedSkill.damage);
        else ShowGain(firedSkill.shieldDamage, firedSkill.healthDamage, HPType.MyShield, HPType.MyHp);
        playerAudio.TriggerHitHUD(firedSkill.hitPoint);
    }

    /// <summary>What an item does comes as its hit.</summary>
    public override void OnUseItem(c_BattleFiredSkill firedSkill, c_BattlePlayerSkill playerSkill) =>
        AchievementUtil.UdpateBattleUseItem(playerSkill);

    public override void OnSpecialOption(int targetHelath, int healthDamage, int targetShield, int shieldDamage, bool shieldBreak)
    {
        if (healthDamage + shieldDamage > 0) DamageUIRoot.I.ShowMyDamageByType(GotHitType.Dot, healthDamage + shieldDamage);
        else ShowGain(shieldDamage, healthDamage, HPType.MyDotShield, HPType.MyDotHp);
    }

    /// <summary>A buff or an option changed how well he aims, or how fast he rides past the land.</summary>
    public void ApplySkillOptions()
    {
        var status = BattlePlayer!.Status!;
        if (!Cache.Room.BattleMode.IsVersus() && BattlePlayer.Vehicle is { speed: > 0 } mount && BattleField.I.pathController.Alive())
            BattleField.I.pathController.splineInterpolator.Pace = Math.Clamp(status.speed / mount.speed, SlowestRide, 1);
        GyroUtil.ApplyGyroParameters(status);
        CrosshairsPosition.I.EnableHitCollider = !status.disableCrosshairsColor;
    }

    protected void UpdatePlayerStatus(int hp, int shield, bool isShieldBreak, int morale)
    {
        var wasDangerous = IsDangerous;
        if (isShieldBreak) BreakShield();
        (NowHP, Shield, Morale) = (hp, shield, morale);
        if (IsDangerous != wasDangerous) DamageUIRoot.I.ChangeDangerHUD(IsDangerous);
    }

    private static GotHitType KindOf(HitPoint hitPoint) => hitPoint switch
    {
        HitPoint.Head => GotHitType.HeadShot,
        HitPoint.PvpWeak => GotHitType.Weak,
        _ => GotHitType.Instant,
    };

    private void FeelTick(long sourceId, c_BattleFiredBuff firedBuff)
    {
        if (BattlePlayer!.Status is { enableShakeCamera: true, shakeCameraPowerPer: > 0 and var power }) CameraEffect.I.DoBuffShake(power);
        if (firedBuff.buffId != BuffIds.ArrowRain) return;
        VibrationUtil.Vibrate(JoltMs);
        CameraUtil.StartCameraShakeBody();
        CameraUtil.StartBounceCrosshairs(sourceId);
        playerAudio.TriggerHitHUD(HitPoint.Body);
    }

    /// <summary>
    /// Milliseconds that a blow to the head throws the aim off, with the options that wait for one; those without a time of their own
    /// count this once.
    /// </summary>
    private int AimCancelTime(c_BattlePlayerWeapon weapon)
    {
        var percent = 0;
        foreach (var option in Cache.Room.BattleFiredSpecialOption)
        {
            if (option.PlayerID != PLAYERID || option.Effect.EffectFunc != SpOptEffectFunc.AimCancelTime || !option.IsNeedToSecondEffect)
                continue;
            percent += option.Effect.Increasing == 1 ? option.Effect.Value : -option.Effect.Value;
            option.IsNeedToSecondEffect = option.Effect.TimeMS != 0 && option.IsActive;
        }
        return weapon.AimCancelTime + (int)(percent * weapon.AimCancelTime / 100f);
    }

    private static void ShowBuffIcon(c_BattleFiredSkill hit, int buffId, float seconds) =>
        BattleUIManager.BaseScene.PlayerInfo!.AddBuff(IconOf(hit, buffId), seconds);

    /// <summary>For a moment he can still shoot at what he aimed at when the blow threw him off.</summary>
    private void TryOpenNogroggy()
    {
        var game = GameManager.I;
        if (game.nogroggyPossible || !ReadytofireForNogroggy || BattlePlayer!.Status!.nogroggyCount < 1) return;
        EffectPlayer.I.StartHUDEffect(WorkaroundUtil.NogroggyActive);
        game.StopRoutine(game.NogroggyCoroutine);
        game.NogroggyCoroutine = game.StartRoutine(CalcNogroggy());
        game.NogroggyTargetInfo = AimUtil.Aim();
    }

    private static IEnumerator CalcNogroggy()
    {
        GameManager.I.nogroggyPossible = true;
        yield return Wait.Seconds(GameManager.NogroggyWaitTime);
        GameManager.I.nogroggyPossible = false;
    }
}
