namespace QEL.AssetBundles;

/// <summary>
/// Downloads files and keeps each as soon as it has come, so that an interrupted patch goes on where it ended. The bundle with the loading
/// pictures comes first and alone: they are shown while all others come.
/// </summary>
public sealed class AssetBundlePatchOperation : AssetBundleLoadOperation
{
    private const int cSimultaneousDownCount = 4;
    /// <summary>Seconds of a frame that storing may take.</summary>
    private const float Turn = 0.03f;

    private readonly PatchSource source;
    private readonly Queue<string> left;
    private readonly List<(PatchData.DownloadInfo Entry, Download Download)> running = [];

    internal AssetBundlePatchOperation(PatchSource source, IEnumerable<string> names, string? error = null)
    {
        this.source = source;
        Error = error;
        var all = names.ToList();
        TotalCount = all.Count;
        var first = source.Server.DownList.Find(entry => entry.Type == (int)EPatchType.First && all.Contains(entry.Name));
        HasPatchImage = first is not null;
        if (first is not null && all.Remove(first.Name)) all.Insert(0, first.Name);
        left = new(all);
    }

    public override bool IsDone => Error is not null || CompletedDownloadCount == TotalCount;
    /// <summary>Of the oldest download that is running.</summary>
    public override float Progress => running is [var oldest, ..] ? oldest.Download.Progress : 0;
    public int TotalCount { get; }
    public int CompletedDownloadCount { get; private set; }
    public bool HasPatchImage { get; }
    public bool IsDownloadedLoadingImageBundle => HasPatchImage && CompletedDownloadCount > 0;

    internal override bool Update()
    {
        if (IsDone) return false;
        var before = CompletedDownloadCount;
        try
        {
            for (var end = Clock.RealNow + Turn; !IsDone && Clock.RealNow < end && Step();) { }
            if (CompletedDownloadCount > before) source.SaveRecord();
        }
        catch (Exception e) when (e is EngineException or IOException or UnauthorizedAccessException)
        {
            Error = e.Message;
        }
        if (Error is not null) running.ForEach(one => one.Download.Dispose());
        return !IsDone;
    }

    /// <summary>False when there is nothing to do but wait.</summary>
    private bool Step()
    {
        var most = HasPatchImage && !IsDownloadedLoadingImageBundle ? 1 : cSimultaneousDownCount;
        while (running.Count < most && left.TryDequeue(out var name)) running.Add(source.Fetch(name));
        if (running.Find(one => !one.Download.MoveNext()) is not { Download: not null } ended) return false;
        running.Remove(ended);
        Error = ended.Download.Error;
        if (Error is not null) return false;
        source.Keep(ended.Entry, ended.Download.Bytes);
        CompletedDownloadCount++;
        return true;
    }
}
