using System.Net.Http.Headers;
using System.Text;

namespace Engine;

/// <summary>
/// One web request; yield it to wait for the reply. Addresses with "file:" are answered at once from local files, POST like GET, a missing
/// file as status 404.
/// </summary>
public sealed class WebFetch : IEnumerator, IDisposable
{
    private static readonly HttpClient Client = new(new SocketsHttpHandler { AutomaticDecompression = System.Net.DecompressionMethods.All })
    {
        Timeout = Timeout.InfiniteTimeSpan,
    };

    /// <summary>Bytes. A reply is held in memory, so one without an end must not be listened to for ever.</summary>
    private const int LongestReply = 1 << 28;

    private readonly CancellationTokenSource end = new();
    private float timeLimit;
    private volatile float quietLimit;

    private WebFetch(HttpMethod method, string address, HttpContent? content)
    {
        if (address.StartsWith("file:", StringComparison.OrdinalIgnoreCase))
            ReadLocal(address);
        else if (!Uri.TryCreate(address, UriKind.Absolute, out var uri) || uri.Scheme is not ("http" or "https"))
            Take(null, new HttpRequestException($"'{address}' is no web address"));
        else
            World.Current.Side.Await(Send(new(method, uri) { Content = content }), Take);
    }

    public static WebFetch Get(string address) => new(HttpMethod.Get, address, null);
    public static WebFetch PostForm(string address, IEnumerable<KeyValuePair<string, string>> fields) =>
        new(HttpMethod.Post, address, new FormUrlEncodedContent(fields));
    public static WebFetch PostText(string address, string text, string contentType = "application/json") =>
        new(HttpMethod.Post, address, new StringContent(text, Encoding.UTF8, MediaTypeHeaderValue.Parse(contentType)));

    /// <summary>Seconds from now on; 0 waits without end.</summary>
    public float TimeLimit
    {
        get => timeLimit;
        set
        {
            timeLimit = value;
            end.CancelAfter(value > 0 ? TimeSpan.FromSeconds(value) : Timeout.InfiniteTimeSpan);
        }
    }

    /// <summary>Seconds in which nothing comes, for replies of any length; in place of <see cref="TimeLimit"/>.</summary>
    public float QuietLimit { get => quietLimit; set => TimeLimit = quietLimit = value; }
    /// <summary>Its time ran out, or it was disposed.</summary>
    public bool IsGivenUp { get; private set; }

    public bool IsDone { get; private set; }
    /// <summary>Share of the reply that has come; 0 as long as its length is unknown.</summary>
    public float Progress { get; private set; }
    /// <summary>No reply came.</summary>
    public bool NetworkError { get; private set; }
    /// <summary>The reply has a status of 400 or more.</summary>
    public bool HttpError => Status >= 400;
    /// <summary>None when all went well.</summary>
    public string? Error { get; private set; }
    public int Status { get; private set; }
    public byte[] Bytes { get; private set; } = [];
    /// <summary>Without byte-order mark.</summary>
    public string Text => Encoding.UTF8.GetString(Bytes).TrimStart('\uFEFF');

    public object? Current => null;
    public bool MoveNext() => !IsDone;
    public void Reset() { }

    /// <summary>Gives up a request that is under way. What has come stays readable.</summary>
    public void Dispose() => end.Cancel();

    private void ReadLocal(string address)
    {
        try
        {
            Take(LocalServer.Answer(address), null);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException or ArgumentException)
        {
            Take(null, e);
        }
    }

    private void Take(WebReply? reply, Exception? fault)
    {
        IsDone = true;
        Progress = 1;
        NetworkError = reply == null;
        IsGivenUp = fault is OperationCanceledException;
        Status = reply?.Status ?? 0;
        Bytes = reply?.Bytes ?? [];
        Error = reply == null ? IsGivenUp ? "The request was given up" : fault?.Message ?? "No reply"
            : HttpError ? $"Status {Status}"
            : null;
    }

    private async Task<WebReply> Send(HttpRequestMessage request)
    {
        using var reply = await Client.SendAsync(request, HttpCompletionOption.ResponseHeadersRead, end.Token).ConfigureAwait(false);
        using var stream = await reply.Content.ReadAsStreamAsync(end.Token).ConfigureAwait(false);
        var bytes = new MemoryStream();
        var part = new byte[64 * 1024];
        for (int count; (count = await stream.ReadAsync(part, end.Token).ConfigureAwait(false)) > 0;)
        {
            bytes.Write(part, 0, count);
            if (bytes.Length > LongestReply) throw new HttpRequestException("The reply has no end");
            if (quietLimit > 0) end.CancelAfter(TimeSpan.FromSeconds(quietLimit));
            Progress = reply.Content.Headers.ContentLength is > 0 and var whole ? Math.Min(1, bytes.Length / (float)whole) : 0;
        }
        return new((int)reply.StatusCode, bytes.ToArray());
    }
}

internal sealed record WebReply(int Status, byte[] Bytes);
