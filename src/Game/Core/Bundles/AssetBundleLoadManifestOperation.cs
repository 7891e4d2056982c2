namespace QEL.AssetBundles;

/// <summary>The list of all bundles, itself a bundle that is called like the platform.</summary>
public sealed class AssetBundleLoadManifestOperation : AssetBundleLoadOperation
{
    private readonly Action<BundleManifest> done;
    private readonly Download? download;

    internal AssetBundleLoadManifestOperation(string baseUrl, PatchData patchData, Action<BundleManifest> done)
    {
        this.done = done;
        if (patchData.Find(AppConfig.TargetOs) is { } entry) download = new(baseUrl, entry, bytes => bytes.Length == entry.Size);
        else Error = $"The content server offers no list of bundles for {AppConfig.TargetOs}";
    }

    public override bool IsDone => Error is not null || Manifest;
    public override float Progress => download?.Progress ?? 1;
    public BundleManifest? Manifest { get; private set; }

    internal override bool Update()
    {
        if (IsDone) return false;
        if (!download!.Update()) return true;
        Error = download.Error;
        if (Error is not null) return false;
        var opened = ContentBundle.OpenAsync(download.Bytes);
        Manifest = opened.Bundle?.Load<BundleManifest>(BundleManifest.AssetName);
        opened.Bundle?.Unload(false);
        if (Manifest) done(Manifest);
        else Error = "The list of bundles cannot be read: " + (opened.Error ?? "it holds none");
        return false;
    }
}
