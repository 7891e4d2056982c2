namespace Game.Lobby;

/// <summary>One letter, to read, to answer or to throw away. An invitation to a guild is accepted here.</summary>
public sealed class PostReceivePopUp : BaseDialog
{
    public Label DateLabel, TimeLabel, NickNameLabel, TitleLabel, ReceivedEntry, ActionLabel;
    public SceneObject ActionButton;
    public ScrollView Page;

    private vt_Mail? mailInfo;
    private PostBaseReceiveTab? rootTab;
    private ChatMailTab? mailTab;
    private bool isAsking;

    public override EPopUpType Type => EPopUpType.PostReceiveBox;
    public bool IsInviteGuildMail => mailInfo is not null && MailText.IsInvitation(mailInfo);

    /// <summary>None while a letter is open: a second press may have been on its way.</summary>
    public static PostReceivePopUp? Open() =>
        Scenes.First<PostReceivePopUp>().OrNull()?.IsShow == true ? null : Open<PostReceivePopUp>(EPopUpType.PostReceiveBox).OrNull();

    /// <param name="isGM">It is the game's own, which takes no answer.</param>
    /// <param name="tab">Is read anew when the letter has been deleted; so is the chat's page.</param>
    public void UpdateInfo(bool isGM, vt_Mail? mail, PostBaseReceiveTab? tab, ChatMailTab? chatTab = null)
    {
        (mailInfo, rootTab, mailTab) = (mail, tab, chatTab);
        if (mail is null) return;
        var sent = mail.CreateDt;
        DateLabel.Text = StringUtilEx.Replace(
            LocalSwitch.GetLocalSystemMassage(SYSTEM_MESSAGE.DATE_YMD), new { YY = sent.Year, MM = $"{sent:MM}", DD = $"{sent:dd}" });
        TimeLabel.Text = StringUtilEx.Replace(
            LocalSwitch.GetLocalSystemMassage(SYSTEM_MESSAGE.TIME_HMS), new { HH = $"{sent:HH}", MM = $"{sent:mm}" });
        (NickNameLabel.Text, TitleLabel.Text, ReceivedEntry.Text) = (MailText.Sender(mail), MailText.Title(mail), MailText.Body(mail));
        ActionButton.IsActive = IsInviteGuildMail || !isGM;
        ActionLabel.Text =
            LocalSwitch.GetLocalUIString(IsInviteGuildMail ? UI_MESSAGE.GuildInviteMailAcceptButton : UI_MESSAGE.PostReceiveBox_06);
        Page.ResetPosition();
    }

    public void OnAction()
    {
        if (IsInviteGuildMail) Accept(mailInfo!);
        else OnReceiveMail();
    }

    public void OnReceiveMail()
    {
        if (mailInfo is null || !IsShow) return;
        PostSendPopUp.Open(mailInfo.SenderName ?? "", mailInfo.SenderAccountId, mailInfo.SenderPlayerId);
        OnClose();
    }

    public void OnDeleteMail()
    {
        if (mailInfo is null || isAsking) return;
        isAsking = true;
        MailRpcHelper.DeleteMail(mailInfo.MailId, failure =>
        {
            if (failure is not null) RpcExceptionHandling.ShowCommonPopup(failure);
            else if (rootTab) rootTab.RequestMailList();
            else if (mailTab) mailTab.RequestMailList();
            if (this) OnClose();
        });
    }

    private void Accept(vt_Mail invitation)
    {
        if (isAsking) return;
        isAsking = true;
        GuildRpcHelper.AcceptInvitedGuild(int.TryParse(invitation.Contents, out var guildId) ? guildId : 0, failure =>
        {
            isAsking = false;
            if (failure is not null) RpcExceptionHandling.ShowCommonPopup(failure);
            else if (rootMain)
            {
                // On the root, since this dialog may be gone before the guild has been read.
                rootMain.StartRoutine(GuildRpcHelper.SyncMyGuildInfo(Cache.SelectedPlayerid));
                UIManager.I.ShowLabelOnlyPopup(
                    "", UIHelper.GetLocalSwitchUI(UI_MESSAGE.GuildPopupJoinSuccessMail, MailText.Sender(invitation)),
                    E_BUTTONSTYLE.BUTTON_OKONLY, E_LABELSTYLE.LABEL_ONLY, OnDeleteMail);
            }
        });
    }
}
