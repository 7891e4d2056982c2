namespace Engine;

/// <summary>
/// One web request; yield it to wait for the reply. Addresses with "file:" are answered from local files, POST like GET, a missing file as status 404.
/// </summary>
public sealed partial class WebFetch : IEnumerator, IDisposable
{
    public static WebFetch Get(string address) => throw new NotImplementedException();
    public static WebFetch PostForm(string address, IEnumerable<KeyValuePair<string, string>> fields) => throw new NotImplementedException();
    public static WebFetch PostText(string address, string text, string contentType = "application/json") => throw new NotImplementedException();

    /// <summary>Seconds; 0 waits without end.</summary>
    public float TimeLimit { get; set; }
    public bool IsDone => throw new NotImplementedException();
    public float Progress => throw new NotImplementedException();
    public bool NetworkError => throw new NotImplementedException();
    public bool HttpError => throw new NotImplementedException();
    public string? Error => throw new NotImplementedException();
    public int Status => throw new NotImplementedException();
    public string Text => throw new NotImplementedException();
    public byte[] Bytes => throw new NotImplementedException();
    public Texture? Picture => throw new NotImplementedException();
    public ContentBundle? Bundle => throw new NotImplementedException();
    public object? Current => null;
    public bool MoveNext() => !IsDone;
    public void Reset() { }
    public void Dispose() => throw new NotImplementedException();
}
