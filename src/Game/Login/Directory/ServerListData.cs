using System.Text.Json.Nodes;

namespace Game.Login;

public enum eZarnVersionState
{
    Dev = 1, Test, Live, KeepLive, Review,
}

/// <summary>One lobby server, as the server directory names it.</summary>
public sealed class ServerListData
{
    /// <summary>"address:port:name".</summary>
    public string? Url;
    /// <summary>Further settings: "cdn:https://host/,noti:https://host/news,lang:VI|UG".</summary>
    public string? ext;
    public int serverType;
    public string? serverTypeName;
    public int versionState;
    public int versionServer;
    public JsonArray? noticeUrlList;

    public eZarnVersionState State => versionState is >= 0 and <= 3 ? eZarnVersionState.Test + versionState : eZarnVersionState.Dev;

    /// <summary>A text without a comma is no list, but the server's version. Of two settings with one name the first holds.</summary>
    public Dictionary<string, string> ReadSettings()
    {
        var pieces = (ext ?? "").Split(',');
        if (pieces is [var version]) return new() { ["ver"] = version };
        var settings = new Dictionary<string, string>();
        foreach (var parts in pieces.Select(piece => piece.Split(':', 2))) settings.TryAdd(parts[0], parts.ElementAtOrDefault(1) ?? "");
        return settings;
    }
}
