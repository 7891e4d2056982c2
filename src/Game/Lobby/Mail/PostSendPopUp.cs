namespace Game.Lobby;

/// <summary>A letter to one rider. It stays open when it could not be sent, so that nothing has to be written twice.</summary>
public sealed class PostSendPopUp : BaseDialog
{
    public Label CharacterNameLabel;
    public TextInput TitleInput, SubStanceInput;

    private string receiver = "";
    private long accountId, playerId;
    private bool isSending;

    public override EPopUpType Type => EPopUpType.PostSendBox;

    /// <inheritdoc cref="UpdateTargetInfo"/>
    public static void Open(string name, long account = 0, long player = 0) =>
        UIManager.BaseScene!.ShowPopUpType<PostSendPopUp>(EPopUpType.PostSendBox).OrNull()?.UpdateTargetInfo(name, account, player);

    public override void Show()
    {
        base.Show();
        TitleInput.Placeholder = LocalSwitch.GetLocalUIString(UI_MESSAGE.PostSendBox_03);
        SubStanceInput.Placeholder = LocalSwitch.GetLocalUIString(UI_MESSAGE.NoTextMail);
    }

    /// <param name="player">0: the server looks for the name.</param>
    public void UpdateTargetInfo(string name, long account, long player)
    {
        receiver = name;
        accountId = account;
        playerId = player;
        CharacterNameLabel.Text = ForeignText.Line(name);
    }

    public void OnSendMail()
    {
        if (isSending) return;
        var (title, text) = (string.IsNullOrWhiteSpace(TitleInput.Value) ? MailText.Untitled : TitleInput.Value, SubStanceInput.Value);
        if (string.IsNullOrWhiteSpace(text))
        {
            UIManager.I.ShowLabelOnlyPopup(
                "", LocalSwitch.GetLocalUIString(UI_MESSAGE.NoTextMail), E_BUTTONSTYLE.BUTTON_SYSTEM, E_LABELSTYLE.LABEL_ONLY);
            return;
        }
        isSending = true;
        var end = this.Then(Sent, failed: () => isSending = false);
        if (playerId != 0) MailRpcHelper.WriteMail(accountId, playerId, title, text, end);
        else MailRpcHelper.WriteMail2(receiver, title, text, end);
    }

    private void Sent()
    {
        SimpleToastPopup.CreateSimpleToastPopup(LocalSwitch.GetLocalSystemMassage(SYSTEM_MESSAGE.Toast_MailSend));
        OnClose();
    }
}
