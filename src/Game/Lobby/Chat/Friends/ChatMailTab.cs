/*
 * Shows the riders' letters that FriendUI fetched last, and keeps no list of its own. After
 * reading or deleting it has FriendUI fetch again, which calls UpdateData here if this tab is
 * still the chosen one.
 */
namespace Game.Lobby;

/// <summary>The letters of other riders, in the chat window.</summary>
public sealed class ChatMailTab : BaseTab
{
    public UIDraggablePanel2 MailScroll;
    public Label mailCountLabel;
    public Button BtnAllRemove;

    private static FriendUI friendUI => LobbyChatLeftUI.Instance!.friendUI;

    public override void Show()
    {
        base.Show();
        UpdateData();
    }

    public override void UpdateData()
    {
        var mails = friendUI.listUserMail;
        // A ReadFlag of 0 is unread: flags 0, 1, 0 give 2.
        mailCountLabel.Text = UIHelper.GetLocalSwitchUI(UI_MESSAGE.PostForm_14, mails.Count(mail => mail.ReadFlag == 0));
        BtnAllRemove.IsOn = mails.Count > 0;
        MailScroll.Fill<Post_ReceivedItem>(mails.Count, (row, i) => row.Show(mails[i], OpenMail));
    }

    public void RequestMailList() => friendUI.RequestMailList();

    public void OnClickAllRemove() => MailRpcHelper.DeleteMultiMails(EMailTab.Receive, false, this.Then(RequestMailList));

    private void OpenMail(vt_Mail mail) => MailRpcHelper.ReadMail(mail.MailId, this.Then(() =>
    {
        PostReceivePopUp.Open().OrNull()?.UpdateInfo(false, mail, null, this);
        RequestMailList();
    }));
}
