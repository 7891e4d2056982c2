namespace Game.Ui;

public static partial class UIHelper
{
    /// <summary>Whether the client knows how much of it the player has.</summary>
    public static bool IsCounted(ItemSubCategory goods) => goods is ItemSubCategory.Goldbar or ItemSubCategory.Gold
        or ItemSubCategory.GoldenArrow or ItemSubCategory.LuckyBag or ItemSubCategory.EventCoin or ItemSubCategory.ArenaToken1;

    /// <summary>How much of a currency the player has; 0 for anything else.</summary>
    public static long GetGoodsValue(ItemSubCategory goods) =>
        goods == ItemSubCategory.ArenaToken1 ? Cache.Me.SelectedPlayer?.ArenaToken1 ?? 0
        : IsCounted(goods) ? Cache.Me.GetCostToType(goods)
        : 0;

    /// <summary>A price in no currency can always be paid.</summary>
    public static bool IsEnoughGoods(ItemSubCategory goods, long price) => goods == ItemSubCategory.None || GetGoodsValue(goods) >= price;

    public static bool IsEnoughGoods(int coinType, long price) => IsEnoughGoods((ItemSubCategory)coinType, price);

    /// <summary>What the player lacks; negative when he has more.</summary>
    public static long GetDifferenceGoods(ItemSubCategory goods, long price) => price - GetGoodsValue(goods);

    public static long GetDifferenceGoods(int coinType, long price) => GetDifferenceGoods((ItemSubCategory)coinType, price);

    /// <summary>The sign of a currency; empty for anything else.</summary>
    public static string GetGoodsAssetName(ItemSubCategory goods) => goods switch
    {
        ItemSubCategory.EventCoin => "Icon_attendance_icon_Red",
        ItemSubCategory.Goldbar => "Icon_Cash",
        ItemSubCategory.Gold => "Icon_Coin",
        ItemSubCategory.GoldenArrow => "Icon_ArrowGold",
        _ => "",
    };

    public static Texture? GetGoodsTexture(ItemSubCategory goods) => LoadImage(GetGoodsAssetName(goods));

    /// <summary>A currency without a sign shows nothing.</summary>
    public static void SetGoodsTexture(GameUITexture picture, ItemSubCategory goods) => ReplaceImage(picture, GetGoodsAssetName(goods));
}
