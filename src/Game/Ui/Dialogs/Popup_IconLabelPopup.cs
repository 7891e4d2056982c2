/*
 * Fills a dialog with an icon, a main text and a caption that names the missing amount, and offers
 * either an OK or a charge button. ChargeLabelSetting also stores the currency, from which
 * OnOpenShop later finds the shop's tab, so it has to come first. The static methods look up a
 * currency's item, name, icon and tab without needing an open dialog.
 */
namespace Game.Ui;

/// <summary>Tells how much of a currency is missing. <see cref="ShopDataHelper.ShowGoodsCharge"/> opens it.</summary>
public sealed class Popup_IconLabelPopup : BaseDialog
{
    public enum EButtonType { Ok, Charge }

    public Label _MainLabel, _CaptionLabel;
    public GameUITexture _IconTexture;
    public SceneObject _OkButton, _ChargeButton, _CloseButton;

    private Action? _ClickFunc;
    private ItemSubCategory _CoinType;

    public override EPopUpType Type => EPopUpType.Popup_IconLabelPopup;

    /// <summary>0 for what no item is.</summary>
    public static int GetItemId(ItemSubCategory coinType) => ShopDataHelper.ItemOf(coinType)?.Id ?? 0;

    public static string GetItemName(ItemSubCategory coinType) => LocalSwitch.GetLocalItemMessage(GetItemId(coinType)).Name;
    public static Texture? GetIconTexture(ItemSubCategory coinType) => UIHelper.LoadImage(ShopDataHelper.ItemOf(coinType)?.AssetName);
    /// <summary>
    /// Goods without a tab of their own lead to tab 1.
    /// </summary>
    public static int GetTabId(DirectType goods) => ShopDataHelper.TabOf(goods)?.TabId ?? 1;

    /// <summary>
    /// Shows exactly one of the two buttons; the callback is run by OnOkFunc, not by OnOpenShop.
    /// </summary>
    public void SetButtonType(EButtonType type, Action? callback) =>
        (_OkButton.IsActive, _ChargeButton.IsActive, _ClickFunc) = (type == EButtonType.Ok, type == EButtonType.Charge, callback);

    public void ChargeLabelSetting(Texture? icon, Texture? alpha, ItemSubCategory coinType, long missing, string text)
    {
        SetIcon(icon, alpha);
        (_MainLabel.Text, _CoinType) = (text, coinType);
        _CaptionLabel.Text =
            UIHelper.GetLocalSwitchUI(UI_MESSAGE.IconLabelPopup_Caption, UIHelper.TextCommaFormat(missing), GetItemName(coinType));
    }

    public void SetIcon(Texture? icon, Texture? alpha)
    {
        // Without a picture the icon is hidden rather than left showing the previous one.
        _IconTexture.Owner.IsActive = icon.Alive();
        if (icon) _IconTexture.Texture = icon;
        if (icon && alpha) _IconTexture.alphaTexture = alpha;
    }

    public void SetCloseButtonActive(bool isActive) => _CloseButton.IsActive = isActive;

    public void OnOkFunc()
    {
        // RunOnce empties the field before it calls, so a second press in the same frame finds no
        // callback. The callback runs while the dialog is still open.
        RunOnce(ref _ClickFunc);
        OnClose();
    }

    public void OnOpenShop() => ShopDataHelper.OpenShop(ShopDataHelper.GetShopTabIndex(_CoinType));
}
