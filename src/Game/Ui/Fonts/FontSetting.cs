namespace Game.Ui;

public static class FontSetting
{
    /// <summary>A font of pictures that stands ready as a template of "commonui".</summary>
    public static BitmapFont? GetFont(string name) =>
        ResourceLoader.Load(name, SystemResourcePath.CommonUIAssetBundle).OrNull()?.Get<BitmapFont>();
}
