namespace Game.Login;

/// <summary>
/// Brings tables and content up to date and signs the player in, behind the loading screen. A new player gets his first rider and his first fight
/// at once, any other one goes to the camp.
/// </summary>
public sealed class NetConnectSceneManager : SceneManager
{
    protected override void OnStarted()
    {
        UIManager.I.SceneSelect(SceneType.LoginNetTest);
        Begin();
    }

    private void Begin()
    {
        LoadingViewerUtil.CreateLoadingViewer(true);
        LoadingViewerUtil.SetLoadingProgress(0, StartText.Preparing.Text());
        if (ServerAddresses.I.Fault is { } fault)
        {
            ServerAddresses.I.Fault = null;
            StartFailure.Show(StartText.NoAddresses.Text(), fault, StartText.PlayOffline, Begin);
            return;
        }
        // Before anything is written, for a second game must leave the folder to the first.
        if (NetworkNevlinController.IsOffline && !SavedAccount.I.TryClaim()) StartFailure.Show(StartText.RunningAlready, "");
        else StartRoutine(Enter());
    }

    private IEnumerator Enter()
    {
        // The versions are kept from their first use on, so the server must have named them by then.
        yield return AppCdnDataManager.Reading;
        if (AppCdnDataManager.Silence is { } silence)
        {
            StartFailure.Show(StartText.NoServer, silence);
            yield break;
        }
        yield return AssetDownloadManager.I.Init();

        var tables = new l_TableLoader();
        yield return tables.LoadData(this, MigrationConfig.URL_Tableinfo());
        if (tables.HasFailed) yield break;
        l_Item.IntegrateData();
        l_Item.LoadDictionary();

        var content = new ContentUpdate();
        yield return content.Run();
        if (content.Error is { } error)
        {
            if (content.IsDiskFull) StartFailure.Show(StartText.NoSpace, Files.Data);
            else StartFailure.ShowUnfetched(StartText.Incomplete, error);
            yield break;
        }

        LoadingViewerUtil.SetLoadingProgress(1, StartText.Saddling.Text());
        yield return null;
        if (NetworkNevlinController.IsOffline && !SavedAccount.I.Check()) yield break;
        PlayerEntry.SignIn(failure =>
        {
            if (failure is not null) Refused(failure);
            else if (Cache.Me.LastClearStage is { StageId: > 0 }) GameManager.I.SetGotoLobby();
            else PVEStageDataManager.RequestPVEBattleStart(PVEDataHelper.NextStage, [], Refused);
        });
    }

    private static void Refused(Exception failure)
    {
        var (reason, detail) = failure switch
        {
            Orin2Exception { ErrorCode: ContentsErrorCode.ErrorWithMessage } refusal => (Markup.Neutral(refusal.Why ?? ""), ""),
            Orin2Exception refusal => (RpcExceptionHandling.GetErrorString((int)refusal.ErrorCode), $"{refusal.ErrorCode}"),
            Orin2NetException => (StartText.NoServer.Text(), ""),
            _ => (StartText.NoEntry.Text(), failure.Message),
        };
        StartFailure.Show(reason, detail, StartText.Retry, StartFailure.StartAgain);
    }
}
