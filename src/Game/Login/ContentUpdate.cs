using QEL.AssetBundles;

namespace Game.Login;

/// <summary>Fetches what the content server has and this computer lacks, behind the loading screen. One serves one try.</summary>
public sealed class ContentUpdate
{
    private long neededBytes;

    /// <summary>Seconds of a download before its pictures come: they would only flicker before a short one's end.</summary>
    public float Patience { get; init; } = 1;

    /// <summary>Why the content is not complete; none when it is.</summary>
    public string? Error { get; private set; }

    /// <summary>What is left to fetch would not fit on the disk.</summary>
    public bool IsDiskFull => Device.FreeDisk < neededBytes;

    public IEnumerator Run()
    {
        PatchData? offer = null;
        var list = new Download(MigrationConfig.URL_PatchfileXml(), bytes => (offer = Read(bytes)) is not null);
        yield return list;
        if ((Error = list.Error) is not null) yield break;
        var manager = AssetBundleManager.I;
        manager.BaseDownloadingURL = $"{AppConfig.GetBundleAddress()}/{AppConfig.TargetOs}";
        yield return Await(manager.Initialize(offer!));
        if (Error is not null) yield break;
        var check = manager.PatchCheckOperation();
        yield return Await(check);
        if (Error is not null) yield break;
        neededBytes = check.NeedDownloadBytes;
        var kept = XmlLoader.TryLoadXml<PatchSaveData>("Patch/" + PatchManager.patchFileName) ?? new();
        yield return Fetch(manager.PatchOperation(check.NeedDownloadAssetBundles, kept));
        if (Error is null) PatchManager.KeepVersion(offer!);
    }

    private IEnumerator Await(AssetBundleLoadOperation operation)
    {
        yield return operation;
        Error = operation.Error;
    }

    private IEnumerator Fetch(AssetBundlePatchOperation patch)
    {
        var picturesAt = Clock.RealNow + Patience;
        for (var shown = 0f; !patch.IsDone;)
        {
            if (Clock.RealNow >= picturesAt && patch.IsDownloadedLoadingImageBundle == patch.HasPatchImage)
            {
                picturesAt = float.PositiveInfinity;
                LoadingViewerUtil.CreateLoadingByType(LoadingViewer.E_TYPE.Patch);
                LoadingViewer.I.SlideStart();
            }
            shown = Math.Max(shown, (patch.CompletedDownloadCount + patch.Progress) / patch.TotalCount);
            LoadingViewerUtil.SetLoadingProgress(shown, $"{StartText.Fetching.Text()} ({patch.CompletedDownloadCount}/{patch.TotalCount})");
            yield return null;
        }
        Error = patch.Error;
    }

    private static PatchData? Read(byte[] bytes) => XmlLoader.TryDeserialize<PatchData>(System.Text.Encoding.UTF8.GetString(bytes).TrimStart('\uFEFF'));
}
