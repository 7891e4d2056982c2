namespace Game.Battle;

/// <summary>The course of a magazine.</summary>
public sealed partial class TheLocalCrossbow
{
    public enum SkillState
    {
        NONE, WAIT_BATTLE_START, RELOAD, UNSTABLE_AIM, ZOOMIN, READY_TO_FIRE, COOL, SHOOT, SKILL_CANCEL, DEAD, HANDLE_EXCEPTION,
    }

    private static BattleUIManager Controls => BattleUIManager.I;

    private void InitFsm()
    {
        var rapidTime = BattlePlayer!.Weapon!.RapidTime * 0.001f;

        Add(SkillState.WAIT_BATTLE_START, 0);
        Add(SkillState.ZOOMIN, 0, TakeAim, KeepAiming, Controls.PullingEnd);
        Add(SkillState.READY_TO_FIRE, 0, GetReady);
        Add(SkillState.SHOOT, 0, Shoot, () => GoAfter(shootAnimationTime, lastFiredSkill.needReload ? SkillState.RELOAD : SkillState.COOL));
        Add(SkillState.COOL, 0, null, () => GoAfter(rapidTime, SkillState.READY_TO_FIRE), arrowInstaller.Install);
        Add(SkillState.RELOAD, 0, () => ReadytofireForNogroggy = false, () => GoAfter(calcReloadTime, SkillState.ZOOMIN), FinishReload);
        Add(SkillState.SKILL_CANCEL, 10, BreakOff, () => GoAfter(userSkillCancelTime, SkillState.ZOOMIN));
        Add(SkillState.DEAD, 0, Fall);
        Add(SkillState.HANDLE_EXCEPTION, 0, Recover);
        StartMachine(SkillState.WAIT_BATTLE_START, SkillState.HANDLE_EXCEPTION);
    }

    private void TakeAim()
    {
        ReadytofireForNogroggy = false;
        // A shot that was broken off has skipped the moment at which its bolt comes back.
        arrowInstaller.ShowAllArrows(true);
        Controls.ArrowLoaderInActive();
        GameManager.I.IsStartFill = true;
        AccelerometerCamera.I.AccInput.LockAcceleration();
        Controls.PullingStart(CameraEffect.I.GetZoomInUiAnimationCurve(), AimTime);
        CameraEffect.I.ChangedPullingTime(AimTime);
        CameraEffect.I.StartZoomIn();
    }

    /// <summary>Whatever has reset the camera meanwhile, he ends up aiming.</summary>
    private void KeepAiming()
    {
        if (CameraEffect.I.GetZoomState() is not (CameraZoomState.ZOOMINING or CameraZoomState.ZOOMINED)) CameraEffect.I.StartZoomIn();
        GoAfter(AimTime, SkillState.READY_TO_FIRE);
    }

    private void GetReady()
    {
        ReadytofireForNogroggy = true;
        Controls.LockSkillSlot = false;
        Controls.ArrowLoaderActive();
        Controls.ArrowLoaderEndCoolTime();
        Controls.CrossBowCoolEnd();
        lastReadyToCastCallback?.Invoke(true);
    }

    private void Shoot()
    {
        var (groove, isLast) = (arrowInstaller.ActiveLinkPoint, lastFiredSkill.needReload);
        GameManager.I.IsStartFill = false;
        Controls.ArrowLoaderBeginCoolTime();
        arrowInstaller.Fire();
        try
        {
            FireImpl(lastFiredSkill, lastTargetInfo, groove);
        }
        catch (Exception e)
        {
            EngineLog.Write(e);
            Go(SkillState.RELOAD);
            return;
        }
        hud.SetBool(AnimationConstants.stringHash_CrossBowShootHand, groove == charHud.linkPointCbArrowL);
        aniBow.TriggerFire(isLast);
        RecoilWeapon.I.StartRecoilAndRecover();
        Controls.CrossBowShot();
        if (!isLast) return;
        Lower();
        Controls.ReloadAimStart();
    }

    private void FinishReload()
    {
        Controls.ReloadAimEnd();
        arrowInstaller.Reload();
    }

    private static void BreakOff()
    {
        Controls.CrossBowShot();
        BattleUIManager.BaseScene.SkillSlot.ResetSkillClick();
        Controls.LockSkillSlot = true;
        Lower();
    }

    private static void Fall()
    {
        BattleUIManager.BaseScene.SkillSlot.Show(false);
        Lower();
    }

    private void Recover()
    {
        hud.SetTrigger(Moves.Reload);
        Go(SkillState.RELOAD);
        CameraEffect.I.StartZoomOut(0);
    }

    private static void Lower()
    {
        Controls.ArrowLoaderInActive();
        Controls.PullingEnd();
        CameraEffect.I.StartZoomOut(0);
    }
}
