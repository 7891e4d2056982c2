namespace Game.Battle;

/// <summary>
/// The player with a crossbow. Nobody draws it: it takes aim by itself and waits for the trigger, bolt after bolt until the magazine
/// is empty. The course itself is in <c>TheLocalCrossbow.States.cs</c>.
/// </summary>
public sealed partial class TheLocalCrossbow(c_BattlePlayer battlePlayer) : TheLocalShooter<TheLocalCrossbow.SkillState>(battlePlayer)
{
    /// <summary>The weapon is always lowered for a moment, however quick the reload.</summary>
    private const float ShortestDown = 0.1f;

    /// <summary>Asks for the next shot's cast; there is none before the first shot, whose cast came with its bolt.</summary>
    private Action<bool>? lastReadyToCastCallback;

    /// <summary>The next bolt is cast, and nothing else was asked for since.</summary>
    public bool CanFire => StateNow == SkillState.READY_TO_FIRE && GetCurState() == SkillState.READY_TO_FIRE;

    protected override (SkillState Away, SkillState Back) Rest => (SkillState.DEAD, SkillState.ZOOMIN);

    private CrossbowMoves Moves => CrossbowMoves.Of(Category);
    private float AimTime => CameraUtil.TimeWithOptions(BattlePlayer!.Ability!.CalcPullingTime, SpOptEffectFunc.PullingTime, PLAYERID);

    public override void OnBattleStart()
    {
        BattleUIManager.I.LockSkillSlot = false;
        if (!BattleTutorial.I.TutorialStart) Go(SkillState.ZOOMIN);
        AutoAttack.I.SetLocalCrossBow(this);
        base.OnBattleStart();
    }

    public override void OnCast(long sourceId, List<long> listTargetId, int skillId, float castingTime, string AnimGroupName,
        Action? onTimeOut)
    {
    }

    public override void OnFire(c_BattleFiredSkill firedSkill, ArrowTargetInfo targetInfo, Action<bool>? onReadyToCast)
    {
        (lastFiredSkill, lastTargetInfo, lastReadyToCastCallback) = (firedSkill, targetInfo, onReadyToCast);
        if (StateNow == SkillState.READY_TO_FIRE) Go(SkillState.SHOOT);
    }

    public override void OnLoadSkill(int slotId, Action<bool>? onComplete)
    {
        arrowInstaller.InstallSkillArrows(ArrowInSlot(slotId));
        onComplete?.Invoke(true);
    }

    /// <summary>
    /// An empty magazine has no shot to lose, and must not be spared its reload. A bolt that was let go in this frame still leaves.
    /// </summary>
    public override void BreakOffShot()
    {
        var isLeaving = StateNow == SkillState.SHOOT && GetCurState() != SkillState.SHOOT;
        var isEmpty = StateNow == SkillState.RELOAD || StateNow == SkillState.SHOOT && lastFiredSkill.needReload;
        if (!isLeaving && !isEmpty && StateNow != SkillState.DEAD) Go(SkillState.SKILL_CANCEL);
    }

    public override void ChangedReloadtimeOrPullingTime()
    {
        CameraEffect.I.ChangedPullingTime(AimTime);
        FitReload();
    }

    /// <summary>The first lesson goes on with the same arms and another weapon.</summary>
    public override void ResetHud()
    {
        if (BattleTutorial.I.TutorialStart) arrowInstaller?.Unload();
        base.ResetHud();
    }

    protected override void InitBowSetting(c_BattlePlayer battlePlayer)
    {
        arrowInstaller = Category == ItemSubCategory.HandCrossbow
            ? ArrowUtil.Install(charHud.linkPointCbArrowL, charHud.linkPointCbArrowR, ArrowInSlot(0))
            : ArrowUtil.Install(charHud.linkPointCbArrowL, 1, ArrowInSlot(0));
        base.InitBowSetting(battlePlayer);
        foreach (var shot in Moves.Shots) hud.SetStateLength(shot, shootAnimationTime);
        hud.SetStateEndCallback(Moves.Down, arrowInstaller.Install);
        FitReload();
        InitFsm();
    }

    private void FitReload()
    {
        calcReloadTime = CameraUtil.TimeWithOptions(BattlePlayer!.Ability!.CalcReloadTime, SpOptEffectFunc.ReloadTime, PLAYERID);
        if (hud.Get<CrossbowAnimationTimeHelper>() is var clips && !clips) return;
        var (remove, down, reload) = clips.AdjustLength(Category, calcReloadTime);
        if (Moves.Remove is { } removing) hud.SetStateLength(removing, remove);
        hud.SetStateLength(Moves.Down, down == 0 ? ShortestDown : down);
        hud.SetStateLength(Moves.Reload, reload);
    }
}
