namespace QEL.AssetBundles;

/// <summary>
/// Compares what is on this device with what the content server offers. Changes nothing: old files stay until new ones are there.
/// </summary>
public sealed class AssetBundlePatchCheckOperation : AssetBundleLoadOperation
{
    /// <summary>Seconds of a frame that it may take.</summary>
    private const float Turn = 0.05f;

    private readonly PatchSource source;
    private readonly List<PatchData.DownloadInfo> due = [];
    private readonly Queue<PatchData.DownloadInfo> left;
    private readonly int all;

    internal AssetBundlePatchCheckOperation(PatchSource source)
    {
        this.source = source;
        left = new(source.AllBundles.Select(source.Server.Find).OfType<PatchData.DownloadInfo>()
            .Concat(source.Server.DownList.Where(entry => entry.Type == (int)EPatchType.Sound)).Distinct().Where(IsWanted));
        all = left.Count;
    }

    public override bool IsDone => Error is not null || left.Count == 0;
    public override float Progress => all == 0 ? 1 : CheckCompleteCount / (float)all;
    public int CheckCompleteCount => all - left.Count;
    public int NeedDownloadFileCount => due.Count;
    public long NeedDownloadBytes => due.Sum(entry => entry.Size);
    public string[] NeedDownloadAssetBundles => [.. due.Select(entry => entry.Name)];

    internal override bool Update()
    {
        var end = Clock.RealNow + Turn;
        try
        {
            while (!IsDone && Clock.RealNow < end)
            {
                if (source.IsDue(left.Peek())) due.Add(left.Peek());
                left.Dequeue();
            }
        }
        catch (Exception e) when (e is EngineException or IOException or UnauthorizedAccessException)
        {
            Error = e.Message;
        }
        return !IsDone;
    }

    /// <summary>Of the languages the player's own, or English in its place, and Korean, which is the master of all texts.</summary>
    private bool IsWanted(PatchData.DownloadInfo entry) => entry.Type != (int)EPatchType.Locale
        || entry.Name == source.LocaleBundle(LocalSwitch.CurLocal) || entry.Name.Contains("ko");
}
