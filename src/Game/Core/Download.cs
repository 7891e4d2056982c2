namespace Game.Core;

/// <summary>
/// Fetches one file of the content server; yield it, or ask <see cref="MoveNext"/> once a frame. What comes damaged or not at all is
/// fetched again, and after the last try it is an error.
/// </summary>
/// <param name="isWhole">Knows the right bytes; without it any will do.</param>
internal sealed class Download(string address, Predicate<byte[]>? isWhole = null) : IEnumerator, IDisposable
{
    private const int Tries = 3;

    private WebFetch? request;
    private int tries;
    private bool isOver;

    /// <summary>Seconds of silence after which a server counts as gone. It is not asked again: the player has waited long enough.</summary>
    internal static float Patience { get; set; } = 10;

    public float Progress => request?.Progress ?? 0;
    public byte[] Bytes => request!.Bytes;
    public string Text => request!.Text;
    /// <summary>The file's name and what went wrong with it; none when all went well.</summary>
    public string? Error { get; private set; }
    /// <summary>The server did not even refuse.</summary>
    public bool IsUnanswered => Error is not null && request!.NetworkError;

    object? IEnumerator.Current => null;

    /// <summary>False when it is over, well or not.</summary>
    public bool MoveNext()
    {
        if (request is null) Begin();
        while (!isOver && request!.IsDone)
        {
            var fault = request.IsGivenUp
                ? "No answer in time"
                : request.Error ?? (isWhole?.Invoke(request.Bytes) == false ? "It came damaged" : null);
            isOver = fault is null || tries == Tries || request.IsGivenUp;
            if (!isOver) Begin();
            else if (fault is not null) Error = $"{address[(address.LastIndexOf('/') + 1)..]}: {fault}";
        }
        return !isOver;
    }

    public void Dispose() => request?.Dispose();

    void IEnumerator.Reset() => throw new NotSupportedException();

    private void Begin()
    {
        tries++;
        request = WebFetch.Get(address);
        request.QuietLimit = Patience;
    }
}
