namespace QEL.AssetBundles;

public sealed partial class AssetBundleManager
{
    private readonly List<AssetBundleLoadOperation> inProgressOperations = [];
    private PatchData? patchData;
    private BundleManifest? assetBundleManifest;

    /// <summary>The folder of this platform on the content server, without "/" at the end.</summary>
    public string BaseDownloadingURL { get; set; } = "";

    /// <summary>Fetches the list of all bundles, from the server each time.</summary>
    public AssetBundleLoadManifestOperation Initialize(PatchData serverPatchData)
    {
        patchData = serverPatchData;
        return Begin(new AssetBundleLoadManifestOperation(BaseDownloadingURL, serverPatchData, manifest => assetBundleManifest = manifest));
    }

    /// <summary>Finds out what has to be downloaded.</summary>
    public AssetBundlePatchCheckOperation PatchCheckOperation() => Begin(new AssetBundlePatchCheckOperation(Source(new())));

    public AssetBundlePatchOperation PatchOperation(IEnumerable<string> names, PatchSaveData localPatchData) =>
        Begin(new AssetBundlePatchOperation(Source(localPatchData), names));

    /// <summary>That of the language, else the English one; none where the server offers neither, or was not asked yet.</summary>
    public string? LocaleBundle(LocalLanguage language) => assetBundleManifest ? Source(new()).LocaleBundle(language) : null;

    /// <summary>Downloads the bundle of the current language.</summary>
    public AssetBundlePatchOperation LocalePatchOperation(PatchSaveData localPatchData)
    {
        var source = Source(localPatchData);
        var name = source.LocaleBundle(LocalSwitch.CurLocal);
        return Begin(new AssetBundlePatchOperation(
            source, name is null ? [] : [name], name is null ? "not exist locale asset bundle" : null));
    }

    protected override void OnFrame()
    {
        for (var i = 0; i < inProgressOperations.Count;)
            if (inProgressOperations[i].Update()) i++;
            else inProgressOperations.RemoveAt(i);
    }

    private PatchSource Source(PatchSaveData localPatchData) => new(BaseDownloadingURL,
        assetBundleManifest.OrNull() ?? throw new InvalidOperationException("The list of all bundles was not fetched yet"), patchData!,
        localPatchData);

    private T Begin<T>(T operation) where T : AssetBundleLoadOperation
    {
        inProgressOperations.Add(operation);
        return operation;
    }
}
