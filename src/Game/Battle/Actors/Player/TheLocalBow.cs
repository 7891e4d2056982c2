namespace Game.Battle;

/// <summary>
/// The player with a bow: from the draw over the full draw and the shaking aim to the shot and the next arrow. What he does and what
/// happens to him asks for a state; the course itself is in <c>TheLocalBow.States.cs</c>.
/// </summary>
public sealed partial class TheLocalBow(c_BattlePlayer battlePlayer) : TheLocalShooter<TheLocalBow.SkillState>(battlePlayer)
{
    /// <summary>A beginner has time to watch his arrow leave.</summary>
    private const float LessonShootSeconds = 0.8f;

    private Action? onCastTimeOut;

    /// <summary>Seconds from the first pull to the full draw.</summary>
    public float NeedTimeForPulling { get; private set; }

    /// <summary>The string is in his hand, and nothing else was asked for since.</summary>
    public bool IsDrawn => StateNow is >= SkillState.PULLING and <= SkillState.UNSTABLE_AIM_WAIT;

    protected override (SkillState Away, SkillState Back) Rest => (SkillState.DEAD, SkillState.IDLE);

    public override void OnBattleStart()
    {
        BattleUIManager.I.LockSkillSlot = false;
        Go(SkillState.IDLE);
        AutoAttack.I.SetLocalBow(this);
        base.OnBattleStart();
    }

    public override void OnCast(long sourceId, List<long> listTargetId, int skillId, float castingTime, string AnimGroupName,
        Action? onTimeOut)
    {
        onCastTimeOut = onTimeOut;
        if (StateNow == SkillState.IDLE) Go(SkillState.PULLING);
    }

    public override void OnFire(c_BattleFiredSkill firedSkill, ArrowTargetInfo targetInfo, Action<bool>? onReadyToCast)
    {
        (lastFiredSkill, lastTargetInfo) = (firedSkill, targetInfo);
        if (IsDrawn) Go(SkillState.SHOOT);
        onReadyToCast?.Invoke(false);
    }

    public override void OnLoadSkill(int slotId, Action<bool>? onComplete)
    {
        arrowInstaller.InstallSkillArrows(ArrowInSlot(slotId));
        onComplete?.Invoke(false);
    }

    public override void BreakOffShot()
    {
        if (StateNow is not (SkillState.SHOOT or SkillState.DEAD)) Go(SkillState.SKILL_CANCEL);
    }

    public override void ChangedReloadtimeOrPullingTime()
    {
        CalcTimes(BattlePlayer!.Ability!);
        CameraEffect.I.ChangedPullingTime(NeedTimeForPulling);
        hud.SetStateLength(AnimationConstants.stringHash_Pull, NeedTimeForPulling);
        hud.SetStateLength(AnimationConstants.stringHash_Reload, calcReloadTime);
    }

    protected override void InitBowSetting(c_BattlePlayer battlePlayer)
    {
        arrowInstaller = ArrowUtil.Install(charHud.linkPointArrow, 1, ArrowInSlot(0));
        base.InitBowSetting(battlePlayer);
        if (BattleTutorial.I.TutorialStart) shootAnimationTime = LessonShootSeconds;
        CalcTimes(battlePlayer.Ability!);
        hud.SetStateLength(AnimationConstants.stringHash_Pull, NeedTimeForPulling);
        hud.SetStateLength(AnimationConstants.stringHash_Reload, calcReloadTime);
        hud.SetStateLength(AnimationConstants.stringHash_Shoot, shootAnimationTime);
        InitFsm();
    }

    private void CalcTimes(c_BattlePlayerAbility ability)
    {
        NeedTimeForPulling = CameraUtil.TimeWithOptions(ability.CalcPullingTime, SpOptEffectFunc.PullingTime, PLAYERID);
        calcReloadTime = CameraUtil.TimeWithOptions(ability.CalcReloadTime, SpOptEffectFunc.ReloadTime, PLAYERID);
    }

    /// <summary>A special option lets a strong hand hold the full draw longer.</summary>
    private float OverChargeTime()
    {
        foreach (var option in Cache.Room.BattleUsableSpecialOption)
            if (option.PlayerID == PLAYERID
                && option.Effect.Find(effect => effect.EffectFunc == SpOptEffectFunc.AttackPropTime) is { } effect)
                return effect.TimeMS / 1000f;
        return 0;
    }
}
