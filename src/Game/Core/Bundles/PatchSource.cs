namespace QEL.AssetBundles;

/// <summary>What the content server offers, what is on this device, and how one becomes the other.</summary>
internal sealed class PatchSource(string baseUrl, BundleManifest manifest, PatchData server, PatchSaveData local)
{
    public IReadOnlyList<string> AllBundles => manifest.AllBundles;
    public PatchData Server => server;

    public static string AddressOf(string baseUrl, PatchData.DownloadInfo entry) =>
        $"{baseUrl}/{PatchManager.GetPatchVersion(entry)}/{Uri.EscapeDataString(entry.Name)}";

    public static string Unlisted(string name) => $"Asset bundle DownloadInfo not exist. File:{name}";

    /// <summary>The stored file is missing, is another one, or was damaged since it came.</summary>
    public bool IsDue(PatchData.DownloadInfo entry)
    {
        if (!File.Exists(PathOf(entry))) return true;
        if (!IsSound(entry) && (!File.Exists(SidePath(entry)) || File.ReadAllText(SidePath(entry)) != MarkOf(entry))) return true;
        return !IsWhole(entry, File.ReadAllBytes(PathOf(entry)));
    }

    public (PatchData.DownloadInfo Entry, Download Download) Fetch(string name)
    {
        var entry = server.Find(name) ?? throw new EngineException(Unlisted(name));
        // A name that could not be kept is not asked for.
        _ = PathOf(entry);
        return (entry, new(AddressOf(baseUrl, entry), bytes => IsWhole(entry, bytes)));
    }

    /// <summary>The mark comes last: as long as it is missing, the file counts as not there.</summary>
    public void Keep(PatchData.DownloadInfo entry, byte[] bytes)
    {
        Directory.CreateDirectory(PatchManager.GetAssetBundleFolderPath(IsSound(entry)));
        File.Delete(SidePath(entry));
        Files.WriteWhole(PathOf(entry), bytes);
        Files.WriteWhole(SidePath(entry), MarkOf(entry));
        var kept = local.Find(entry.Name);
        if (kept is null)
            local.BundleList.Add(kept = new() { Name = entry.Name, Url = IsSound(entry) ? "Sound/" + entry.Name : entry.Name });
        (kept.Version, kept.Subversion) = (entry.Version, entry.Subversion);
    }

    /// <summary>The files are kept without it too.</summary>
    public void SaveRecord()
    {
        (local.PatchVersion, local.SubVersion, local.Migration) =
            (server.PatchVersion, server.SubVersion, $"{MigrationConfig.MigrationEnum}");
        XmlLoader.TrySaveXml(local, "Patch/" + PatchManager.patchFileName);
    }

    /// <summary>That of the language, else the English one.</summary>
    public string? LocaleBundle(LocalLanguage language)
    {
        var bundles = AllBundles.Where(name => server.Find(name)?.Type == (int)EPatchType.Locale).ToList();
        return bundles.Find(name => name.Contains(language.ToString().ToLowerInvariant())) ?? bundles.Find(name => name.Contains("en"));
    }

    /// <summary>Where the manifest does not list a sound bank, only its size is known.</summary>
    private bool IsWhole(PatchData.DownloadInfo entry, byte[] bytes) =>
        bytes.Length == entry.Size && manifest.HashOf(entry.Name) is var hash
            && (hash.IsValid ? ContentHash.Of(bytes) == hash : IsSound(entry));

    private string MarkOf(PatchData.DownloadInfo entry) =>
        IsSound(entry) ? PatchManager.GetPatchVersion(entry) : manifest.HashOf(entry.Name).ToString();

    private static bool IsSound(PatchData.DownloadInfo entry) => entry.Type == (int)EPatchType.Sound;
    private static string PathOf(PatchData.DownloadInfo entry) => PatchManager.GetAssetBundlePath(entry.Name, IsSound(entry));
    private static string SidePath(PatchData.DownloadInfo entry) => PathOf(entry) + ".hash";
}
