namespace Game.Lobby;

/// <summary>The screen that the lobby always comes back to: rider and mount in the middle, and round them the ways to all else.</summary>
public sealed partial class LobbyMainForm : BaseModelForm
{
    private const int LastLevelWithoutDayCount = 6;

    public LobbyTaskState lobbyTask;
    public TutorialUIArena TutorialArena;
    public TutorialUIRivalRanking TutorialRivalRanking;
    public TutorialUIGuild TutorialGuild;
    /// <summary>They come together with the top bar.</summary>
    public SceneObject[] AllObj = [];

    private readonly LobbyPopupController lobbyPopupController = new();
    private LobbyHud lobbyHud;
    private bool m_thisBeenShown;
    /// <summary>False while the screen is deaf because the start popups may come.</summary>
    private bool m_doneUxWakeup = true;

    public override E_STYLE Style => E_STYLE.LOBBY;
    public override EFormType Type => EFormType.LobbyMainForm2;
    public override UI_MESSAGE? TopBarTitle => UI_MESSAGE.TopBar_Lobby;

    private static UserCache Me => Cache.Me;
    private static vt_Player Player => Me.SelectedPlayer!;

    public override void Show()
    {
        ModelManagerUtil.FreeOtherRiders();
        base.Show();
        if (!hasArrived) StartRoutine(Arrive());
        BeginArenaDay();
        BgmUtil.PlayLobbyBgm();
        lobbyHud = this.Require<LobbyHud>();
        lobbyHud.Init(rootMain!);
        lobbyHud.Show(true);
        InitializeChat();
        Me.MatchingStyle = EMatchingStyle.Arena;
        ReplayManager.I.Reset();
        SetRecyclableActive(Me.LOBBY_RECYCLE);
        (Cache.Status.IsPVEEctype, QuestHelper.SellEnable) = (false, true);
        TutorialManager.I.PlayTutorial();
        InitLobby();
    }

    /// <summary>Asks anew for all that the screen shows: at every visit, and when the lobby is entered again while it stands.</summary>
    public void InitLobby()
    {
        m_thisBeenShown = m_doneUxWakeup = true;
        Listen();
        StartRoutine(lobbyPopupController.ReadyToShowLobbyPopup(EndLobbyPopup, () => m_doneUxWakeup = false));
        OnShowNewMark(NetOrin2.UiNewDirty_Get);
        InitializeButton();
        RequestTimeBoxes();
        MainSceneManager.FindTeam();
        UIManager.I.SetLastInvenTab(ItemMainCategory.Weapon);
        InventoryRpcHelper.ReCalculateStatus();
        SurvivalUtil.LeaveSurvivalForm();
        SetActiveChatNewMark(Me.IsHasChatInfo);
        if (MainSceneManager.Instance.OrNull()?.StateControl is { } flow && flow.GetCurrentStateId() == SceneStateId.PvpMatching)
            flow.ChangeState(SceneStateId.Lobby);
        ShopDataHelper.OnRequestIapInfo(null);
        GameManager.I.StoreMgr.OrNull()?.RestorePurchases();
        StartRoutine(RequestPayPush());
    }

    public void ShowAllUI()
    {
        foreach (var part in AllObj) part.IsActive = true;
    }

    public void PlayTutorialRivalRanking() => TutorialRivalRanking.PlayIfDue();
    public void PlayTutorialGuild() => TutorialGuild.PlayIfDue();

    public IEnumerator ShowAttendPopup()
    {
        yield return Wait.FrameEnd;
        AttendanceUtil.ShowAttendancePopup(false);
    }

    public override void OnClose()
    {
        StopListening();
        QuestHelper.HideQuestUI();
        ModelManagerUtil.MyModelSetActive(false);
        base.OnClose();
    }

    protected override void OnCreated()
    {
        Live<LobbyMainForm>.Set(this);
        modelPrefab = $"Lobby{ArenaId:00}";
        Me.LOBBYINITCOMPLETE = false;
        foreach (var part in AllObj) part.IsActive = false;
        Offers.IsActive = StoreManager.IsAvailable;
        Cache.ControlTower?.LobbyMinimalRefresh();
        LobbyPopupController.StartLobbyIgnore();
    }

    protected override void OnFrame()
    {
        // In the frame in which the game begins anew, the root has gone before its screens.
        if (m_thisBeenShown && !rootMain) return;
        // The guide waits for a player who is on his way to another screen.
        if (QuestHelper.ReadyQuestUI && m_thisBeenShown && Me.LOBBY_RESULT == 0) QuestHelper.CheckEndQuest();
        Me.bNewItemUpdate = false;
        NetOrin2.UiNew_TimeGo();
        if (!m_thisBeenShown || LobbyPopupController.isPlaying) return;
        if (rootMain!.currentForm == this && NetOrin2.UiNewDirty_TakeAndInit()) NewMarkServer();
        else if (!m_doneUxWakeup)
        {
            m_doneUxWakeup = true;
            LobbyPopupController.EndIgnore();
        }
    }

    protected override void OnDestroyed() => StopListening();

    private void EndLobbyPopup()
    {
        if (!this) return;
        m_doneUxWakeup = true;
        newRefreshButtons();
        if (Cache.ControlTower is { NeedToRefreshTimebox: true }) RequestTimeBoxes();
        else OnServerTimeCallback();
        TeachArena();
    }

    /// <summary>The guide leads to the skills and through the first stages, and into the arena only then.</summary>
    private void TeachArena()
    {
        // The chain also ends when the player, or the guide, sets out for another screen.
        if (!this || rootMain!.currentForm != this || rootMain.IsLoadingUI || QuestHelper.LinkHelper.IsUnderWay) return;
        if (!TutorialManager.I.CheckTutorial(TutorialCode.Skill)
            || PVEDataHelper.LastClearedStage < QuestGoal.Of(QuestCode.Clear1by4).Target) return;
        // After a reward the next quest begins first, which counts what he does in the lesson's duel.
        if (QuestHelper.HasNews) lobbyPopupController.OnEndCallback = TeachArena;
        else TutorialArena.PlayIfDue();
    }

    /// <summary>The arena counts a seasoned rider's matches from nothing on each new day.</summary>
    private static void BeginArenaDay()
    {
        var (dayKey, today) = ($"DayFristArena_{Player.PlayerId}", Clock.Local.Day);
        if (Player.Level <= LastLevelWithoutDayCount || Preferences.Number(dayKey) == today) return;
        Preferences.Set(dayKey, today);
        Preferences.Set(AchievementUtil.DayArenaCountKey, 0);
    }
}
