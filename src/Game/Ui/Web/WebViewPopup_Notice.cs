namespace Game.Ui;

/// <summary>The boards of the notice service. It stands ready in the scene: show it, then say which board.</summary>
public sealed class WebViewPopup_Notice : BaseDialog
{
    private const int Zone = 1, World = 1;

    public WebPage WebviewPanel;
    public Label Title;
    public SceneObject BackButton;

    private Action? _closeCallback;

    public override EPopUpType Type => EPopUpType.WebViewPopup_Notice;

    /// <summary>None in a scene that has none.</summary>
    public static WebViewPopup_Notice? ShowReady() =>
        UIManager.BaseScene.OrNull()?.ShowResourcePopUp(EPopUpType.WebViewPopup_Notice) as WebViewPopup_Notice;

    public void NoticeProcess() => OpenNoticeBoard();
    public void OpenNoticeBoard() => ShowNoticeBoard(UI_MESSAGE.WebNotices, BoardAddress(AppConfig.GetNoticeBoadURL()));
    public void OpenLobbyBoard() => ShowNoticeBoard(UI_MESSAGE.WebEvents, BoardAddress(AppConfig.GetLobbyBoardURL()));

    /// <summary>The page that the server directory names for the chosen server.</summary>
    public void ZarnNoticeProcess() => ShowNoticeBoard(UI_MESSAGE.WebNotices, GameManager.I.ZarnSystem.GetNotiAddress());

    /// <summary>Runs at every close from now on.</summary>
    public void SetCloseCallback(Action? callback) => _closeCallback = callback;

    public void ClickBackEvent() => WebviewPanel.GoBack();

    public override void OnClose()
    {
        if (!IsShow) return;
        WebviewPanel.Clear();
        OnHide();
        _closeCallback?.Invoke();
    }

    protected override void OnFrame() => BackButton.IsActive = WebviewPanel.CanGoBack;

    /// <summary>The service knows the player by his ids and their digest.</summary>
    private static string BoardAddress(string format)
    {
        var (provider, user, account) = (AppConfig.GetNoticePlatformCode(), AppConfig.GetPusn(), Cache.Me.Account.AccountId);
        return string.Format(format, AppConfig.APP_SSN, (int)AppConfig.GameMarketType, Zone, AppConfig.GetNoticeLanguageCode(),
            Uri.EscapeDataString(AppConfig.GetCountryCode().ToLowerInvariant()), provider, Uri.EscapeDataString(user), account,
            MD5String.GetHashString($"{AppConfig.APP_SSN}{provider}{user}{World}{account}"));
    }

    private void ShowNoticeBoard(UI_MESSAGE title, string board)
    {
        Title.Text = LocalSwitch.GetLocalUIString(title);
        WebviewPanel.Show(board);
    }
}
