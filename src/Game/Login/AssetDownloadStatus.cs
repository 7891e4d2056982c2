/// <summary>What the sign-in and <see cref="AssetDownloadManager"/> tell each other.</summary>
public sealed class AssetDownloadStatus
{
    /// <summary>Hears the share that is done.</summary>
    public Action<float>? Progressed;
    public string? error;
}
