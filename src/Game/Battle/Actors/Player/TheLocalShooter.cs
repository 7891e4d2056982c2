using FSM;

namespace Game.Battle;

/// <summary>What bow and crossbow share: the machine that leads through a shot, the arrows on the weapon, death and arrow rain.</summary>
/// <typeparam name="TState">The states of that weapon's shot.</typeparam>
public abstract class TheLocalShooter<TState>(c_BattlePlayer battlePlayer) : TheHumanHud(battlePlayer) where TState : struct, Enum
{
    // The base class calls back while it is being made, before this one's constructor runs: initialisers come first.
    private readonly StateMachine skillFsm = new();

    /// <summary>Arrow rain has put the weapon away.</summary>
    private bool needRevertState;

    /// <summary>The state last asked for; the machine enters it in its next step.</summary>
    public TState StateNow { get; private set; }

    protected ArrowTargetInfo lastTargetInfo { get; set; } = null!;
    protected c_BattleFiredSkill lastFiredSkill { get; set; } = null!;
    protected ArrowInstaller arrowInstaller { get; set; } = null!;
    protected ItemSubCategory Category => BattlePlayer!.Weapon!.weaponCategory;

    /// <summary>Seconds that the arrow takes to leave.</summary>
    protected float shootAnimationTime { get; set; }

    /// <summary>Seconds in the state that runs.</summary>
    protected float Elapsed => skillFsm.GetCurrentStateElapsedTime();

    /// <summary>Where he is without his weapon, and where he begins when he has it again.</summary>
    protected abstract (TState Away, TState Back) Rest { get; }

    /// <summary>The state that runs, not one that was only asked for.</summary>
    public TState GetCurState() => skillFsm.GetCurrentState<TState>();

    /// <summary>Only the first lesson leads the weapon by hand.</summary>
    public void TutorialFsmStateSetting(TState state)
    {
        if (BattleTutorial.I.TutorialStart) Go(state);
    }

    public override void Update() => skillFsm.Update();

    public override void OnBattleEnd() => CameraEffect.I.Reset();

    public override void TrySkillCancel()
    {
        needRevertState = true;
        PutAway();
    }

    public override void RevertState()
    {
        if (needRevertState && !isDead) TakeUp();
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

    protected override void InitBowSetting(c_BattlePlayer battlePlayer)
    {
        InitUserData(battlePlayer);
        shootAnimationTime = (l_Weapon.Find(battlePlayer.Weapon!.WeaponId)?.ShootDelay ?? 200) * 0.001f;
    }

    /// <param name="timeOut">Whoever stays longer has lost his way, and goes on with the next arrow; 0 for no end.</param>
    protected void Add(TState state, float timeOut, Action? onEntry = null, Action? onDo = null, Action? onExit = null) =>
        skillFsm.AddState<TState>(state, _ => onEntry?.Invoke(), onDo, _ => onExit?.Invoke(), timeOut);

    /// <param name="afterFailure">Follows a state that has failed or run out of time.</param>
    protected void StartMachine(TState first, TState afterFailure)
    {
        skillFsm.OnException += () => Go(afterFailure);
        skillFsm.StartStateMachine(StateNow = first);
    }

    protected void Go(TState next)
    {
        StateNow = next;
        skillFsm.SetState(next);
    }

    protected void GoAfter(float seconds, TState next)
    {
        if (Elapsed >= seconds) Go(next);
    }

    protected string? ArrowInSlot(int slotId) => ProjectileUtil.GetArrowAssetNameFromSlotId(Category, PLAYERID, slotId);

    private void PutAway()
    {
        // A shot that was just let go still leaves.
        Update();
        Go(Rest.Away);
        SetActive(false);
    }

    private void TakeUp()
    {
        SetActive(true);
        arrowInstaller.ShowAllArrows(true);
        BattleUIManager.BaseScene.SkillSlot.Show(true);
        Go(Rest.Back);
    }
}
