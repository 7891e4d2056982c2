namespace Game.Lobby;

using static ShopDataHelper;

/// <summary>What the dialog and the panel show.</summary>
public sealed partial class ShopItemBuyPopup
{
    public CardSlot ItemCardPos;
    public Label NameLabel, DescLabel, BuyCountLabel;
    /// <summary>For things whose card does not tell how many they are.</summary>
    public Label CountLabel;
    public ScrollView DescTextScroll;
    /// <summary>One of the three is shown.</summary>
    public SceneObject PriceButton, BuyingButton, DisableButton;
    public PriceView Price;
    public SceneObject BuyWord;
    /// <summary>The panel of the shop has none.</summary>
    public Label? Title;
    public Label DisableLabel;
    /// <summary>Leads to the odds of a box, where the operator has a page for them.</summary>
    public SceneObject OddsButton;
    /// <summary>Gold bars that an event doubles.</summary>
    public SceneObject EventNumObj;
    public Label BaseCountLabel, BonusCountLabel;

    /// <summary>What a piece of gear can roll, or else what the item is for.</summary>
    public static string Describe(int itemId)
    {
        if (l_Item.Find(itemId) is not { } item) return "";
        var (least, most) = UIHelper.GetShotRange(itemId, item.BaseOptionValueMin, item.BaseOptionValueMax);
        string[] lines =
        [
            Range(item.BaseOptionType, least, most),
            Range(item.NormalOptionType, item.NormalOptionValueMin, item.NormalOptionValueMax),
            ItemMessage.GetItemMessage(itemId).Desc,
        ];
        return string.Join('\n', lines.Where(line => line != ""));

        static string Range(StatOption stat, int min, int max) => stat == StatOption.None ? "" : UIHelper.GetLocalSwitchUI(
            UI_MESSAGE.ShopStatRange, ItemInfoParser.GetPropertyIndexToString((int)stat),
            UIHelper.GetLocalSwitchUI(UI_MESSAGE.Range, UIHelper.GetStatValueText(stat, min), UIHelper.GetStatValueText(stat, max)));
    }

    private void ShowProduct(l_Product product)
    {
        var texts = LocalSwitch.GetLocalShopMessage(product.ProductId);
        ItemCardPos.Show(product.ItemId, product.ItemCount);
        NameLabel.Text = GetTitleStr(product, texts);
        CountLabel.Text = product is { MainCategory: ItemMainCategory.Etc, ItemCount: > 1 } ? $"×{product.ItemCount:N0}" : "";
        DescLabel.Text = texts.ProductDetail != "" ? texts.ProductDetail : Describe(product.ItemId);
        if (!IsSoldHere(product)) DescLabel.Text = $"{UIHelper.GetLocalSwitchUI(UI_MESSAGE.ShopNoStore)}\n{DescLabel.Text}";
        BuyCountLabel.Owner.IsActive = _ShopProduct.Stock > 0;
        BuyCountLabel.Text = UIHelper.GetLocalSwitchUI(UI_MESSAGE.ShopProductSaleTotalCount, _ShopProduct.Sales, _ShopProduct.Stock);
        EventNumObj.IsActive = _IsShopCommon && product.SubCategory == ItemSubCategory.Goldbar && _ShopProduct.EventType != 0;
        BaseCountLabel.Text = BonusCountLabel.Text = $"{product.ItemCount:N0}";
        OddsButton.IsActive = product.SubCategory == ItemSubCategory.RandomBox && HasOddsPage(product.ItemId);
    }

    private void ShowButtons(l_Product product)
    {
        var isSoldOut = _ShopProduct.Stock != 0 && _ShopProduct.Stock == _ShopProduct.Sales;
        DisableLabel.Text = GetBuyString(isSoldOut ? ProductStatus.SoldOut : _ShopProduct.Status);
        if (DisableLabel.Text == "" && !IsSoldHere(product)) DisableLabel.Text = UIHelper.GetLocalSwitchUI(UI_MESSAGE.ShopNotSoldHere);
        DisableButton.IsActive = DisableLabel.Text != "";
        (PriceButton.IsActive, BuyingButton.IsActive) = (!DisableButton.IsActive, false);
        var isFree = IsFree(product, _ShopProduct);
        BuyWord.IsActive = !isFree;
        if (Title) Title.Text = UIHelper.GetLocalSwitchUI(isFree ? UI_MESSAGE.JustFree : UI_MESSAGE.BuyResourcesPopup_02);
        ShowPrice(Price, product, _ShopProduct);
    }
}
