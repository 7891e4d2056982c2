namespace Game.Ui;

/// <summary>Whatever shows a web page for a dialog: on a phone a window that floats above the game, on a desktop the browser.</summary>
public interface IWebView : IDisposable
{
    /// <summary>The page is not, or no longer, seen within the game.</summary>
    event Action? Closed;

    bool CanGoBack { get; }

    /// <param name="margins">Pixels between the page and the window's edges.</param>
    void Load(string address, (int Left, int Top, int Right, int Bottom) margins);

    void GoBack();
}

/// <summary>Hands each page to the system's browser, which keeps its own history.</summary>
internal sealed class BrowserView : IWebView
{
    public event Action? Closed;

    public bool CanGoBack => false;

    public void Load(string address, (int Left, int Top, int Right, int Bottom) margins) => Browser.Open(address, () => Closed?.Invoke());
    public void GoBack() { }
    public void Dispose() => Closed = null;
}
