namespace Game.Login;

public sealed partial class PatchManager
{
    /// <summary>The content of this device as servers know it: "1.0.0" before the first patch.</summary>
    public static string Version => $"{patchVersion}.{Preferences.Number("PatchVersion")}.{Preferences.Number("subVersion")}";

    /// <summary>All that the server offered is on this device.</summary>
    public static void KeepVersion(PatchData offer)
    {
        Preferences.Set("PatchVersion", offer.PatchVersion);
        Preferences.Set("subVersion", offer.SubVersion);
    }
}
