namespace Game.Core;

public sealed partial class AppCdnDataManager
{
    /// <summary>Empty as long as it has not come.</summary>
    public static string TextOf(NoticeInfoData.Notice notice) => FileOf(notice) is { } file ? Preferences.Text(file) : "";

    /// <summary>The game's own settings have no dot in their names: a notice can neither show one nor take its place.</summary>
    private static string? FileOf(NoticeInfoData.Notice notice) => notice.NoticeFile is { } file && file.Contains('.') ? file : null;

    private static string VersionKey(NoticeInfoData.Notice notice) => $"NoticeVersion-{notice.NoticeId}";

    private static bool IsNews(NoticeInfoData.Notice notice) => notice.Version != Preferences.Text(VersionKey(notice), "0");

    /// <summary>
    /// Keeps the text under its file's name, where the notice screens read it. The version is noted with it, so that a text that did not
    /// come is fetched again at the next start.
    /// </summary>
    private static IEnumerator GetNoticeText(NoticeInfoData.Notice notice)
    {
        if (FileOf(notice) is not { } file)
        {
            EngineLog.Write(LogKind.Warning, $"Notice {notice.NoticeId} names no file, but '{notice.NoticeFile}'");
            yield break;
        }
        var download = new Download($"{AppConfig.GameInfoAddress}/{file}");
        yield return download;
        if (download.Error is not null) yield break;
        Preferences.Set(file, download.Text);
        Preferences.Set(VersionKey(notice), notice.Version ?? "");
        Preferences.Save();
    }
}
