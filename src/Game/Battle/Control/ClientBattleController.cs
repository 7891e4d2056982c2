namespace Game.Battle;

/// <summary>
/// The client's side of one battle: it predicts every shot of the player, shows what the server tells, and pairs the two when an arrow
/// lands. What fails in one event leaves the battle running.
/// </summary>
public sealed partial class ClientBattleController
{
    /// <summary>How the log tells of it.</summary>
    public const string StepFailed = "A step of the battle failed";

    private readonly ArrowArrivalAndFireNotiSync arrowArrivalAndFireNotiSync = new();
    private readonly ArrowArrivalAndPlayerKilledNotiSync arrowArrivalAndPlayerKilledNotiSync = new();

    private ClientRoomCache roomCache = null!;
    private BattleRuleRunner? battleRuleRunner;
    private bool initFinish;

    private static BattleSceneUI Scene => BattleUIManager.BaseScene;

    private int TotalTime =>
        ModeUtil.GetTotalBattleTime(roomCache.MyMatchType == MatchType.PvERaidBoss ? roomCache.raidId : roomCache.stageId);

    /// <summary>Sets up the coming battle. A second call brings fresh rules.</summary>
    public void InitCore()
    {
        roomCache = Cache.Room;
        Clock.SetPlayedRight();
        if (!initFinish)
        {
            Register(AINotiRpc.Service, isRecorded: false);
            Register(BattleNotiRpc.Service, isRecorded: true);
            Register(BattleRoomNotiRpc.Service, isRecorded: true);
            Register(BattleSurvivalRoomNotiRpc.Service, isRecorded: true);
            Register(BattleRevivalNotiRpc.Service, isRecorded: false);
            Register(InGameMissionNotiRpc.Service, isRecorded: true);
            Register(BattleEmoticonNotiRPC.Service, isRecorded: true);
        }
        // A server inside the program works on the same state with the same rules.
        battleRuleRunner = new(roomCache, Cache.Status.CurrentBattleMode);
        Rpc.I.BattleLocal?.SetBattleRuleRunner(battleRuleRunner);
        Rpc.I.BattleOfflineProxy?.SetBattleRuleRunner(battleRuleRunner);
        initFinish = true;
    }

    /// <summary>The opening is over: the bow answers from here on.</summary>
    public void OnBattleReady()
    {
        roomCache.arrowCount = roomCache.arrowMaxMagazine = roomCache.Me!.Weapon!.MaxMag;
        roomCache.BattlePlayerStatusList!.ForEach(NoteAsDecided);
        Listen(true);
        SkillSlot_OnSkillActive(0);
        DamageUIRoot.I.ShowUI(true);
        Scene.BattleTimer.UpdateTimerData(TotalTime);
        isReady = true;
        if (earlyResult is null) InitInGameMission();
        else BattleSceneManager.Manager!.SetDelayBattleResult(earlyResult);
    }

    public void OnBattleStart()
    {
        GameStateManager.I.ChangeState(GameStateManager.GameState.BATTLE);
        Rpc.I.SetBlockGameNoti(false);
        Scene.BattleTimer.UpdateTimerData(TotalTime);
        Scene.BattleTimer.StartTimer(OnBattleTimeOut);
        Cache.Status.InitTimer();
        CameraUtil.StartDepthOfField(roomCache.BattleMode);
        if (BattleTutorial.I.TutorialStart) Scene.BattleTimer.TutorialEndlessTime();
        BattleAllEvent.FireEvtBattleStart();
        if (roomCache.MyMatchType == MatchType.PvE) TellReady();
        battleRuleRunner!.BattleStart();
    }

    /// <summary>The first battle has given the player new arms, which need a shot to begin with.</summary>
    public void TutorialSetting() => CastImpl();

    public void OnBattleEnd()
    {
        Rpc.I.SetBlockGameNoti(true);
        Rpc.I.BattleServer?.OnBattleEnd();
        DestroySummonClone();
        EffectPlayer.I.ForceDestroy();
        Listen(false);
        Scene.BattleTimer.DestroyDelegate();
        BattleAllEvent.FireEvtBattleEnd();
        battleRuleRunner = null;
        SoundController.I.StopLoopSound();
    }

    /// <summary>The battle is left.</summary>
    public void Destroying()
    {
        // Left without an end, its server would go on in the lobby.
        if (battleRuleRunner is not null) Rpc.I.BattleServer?.OnBattleEnd();
        battleRuleRunner = null;
        BattleAllEvent.EvtBeforeFire -= BattleAllEvent_OnBeforeFire;
        BattleAllEvent.FireEvtDestroyAI();
        Cache.RemoveAllExceptMe();
        comingBuffs.Clear();
        partyBlows.Clear();
        arrowArrivalAndFireNotiSync.Clear();
        arrowArrivalAndPlayerKilledNotiSync.Clear();
        arrowArrivalAndAllDeadNotiSync.Clear();
        arrowArrivalAndBattleResultNotiSync.Clear();
        MapUtil.UnloadBattleField();
        PlayerManager.I.Reset();
    }

    /// <summary>None before <see cref="InitCore"/> and after the end.</summary>
    public BattleRuleRunner? GetBattleRuleRunner() => battleRuleRunner;

    private void Register(CallService service, bool isRecorded)
    {
        var processor = service.NewProcessor(this, isRecorded ? Rpc.I.Recorder : null);
        Rpc.I.RegisterGameNotificationHandler(service, processor);
        if (isRecorded) ReplayManager.I.Player?.RegisterReplayNotiRpc(processor);
    }

    /// <summary>Connects the player's controls, or lets go of them.</summary>
    private void Listen(bool isOn)
    {
        var (controls, slots) = (BattleUIManager.I, Scene.SkillSlot);
        slots.OnSkillActive -= SkillSlot_OnSkillActive;
        controls.OnPullBowTrigger -= BowTrigger_OnPull;
        controls.OnReleaseBowTrigger -= BowTrigger_OnRelease;
        controls.OnTouchCrossbowTrigger -= CrossbowTrigger_OnTouch;
        controls.OnTouchItemSlot -= ItemSlot_OnTouch;
        controls.OnLongClickItemSlot -= ItemSlot_OnLongClick;
        if (!isOn) return;
        slots.OnSkillActive += SkillSlot_OnSkillActive;
        controls.OnPullBowTrigger += BowTrigger_OnPull;
        controls.OnReleaseBowTrigger += BowTrigger_OnRelease;
        controls.OnTouchCrossbowTrigger += CrossbowTrigger_OnTouch;
        controls.OnTouchItemSlot += ItemSlot_OnTouch;
        controls.OnLongClickItemSlot += ItemSlot_OnLongClick;
    }

    public static bool CheckIsBattleState() => GameStateManager.I.NowState == GameStateManager.GameState.BATTLE;

    private static void Guard(Action step)
    {
        try
        {
            step();
        }
        catch (Exception e)
        {
            HandleException(e);
        }
    }

    /// <summary>Nobody is told: the next event comes anyway.</summary>
    private static void HandleException(Exception e) => EngineLog.Write(LogKind.Message, $"{StepFailed}: {e}");

    /// <summary>A call that cannot be sent is shown, and what the player did goes on.</summary>
    private static void Send(Action call)
    {
        try
        {
            call();
        }
        catch (Exception e)
        {
            HandleException(e);
            RpcExceptionHandling.ShowBattleException(e);
        }
    }
}
