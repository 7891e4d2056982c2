namespace Game.Login;

/// <summary>Where downloaded content lies, here and on the server.</summary>
public sealed partial class PatchManager
{
    public const string patchFileName = "patchInfo.xml";

    private const int patchVersion = 1;

    /// <summary>They tell of purchases that are paid but not delivered yet.</summary>
    private static readonly string[] PurchaseFiles = ["exciteDummy.bin", "PendingPurchaseData.dat"];

    public static string GetAssetBundleFolderPath(bool sound = false) => Path.Combine(Files.Data, "Patch", sound ? "Sound" : "");

    /// <summary>Names come from servers: one that is no plain file name raises an <see cref="EngineException"/>.</summary>
    public static string GetAssetBundlePath(string name, bool sound)
    {
        if (name is "" or "." || name.AsSpan().IndexOfAny('/', '\\') >= 0)
            throw new EngineException($"'{name}' is no name of a content file");
        return Files.Inside(GetAssetBundleFolderPath(sound), name);
    }

    /// <summary>"1.95.5": the folder of a file on the content server.</summary>
    public static string GetPatchVersion(PatchData.DownloadInfo entry) => $"{patchVersion}.{entry.Version}.{entry.Subversion}";

    /// <summary>Removes all downloaded content, as far as it can be removed; the next start fetches it again.</summary>
    public static void RemoveDLS()
    {
        var folder = new DirectoryInfo(GetAssetBundleFolderPath());
        if (!folder.Exists) return;
        foreach (var file in folder.GetFiles().Where(file => !PurchaseFiles.Contains(file.Name))) TryRemove(file.Delete);
        foreach (var inner in folder.GetDirectories()) TryRemove(() => inner.Delete(true));
    }

    private static bool TryRemove(Action remove)
    {
        try
        {
            remove();
            return true;
        }
        catch (Exception e) when (e is EngineException or IOException or UnauthorizedAccessException)
        {
            EngineLog.Write(LogKind.Warning, $"Downloaded content could not be removed: {e.Message}");
            return false;
        }
    }
}
