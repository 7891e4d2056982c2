namespace QEL.AssetBundles;

/// <summary>What the content server offers, what is on this device, and how one becomes the other.</summary>
internal sealed class PatchSource(string baseUrl, BundleManifest manifest, PatchData server, PatchSaveData local)
{
    public IReadOnlyList<string> AllBundles => manifest.AllBundles;
    public PatchData Server => server;

    /// <summary>The stored file is missing, is another one, or was cut.</summary>
    public bool IsDue(PatchData.DownloadInfo entry)
    {
        var file = new FileInfo(PathOf(entry));
        if (!file.Exists || file.Length != entry.Size) return true;
        return !IsSound(entry) && (!File.Exists(SidePath(entry)) || File.ReadAllText(SidePath(entry)) != MarkOf(entry));
    }

    public Download Fetch(string name)
    {
        var entry = server.Find(name) ?? throw new EngineException($"The content server lists no file '{name}'");
        return new(baseUrl, entry, bytes => bytes.Length == entry.Size && (IsSound(entry) || ContentHash.Of(bytes) == manifest.HashOf(name)));
    }

    /// <summary>The mark comes last: as long as it is missing, the file counts as not there.</summary>
    public void Keep(PatchData.DownloadInfo entry, byte[] bytes)
    {
        Directory.CreateDirectory(PatchManager.GetAssetBundleFolderPath(IsSound(entry)));
        File.Delete(SidePath(entry));
        Files.WriteWhole(PathOf(entry), bytes);
        Files.WriteWhole(SidePath(entry), MarkOf(entry));
        var kept = local.Find(entry.Name);
        if (kept is null) local.BundleList.Add(kept = new() { Name = entry.Name, Url = IsSound(entry) ? "Sound/" + entry.Name : entry.Name });
        (kept.Version, kept.Subversion) = (entry.Version, entry.Subversion);
    }

    public void SaveRecord()
    {
        (local.PatchVersion, local.SubVersion, local.Migration) = (server.PatchVersion, server.SubVersion, AppCdnDataManager.Migration);
        XmlLoader.SaveXml(local, "Patch/" + PatchManager.patchFileName);
    }

    /// <summary>That of the language, else the English one.</summary>
    public string? LocaleBundle(LocalLanguage language)
    {
        var bundles = AllBundles.Where(name => server.Find(name)?.Type == (int)EPatchType.Locale).ToList();
        return bundles.Find(name => name.Contains(language.ToString().ToLowerInvariant())) ?? bundles.Find(name => name.Contains("en"));
    }

    private string MarkOf(PatchData.DownloadInfo entry) =>
        IsSound(entry) ? PatchManager.GetPatchVersion(entry) : manifest.HashOf(entry.Name).ToString();

    private static bool IsSound(PatchData.DownloadInfo entry) => entry.Type == (int)EPatchType.Sound;
    private static string PathOf(PatchData.DownloadInfo entry) => PatchManager.GetAssetBundlePath(entry.Name, IsSound(entry));
    private static string SidePath(PatchData.DownloadInfo entry) => PathOf(entry) + ".hash";
}
