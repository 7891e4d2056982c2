namespace Game.Lobby;

/// <summary>How products and their prices are shown.</summary>
public static partial class ShopDataHelper
{
    /// <summary>The items whose products say in their name how many they bring.</summary>
    private const int cCashId = 1, cGoldId = 2;

    public static l_Product? GetProductData(int productId) => l_Product.Find(productId);

    public static Texture? GetPriceIcon(l_Product product) => SignOf(product.MoneyType, "");
    public static Texture? GetPriceIconAlpha(l_Product product) => GetPriceIconAlpha(product.MoneyType);
    public static Texture? GetPriceIconAlpha(ItemSubCategory money) => SignOf(money, "_a");
    public static void IconSetting(Picture icon, l_Product product) => UIHelper.ShowImage(icon, product.Icon);

    /// <summary>What the next one costs.</summary>
    public static long PriceOf(l_Product product, ShopProduct? offer) =>
        product.MoneyAmount + (long)product.MoneyExtraAmount * (offer?.Sales ?? 0);

    /// <summary>What costs real money needs a store.</summary>
    public static bool IsSoldHere(l_Product product) =>
        product.MoneyType != ItemSubCategory.IAP || GetProductInfo(product.ProductId) is not null;

    public static void ShowPrice(PriceView view, l_Product product, ShopProduct offer)
    {
        var price = PriceOf(product, offer);
        if (!IsSoldHere(product)) view.Show(UIHelper.GetLocalSwitchUI(UI_MESSAGE.ShopNotSoldHere));
        else if (product.MoneyType == ItemSubCategory.IAP) view.Show(GetProductPrice(product.ProductId));
        else view.Show(product.MoneyType, price, price + offer.Discount);
    }

    /// <summary>For a view that belongs to one product: its price is shown anew when the store has named it.</summary>
    public static void ShowOffer(PriceView view, l_Product product, ShopProduct offer)
    {
        ShowPrice(view, product, offer);
        if (IsSoldHere(product)) return;
        OnRequestIapInfo(() =>
        {
            if (view) ShowPrice(view, product, offer);
        });
    }

    /// <summary>Of the operator's page with the odds of a box.</summary>
    public static string OddsAddress(int boxItemId) =>
        l_SystemVariable.GetData<string>("ProbabilityExpose").SafeFormat(LocalSwitch.AsGachaUrltLang(), boxItemId);

    public static bool HasOddsPage(int boxItemId) => Browser.IsWebAddress(OddsAddress(boxItemId));

    public static void ShowOdds(int boxItemId) =>
        UIManager.BaseScene!.ShowPopUpType<ContractCanclePopup>(EPopUpType.ContractCanclePopup).OrNull()
            ?.ShowWebView(OddsAddress(boxItemId));

    /// <summary>A product whose price rises with each sale can be free only the first time.</summary>
    public static bool IsFree(l_Product product, ShopProduct? offer) =>
        product is { MoneyAmount: <= 0, MoneyType: not ItemSubCategory.IAP } && (product.MoneyExtraAmount < 1 || (offer?.Sales ?? 0) < 1);

    /// <summary>What stands on the button of a product that cannot be had; empty for one that can.</summary>
    public static string GetBuyString(ProductStatus status) => status switch
    {
        ProductStatus.SoldOut => UIHelper.GetLocalSwitchUI(UI_MESSAGE.JustSoldOut),
        ProductStatus.Ended => UIHelper.GetLocalSwitchUI(UI_MESSAGE.ShopDayOffButton),
        ProductStatus.Empty => UIHelper.GetLocalSwitchUI(UI_MESSAGE.PackageBuyButton),
        _ => "",
    };

    public static string GetTitleStr(l_Product product, ShopMessage texts) =>
        product.ItemId is cCashId or cGoldId && IsContainFormat(texts.ProductName)
            ? texts.ProductName.SafeFormat($"{product.ItemCount:N0}")
            : texts.ProductName;

    public static bool IsContainFormat(string text) => text.Contains("{0}");

    /// <summary>True when a full bag stands in the way; the player has then been told.</summary>
    public static bool LacksRoom(l_Product product) => NeedsRoom(product) && UIManager.BaseScene!.CheckInventoryFull();

    /// <summary>Whether it is of a kind that lies in the bag.</summary>
    public static bool IsItemContainInven(l_Product product) => product.MainCategory switch
    {
        ItemMainCategory.Weapon or ItemMainCategory.Armor or ItemMainCategory.Costume or ItemMainCategory.Vehicle => true,
        ItemMainCategory.Etc => product.SubCategory is ItemSubCategory.RandomBox or ItemSubCategory.ExchangeBox or ItemSubCategory.ArenaBox
            or ItemSubCategory.AllGiveBox or ItemSubCategory.FreeBox,
        _ => false,
    };

    /// <param name="storePrice">For a product that costs real money.</param>
    public static void SetPriceLabel(int productId, Label? storePrice, Label? price)
    {
        if (GetProductData(productId) is not { } product) return;
        if (product.MoneyType == ItemSubCategory.IAP) OnRequestIapInfo(() => storePrice.OrNull()?.Text = GetProductPrice(productId));
        else price.OrNull()?.Text = $"{product.MoneyAmount:#,##0}";
    }

    /// <summary>Whether the shop sells this currency.</summary>
    public static bool IsPossibleCharegeGoods(ItemSubCategory money) => SellerOf(money) is not null;

    /// <summary>The item that a currency is.</summary>
    public static l_Item? ItemOf(ItemSubCategory money) => l_Item.List.Find(row => row.SubCategory == money);

    /// <summary>A box that holds nothing but money needs none.</summary>
    private static bool NeedsRoom(l_Product product) => product.SubCategory == ItemSubCategory.AllGiveBox
        ? l_Item.Find(product.ItemId) is { } box && !l_ItemGroup.IsMoneyTypeBox(new ItemGroupKey(box.Id, box.ArenaRank))
        : IsItemContainInven(product);

    private static l_Product? SellerOf(ItemSubCategory money) =>
        ItemOf(money) is { } item ? l_Product.List.Find(row => row.ItemId == item.Id) : null;

    private static Texture? SignOf(ItemSubCategory money, string suffix) =>
        ItemOf(money) is { } item ? ResourceLoader.LoadType<Texture>(item.AssetName + suffix, SystemResourcePath.ImageAssetBundle) : null;
}
