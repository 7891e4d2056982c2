namespace Game.Login;

/// <summary>Brings the downloaded content up to date before the player signs in.</summary>
public sealed partial class PatchManager : PersistentComponentSingleton<PatchManager>
{
    public const string patchFileName = "patchInfo.xml";

    private const int patchVersion = 1;

    public static string GetAssetBundleFolderPath(bool sound = false) => Path.Combine(Files.Data, "Patch", sound ? "Sound" : "");

    /// <summary>Names come from servers: one that is no plain file name raises an <see cref="EngineException"/>.</summary>
    public static string GetAssetBundlePath(string name, bool sound)
    {
        if (name is "" or "." || name.AsSpan().IndexOfAny('/', '\\') >= 0) throw new EngineException($"'{name}' is no name of a content file");
        return Files.Inside(GetAssetBundleFolderPath(sound), name);
    }

    /// <summary>"1.95.5": the folder of a file on the content server.</summary>
    public static string GetPatchVersion(PatchData.DownloadInfo entry) => $"{patchVersion}.{entry.Version}.{entry.Subversion}";
}
