namespace Game.Core;

public sealed partial class AppCdnDataManager
{
    /// <summary>Empty as long as it has not come.</summary>
    public static string TextOf(NoticeInfoData.Notice notice) => Preferences.Text(TextKey(notice));

    /// <summary>Apart from the game's own settings: a notice can neither show one nor take its place.</summary>
    private static string TextKey(NoticeInfoData.Notice notice) => $"NoticeText-{notice.NoticeFile}";

    private static string VersionKey(NoticeInfoData.Notice notice) => $"NoticeVersion-{notice.NoticeId}";

    private static bool IsNews(NoticeInfoData.Notice notice) => notice.Version != Preferences.Text(VersionKey(notice), "0");

    /// <summary>The version is noted with the text, so that one that did not come is fetched again at the next start.</summary>
    private static IEnumerator GetNoticeText(NoticeInfoData.Notice notice)
    {
        if (string.IsNullOrEmpty(notice.NoticeFile)) yield break;
        var download = new Download($"{AppConfig.GameInfoAddress}/{notice.NoticeFile}");
        yield return download;
        if (download.Error is not null) yield break;
        Preferences.Set(TextKey(notice), download.Text);
        Preferences.Set(VersionKey(notice), notice.Version ?? "");
        Preferences.Save();
    }
}
