using System.Text.Json;

namespace Game.Login;

/// <summary>
/// Fetches the list of event and notice pages and shows them one after the other. A page that was ticked off rests for the day.
/// </summary>
public sealed class ZarnNoticeSystem : Component
{
    private const string CHECKDAY = "CheckNoticePopupDay";

    private readonly List<UrlAndLink> noticeList = [];

    /// <summary>Runs once, when the last page has closed.</summary>
    public Action? EndNoticeCallback { get; set; }

    /// <summary>The service has answered, if only with an error of its own.</summary>
    public bool ZARNSuccess { get; private set; }
    public bool IsNoticeReady { get; private set; }
    /// <summary>Pages that were shown or passed over.</summary>
    public int ViewCount { get; private set; }

    public IEnumerator RequestZarnNotice() => ZarnHelper.RequestWWW(AppConfig.deprecated_GetNoticeURL(), ZARNResult);

    /// <summary>Shows the next page, whose dialog calls this again when it closes.</summary>
    public void DelayShowNoticePopup()
    {
        while (ViewCount < noticeList.Count)
        {
            var page = noticeList[ViewCount++];
            if (!page.IsShow) continue;
            var dialog = UIManager.BaseScene.OrNull()?.ShowPopUpType<WebViewPopup_Instance>(EPopUpType.WebViewPopup_Instance);
            if (dialog == null) continue;
            dialog.Initialize(page);
            return;
        }
        var end = EndNoticeCallback;
        EndNoticeCallback = null;
        end?.Invoke();
    }

    public void ResetNoticeShowState() => noticeList.ForEach(page => Preferences.Set(page.URL, 1));

    /// <param name="message">Empty for the usual one.</param>
    public Popup_ReconnectPopup? ShowReconnectPopup(string message)
    {
        var dialog = LoadingViewerUtil.ShowReconnect(false);
        if (dialog == null) return null;
        dialog.SetAction(NetworkExceptionPolicyUtil.QuitGame, NetworkExceptionPolicyUtil.RestartApplication);
        dialog.SetLabelMessage(message != "" ? message : StartText.ConnectionLost.Text(), StartText.Quit.Text(), StartText.Retry.Text());
        return dialog;
    }

    private void ZARNResult(int bytes, string? data, string error)
    {
        ZARNSuccess = false;
        if (error != "" || JsonReading.ObjectIn(data) is not { } reply) return;
        noticeList.Clear();
        (ZARNSuccess, ViewCount) = (true, 0);
        if (reply.Member("err") is not null) return;
        var today = Clock.Local.Day;
        var isNewDay = Preferences.Number(CHECKDAY) != today;
        CreateNoticeList(reply.Member("Event"), UrlAndLink.e_VIEWTYPE.e_event, isNewDay);
        CreateNoticeList(reply.Member("Notice"), UrlAndLink.e_VIEWTYPE.e_notice, isNewDay);
        IsNoticeReady = true;
        Preferences.Set(CHECKDAY, today);
    }

    /// <summary>A broken group gives the pages that can be read.</summary>
    private void CreateNoticeList(JsonElement? group, UrlAndLink.e_VIEWTYPE type, bool isNewDay)
    {
        if (group?.Member("List") is not { ValueKind: JsonValueKind.Array } pages
            || !int.TryParse(group?.Text("Count"), out var count)) return;
        foreach (var page in pages.EnumerateArray().Take(count))
        {
            // The address names a preference, so anything else could take the place of one of the game's own.
            if (page.Text("URL") is not { } url || !Browser.IsWebAddress(url)) continue;
            if (isNewDay) Preferences.Set(url, 1);
            noticeList.Add(new(url, page.Text("Link") ?? "", Preferences.Number(url, 1) == 1, type));
        }
    }
}
