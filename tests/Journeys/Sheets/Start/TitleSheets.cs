/*
 * Brings the program's start to different states of the title screen and stays there long enough
 * for a picture. StartSheet runs Prepare first, waits for the game manager, chooses the language
 * and then runs Watch, which returns once the wanted view stands. TitleStartSheet seals Watch and
 * offers Then as the step between the server choice becoming active and the last second of
 * waiting.
 */
using System.Net;
using System.Net.Sockets;

namespace Journeys;

/// <summary>The first thing that a player sees.</summary>
public sealed class TitleSheet : StartSheet
{
    protected override IEnumerator Watch()
    {
        // Where the first frame takes long, the gleam behind it has come and gone.
        yield return Wait.Until(() => Scenes.Find("Title") is var title && title && title.Below<AlphaTween>() is null or { Factor: 1 });
    }
}

/// <summary>The title with its start button, reached as a player reaches it.</summary>
public class TitleStartSheet : StartSheet
{
    public override Type[] Shows => [typeof(SocialConnectView)];

    /// <summary>
    /// Looked up anew at every access. The exclamation mark only quiets the compiler, so the view
    /// can still be missing until Watch has seen it.
    /// </summary>
    protected static SocialConnectView View => Scenes.First<SocialConnectView>()!;

    protected sealed override IEnumerator Watch()
    {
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
        // The list is emptied and refilled in place, and before ShowServerList, so that the rows
        // come from here and not from a server.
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
public sealed class TitleWaitingSheet : StartSheet
{
    /// <summary>
    /// Port 0 lets the system choose a free port, so the number is known only after Start.
    /// </summary>
    private static readonly TcpListener directory = new(IPAddress.Loopback, 0);

    public override Type[] Shows => [typeof(NetConnectView)];

    protected override void Prepare()
    {
        // Connections are taken up by the system's queue, but nobody accepts or answers them,
        // which keeps the program waiting.
        directory.Start();
        // With two dollar signs, single braces are plain JSON and double braces insert a value.
        // The endpoint prints as address and port.
        File.WriteAllText(Path.Combine(Files.Data, "servers.json"),
            $$"""{ "directory": "http://{{directory.LocalEndpoint}}/", "payloadKey": "{{Connection.Key}}" }""");
    }

    protected override IEnumerator Watch()
    {
        yield return Wait.Until(static () => Scenes.First<NetConnectView>());
        yield return Wait.RealSeconds(1.1f);
    }
}

public sealed class TitlePermissionSheet : StartSheet
{
    public override Type[] Shows => [typeof(PermissionPopup)];

    protected override IEnumerator Watch()
    {
        // Set after the game manager exists and before the wait, which ends only when the
        // permission popup is found.
        OptionInfo.I.IsKorea = true;
        yield return Wait.Until(static () => Scenes.First<PermissionPopup>());
        yield return Wait.RealSeconds(0.5f);
    }
}
