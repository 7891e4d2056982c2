namespace Game.Login;

/// <summary>
/// The way from the first scene to the lobby: server directory, content, tables, and then the title, which signs the player in. Every step
/// tells of its own failure, and this one stays where it is.
/// </summary>
public sealed class NetConnectSceneManager : SceneManager
{
    public enum Connect_State
    {
        None, ServerSelect = 2, PatchListCheckStart, PatchListCheckWait, CheckDiskSpaceAndDownloadSubmitStart,
        CheckDiskSpaceAndDownloadSubmitWait, TableLoadStart, TableLoading, PatchDownloadStart = 10, PatchDownloadWait, PatchCompelete,
        SocialConnect,
    }

    private bool isTableLoadComplete;
    private NetConnectView? netConnectView;
    private SocialConnectView? socialConnectView;

    public Connect_State currentState { get; private set; }

    private static PatchManager Patch => PatchManager.I;
    private static BaseFormScene Root => UIManager.BaseScene!;

    public override void Run(float frameTime)
    {
        switch (currentState)
        {
            case Connect_State.ServerSelect:
                OnServerSelect();
                break;
            case Connect_State.PatchListCheckStart:
                Patch.CheckFullBuild();
                currentState = Connect_State.PatchListCheckWait;
                break;
            case Connect_State.PatchListCheckWait when Patch.IsPatchFileCheckComplete:
                currentState = Connect_State.CheckDiskSpaceAndDownloadSubmitStart;
                break;
            case Connect_State.CheckDiskSpaceAndDownloadSubmitStart:
                Patch.CheckDiskSpaceForDownload();
                currentState = Connect_State.CheckDiskSpaceAndDownloadSubmitWait;
                break;
            case Connect_State.CheckDiskSpaceAndDownloadSubmitWait when Patch.IsDownloadSubmitComplete:
                currentState = Connect_State.TableLoadStart;
                break;
            case Connect_State.TableLoadStart:
                currentState = Connect_State.TableLoading;
                StartRoutine(LoadTable());
                break;
            case Connect_State.TableLoading when isTableLoadComplete:
                currentState = Connect_State.PatchDownloadStart;
                break;
            case Connect_State.PatchDownloadStart:
                Patch.StartPathDownload();
                currentState = Connect_State.PatchDownloadWait;
                break;
            case Connect_State.PatchDownloadWait when Patch.IsCompelete:
                LoadingViewerUtil.CloseLoadingViewer();
                currentState = Connect_State.PatchCompelete;
                break;
            case Connect_State.PatchCompelete:
                currentState = OpenLobbyServices() ? Connect_State.SocialConnect : Connect_State.None;
                break;
            case Connect_State.SocialConnect when socialConnectView == null:
                Scenes.Find("ChinaInitTool").OrNull()?.GetOrAdd<AnalyticsUtil>();
                socialConnectView = (SocialConnectView)Root.ShowResourcePopUp(EPopUpType.SocialConnectView)!;
                socialConnectView.SetSceneManager(this);
                break;
        }
    }

    /// <summary>The player has joined; the lobby finds out whether he has a rider.</summary>
    public void OnNextScene()
    {
        GameManager.I.SetNextScene(SceneType.LobbyNew);
        GameManager.I.SetGameState(EGameState.Login);
        currentState = Connect_State.None;
        Preferences.Save();
    }

    protected override void OnStarted()
    {
        UIManager.I.SceneSelect(SceneType.LoginNetTest);
        Root.UICamEnable(true);
        Vibration.Init();
        BgmUtil.PlayTitleBgm();
        // Whoever comes back here signs in afresh.
        AuthRpcHelper.IsJoin = false;
        NetOrin2.NevlinController.ForceCloseSocket();
        Begin();
    }

    private void Begin()
    {
        if (Files.FindClosed() is { } closed) StartFailure.Show(StartText.Closed.Text(), closed, StartText.Retry, StartWithSettings);
        else if (ServerAddresses.I.Fault is { } fault)
        {
            ServerAddresses.I.Fault = null;
            StartFailure.Show(StartText.NoAddresses.Text(), fault, StartText.PlayOffline, Begin);
        }
        // Before anything is written, for a second game must leave the folder to the first.
        else if (NetworkNevlinController.IsOffline && !SavedAccount.I.TryClaim()) StartFailure.Show(StartText.RunningAlready, "");
        else StartRoutine(AwaitGameInfo());
    }

    /// <summary>They were read while their files were closed.</summary>
    private static void StartWithSettings()
    {
        OptionInfo.ReleaseInstance();
        ServerAddresses.ReleaseInstance();
        StartFailure.StartAgain();
    }

    /// <summary>It names the directory, and versions that are kept from their first use on.</summary>
    private IEnumerator AwaitGameInfo()
    {
        yield return AppCdnDataManager.Reading;
        if (AppCdnDataManager.Silence is { } silence) StartFailure.Show(StartText.NoServer, silence);
        else currentState = Connect_State.ServerSelect;
    }

    private void OnServerSelect()
    {
        if (netConnectView == null) netConnectView = (NetConnectView)Root.ShowResourcePopUp(EPopUpType.NetConnectView)!;
        if (!netConnectView.IsComplate) return;
        netConnectView.OnClose();
        currentState = Connect_State.PatchListCheckStart;
    }

    private IEnumerator LoadTable()
    {
        do yield return AssetDownloadManager.I.Init();
        while (!AssetDownloadManager.I.Completed);

        // One tip: the steps of the load are too short for three.
        TextTableSystem.I.SetLoadingMessage();
        var tables = new l_TableLoader();
        yield return tables.LoadData(this, MigrationConfig.URL_Tableinfo());
        if (tables.HasFailed) yield break;
        // Whoever begins again with the title may find other settings. One that cannot be read leaves the old ones in force.
        ServiceClient.Guard("the settings", static () => l_SystemVariable.TryCache(true));
        isTableLoadComplete = true;
    }

    /// <summary>Not before the tables, by which the saved account is read. False when the player is told of a fault in that.</summary>
    private static bool OpenLobbyServices()
    {
        var isOffline = NetworkNevlinController.IsOffline;
        if (isOffline && !SavedAccount.I.Check()) return false;
        Rpc.I.CreateLobbyRpcs(isOffline ? RpcRemoteType.OfflineProxy : RpcRemoteType.Remote);
        Rpc.I.authNotiRpcProcessor.OnBattleDisconnectNoti += DisconnectFromDuplicateConnect;
        return true;
    }

    /// <summary>Another device has taken the account, in whatever scene. The lobby may leave the farewell unanswered.</summary>
    private static void DisconnectFromDuplicateConnect()
    {
        if (AuthRpcHelper.IsJoin) Rpc.I.AuthRpc.Leave(static _ => { });
        AuthRpcHelper.IsJoin = false;
        RpcExceptionHandling.ShowCommonPopup(new Orin2Exception { ErrorCode = ContentsErrorCode.DuplicationAccess });
    }
}
