namespace QEL.AssetBundles;

/// <summary>The list of all bundles, itself a bundle that is called like the platform.</summary>
public sealed class AssetBundleLoadManifestOperation : AssetBundleLoadOperation
{
    private readonly Action<BundleManifest> done;
    private readonly Download? download;

    internal AssetBundleLoadManifestOperation(string baseUrl, PatchData patchData, Action<BundleManifest> done)
    {
        this.done = done;
        if (patchData.Find(AppConfig.TargetOs) is { } entry)
            download = new(PatchSource.AddressOf(baseUrl, entry), bytes => bytes.Length == entry.Size && Read(bytes));
        else Error = PatchSource.Unlisted(AppConfig.TargetOs);
    }

    public override bool IsDone => Error is not null || Manifest;
    public override float Progress => download?.Progress ?? 1;
    public BundleManifest? Manifest { get; private set; }

    internal override bool Update()
    {
        if (IsDone) return false;
        if (download!.MoveNext()) return true;
        Error = download.Error;
        if (Manifest) done(Manifest);
        return false;
    }

    private bool Read(byte[] bytes)
    {
        var bundle = ContentBundle.Open(bytes);
        Manifest = bundle?.Load<BundleManifest>(BundleManifest.AssetName);
        bundle?.Unload(false);
        return Manifest;
    }
}
