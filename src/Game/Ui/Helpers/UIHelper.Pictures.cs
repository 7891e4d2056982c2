namespace Game.Ui;

public static partial class UIHelper
{
    private const string Images = "image.assetbundle";

    /// <summary>The sign of a currency; empty for anything else.</summary>
    public static string GetGoodsAssetName(ItemSubCategory goods) => goods switch
    {
        ItemSubCategory.EventCoin => "Icon_attendance_icon_Red",
        ItemSubCategory.Goldbar => "Icon_Cash",
        ItemSubCategory.Gold => "Icon_Coin",
        ItemSubCategory.GoldenArrow => "Icon_ArrowGold",
        _ => "",
    };

    /// <summary>A missing picture leaves the old one.</summary>
    public static void LoadTexture(Picture picture, string assetName, string bundleName)
    {
        if (ResourceLoader.LoadType<Texture>(assetName, bundleName) is var texture && texture) picture.Texture = texture;
    }

    public static void LoadAlphaTexture(Picture picture, string assetName, string bundleName)
    {
        if (picture is GameUITexture both && ResourceLoader.LoadType<Texture>(assetName + "_a", bundleName) is var alpha && alpha) both.alphaTexture = alpha;
    }

    /// <summary>A picture of an item, a face or a currency, with its transparency.</summary>
    public static void ShowImage(Picture picture, string assetName)
    {
        LoadTexture(picture, assetName, Images);
        LoadAlphaTexture(picture, assetName, Images);
    }
}
