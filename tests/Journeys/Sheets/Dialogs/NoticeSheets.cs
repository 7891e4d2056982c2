using Game.Tests;

namespace Journeys;

/// <summary>The notice board of a player without servers.</summary>
public sealed class NoticeBoardSheet : DialogSheet<WebViewPopup_Notice>
{
    protected override void Ask() => ((WebViewPopup_Notice)Root.ShowResourcePopUp(EPopUpType.WebViewPopup_Notice)!).OpenNoticeBoard();
}

/// <summary>An event's page, which is a picture on a web server of this computer.</summary>
public sealed class NoticePageSheet : ScreenSheet<WebViewPopup_Instance>
{
    public override IEnumerator Open()
    {
        var folder = Path.Combine(Files.Cache, "pages");
        System.IO.Compression.ZipFile.ExtractToDirectory(OpeningFilm.PathOf("Intro"), folder, overwriteFiles: true);
        using var server = new FolderServer(folder);
        var dialog = Root.ShowPopUpType<WebViewPopup_Instance>(EPopUpType.WebViewPopup_Instance)!;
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

public sealed class NoticeListSheet : ScreenSheet<NoticePopup_New>
{
    public override IEnumerator Open()
    {
        if (AppCdnDataManager.Reading is null) new SceneObject("GameInfo").Add<AppCdnDataManager>();
        yield return Wait.Until(() => AppCdnDataManager.IsRead);
        Root.ShowPopUpType(EPopUpType.NoticePopup_New);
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

    public void Load(string address, (int Left, int Top, int Right, int Bottom) margins) => Closed?.Invoke();
    public void GoBack() { }
    public void Dispose() { }
}
