namespace Game.Battle;

/// <summary>
/// The player with a bow: from the draw over the full draw and the shaking aim to the shot and the next arrow. What he does and what
/// happens to him asks for a state; the course itself is in <c>TheLocalBow.States.cs</c>.
/// </summary>
public sealed partial class TheLocalBow(c_BattlePlayer battlePlayer) : TheHumanHud(battlePlayer)
{
    private ArrowTargetInfo lastTargetInfo = null!;
    private c_BattleFiredSkill lastFiredSkill = null!;
    private Action? onCastTimeOut;
    private ArrowInstaller arrowInstaller = null!;

    /// <summary>Arrow rain has put the bow away.</summary>
    private bool needRevertState;

    /// <summary>Seconds from the first pull to the full draw.</summary>
    public float NeedTimeForPulling { get; private set; }

    /// <summary>Seconds from the shot to the next arrow.</summary>
    public float calcReloadTime { get; private set; }

    /// <summary>The state that runs, not one that was only asked for.</summary>
    public SkillState GetCurState() => skillFsm.GetCurrentState<SkillState>();

    public override void Update() => skillFsm.Update();

    public override void OnBattleStart()
    {
        BattleUIManager.I.LockSkillSlot = false;
        Go(SkillState.IDLE);
        AutoAttack.I.SetLocalBow(this);
        base.OnBattleStart();
    }

    public override void OnBattleEnd() => CameraEffect.I.Reset();

    public override void OnCast(long sourceId, List<long> listTargetId, int skillId, float castingTime, string AnimGroupName, Action? onTimeOut)
    {
        onCastTimeOut = onTimeOut;
        if (StateNow == SkillState.IDLE) Go(SkillState.PULLING);
    }

    public override void OnFire(c_BattleFiredSkill firedSkill, ArrowTargetInfo targetInfo, Action<bool>? onReadyToCast)
    {
        (lastFiredSkill, lastTargetInfo) = (firedSkill, targetInfo);
        if (StateNow is >= SkillState.PULLING and <= SkillState.UNSTABLE_AIM_WAIT) Go(SkillState.SHOOT);
        onReadyToCast?.Invoke(false);
    }

    public override void OnLoadSkill(int slotId, Action<bool>? onComplete)
    {
        arrowInstaller.InstallSkillArrows(ArrowInSlot(slotId));
        onComplete?.Invoke(false);
    }

    public override void OnHitSync(c_BattleFiredSkill firedSkill, ArrowTargetInfo targetinfo, Vec3 hitpos, int arrowId, ColorVal4? hitcolor,
        bool isBlock, Vec3 hitdir)
    {
        base.OnHitSync(firedSkill, targetinfo, hitpos, arrowId, hitcolor, isBlock, hitdir);
        if (firedSkill.isPvpSkillCancel && StateNow is not (SkillState.SHOOT or SkillState.DEAD)) Go(SkillState.SKILL_CANCEL);
    }

    public override void TrySkillCancel()
    {
        needRevertState = true;
        PutAway();
    }

    public override void RevertState()
    {
        if (needRevertState && !isDead)
        {
            BattleUIManager.I.ArrowLoaderActive();
            TakeUp();
        }
        needRevertState = false;
    }

    public override void OnPlayerDead(long skillInstanceId)
    {
        ClearHP();
        PutAway();
        isDead = true;
    }

    public override void OnPlayerRevival(long playerId, int curHealth, int curShield)
    {
        BattleUIManager.I.LockSkillSlot = false;
        TakeUp();
        UpdatePlayerStatus(curHealth, curShield, false, 0);
        GameManager.I.IsPulling = false;
        PlayerRevivalImpl();
        isDead = false;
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
        InitUserData(battlePlayer);
        CalcTimes(battlePlayer.Ability!);
        overChargingTime = OverChargeTime();
        shootAnimationTime = (l_Weapon.Find(battlePlayer.Weapon!.WeaponId)?.ShootDelay ?? 200) * 0.001f;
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
            if (option.PlayerID == PLAYERID && option.Effect.Find(effect => effect.EffectFunc == SpOptEffectFunc.AttackPropTime) is { } effect)
                return effect.TimeMS / 1000f;
        return 0;
    }

    private string? ArrowInSlot(int slotId) =>
        ProjectileUtil.GetArrowAssetNameFromSlotId(BattlePlayer!.Weapon!.weaponCategory, PLAYERID, slotId);

    private void PutAway()
    {
        Go(SkillState.DEAD);
        SetActive(false);
    }

    private void TakeUp()
    {
        SetActive(true);
        BattleUIManager.BaseScene.SkillSlot.Show(true);
        Go(SkillState.IDLE);
    }
}
