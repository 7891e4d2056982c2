namespace Game.Battle;

/// <summary>The course of a shot.</summary>
public sealed partial class TheLocalBow
{
    public enum SkillState
    {
        NONE, WAIT_BATTLE_START, IDLE, RELOAD, PULLING, MAX_ZOOM, OVER_CHARGE, UNSTABLE_AIM, UNSTABLE_AIM_WAIT, DIE, READY_TO_FIRE, COOL,
        SKILL_CAST, SHOOT, SKILL_CANCEL, DEAD, HANDLE_EXCEPTION,
    }

    private void InitFsm()
    {
        var weapon = BattlePlayer!.Weapon!;
        var holdTime = weapon.MaxAimDuration * 0.001f;
        var shakeTime = weapon.MaxUnstableAimDuration * 0.001f;

        Add(SkillState.WAIT_BATTLE_START, 0);
        Add(SkillState.IDLE, 0, GetReady);
        Add(SkillState.PULLING, 20, StartPulling, () => GoAfter(NeedTimeForPulling, SkillState.MAX_ZOOM));
        Add(SkillState.MAX_ZOOM, 20, ReachFullDraw, () => GoAfter(holdTime, SkillState.OVER_CHARGE));
        Add(SkillState.OVER_CHARGE, 20, null, () => GoAfter(OverChargeTime(), SkillState.UNSTABLE_AIM));
        Add(SkillState.UNSTABLE_AIM, 20, () => CameraUtil.StartUnstableAimEffect(shakeTime), () => LetGoAfter(shakeTime),
            CameraUtil.StopUnstableAimEffect);
        Add(SkillState.UNSTABLE_AIM_WAIT, 3);
        Add(SkillState.SHOOT, 10, Shoot, () => GoAfter(shootAnimationTime, SkillState.RELOAD));
        Add(SkillState.RELOAD, 10, StartReload, FinishReload);
        Add(SkillState.SKILL_CANCEL, 10, BreakOff, () => GoAfter(userSkillCancelTime, SkillState.RELOAD));
        Add(SkillState.DEAD, 0, Fall);
        Add(SkillState.HANDLE_EXCEPTION, 0, Recover);
        StartMachine(SkillState.WAIT_BATTLE_START, SkillState.HANDLE_EXCEPTION);
    }

    private static void GetReady()
    {
        AccelerometerCamera.I.AccInput.UnlockAcceleration();
        BattleUIManager.I.ArrowLoaderActive();
    }

    private void StartPulling()
    {
        BattleTutorial.I.DidFullShot = false;
        CameraEffect.I.StartZoomIn();
        ReadytofireForNogroggy = true;
        AccelerometerCamera.I.AccInput.LockAcceleration();
        BattleUIManager.I.PullingStart(CameraEffect.I.GetZoomInUiAnimationCurve(), NeedTimeForPulling);
        aniBow.TriggerPull();
    }

    private void ReachFullDraw()
    {
        MainStorage.ClientBattleController!.SendMaxzoomRpc();
        BattleTutorial.I.DidFullShot = true;
        EffectPlayer.I.StartHUDEffect(WorkaroundUtil.FullZoomCenterEffect);
        EffectPlayer.I.StartHUDEffect(WorkaroundUtil.FullZoomOutEffect);
        BattleUIManager.I.MaxAim(BattlePlayer!.Weapon!.MaxAimDuration);
        SoundController.I.PlayBattleStateSound(StateSoundPlayer.STATE.State_Max_Full, Vec3.Zero, 0);
    }

    /// <summary>The hand opens by itself. Whoever cast the skill fires it; the shot comes back as one of the player's.</summary>
    private void LetGoAfter(float seconds)
    {
        if (BattleTutorial.I.DidntUnstable) CameraUtil.StopUnstableAimEffect();
        if (Elapsed < seconds || BattleTutorial.I.DidntUnstable) return;
        if (onCastTimeOut is null)
        {
            BattleLog.LogError("No CastTimeOut callbak on UNSTABE_AIM");
            return;
        }
        Go(SkillState.UNSTABLE_AIM_WAIT);
        onCastTimeOut();
    }

    private void Shoot()
    {
        try
        {
            FireImpl(lastFiredSkill, lastTargetInfo, arrowInstaller.ActiveLinkPoint);
            BattleUIManager.I.ArrowLoaderInActive();
            BattleUIManager.I.PullingEnd();
        }
        catch (Exception e)
        {
            EngineLog.Write(e);
            Go(SkillState.RELOAD);
            return;
        }
        aniBow.TriggerFire(false);
        Release();
        RecoilWeapon.I.StartRecoilAndRecover();
        SoundController.I.playOneShot("Character", "Ani_Release_HUD", lastFiredSkill.castingRate * 0.01f);
    }

    private void StartReload()
    {
        arrowInstaller.Install();
        BattleUIManager.I.ReloadAimStart();
    }

    /// <summary>Unless something else was asked for meanwhile.</summary>
    private void FinishReload()
    {
        if (StateNow != SkillState.RELOAD || Elapsed <= calcReloadTime) return;
        Go(SkillState.IDLE);
        BattleUIManager.I.ReloadAimEnd();
        BattleUIManager.I.LockSkillSlot = false;
    }

    /// <summary>A shot of the opponent broke off the draw.</summary>
    private void BreakOff()
    {
        aniBow.TriggerSkillCancel();
        BattleUIManager.I.ArrowLoaderDisable();
        BattleUIManager.BaseScene.SkillSlot.ResetSkillClick();
        BattleUIManager.I.PullingEnd();
        BattleUIManager.I.LockSkillSlot = true;
        Release();
    }

    private void Fall()
    {
        aniBow.TriggerSkillCancel();
        BattleUIManager.I.ArrowLoaderInActive();
        BattleUIManager.I.PullingEnd();
        BattleUIManager.BaseScene.SkillSlot.Show(false);
        Release();
    }

    private void Recover()
    {
        hud.SetTrigger(AnimationConstants.stringHash_Reload);
        Go(SkillState.RELOAD);
        CameraEffect.I.StartZoomOut(0);
    }

    /// <summary>The string is empty.</summary>
    private void Release()
    {
        ReadytofireForNogroggy = false;
        arrowInstaller.Fire();
        CameraEffect.I.StartZoomOut(0);
    }
}
