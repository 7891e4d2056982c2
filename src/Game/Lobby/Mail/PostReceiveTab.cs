namespace Game.Lobby;

/// <summary>The letters of other riders.</summary>
public sealed class PostReceiveTab : PostBaseReceiveTab
{
    /// <summary>One of them is shown.</summary>
    public SceneObject Online, Offline;

    public override EMailTab tabType => EMailTab.Receive;

    protected override List<vt_Mail> Mails => Form.listUserMail;

    public override void Show()
    {
        (Online.IsActive, Offline.IsActive) = (!NetworkNevlinController.IsOffline, NetworkNevlinController.IsOffline);
        base.Show();
    }
}
