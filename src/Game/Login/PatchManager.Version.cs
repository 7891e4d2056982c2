public sealed partial class PatchManager
{
    /// <summary>The content of this device as servers know it: "1.0.0" before the first patch.</summary>
    public static string Version => $"{patchVersion}.{Preferences.Number("PatchVersion")}.{Preferences.Number("subVersion")}";
}
