namespace Game.Ui;

/// <summary>Says that a purchase has arrived; all of it stands in its template.</summary>
public sealed class BuyResourcesResultPopup : BaseDialog;
