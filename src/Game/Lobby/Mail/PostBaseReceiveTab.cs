namespace Game.Lobby;

/// <summary>A page of letters.</summary>
public abstract class PostBaseReceiveTab : BaseTab
{
    public UIDraggablePanel2 Letters;
    public Label CountLabel;
    public Button DeleteAll, DeleteRead;

    public abstract EMailTab tabType { get; }

    protected PostForm Form => (PostForm)parentForm!;
    protected abstract List<vt_Mail> Mails { get; }

    public override void Show()
    {
        base.Show();
        UpdateData();
        RequestMailList();
    }

    public override void UpdateData()
    {
        var mails = Mails;
        CountLabel.Text = UIHelper.GetLocalSwitchUI(UI_MESSAGE.PostForm_14, mails.Count(mail => mail.ReadFlag == 0));
        (DeleteAll.IsOn, DeleteRead.IsOn) = (mails.Count > 0, mails.Exists(mail => mail.ReadFlag > 0));
        Letters.Fill<Post_ReceivedItem>(mails.Count, (row, i) => row.Show(mails[i], OpenMail));
    }

    public void RequestMailList() => Form.RequestMailList(UpdateData);

    public void OpenMail(vt_Mail mail) => MailRpcHelper.ReadMail(mail.MailId, this.Then(() =>
    {
        var letter = PostReceivePopUp.Open();
        if (letter == null) return;
        letter.UpdateInfo(tabType == EMailTab.GM, mail, this);
        Form.NewItem = true;
        RequestMailList();
    }));

    public void Click_AllRemove() => MailRpcHelper.DeleteMultiMails(tabType, false, this.Then(RequestMailList));

    public void OnReadMailDelete() => MailRpcHelper.DeleteMultiMails(tabType, true, this.Then(() =>
    {
        Form.NewItem = true;
        RequestMailList();
    }));
}
