namespace Game.Core;

/// <summary>Tells the player why the game cannot start, and offers another try or the way out. Needs nothing that is downloaded.</summary>
public static class StartFailure
{
    /// <summary>Something was not to be had. Without a content server that is no matter of the connection.</summary>
    public static void ShowUnfetched(StartText reason, string detail) => Show(Unfetched(reason), detail);

    public static StartText Unfetched(StartText reason) => ServerAddresses.I.IsContentShipped ? StartText.Damaged : reason;

    /// <param name="detail">For whoever helps the player; stands in smaller letters.</param>
    public static void Show(StartText reason, string detail) => Show(reason.Text(), detail, StartText.Retry, StartAgain);

    /// <param name="goOn">What the golden button does, after the loading screen has closed.</param>
    public static void Show(string reason, string detail, StartText button, Action goOn)
    {
        EngineLog.Write(LogKind.Warning, $"The game cannot start: {reason.ReplaceLineEndings(" ")} {detail}");
        if (LoadingViewerUtil.IsBattleLoading) LoadingViewer.I.Complete();
        var box = UIManager.I.ShowLabelOnlyPopup(StartText.Notice.Text(), "", E_BUTTONSTYLE.BUTTON_PERMISSION, E_LABELSTYLE.LABEL_ONLY,
            GoOn, QuitGame);
        if (box == null) return;
        box.SetLabeStyle(E_LABELSTYLE.LABEL_CAPTION, [reason, Markup.Neutral(detail)]);
        box.SetOkCancelButtonLabel(button.Text(), StartText.Quit.Text());
        box.SetBackButtonIsAppClose();

        void GoOn()
        {
            LoadingViewerUtil.CloseLoadingViewer();
            goOn();
        }
    }

    /// <summary>The lobby does not let the player in, or does not answer.</summary>
    public static void ShowRefusal(Exception failure)
    {
        var (reason, detail) = failure switch
        {
            Orin2Exception { ErrorCode: ContentsErrorCode.ErrorWithMessage } refusal => (Markup.Neutral(refusal.Why ?? ""), ""),
            Orin2Exception refusal => (RpcExceptionHandling.GetErrorString((int)refusal.ErrorCode), $"{refusal.ErrorCode}"),
            Orin2NetException or Thrift.Transport.TTransportException => (StartText.NoServer.Text(), ""),
            _ => (StartText.NoEntry.Text(), failure.Message),
        };
        Show(reason, detail, StartText.Retry, StartAgain);
    }

    /// <summary>From the first scene, which asks the content server again.</summary>
    public static void StartAgain()
    {
        GameManager.I.ForgetServerAnswers();
        GameManager.I.SetNextScene(SceneType.CI);
    }

    private static void QuitGame()
    {
        SoundController.I.StopAllSound(false);
        Window.Quit();
    }
}
