namespace Game.Core;

public sealed partial class AppCdnDataManager
{
    private static string VersionKey(NoticeInfoData.Notice notice) => $"NoticeVersion-{notice.NoticeId}";

    private static bool IsNews(NoticeInfoData.Notice notice) => notice.Version != Preferences.Text(VersionKey(notice), "0");

    /// <summary>
    /// Keeps the text under its file's name, where the notice screens read it. The version is noted with it, so that a text that did not come is
    /// fetched again at the next start.
    /// </summary>
    private static IEnumerator GetNoticeText(NoticeInfoData.Notice notice)
    {
        // The game's own settings have no dot in their names: a notice cannot take the place of one.
        if (notice.NoticeFile is not { } file || !file.Contains('.'))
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
