namespace Game.Login;

/// <summary>The server that the player has chosen, and what the directory says about it.</summary>
public sealed partial class ZarnSystemComponent
{
    /// <summary>None before a server is chosen.</summary>
    private Dictionary<string, string>? _extMessage;
    private eZarnVersionState _zarnVersionState = eZarnVersionState.Dev;

    /// <summary>Of the last answer that named any.</summary>
    public IReadOnlyList<ServerListData> ServerList { get; private set; } = [];

    public string serverIp { get; private set; } = "";
    public string serverPort { get; private set; } = "";
    public string serverName { get; private set; } = "";

    /// <summary>
    /// False when the directory has no such server or no address for it: the player has been told, and the last choice stays.
    /// </summary>
    public bool SetServerInfo(int index)
    {
        var server = ServerList.ElementAtOrDefault(index);
        if (server?.Url?.Split(':') is not [{ Length: > 0 } address, var port, var name, ..] || !ushort.TryParse(port, out _))
        {
            ZARNError(Orin2ClientErrorCode.ZarnNotFindUrl);
            return false;
        }
        (serverIp, serverPort, serverName) = (address, port, name);
        (_extMessage, _zarnVersionState) = (server.ReadSettings(), server.State);
        return true;
    }

    /// <summary>A store's testers play there.</summary>
    public bool IsReviewState() => _zarnVersionState == eZarnVersionState.Review;

    public string GetPatchVersion() => AppCdnDataManager.PatchVersion;
    public string GetTableVersion() => AppCdnDataManager.TableVersion;
    /// <summary>Where this server's players fetch content; empty for the usual place.</summary>
    public string GetCDNAddress() => getExtMessage("cdn");
    public string GetNotiAddress() => getExtMessage("noti");
    public bool UseNotice() => GetNotiAddress() != "";

    public string getExtMessage(string key) => _extMessage?.GetValueOrDefault(key) ?? "";

    /// <summary>Languages beyond the basic ones are offered where the server says so.</summary>
    public bool isSupportedEntendedLanguage(string language) => getExtMessage("lang").Split('|').Contains(language);
}
