namespace Game.Core;

/// <summary>
/// Reads at the start what the content server says about this version of the game: which content, tables and servers belong to it, and what
/// is new. Until it has come, and when it never comes, the values that were built in hold.
/// </summary>
public sealed partial class AppCdnDataManager : Component
{
    private const string GameInfoFile = "cdndata.xml";

    private static string? zarnPath;

    /// <summary>Address of the server directory, with "/" at the end.</summary>
    public static string ZarnPath { get => zarnPath ?? AppConfig.ZARN_SERVER; private set => zarnPath = value; }
    /// <summary>The content's. Until a server has spoken, this one and the next must be what ContentServer writes.</summary>
    public static string PatchVersion { get; private set; } = "1.95.5";
    public static string TableVersion { get; private set; } = "62";
    /// <summary>Name of the server environment.</summary>
    public static string Migration { get; set; } = "Live";
    public static List<ZarnInfoData.ServerInfo>? ServerListData { get; private set; }
    public static List<NoticeInfoData.Notice>? NoticeListData { get; private set; }
    /// <summary>At least one notice is new to this device.</summary>
    public static bool IsUpdateNotice { get; private set; }

    /// <summary>Whoever needs this server's versions, not the built-in ones, waits for it.</summary>
    public static StepRoutine? Reading { get; private set; }
    /// <summary>The server's answer has come and could be read.</summary>
    public static bool IsRead { get; private set; }
    /// <summary>Why the server gave no answer at all; the next start of the first scene asks again.</summary>
    public static string? Silence { get; private set; }

    protected override void OnStarted() => Reading = GameManager.I.StartRoutine(GetGameInfo());

    private static IEnumerator GetGameInfo()
    {
        var download = new Download($"{AppConfig.GameInfoAddress}/{AppConfig.TargetOs}/{GameInfoFile}");
        yield return download;
        Silence = download.IsUnanswered ? download.Error : null;
        var all = download.Error is null ? XmlLoader.TryDeserialize<CdnDataInfo>(download.Text) : null;
        IsRead = all is not null;
        if (all?.GameInfos.Find(info => info.Version == AppConfig.GetBundleVersion()) is { } own) Apply(own);
        else EngineLog.Write(LogKind.Warning, $"The content server tells nothing about this version of the game. {download.Error}");
    }

    private static void Apply(GameInfoData info)
    {
        Migration = info.Migration ?? Migration;
        PatchVersion = info.Ver ?? PatchVersion;
        TableVersion = info.Table ?? TableVersion;
        GameManager.I.StartRoutine(GetPatchFile(PatchVersion));
        if (info.ZarnInfo is not { } directory) return;
        if (directory.ZarnPath is { } path) TakeDirectory(path);
        ServerListData = directory.ServerListData;
        if (info.NoticeInfo is not { } notices) return;
        NoticeListData = notices.NoticeListData;
        foreach (var notice in NoticeListData)
        {
            notice.IsNew = IsNews(notice);
            if (notice.IsNew || TextOf(notice) == "") GameManager.I.StartRoutine(GetNoticeText(notice));
        }
        IsUpdateNotice = NoticeListData.Exists(static notice => notice.IsNew);
    }

    /// <summary>Players sign in there, so an answer may not lead to a connection that is less safe than the built-in one.</summary>
    private static void TakeDirectory(string path)
    {
        var isHttpEnough = AppConfig.ZARN_SERVER.StartsWith("http:");
        if (Uri.TryCreate(path, UriKind.Absolute, out var uri) && (uri.Scheme == "https" || uri.Scheme == "http" && isHttpEnough))
            ZarnPath = path;
        else EngineLog.Write(LogKind.Warning, $"The content server names the server directory '{path}', which is not safe enough");
    }
}
