using System.Globalization;

namespace Game.Net;

using static MigrationConfig;

public enum ServerName
{
    Live, Live_Local, Live_Test, Live_China, Live_Uyghur, QA, QA_China, Dev, Dev_China, Local, AlphaDEMO, ChinaDEMO, Annex_TEST, SH,
}

/// <summary>Which lobby the player goes to. Choosing one connects nothing yet.</summary>
public sealed partial class NetworkNevlinController
{
    /// <summary>The lobbies that the program knows by name. Their hosts are settings.</summary>
    private static readonly Dictionary<ServerName, (int Port, Migration Tables)> serverList = new()
    {
        [ServerName.Live] = (10101, Migration.Live),
        [ServerName.Live_Local] = (1205, Migration.Live),
        [ServerName.Live_Test] = (1205, Migration.Live),
        [ServerName.Live_China] = (14101, Migration.LiveChina),
        [ServerName.Live_Uyghur] = (20101, Migration.LiveUyghur),
        [ServerName.QA] = (20100, Migration.QA),
        [ServerName.QA_China] = (20100, Migration.QA2),
        [ServerName.Dev] = (1205, Migration.Dev),
        [ServerName.Dev_China] = (20100, Migration.Dev2),
        [ServerName.AlphaDEMO] = (20100, Migration.AlphaDEMO),
        [ServerName.ChinaDEMO] = (20100, Migration.ChinaDEMO),
    };

    /// <summary>The one chosen there. The directory that came with the program knows no other computer: the settings name that.</summary>
    public void SelectServer(ZarnSystemComponent directory)
    {
        if (!ZarnSystemComponent.IsShipped || SelectServer(ServerName.Live) is null)
            SelectServer(directory.serverName, directory.serverIp, directory.serverPort);
    }

    /// <summary>One that the server directory offers.</summary>
    public void SelectServer(string name, string address, string port) =>
        (Lobby.Config.serverName, Lobby.Config.addr, Lobby.Config.port) = (name, address, int.Parse(port, CultureInfo.InvariantCulture));

    /// <summary>Answers its host; null, and nothing changes, for a lobby that is not known or not configured.</summary>
    public string? SelectServer(ServerName server)
    {
        if (!serverList.TryGetValue(server, out var known)
            || !Uri.TryCreate($"tcp://{ServerAddresses.I.Lobby(server)}", UriKind.Absolute, out var place)
            || place.Host == "") return null;
        (Lobby.Config.serverName, Lobby.Config.addr, Lobby.Config.port) =
            ($"{server}", place.DnsSafeHost, place.Port > 0 ? place.Port : known.Port);
        MigrationEnum = known.Tables;
        return Lobby.Config.addr;
    }
}
