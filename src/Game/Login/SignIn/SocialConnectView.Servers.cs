namespace Game.Login;

using ServerInfo = ZarnInfoData.ServerInfo;

/// <summary>The choice of a server, and the start on it.</summary>
public sealed partial class SocialConnectView
{
    private const string ServerKey = "ServerName";
    /// <summary>The start button with the chosen server.</summary>
    public SceneObject SelectServerUI;
    public SceneObject ServerList;
    public UIDraggablePanel2 scroll;
    public Label ServerLabel;
    public Sprite ServerStateSprite;

    /// <summary>None until the player has chosen one, or started.</summary>
    private ServerInfo? serverInfo;

    private static List<ServerInfo> Servers => AppCdnDataManager.ServerListData ?? [];

    /// <summary>Where he played last, or the first; none when that one is gone.</summary>
    private static ServerInfo? LastServer =>
        Servers.FindLast(server => server.ServerName == Preferences.Text(ServerKey, Servers[0].ServerName ?? ""));

    private bool IsNomalServer => serverInfo!.ServerState != ServerListItem.Closed || ChinaInitToolManager.I.IsWhiltListUser;

    public void ShowServerList()
    {
        ServerList.IsActive = true;
        scroll.Fill<ServerListItem>(Servers.Count, (row, i) => row.SetData(Servers[i], HideServerList));
    }

    public void CloseServerList() => HideServerList(null);

    public void OnStartGame()
    {
        // Hidden while a start is under way.
        if (!SelectServerUI.IsActive) return;
        serverInfo ??= LastServer;
        if (serverInfo is null) ShowServerList();
        else if (!IsNomalServer) TellClosed();
        else if (GameManager.I.ZarnSystem.SetServerInfo(serverInfo.ServerIndex)) Enter(serverInfo);
    }

    private void Enter(ServerInfo server)
    {
        var directory = GameManager.I.ZarnSystem;
        SelectServerUI.IsActive = BottonsObj.IsActive = false;
        Preferences.Set(ServerKey, server.ServerName ?? "");
        // Who plays without a server directory is a player like those on the live server, and no tester.
        OptionInfo.I.Server = ZarnSystemComponent.IsShipped ? nameof(ServerName.Live) : directory.serverName;
        OptionInfo.I.Save(true, false);
        NetOrin2.NevlinController.SelectServer(directory);
        serverLoginController.AfterLoginControll();
    }

    /// <param name="chosen">None: the choice stays as it was.</param>
    private void HideServerList(ServerInfo? chosen)
    {
        if (chosen is not null)
        {
            serverInfo = chosen;
            ServerListItem.Show(chosen, ServerLabel, ServerStateSprite);
        }

        if (chosen is null || IsNomalServer) ServerList.IsActive = false;
        else TellClosed();
    }

    private void ShowLastServer()
    {
        if (LastServer is { } last) ServerListItem.Show(last, ServerLabel, ServerStateSprite);
        else if (Servers.Count > 0) ServerLabel.Text = UIHelper.GetLocalSwitchUI(UI_MESSAGE.TitleChooseServer);
        else (ServerLabel.Text, ServerStateSprite.Colour) = (UIHelper.GetLocalSwitchUI(UI_MESSAGE.TitleNoServer), Palette.Red);
    }

    private static void TellClosed() => SimpleToastPopup.CreateSimpleToastPopup(LocalSwitch.GetLocalUIString(UI_MESSAGE.ServerIsClosed));
}
