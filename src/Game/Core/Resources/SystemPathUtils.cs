namespace Game.Core;

public static class SystemPathUtils
{
    private const string Root = "Assets/DesignWork/ReNewUI/";

    private static readonly string[] s_atlasPaths =
        ["BossUI", "Resources", "SKillIcon", "Tutorial", "UI_Ingame", "UI_Ingame2", "UI_Ingame_Old", "UI_ItemCard", "UI_OutGame"];

    /// <summary>Whether a picture lies among those that were drawn for the interface.</summary>
    public static bool IsAtlasSourcePath(string path) => Array.Exists(s_atlasPaths, folder => path.Contains(Root + folder));
}
