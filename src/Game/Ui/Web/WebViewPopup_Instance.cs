namespace Game.Ui;

/// <summary>One page of the <see cref="ZarnNoticeSystem"/>. Closing it brings the next.</summary>
public sealed class WebViewPopup_Instance : BaseDialog
{
    /// <summary>What an address leads to: a picture, a plain text, or a page that names a picture.</summary>
    public enum URL_TYPE
    {
        TEXTURE, TEXT, WEBVIEW,
    }

    public WebPage WebviewPanel;
    public Picture TextureType;
    public Label Title, LabelType;
    public SceneObject Bottom, LinkButton, OkButton, CloseButton, CheckButton, CheckMark;

    /// <summary>The player does not want to see this page again today.</summary>
    private bool isStopView;
    private UrlAndLink? urlData;

    public override EPopUpType Type => EPopUpType.WebViewPopup_Instance;

    public static URL_TYPE GetUrlType(string address) =>
        address.EndsWith(".html") ? URL_TYPE.WEBVIEW : address.EndsWith(".text") ? URL_TYPE.TEXT : URL_TYPE.TEXTURE;

    /// <summary>The first web address between apostrophes; else what follows the last one.</summary>
    public static string GetImageUrl(string html)
    {
        var pieces = html.Split('\'', StringSplitOptions.TrimEntries);
        return Array.Find(pieces, piece => piece.StartsWith("http")) ?? pieces[^1];
    }

    public void Initialize(UrlAndLink page)
    {
        urlData = page;
        (CheckMark.IsActive, LinkButton.IsActive) = (isStopView, page.Link != "");
        SetButtonType(page.VIEWTYPE == UrlAndLink.e_VIEWTYPE.e_notice);
        ShowWebView(page.URL);
    }

    public void ShowWebView(string address) => WebviewPanel.Show(address);

    /// <summary>Only events can be ticked off.</summary>
    public void SetButtonType(bool isNotice)
    {
        (OkButton.IsActive, CloseButton.IsActive, CheckButton.IsActive) = (isNotice, !isNotice, !isNotice);
        Title.Text = LocalSwitch.GetLocalUIString(isNotice ? UI_MESSAGE.WebNotices : UI_MESSAGE.WebEvents);
    }

    public void OnCheckMark() => CheckMark.IsActive = isStopView = !isStopView;

    public void OnLinkButton()
    {
        if (urlData?.Link.Trim() is { Length: > 0 } link) Browser.Open(link.StartsWith("www") ? "http://" + link : link);
    }

    /// <summary>Shows the page within the game, in place of the web view. Without its picture the dialog closes.</summary>
    public IEnumerator SetViewType(URL_TYPE type)
    {
        WebviewPanel.Clear();
        Bottom.IsActive = TextureType.Owner.IsActive = LabelType.Owner.IsActive = false;
        yield return type switch
        {
            URL_TYPE.TEXT => OnTextView(),
            URL_TYPE.WEBVIEW => OnWebView(),
            _ => OnTextureView(urlData!.URL),
        };
        Bottom.IsActive = true;
    }

    public override void OnClose()
    {
        if (!IsShow) return;
        if (isStopView && urlData is not null) Preferences.Set(urlData.URL, 0);
        WebviewPanel.Clear();
        // First, or the next page would find its place among the open dialogs taken.
        base.OnClose();
        GameManager.I.ZarnNotice.DelayShowNoticePopup();
    }

    private IEnumerator OnTextView()
    {
        using var text = new Download(urlData!.URL);
        yield return text;
        (LabelType.Text, LabelType.Owner.IsActive) = (text.Error is null ? Markup.Neutral(text.Text) : "", true);
    }

    private IEnumerator OnWebView()
    {
        using var page = new Download(urlData!.URL);
        yield return page;
        if (page.Error is null && GetImageUrl(page.Text) is var address && Browser.IsWebAddress(address))
            yield return OnTextureView(address);
        else OnClose();
    }

    private IEnumerator OnTextureView(string address)
    {
        using var picture = new Download(address);
        yield return picture;
        TextureType.Texture = picture.Error is null ? Texture.From(picture.Bytes) : null;
        if (TextureType.Texture) TextureType.Owner.IsActive = true;
        else OnClose();
    }
}
