namespace Game.Lobby;

/// <summary>An event that is a page on the web.</summary>
public sealed class EventModule_Banner : EventModuleBase
{
    public WebPage panel_Webview;

    private string? url;

    /// <summary>The same address is not opened again: in a browser that would be one more window.</summary>
    public override void SetData()
    {
        var address = jsonObj.Text("notice") ?? "";
        if (address != url) panel_Webview.Show(url = address);
    }

    public override void Hide() => panel_Webview.Clear();
}
