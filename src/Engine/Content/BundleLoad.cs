namespace Engine;

/// <summary>A load that a routine may wait for. Ready when it is handed out, so that it costs no frame.</summary>
public abstract class ReadyLoad : IEnumerator
{
    /// <summary>None when all went well.</summary>
    public string? Error { get; private protected init; }
    public object? Current => null;
    public bool MoveNext() => false;
    public void Reset() { }
}

public sealed class BundleLoad : ReadyLoad
{
    internal BundleLoad(ContentBundle? bundle, string? error) => (Bundle, Error) = (bundle, error);
    public ContentBundle? Bundle { get; }
}

public sealed class AssetLoad : ReadyLoad
{
    internal AssetLoad(EngineObject? asset, string missing) => (Asset, Error) = (asset, asset is null ? missing : null);
    public EngineObject? Asset { get; }
}
