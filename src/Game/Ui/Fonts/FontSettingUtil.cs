namespace Game.Ui;

/// <summary>The fonts whose digits are pictures. Each is built when it is first asked for, and stays.</summary>
public static class FontSettingUtil
{
    public enum IMAGE_FONT { Atlas_BattleTime, ProfileArenaGrade, Atlas_LvUp, END }

    private const string Bundle = SystemResourcePath.ImageFontsAssetBundle;

    /// <summary>In the order of <see cref="IMAGE_FONT"/>; the picture of each has "_0" after its name.</summary>
    private static readonly string[] Descriptors = ["Font_Battle_Timer", "ProfileArenaGradeNum", "LvUpFont"];

    /// <summary>Without material while its picture or descriptor is missing; the next call tries again.</summary>
    public static BitmapFont GetFont(IMAGE_FONT fontName)
    {
        var home = GameManager.I.Transform;
        var font = home.AllBelow<BitmapFont>().FirstOrDefault(made => made.Owner.Name == $"{fontName}");
        if (font == null)
        {
            font = new SceneObject($"{fontName}").Add<BitmapFont>();
            font.Transform.MoveUnder(home, false);
        }
        if (font.Material == null) Load(Descriptors[(int)fontName], font);
        return font;
    }

    private static void Load(string name, BitmapFont font)
    {
        var picture = ResourceLoader.LoadType<Texture>(name + "_0", Bundle);
        var descriptor = ResourceLoader.LoadType<TextFile>(name, Bundle);
        if (picture == null || descriptor == null) return;
        FontDescriptor.Read(font, descriptor.Text);
        font.Show(picture);
    }
}
