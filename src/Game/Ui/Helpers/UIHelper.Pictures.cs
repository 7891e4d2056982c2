namespace Game.Ui;

public static partial class UIHelper
{
    private const string Images = SystemResourcePath.ImageAssetBundle, AlphaSuffix = "_a";

    /// <summary>A missing picture leaves the old one.</summary>
    public static void LoadTexture(Picture picture, string assetName, string bundleName)
    {
        if (ResourceLoader.LoadType<Texture>(assetName, bundleName) is var texture && texture) picture.Texture = texture;
    }

    public static void LoadAlphaTexture(Picture picture, string assetName, string bundleName)
    {
        if (picture is GameUITexture both && ResourceLoader.LoadType<Texture>(assetName + AlphaSuffix, bundleName) is var alpha && alpha)
            both.alphaTexture = alpha;
    }

    /// <summary>A picture that the tables name.</summary>
    public static Texture? LoadImage(string? assetName) =>
        string.IsNullOrEmpty(assetName) ? null : ResourceLoader.LoadType<Texture>(assetName, Images);

    public static Texture? LoadImageAlpha(string? assetName) => string.IsNullOrEmpty(assetName) ? null : LoadImage(assetName + AlphaSuffix);

    /// <summary>A picture of an item, a face or a currency, with its transparency. A missing one leaves the old one.</summary>
    public static void ShowImage(Picture picture, string assetName)
    {
        LoadTexture(picture, assetName, Images);
        LoadAlphaTexture(picture, assetName, Images);
    }

    /// <summary>As <see cref="ShowImage"/>, but a missing picture leaves none.</summary>
    public static void ReplaceImage(GameUITexture picture, string assetName) =>
        (picture.Texture, picture.alphaTexture) = (LoadImage(assetName), LoadImageAlpha(assetName));

    /// <summary>The waving flag of an arena, among the widgets.</summary>
    public static SceneObject? MakeArenaFlag(int arenaRank, Transform parent, int sortingOrder)
    {
        var flag = SceneObjectAllocator.AllocatePool($"Flag0{arenaRank}", SystemResourcePath.ArenaAssetBundle, parent);
        if (flag == null) return null;
        (flag.Transform.LocalPosition, flag.Transform.LocalScale) = (Vec3.Zero, Vec3.One);
        if (flag.Below<SkinnedRenderer>() is var cloth && cloth) cloth.SortingOrder = sortingOrder;
        return flag;
    }
}
