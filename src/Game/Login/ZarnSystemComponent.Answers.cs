using System.Text.Json;

namespace Game.Login;

/// <summary>Asks the server directory which lobby servers there are and whether this program may play.</summary>
public sealed partial class ZarnSystemComponent : Component
{
    /// <summary>Settings of the chosen server; none before one is chosen.</summary>
    private Dictionary<string, JsonElement>? _extMessage;

    public string GetPatchVersion() => AppCdnDataManager.PatchVersion;
    public string GetTableVersion() => AppCdnDataManager.TableVersion;
    /// <summary>Where this server's players fetch content; empty for the usual place.</summary>
    public string GetCDNAddress() => getExtMessage("cdn");

    public string getExtMessage(string key) =>
        _extMessage is not null && _extMessage.TryGetValue(key, out var value) ? value.ToString() : "";

    /// <summary>Languages beyond the basic ones are offered where the server says so.</summary>
    public bool isSupportedEntendedLanguage(string language) =>
        _extMessage is not null && _extMessage.TryGetValue("lang", out var names) && names.ValueKind == JsonValueKind.Array
        && names.EnumerateArray().Any(name => name.ValueKind == JsonValueKind.String && name.ValueEquals(language));
}
