namespace Game.Lobby;

/// <summary>A page of the operator's: the agreement, the privacy policy, or the odds of a draw.</summary>
public class ContractCanclePopup : BaseDialog
{
    public WebPage WebviewPortPanel;

    public override EPopUpType Type => EPopUpType.ContractCanclePopup;

    public void ShowWebView(string address) => StartRoutine(WebViewSetting(address));

    public override void OnClose()
    {
        base.OnClose();
        WebviewPortPanel.Clear();
    }

    /// <summary>The page's room is known when the dialog has been laid out.</summary>
    private IEnumerator WebViewSetting(string address)
    {
        yield return null;
        if (IsShow) WebviewPortPanel.Show(address);
    }
}
