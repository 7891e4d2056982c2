namespace Game.Ui;

public partial class Popup_LabelOnlyPopup
{
    public SceneObject CloseButton, OkButton, PriceButton, QuestButton, StartButton, PermissionButton, BuyOrCencelButton;
    public Label m_okButtonLabel, StartBtnLabel;
    public Label PriceLabel, PriceBtnLabel;
    public Picture PriceIcon;
    /// <summary>Texts of the pair: OK, then cancel.</summary>
    public Label PermissionLinkLabel, PermissionExitLabel;
    public Label BuyCalcelLabel, BuyCalcelPriceBtnLabel, BuyCalcelOrGotoShopLabel;
    public Picture BuyCalcelPriceIcon;

    private const UI_MESSAGE Ok = UI_MESSAGE.AttendentPop_05, Cancel = UI_MESSAGE.NoticePopup_01;

    private bool m_btnPosSwapped;

    public E_BUTTONSTYLE ButtonStyle { get; private set; } = E_BUTTONSTYLE.BUTTON_OKONLY;

    public void SetButtonStyle(E_BUTTONSTYLE style, Action? positive, Action? negative)
    {
        ButtonActiveSetting(style);
        (eventFuncYES, eventFuncNO) = (positive, negative);
    }

    public void ButtonActiveSetting(E_BUTTONSTYLE style)
    {
        ButtonStyle = style;
        SceneObject[] shown = style switch
        {
            E_BUTTONSTYLE.BUTTON_OKCLOSE => [OkButton, CloseButton],
            E_BUTTONSTYLE.BUTTON_PRICE => [PriceButton, CloseButton],
            E_BUTTONSTYLE.BUTTON_QUEST => [QuestButton, CloseButton],
            E_BUTTONSTYLE.BUTTON_OKONLY or E_BUTTONSTYLE.BUTTON_SYSTEM => [OkButton],
            E_BUTTONSTYLE.BUTTON_START => [StartButton, CloseButton],
            E_BUTTONSTYLE.BUTTON_PERMISSION or E_BUTTONSTYLE.BUTTON_LOAD => [PermissionButton],
            E_BUTTONSTYLE.BUTTON_BUYCANCEL => [BuyOrCencelButton, CloseButton],
            _ => [PermissionButton, CloseButton],
        };
        foreach (var group in new[] { CloseButton, OkButton, PriceButton, QuestButton, StartButton, PermissionButton, BuyOrCencelButton })
            group.IsActive = shown.Contains(group);
        BuyCalcelOrGotoShopLabel.Text = LocalSwitch.GetLocalUIString(isGotoShop ? UI_MESSAGE.AdvanceGotoStore : Cancel);
        if (style == E_BUTTONSTYLE.BUTTON_WITHDRAWAL)
            SetOkCancelButtonLabel(
                LocalSwitch.GetLocalUIString(UI_MESSAGE.JustClose), LocalSwitch.GetLocalUIString(UI_MESSAGE.DeletionCancel));
        else if (style is E_BUTTONSTYLE.BUTTON_LOAD or E_BUTTONSTYLE.BUTTON_OKCANCEL)
            SetOkCancelButtonLabel(LocalSwitch.GetLocalUIString(Ok), LocalSwitch.GetLocalUIString(Cancel));
    }

    /// <summary>An empty text leaves the old one.</summary>
    public void SetOkCancelButtonLabel(string? ok, string? cancel)
    {
        if (!string.IsNullOrEmpty(ok)) PermissionLinkLabel.Text = ok;
        if (!string.IsNullOrEmpty(cancel)) PermissionExitLabel.Text = cancel;
    }

    public void SetOkBtnLabel(string text) => m_okButtonLabel.Text = text;
    public void SetStartButtonString(string text) => StartBtnLabel.Text = text;

    /// <param name="isRealMoney">Has no sign of a currency.</param>
    public void SetPriceButtonString(ItemSubCategory goods, int price, string text, bool isRealMoney)
    {
        if (UIHelper.GetGoodsAssetName(goods) != "")
        {
            var icon = ButtonStyle == E_BUTTONSTYLE.BUTTON_BUYCANCEL ? BuyCalcelPriceIcon : PriceIcon;
            icon.Owner.IsActive = !isRealMoney;
            if (!isRealMoney) ShowGoods(icon, goods);
        }
        SetPriceButtonString(price, text);
    }

    public void SetPriceButtonString(Texture? icon, int price, string text)
    {
        if (icon) PriceIcon.Texture = icon;
        SetPriceButtonString(price, text);
    }

    /// <param name="text">What the button says; empty: "buy".</param>
    public void SetPriceButtonString(int price, string text)
    {
        PriceLabel.Text = BuyCalcelLabel.Text = $"{price:#,0}";
        PriceBtnLabel.Text = BuyCalcelPriceBtnLabel.Text = text != ""
            ? text
            : LocalSwitch.GetLocalUIString(UI_MESSAGE.BuyResourcesPopup_02);
    }

    /// <summary>Puts OK and cancel in each other's place for this message.</summary>
    public void ButtonPositionSwap()
    {
        if (ButtonStyle == E_BUTTONSTYLE.BUTTON_OKCANCEL) BtnPosSwap();
    }

    private void BtnPosSwap()
    {
        var (ok, cancel) = (PermissionLinkLabel.Transform.Parent!, PermissionExitLabel.Transform.Parent!);
        (ok.Position, cancel.Position) = (cancel.Position, ok.Position);
        m_btnPosSwapped = !m_btnPosSwapped;
    }
}
