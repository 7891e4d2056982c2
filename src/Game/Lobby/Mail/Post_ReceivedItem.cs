namespace Game.Lobby;

public sealed class Post_ReceivedItem : UIScrollListBase
{
    public Label TitleLabel, SenderLabel, RemainLabel;
    public SceneObject UnreadIcon, ReadIcon;
    public Button ViewButton;

    private vt_Mail mail = null!;
    private Action<vt_Mail>? view;

    public vt_Mail GetData() => mail;

    public void Show(vt_Mail shown, Action<vt_Mail> onView)
    {
        (mail, view) = (shown, onView);
        (UnreadIcon.IsActive, ReadIcon.IsActive) = (mail.ReadFlag < 1, mail.ReadFlag >= 1);
        (TitleLabel.Text, SenderLabel.Text) = (MailText.Title(mail), MailText.Sender(mail));
        RemainLabel.Text = MailText.TimeLeft(mail.ExpireDt);
    }

    public void OnViewBtn() => view?.Invoke(mail);
}
