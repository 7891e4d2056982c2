namespace QEL.AssetBundles;

/// <summary>
/// Fetches one file of the content server. What comes damaged or not at all is fetched again, and after the last try it is an error.
/// </summary>
internal sealed class Download(string baseUrl, PatchData.DownloadInfo entry, Predicate<byte[]> isWhole) : IDisposable
{
    private const int Tries = 3;

    private readonly string address = $"{baseUrl}/{PatchManager.GetPatchVersion(entry)}/{Uri.EscapeDataString(entry.Name)}";
    private WebFetch? request;
    private int tries;

    public PatchData.DownloadInfo Entry => entry;
    public float Progress => request?.Progress ?? 0;
    public byte[] Bytes => request!.Bytes;
    public string? Error { get; private set; }

    /// <summary>True when it is over, well or not.</summary>
    public bool Update()
    {
        if (request is null) Begin();
        while (request!.IsDone)
        {
            var fault = request.Error ?? (isWhole(request.Bytes) ? null : "it came damaged");
            if (fault is null) return true;
            if (tries == Tries)
            {
                Error = $"{entry.Name} could not be downloaded from {address}: {fault}";
                return true;
            }
            Begin();
        }
        return false;
    }

    public void Dispose() => request?.Dispose();

    private void Begin()
    {
        tries++;
        request = WebFetch.Get(address);
    }
}
