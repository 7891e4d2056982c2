namespace Game.Ui;

/// <summary>
/// The place of a web page in a dialog: the template "Prefab/UI/WebPage". Where the page is not seen there, it says where it went, or that
/// there is none. Only http and https addresses are opened. The page goes when its object is hidden.
/// </summary>
public sealed class WebPage : Component
{
    [Filled] private Panel Area;
    [Filled] private SceneObject Elsewhere, Nowhere;
    [Filled] private Label Host;

    private IWebView? view;
    private string address = "";

    public static Func<IWebView> MakeView { get; set; } = static () => new BrowserView();

    public bool CanGoBack => view is { CanGoBack: true };

    public void Show(string page)
    {
        Clear();
        address = page;
        Nowhere.IsActive = !Browser.IsWebAddress(page);
        if (Nowhere.IsActive) return;
        Host.Text = Markup.Neutral(new Uri(page).IdnHost);
        view = MakeView();
        view.Closed += () => Elsewhere.IsActive = true;
        view.Load(page, Margins());
    }

    public void ShowAgain() => Show(address);

    public void GoBack()
    {
        if (CanGoBack) view!.GoBack();
    }

    public void Clear()
    {
        view?.Dispose();
        view = null;
        Elsewhere.IsActive = Nowhere.IsActive = false;
    }

    protected override void OnDisabled()
    {
        view?.Dispose();
        view = null;
    }

    private (int, int, int, int) Margins()
    {
        var camera = UIManager.BaseScene.OrNull()?.UICam;
        if (camera == null) return default;
        Area.GetWebViewWindwosSizeForPanel(camera, out var far, out var near);
        return ((int)near.X, (int)near.Y, (int)far.X, (int)far.Y);
    }
}
