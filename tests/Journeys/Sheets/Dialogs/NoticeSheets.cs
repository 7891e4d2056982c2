/*
 * Puts the game's notices on screen for the sheets: the board, an event page, a page handed to the
 * browser and the list of notices. Most sheets only override Ask and leave the rest to
 * DialogSheet, while the event page needs its own Open because a local server must outlive several
 * steps. The two sheets that could start a real browser first put NoBrowser into WebPage.MakeView.
 */
namespace Journeys;

/// <summary>The notice board of a player without servers.</summary>
public sealed class NoticeBoardSheet : DialogSheet<WebViewPopup_Notice>
{
    protected override void Ask() => WebViewPopup_Notice.ShowReady()!.OpenNoticeBoard();
}

/// <summary>An event's page, which is a picture on a web server of this computer.</summary>
public sealed class NoticePageSheet : ScreenSheet<WebViewPopup_Instance>
{
    public override IEnumerator Open()
    {
        var folder = Path.Combine(Files.Cache, "pages");
        // Overwriting lets the sheet run again over a folder that an earlier run has filled;
        // without it the extraction throws at the first file that exists.
        System.IO.Compression.ZipFile.ExtractToDirectory(OpeningFilm.PathOf("Intro"), folder, overwriteFiles: true);
        // Lives as long as this iterator, so the server still answers while SetViewType loads the
        // picture, and is disposed once that step is done.
        using var server = new FolderServer(folder);
        var dialog = Root.ShowPopUpType<WebViewPopup_Instance>(EPopUpType.WebViewPopup_Instance)!;
        // Must be in place before Initialize gives the dialog its addresses.
        WebPage.MakeView = static () => new NoBrowser();
        dialog.Initialize(new(server.Address + "Giant.png", server.Address, true, UrlAndLink.e_VIEWTYPE.e_event));
        dialog.OnCheckMark();
        yield return dialog.SetViewType(WebViewPopup_Instance.URL_TYPE.TEXTURE);
    }
}

/// <summary>A page that has gone to the browser.</summary>
public sealed class NoticePaymentSheet : DialogSheet<WebViewPopup_Pelvaro>
{
    protected override void Ask()
    {
        WebPage.MakeView = static () => new NoBrowser();
        Made().WebviewPanel.Show("https://pay.example.com/order");
    }
}

public sealed class NoticeListSheet : DialogSheet<NoticePopup_New>
{
    protected override void Ask()
    {
        // The key ends in the NoticeFile of the first notice below, the only one of the three that
        // names a text.
        Preferences.Set("NoticeText-hunt.txt", string.Join("\n\n",
            "Giants stir in the Hollow Pines. From Friday to Sunday every raid pays half as much again.",
            "They show a mark before they strike: hit it to break off the attack. Shoot their horns and plates to lay a weak point bare.",
            "Good hunting!"));
        Made().Initialize(
        [
            new() { NoticeTitle = "The great hunt", NoticeSubTitle = "This weekend", NoticeFile = "hunt.txt", IsNew = true },
            new() { NoticeTitle = "A new arena season", NoticeSubTitle = "Ranks begin anew", IsNew = true },
            new() { NoticeTitle = "Work on the servers", NoticeSubTitle = "Tuesday, 2:00 to 6:30" },
        ]);
    }
}

public sealed class NoticeListEmptySheet : DialogSheet<NoticePopup_New>
{
    protected override void Ask() => Made();
}

/// <summary>Answers like the browser, and starts none on the computer that draws the sheets.</summary>
internal sealed class NoBrowser : IWebView
{
    public event Action? Closed;

    public bool CanGoBack => false;

    /// <summary>
    /// Raises Closed inside the call itself, so a listener has to subscribe before Load; one that
    /// comes later hears nothing.
    /// </summary>
    public void Load(string address, (int Left, int Top, int Right, int Bottom) margins) => Closed?.Invoke();
    public void GoBack() { }
    public void Dispose() { }
}
