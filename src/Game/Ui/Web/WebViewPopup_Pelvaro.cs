namespace Game.Ui;

/// <summary>The frame for a payment service's page.</summary>
public sealed class WebViewPopup_Pelvaro : BaseDialog
{
    public WebPage WebviewPanel;

    public override EPopUpType Type => EPopUpType.WebViewPopup_Pelvaro;
}
