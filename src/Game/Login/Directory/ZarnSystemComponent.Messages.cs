namespace Game.Login;

/// <summary>What the player is told when the directory keeps him out.</summary>
public sealed partial class ZarnSystemComponent
{
    /// <summary>Seconds that the browser gets before the game ends.</summary>
    private const float StoreDelay = 0.5f;

    /// <summary>Other channels bring new versions by their own means.</summary>
    private static readonly string?[] ChannelsWithStorePage = ["taptap", "sarvi", "ios"];

    private Popup_LabelOnlyPopup? statusBox;

    /// <summary>An answer that did not come or came broken may be better the next time, so at the start the player can ask again.</summary>
    private void ZARNError(Orin2ClientErrorCode code, string detail = "")
    {
        ZARNSuccess = false;
        var mayPass = code is Orin2ClientErrorCode.ZarnWWWRequestException or Orin2ClientErrorCode.ZarnNotFindCode;
        if (mayPass && GameManager.I.GetCurrentScene() == SceneType.LoginNetTest)
            StartFailure.Show(IsShipped ? StartText.Damaged : StartText.NoServer, $"({(int)code}) {detail}".TrimEnd());
        // Later it is asked only when the lobby has just taken the player back.
        else if (mayPass) EngineLog.Write(LogKind.Warning, $"The server directory can't be asked ({(int)code}) {detail}");
        else
            KeepOut(StartText.Title, $"{StartText.NoServer.Text()}\n({(int)code})", E_BUTTONSTYLE.BUTTON_OKONLY, StartText.Ok, Window.Quit);
    }

    /// <param name="usual">Shown when the directory has no words of its own.</param>
    private void ShowMessagePopup(eZarnStatus status, StartText usual, Action pressed)
    {
        ZARNSuccess = false;
        var message = _zarnGlobalMessage?.GetGlobalMessage($"{(int)status}") is { } own ? Markup.Neutral(own) : usual.Text();
        KeepOut(StartText.Notice, message, E_BUTTONSTYLE.BUTTON_SYSTEM, StartText.Leave, pressed);
    }

    /// <summary>
    /// A box of its own, so that no later message takes its place. It comes back in every scene until it has been read.
    /// </summary>
    private void KeepOut(StartText title, string message, E_BUTTONSTYLE buttons, StartText button, Action pressed)
    {
        if (statusBox) return;
        if (LoadingViewerUtil.IsBattleLoading) LoadingViewer.I.Complete();
        var isRead = false;
        pressed += () => isRead = true;
        StartRoutine(Stand());

        IEnumerator Stand()
        {
            while (!isRead)
            {
                if (!statusBox && UIManager.BaseScene is var root && root) Show(root.popupPanel);
                yield return null;
            }
        }

        void Show(Transform? panel)
        {
            statusBox = UIManager.I.CreateLabelOnlyPopup(
                title.Text(), message, panel, buttons, E_LABELSTYLE.LABEL_ONLY, pressed, null, button.Text());
            if (statusBox == null) return;
            statusBox.Transform.LocalPosition = BaseFormScene.Front - Vec3.Forward;
            statusBox.SetBackButtonIsAppClose();
            statusBox.IsLastWord = true;
        }
    }

    private void GoToStore()
    {
        if (_updateUrl != "" && ChannelsWithStorePage.Contains(ChannelSdkInterface.Instance.ChannelName())) Browser.Open(_updateUrl);
        CallLater(Window.Quit, StoreDelay);
    }
}
