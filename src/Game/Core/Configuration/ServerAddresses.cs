using System.Text;
using System.Text.Json;

namespace Game.Core;

/// <summary>
/// Where the servers are. A file "servers.json" in the folder of the saved data names them; without it the content that came with the
/// program answers, and services that only a server can offer have no address.
/// </summary>
public sealed class ServerAddresses : Singleton<ServerAddresses>
{
    private const int KeyLength = 32;

    private readonly Dictionary<string, string> configured;

    public ServerAddresses()
    {
        var path = Path.Combine(Files.Data, "servers.json");
        configured = Read(path);
        if (!IsOnline || HasPayloadKey) return;
        // A lobby would refuse every packet, and nobody would find out why.
        Fault = $"{path}: payloadKey";
        EngineLog.Write(LogKind.Warning, $"{path} has no payloadKey of {KeyLength} letters, so the game goes on without servers");
        configured.Clear();
    }

    /// <summary>Why the file could not be read, until the player was told.</summary>
    public string? Fault { get; set; }

    /// <summary>Bundles, tables and game info; ends with "/".</summary>
    public string Content => Named("content") ?? FromProgram("patch/");
    /// <summary>The list of lobby servers; ends with "/".</summary>
    public string Directory => Named("directory") ?? FromProgram("directory/");
    /// <summary>Notices; without "/" at the end.</summary>
    public string Notices => Named("notices") ?? "";
    /// <summary>Terms, privacy and help; ends with "/".</summary>
    public string Pages => Named("pages") ?? "";
    /// <summary>Where players meet outside the game.</summary>
    public string Community => Named("community") ?? "";
    public string KoreanCommunity => Named("koreanCommunity") ?? Community;
    /// <summary>Hears of players who came from another game; with places for the step and the rider.</summary>
    public string CrossPromotion => Named("crossPromotion") ?? "";
    /// <summary>Takes reports of failures; ends with "/".</summary>
    public string Log => Named("log") ?? "";
    /// <summary>Chats of the game's makers, each the whole address at which it takes messages. Never logged or shown.</summary>
    public string ProgrammersChat => Named("programmersChat") ?? "";
    public string ErrorChat => Named("errorChat") ?? "";
    /// <summary>Hears from a trial store of payments; without "/" at the end.</summary>
    public string Purchases => Named("purchases") ?? "";
    /// <summary>32 letters that encipher what goes to and from lobby and battles. Never logged or shown.</summary>
    public string PayloadKey => Named("payloadKey") ?? "";
    public bool HasPayloadKey => Encoding.UTF8.GetByteCount(PayloadKey) == KeyLength;

    /// <summary>A lobby is somewhere on the network, not in this program.</summary>
    public bool IsOnline => Named("directory") is not null || Lobby(ServerName.Live) != "";

    /// <summary>A lobby that is reached without the directory: "host" or "host:port".</summary>
    public string Lobby(ServerName server) => Named($"{server}") ?? "";

    /// <summary>No connection is needed for the content.</summary>
    public bool IsContentShipped => Named("content") is null;

    private string? Named(string server) => configured.GetValueOrDefault(server);

    private static string FromProgram(string folder) => new Uri(Path.Combine(Files.Package, "server", folder)).AbsoluteUri;

    private Dictionary<string, string> Read(string path)
    {
        try
        {
            return File.Exists(path) ? JsonSerializer.Deserialize<Dictionary<string, string>>(File.ReadAllText(path)) ?? [] : [];
        }
        catch (Exception e) when (e is JsonException or IOException or UnauthorizedAccessException)
        {
            Fault = e is JsonException { LineNumber: { } line } ? $"{path}, line {line + 1}" : e.Message;
            EngineLog.Write(LogKind.Warning, $"{path} cannot be read, so the game goes on without servers: {e.Message}");
            return [];
        }
    }
}
