using System.Text.Json;
using ZARN;

namespace Game.Login;

/// <summary>What the server directory says about this program. Any other number lets it play.</summary>
public enum eZarnStatus
{
    Error = -2, Ok = 0, Check, StoreUpdate, FileUpdate,
}

/// <summary>Asks the server directory which lobby servers there are and whether this program may play.</summary>
public sealed partial class ZarnSystemComponent : Component
{
    private static readonly JsonSerializerOptions Fields = new() { IncludeFields = true };

    private string _version = "", _updateUrl = "";
    private string[]? _whiteList;
    private ZarnGlobalMessage? _zarnGlobalMessage;

    /// <summary>The last check lets the game go on. Where it does not, the player has been told why.</summary>
    public bool ZARNSuccess { get; set; }

    /// <summary>No server is asked: the directory is the file that came with the program.</summary>
    public static bool IsShipped => AppCdnDataManager.ZarnPath.StartsWith("file:");

    /// <summary>Players who may come in while others may not; none until the directory has named any.</summary>
    public string[]? GetWhiteList() => _whiteList;

    /// <param name="callback">Runs only when the game may go on.</param>
    public IEnumerator RequestZARNCheck(Action? callback = null)
    {
        if (GameManager.I.GetPrevSceneType() == SceneType.None) yield break;
        var (reply, error) = ("", "");
        yield return Ask(AppConfig.GetZARNCheckURL());
        if (error != "" && AppConfig.ZARNHasAltURL) yield return Ask(AppConfig.GetZARNAltURL());
        ZARNResult(reply, error);
        if (ZARNSuccess) callback?.Invoke();

        IEnumerator Ask(string url) =>
            ZarnHelper.RequestWWW(url, AppConfig.GetZARNPostData(), (_, data, failure) => (reply, error) = (data ?? "", failure));
    }

    private void ZARNResult(string reply, string error)
    {
        if (error != "") ZARNError(Orin2ClientErrorCode.ZarnWWWRequestException, error);
        else if (!Enum.TryParse<eZarnStatus>(ZARNResultSetting(reply), out var status)) ZARNError(Orin2ClientErrorCode.ZarnNotFindCode);
        else Judge(_version != "" && _version != AppConfig.GetBundleVersion() ? eZarnStatus.StoreUpdate : status);
    }

    private void Judge(eZarnStatus status)
    {
        ZARNSuccess = true;
        if (status == eZarnStatus.Error) ZARNError(Orin2ClientErrorCode.ZarnStatusErrorException);
        else if (status == eZarnStatus.Check) ShowMessagePopup(status, StartText.Maintenance, Window.Quit);
        else if (status == eZarnStatus.StoreUpdate) ShowMessagePopup(status, StartText.Outdated, GoToStore);
    }

    /// <summary>Takes what the reply has, and answers its status code: none for a reply that cannot be read.</summary>
    private string? ZARNResultSetting(string text)
    {
        try
        {
            using var document = JsonDocument.Parse(text);
            var reply = document.RootElement;
            if (reply.Member("Version") is { } versions) _version = versions.Member(AppConfig.TargetOs)?.GetString() ?? "";
            if (reply.Member("UpdateUrl") is { } pages)
                _updateUrl = pages.Member(ChannelSdkInterface.Instance.ChannelName() ?? "")?.GetString() ?? "";
            if (reply.Member("Server") is { } servers) ServerList = servers.Deserialize<List<ServerListData>>(Fields)!;
            if (reply.Member("Whitelist") is { } names) _whiteList = names.GetString()!.Split(',');
            if (reply.Member("globalMsg") is { } messages) (_zarnGlobalMessage ??= new()).SetZarnGlobalMessage(messages);
            return reply.Member("Code")?.GetString();
        }
        catch (Exception e) when (e is JsonException or InvalidOperationException)
        {
            EngineLog.Write(LogKind.Warning, $"The server directory's answer cannot be read: {e.Message}");
            return null;
        }
    }
}
