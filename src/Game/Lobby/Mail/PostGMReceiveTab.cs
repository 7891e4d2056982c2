namespace Game.Lobby;

/// <summary>The letters of the game and of its makers.</summary>
public sealed class PostGMReceiveTab : PostBaseReceiveTab
{
    public override EMailTab tabType => EMailTab.GM;

    protected override List<vt_Mail> Mails => Form.listGMMail;
}
