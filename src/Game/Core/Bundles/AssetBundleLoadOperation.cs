namespace QEL.AssetBundles;

/// <summary>Work on content that a routine may wait for by yielding it. A failure is a text, never an exception.</summary>
public abstract class AssetBundleLoadOperation : IEnumerator
{
    /// <summary>None when all went well.</summary>
    public virtual string? Error { get; protected set; }
    public abstract bool IsDone { get; }
    public abstract float Progress { get; }

    public object? Current => null;
    public bool MoveNext() => !IsDone;
    public void Reset() { }

    /// <summary>Once a frame until it answers false.</summary>
    internal virtual bool Update() => false;
}

/// <summary>The opening of a whole bundle. That reads its table of contents only, so it is done when it is handed out.</summary>
public class AssetBundleLoadOperationFull : AssetBundleLoadOperation
{
    internal AssetBundleLoadOperationFull(string? error) => Error = error;

    public override bool IsDone => true;
    public override float Progress => 1;
}

/// <summary>One asset of a bundle.</summary>
public sealed class AssetBundleLoadAssetOperationFull : AssetBundleLoadOperationFull
{
    private readonly EngineObject? asset;

    internal AssetBundleLoadAssetOperationFull(EngineObject? asset, string? error) : base(error) => this.asset = asset;

    /// <summary>None when the bundle lacks it or it is of another kind.</summary>
    public T? GetAsset<T>() where T : EngineObject => asset as T;
}

/// <summary>A map that stands in a bundle of its own.</summary>
public sealed class AssetBundleLoadLevelOperation : AssetBundleLoadOperation
{
    private readonly SceneLoad? load;

    internal AssetBundleLoadLevelOperation(SceneLoad? load, string? error) => (this.load, Error) = (load, error);

    public override string? Error => base.Error ?? load?.Error;
    public override bool IsDone => load?.IsDone ?? true;
    public override float Progress => load?.Progress ?? 1;
}
