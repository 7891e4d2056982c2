using QEL.AssetBundles;

/// <summary>Fetches what the content server has and this computer lacks, behind pictures that take turns.</summary>
public sealed class AssetDownloadManager : PersistentComponentSingleton<AssetDownloadManager>
{
    /// <summary>Seconds of a download before the pictures come: they would only flicker before a short one's end.</summary>
    public float Patience = 1;

    /// <summary>The content is there: until the game starts anew nothing is asked for again.</summary>
    public bool Completed { get; private set; }

    /// <param name="status">Follows the work, and says why the content is not complete.</param>
    public IEnumerator Init(AssetDownloadStatus status)
    {
        if (Completed) yield break;
        var list = WebFetch.Get(MigrationConfig.URL_PatchfileXml());
        yield return list;
        if ((status.error = list.Error) is not null || Read(list.Text, status) is not { } offer) yield break;
        var manager = AssetBundleManager.I;
        manager.BaseDownloadingURL = $"{AppConfig.GetBundleAddress()}/{AppConfig.TargetOs}";
        var manifest = manager.Initialize(offer);
        yield return manifest;
        if ((status.error = manifest.Error) is not null) yield break;
        var check = manager.PatchCheckOperation();
        yield return check;
        if ((status.error = check.Error) is not null) yield break;
        if (check.NeedDownloadFileCount > 0) yield return Fetch(manager.PatchOperation(check.NeedDownloadAssetBundles, Kept()), status);
        Completed = status.error is null;
    }

    private IEnumerator Fetch(AssetBundlePatchOperation patch, AssetDownloadStatus status)
    {
        var begin = Clock.RealNow;
        while (!patch.IsDone)
        {
            if (!LoadingViewerUtil.IsBattleLoading && Clock.RealNow >= begin + Patience && patch.IsDownloadedLoadingImageBundle == patch.HasPatchImage)
            {
                LoadingViewerUtil.CreateLoadingByType(LoadingViewer.E_TYPE.Patch);
                LoadingViewer.I.SlideStart();
            }
            status.Progressed?.Invoke((patch.CompletedDownloadCount + patch.Progress) / patch.TotalCount);
            yield return null;
        }
        status.error = patch.Error;
    }

    private static PatchData? Read(string list, AssetDownloadStatus status)
    {
        try
        {
            return XmlLoader.Deserialize<PatchData>(list);
        }
        catch (InvalidOperationException)
        {
            status.error = "The list of content cannot be read.";
            return null;
        }
    }

    private static PatchSaveData Kept()
    {
        var path = Path.Combine(PatchManager.GetAssetBundleFolderPath(), PatchManager.patchFileName);
        return File.Exists(path) ? XmlLoader.Deserialize<PatchSaveData>(File.ReadAllText(path)) : new();
    }
}
