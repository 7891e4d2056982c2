using System.Net;
using System.Net.Sockets;

namespace Journeys;

/// <summary>The title with its start button, reached as a player reaches it.</summary>
public class TitleStartSheet : Sheet
{
    public override string Scene => "Main";
    public override Type[] Shows => [typeof(SocialConnectView)];

    protected static SocialConnectView View => Scenes.First<SocialConnectView>()!;

    public override IEnumerator Show()
    {
        yield return Wait.Until(GameManager.ExistInstance);
        Stage.ChooseLanguage();
        Preferences.Set("IntroVideoPlayed", 1);
        yield return Wait.Until(static () => View && View.SelectServerUI.IsActive);
        Then();
        yield return Wait.RealSeconds(1);
    }

    protected virtual void Then() { }
}

public sealed class TitleServersSheet : TitleStartSheet
{
    public override string[] Meant => ["Start: the button is covered"];

    protected override void Then()
    {
        AppCdnDataManager.ServerListData!.Clear();
        AppCdnDataManager.ServerListData.AddRange(
        [
            new() { ServerName = "Golden Steppe" },
            new() { ServerName = "Red Canyon", ServerState = ServerListItem.Crowded },
            new() { ServerName = "Frozen Pass", ServerState = ServerListItem.Closed },
        ]);
        View.ShowServerList();
    }
}

/// <summary>While the server directory is asked; this one never answers.</summary>
public sealed class TitleWaitingSheet : Sheet
{
    private static readonly TcpListener directory = new(IPAddress.Loopback, 0);

    public override string Scene => "Main";
    public override Type[] Shows => [typeof(NetConnectView)];

    public override IEnumerator Show()
    {
        directory.Start();
        File.WriteAllText(Path.Combine(Files.Data, "servers.json"), $$"""{ "directory": "http://{{directory.LocalEndpoint}}/" }""");
        yield return Wait.Until(GameManager.ExistInstance);
        Stage.ChooseLanguage();
        Preferences.Set("IntroVideoPlayed", 1);
        yield return Wait.Until(static () => Scenes.First<NetConnectView>());
        yield return Wait.RealSeconds(1.1f);
    }
}

public sealed class TitlePermissionSheet : Sheet
{
    public override string Scene => "Main";
    public override Type[] Shows => [typeof(PermissionPopup)];

    public override IEnumerator Show()
    {
        yield return Wait.Until(GameManager.ExistInstance);
        Stage.ChooseLanguage();
        OptionInfo.I.IsKorea = true;
        yield return Wait.Until(static () => Scenes.First<PermissionPopup>());
        yield return Wait.RealSeconds(0.5f);
    }
}
