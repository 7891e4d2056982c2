using Events;

namespace Game.Lobby;

/// <summary>Runs the lobby's scene: from the loading screen to the first screen, and on to the scenes of battles.</summary>
public sealed partial class MainSceneManager : SceneManager
{
    public enum LobbyState
    {
        None, INIT_LOBBY, CHARACTER_SELECTION, LOBBY, PVEBATTLE, PVPBATTLE, SURVIVALBATTLE, BOSSRAID, DISCONNECT, CONNECT_RESTORED, WAIT,
        MAX,
    }

    /// <summary>The character that is selected when the intro has ended.</summary>
    public static long SelectPlayerIndex;

    private static bool loginComplete;

    public Light? DirectionLight;

    private readonly Queue<LobbyState> stateQueue = [];
    private LobbyBattleStateControllerMain controller = null!;
    private LobbyLoadingViewer? loadingViewer;
    private LobbyCameraHandler? cameraHandler;
    private LobbyState nowState;
    private bool bInitInventory;

    /// <summary>None in every other scene.</summary>
    public static MainSceneManager? Instance => Live<MainSceneManager>.Instance;
    public static LobbyCameraHandler? CameraHandler => Instance.OrNull()?.cameraHandler;

    public override AbstractStateController StateControl => controller;

    /// <summary>Where the player's rider stands, and where his mount.</summary>
    public ModelHandler? CharacterModelHandler { get; set; }
    public ModelHandler? VehicleModelHandler { get; set; }

    /// <summary>A character has just been made.</summary>
    public bool HasIntroMovie { get; set; }

    public LobbyState PrevLobbyState { get; private set; }
    public LobbyState NowLobbyState { get => nowState; set => (PrevLobbyState, nowState) = (nowState, value); }

    /// <summary>The start has ended: no loading screen is up, and no screen is still being opened.</summary>
    public bool IsStanding => NowLobbyState == LobbyState.LOBBY && !LoadingViewerUtil.IsBattleLoading && !Root.IsLoadingUI;

    private static BaseFormScene Root => UIManager.BaseScene!;
    private static bool IsCutScenePlaying => CutSceneManager.I.ActivatedCutScene.Alive();

    public override void Run(float frameTime)
    {
        if (loadingViewer is null) return;
        controller.Update();
        if (IsCutScenePlaying) return;
        if (IsLastState()) StateUpdate();
        else GotoNextState();
    }

    public bool IsLastState() => stateQueue.Count == 0;
    public void GotoNextState() => SelectState(stateQueue.Dequeue());

    /// <summary>Holds the lobby behind its loading screen.</summary>
    public void TutorialStateSetting() => loginComplete = false;

    public void SelectState(LobbyState state)
    {
        if (state == NowLobbyState) return;
        if (state == LobbyState.LOBBY) NetOrin2.UiNewDirty();
        NowLobbyState = state;
    }

    /// <summary>At once, unless a cut scene plays or others wait: then one a frame, in their order.</summary>
    public void AddStateQueue(LobbyState state)
    {
        if (IsCutScenePlaying || !IsLastState()) stateQueue.Enqueue(state);
        else SelectState(state);
    }

    public void StateUpdate()
    {
        switch (NowLobbyState)
        {
            case LobbyState.INIT_LOBBY when loadingViewer!.IsSceneInitialized:
                Root.UICamEnable(true);
                if (loginComplete) SelectLobbyState();
                break;
            case LobbyState.LOBBY:
                LobbyInventory();
                break;
            case LobbyState.PVPBATTLE:
                LeaveFor(SceneType.Pvp);
                break;
            case LobbyState.SURVIVALBATTLE:
                LeaveFor(SceneType.Survival);
                break;
        }
    }

    /// <summary>Once in a scene: what the last battle brought and used up.</summary>
    public void LobbyInventory()
    {
        if (bInitInventory) return;
        bInitInventory = true;
        BattleAftermath.CatchUp();
        FailedRide.TellInLobby();
        if (Cache.Me.Account.IsFinishedTutorial) return;
        BattleTutorial.I.KeepTaughtWeapon();
        AuthRpcHelper.FinishedTutorial(static failure => RpcExceptionHandling.ShowCommonPopup(failure));
    }

    /// <summary>The hour of the day shines on the lobby's land, and on those who wait for an opponent.</summary>
    public void SetLightSetting(ELightSettingType type)
    {
        if (DirectionLight == null || DrawCustomSetting.DirLightInfos.ElementAtOrDefault((int)type) is not { } light) return;
        EventManager.TriggerEvent(new EnvResetEvent());
        (DirectionLight.Transform.Euler, DirectionLight.Colour) = (light.direction, light.LightColor);
        var hours = type switch
        {
            ELightSettingType.Lobby => EnvironmentUtil.LOBBY_INDEX,
            ELightSettingType.Match => EnvironmentUtil.PVPLOBBY_INDEX,
            _ => 0,
        };
        if (hours != 0) EventManager.TriggerEvent(new EnvChangeEvent(0, hours, isRecover: true));
    }

    /// <summary>For a chat that ends with its channel: nothing is heard any more.</summary>
    public void OnLeaveChatChannel()
    {
        ChattingManager.I.StopHearing();
        ChattingManager.I.onCallbackLeaveChatChannel -= OnLeaveChatChannel;
    }

    protected override void OnCreated()
    {
        if (Instance == null) Live<MainSceneManager>.Set(this);
        controller = new(this);
        ChinaInitToolManager.I.SetSafeHeight();
        GameManager.I.ClearResourceMemory();
    }

    protected override void OnStarted()
    {
        HearTeams();
        (loadingViewer, cameraHandler) = (new(), new());
        GameStateManager.I.ChangeState(GameStateManager.GameState.MAIN_CONTROLLER);
        controller.Start();
        controller.OnMatchingComplete += () => CloseScreenFor(LobbyState.PVPBATTLE);
        controller.OnSurvivalMatchingComplete += () => CloseScreenFor(LobbyState.SURVIVALBATTLE);
        SetLightSetting(ELightSettingType.Lobby);
        NowLobbyState = LobbyState.INIT_LOBBY;
        StartRoutine(loadingViewer.InitializeLobbyScene());
        loginComplete = true;
    }

    protected override void OnFrame() => ChattingManager.I.OnUpdateFromMainSceneManager();
    protected override void OnPaused(bool away) => ChattingManager.I.SaveHistoryOnPause(away);
    protected override void OnDestroyed() => StopHearingTeams();

    private void CloseScreenFor(LobbyState battle)
    {
        Root.currentForm.OrNull()?.OnClose();
        NowLobbyState = battle;
    }

    /// <summary>The matching state exits first, or it would go on hearing notices in the battle.</summary>
    private void LeaveFor(SceneType battle)
    {
        GameManager.I.SetNextScene(battle);
        controller.ExitStateFunc();
    }
}
