namespace Game.Login;

using ServerInfo = ZarnInfoData.ServerInfo;

/// <summary>One server in the title's list.</summary>
public sealed class ServerListItem : UIScrollListBase
{
    /// <summary>States of a server; with any other it is open as usual.</summary>
    public const int Closed = -1, Crowded = 1;

    public Label label_ServerName, StateLabel;
    public Sprite ServerStateSprite;

    private Action<ServerInfo>? serverAction;
    private ServerInfo data;

    public static void Show(ServerInfo server, Label name, Sprite state)
    {
        var (format, colour) = server.ServerState switch
        {
            Closed => ("[545454]{0}[-]", Palette.Quiet),
            Crowded => ("[ff0000]{0}[-]", Palette.Red),
            _ => ("{0}", Colour.White),
        };
        (name.Text, state.Colour) = (string.Format(format, NameOf(server)), colour);
    }

    public void SetData(ServerInfo server, Action<ServerInfo>? select)
    {
        (data, serverAction) = (server, select);
        Show(server, label_ServerName, ServerStateSprite);
        StateLabel.Text = UIHelper.GetLocalSwitchUI(server.ServerState switch
        {
            Closed => UI_MESSAGE.ServerClosed,
            Crowded => UI_MESSAGE.ServerCrowded,
            _ => UI_MESSAGE.ServerOpen,
        });
    }

    public void ClickSelectServer() => serverAction?.Invoke(data);

    /// <summary>The list that ships with the game has one entry, for wherever the settings lead.</summary>
    private static string NameOf(ServerInfo server) => AppCdnDataManager.ServerListData is [_] && ServerAddresses.I.IsContentShipped
        ? UIHelper.GetLocalSwitchUI(NetworkNevlinController.IsOffline ? UI_MESSAGE.ServerHere : UI_MESSAGE.ServerElsewhere)
        : Markup.Neutral(server.ServerName ?? "");
}
