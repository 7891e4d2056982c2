using QEL.AssetBundles;

/// <summary>Fetches what the content server has and this computer lacks.</summary>
public sealed class ContentUpdate
{
    /// <summary>Why the content is not complete.</summary>
    public string? Error { get; private set; }

    /// <param name="show">Hears the share that is done.</param>
    public IEnumerator Fetch(Action<float> show)
    {
        var list = WebFetch.Get(MigrationConfig.URL_PatchfileXml());
        yield return list;
        if (list.Error is not null || XmlLoader.Deserialize<PatchData>(list.Text) is not { } offer)
        {
            Error = list.Error ?? "The list of content cannot be read.";
            yield break;
        }
        var manager = AssetBundleManager.I;
        manager.BaseDownloadingURL = $"{AppConfig.GetBundleAddress()}/{AppConfig.TargetOs}";
        var manifest = manager.Initialize(offer);
        yield return manifest;
        if ((Error = manifest.Error) is not null) yield break;
        var check = manager.PatchCheckOperation();
        yield return check;
        if ((Error = check.Error) is not null || check.NeedDownloadFileCount == 0) yield break;
        var patch = manager.PatchOperation(check.NeedDownloadAssetBundles, Kept());
        while (!patch.IsDone)
        {
            show((patch.CompletedDownloadCount + patch.Progress) / patch.TotalCount);
            yield return null;
        }
        Error = patch.Error;
    }

    private static PatchSaveData Kept()
    {
        var path = Path.Combine(PatchManager.GetAssetBundleFolderPath(), PatchManager.patchFileName);
        return File.Exists(path) ? XmlLoader.Deserialize<PatchSaveData>(File.ReadAllText(path)) : new();
    }
}
