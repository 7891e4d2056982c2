namespace Game.Ui;

/// <summary>Asks for a name or a code, perhaps at a price in gold bars.</summary>
public sealed class Popup_LabelMessageInput : BaseDialog
{
    /// <summary>What follows OK: the dialog closes; it stays with an empty field; the same after a question about the price.</summary>
    public enum OkButton_Type { Close, Reset, Price }

    public Label TitleLabel, DescLabel, DescSubLabel;
    public TextInput CheckInput;
    public SceneObject OkButton, CloseButton, PriceButton;
    public PriceView Cost;

    private OkButton_Type buttonType;
    private Action<string>? OnConfirm;
    private Func<bool>? OnCloseAction;
    private int price;

    public override EPopUpType Type => EPopUpType.Popup_LabelMessageInput;

    private static string Prompt => UIHelper.GetLocalSwitchUI(UI_MESSAGE.InsertName);

    public void SetTitle(string text) => TitleLabel.Text = text;
    public void SetDesc(string text) => Write(DescLabel, text);
    public void SetSubLabel(IEnumerable<object> lines) => Write(DescSubLabel, string.Join('\n', lines));
    public void SetCloseButton(bool isShown) => CloseButton.IsActive = isShown;

    /// <summary>Stands in the field while that is empty.</summary>
    public void SetInputStartingMesasge(string text) => CheckInput.Placeholder = text;

    /// <summary>Also fills the field, unless it is the usual prompt, which nobody should have to delete.</summary>
    public void SetPlaceHolder(string text) => (CheckInput.Placeholder, CheckInput.Value) = (text, text == Prompt ? "" : text);

    public string GetInputValue() => CheckInput.Value;
    public void SetConfirmAction(Action<string>? confirm) => OnConfirm = confirm;

    /// <param name="mayClose">Asked whenever the dialog is to close.</param>
    public void SetCloseAction(Func<bool>? mayClose) => OnCloseAction = mayClose;

    public void SetOkButtonType(OkButton_Type type, int price = 0)
    {
        buttonType = type;
        (OkButton.IsActive, PriceButton.IsActive) = (type != OkButton_Type.Price, type == OkButton_Type.Price);
        if (type == OkButton_Type.Price) SetPriceButton(price);
    }

    public void SetPriceButton(int price) => Cost.Show(ItemSubCategory.Goldbar, this.price = price);

    /// <summary>The button, or Enter.</summary>
    public void OnOk()
    {
        if (UIManager.I.IsHasSpecial(CheckInput.Value)) return;
        if (CheckInput.Value == Prompt) CheckInput.Value = "";
        else if (buttonType != OkButton_Type.Price) Confirm();
        else if (UIHelper.GetDifferenceGoods(ItemSubCategory.Goldbar, price) is var missing and > 0)
        {
            ShopDataHelper.ShopCallback = CloseForShop;
            ShopDataHelper.ShowGoodsCharge(missing, ItemSubCategory.Goldbar);
        }
        else
            UIManager.I.ShowLabelOnlyWithUIString(UI_MESSAGE.NoResourcesPopup_01, UI_MESSAGE.ChangeNameQuestion, Confirm, null,
                E_BUTTONSTYLE.BUTTON_OKCLOSE, E_LABELSTYLE.LABEL_ONLY);
    }

    /// <summary>The text has changed: the dialog stands above a keyboard on the screen.</summary>
    public void OnChange() => Transform.LocalPosition = Transform.LocalPosition with { Y = AndroidHelper.GetKeyboardHeight() };

    public override void OnClose()
    {
        if (OnCloseAction?.Invoke() != false) base.OnClose();
    }

    protected override void OnCreated()
    {
        SetDesc("");
        SetSubLabel([]);
    }

    /// <summary>The callback may change what follows, as when it finds the text wrong.</summary>
    private void Confirm()
    {
        if (!IsShow) return;
        OnConfirm?.Invoke(CheckInput.Value);
        if (buttonType != OkButton_Type.Close) CheckInput.Value = "";
        else if (IsShow) OnClose();
    }

    /// <summary>The shop may be opened long after the player has left this dialog.</summary>
    private void CloseForShop()
    {
        if (this && IsShow) OnClose();
    }

    private static void Write(Label label, string text) => (label.Text, label.Owner.IsActive) = (text, text != "");
}
