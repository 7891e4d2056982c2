namespace Engine;

/// <summary>An open bundle of content. Failures are an error text and "done", never a hang. Names: case, folder slash and ".prefab" do not matter.</summary>
public sealed partial class ContentBundle
{
    public string Name => throw new NotImplementedException();
    public static ContentBundle? Open(string path) => throw new NotImplementedException();
    public static ContentBundle? Open(byte[] bytes) => throw new NotImplementedException();
    public static BundleLoad OpenAsync(string path) => throw new NotImplementedException();
    public static BundleLoad OpenAsync(byte[] bytes) => throw new NotImplementedException();

    public IReadOnlyList<string> AllNames => throw new NotImplementedException();
    public bool Has(string name) => throw new NotImplementedException();
    public T? Load<T>(string name) where T : EngineObject => (T?)Load(name, typeof(T));
    public EngineObject? Load(string name, Type type) => throw new NotImplementedException();
    public AssetLoad LoadAsync(string name, Type type) => throw new NotImplementedException();
    public void Unload(bool withAssets) => throw new NotImplementedException();
}

/// <summary>Yield it to wait for the bundle.</summary>
public sealed partial class BundleLoad : IEnumerator
{
    public bool IsDone => throw new NotImplementedException();
    public float Progress => throw new NotImplementedException();
    public string? Error => throw new NotImplementedException();
    public ContentBundle? Bundle => throw new NotImplementedException();
    public object? Current => null;
    public bool MoveNext() => !IsDone;
    public void Reset() { }
}

public sealed partial class AssetLoad : IEnumerator
{
    public bool IsDone => throw new NotImplementedException();
    public float Progress => throw new NotImplementedException();
    public string? Error => throw new NotImplementedException();
    public EngineObject? Asset => throw new NotImplementedException();
    public object? Current => null;
    public bool MoveNext() => !IsDone;
    public void Reset() { }
}

/// <summary>The list of all bundles, itself an asset of the bundle that carries the platform's name.</summary>
public sealed class BundleManifest : Asset
{
    public IReadOnlyList<string> AllBundles => throw new NotImplementedException();
    /// <summary>All that one bundle needs, directly or not.</summary>
    public IReadOnlyList<string> DependenciesOf(string bundle) => throw new NotImplementedException();
    public ContentHash HashOf(string bundle) => throw new NotImplementedException();
}

/// <summary>128 bits, written as 32 hexadecimal digits.</summary>
public readonly record struct ContentHash(UInt128 Value)
{
    public bool IsValid => Value != 0;
    public static ContentHash Parse(string digits) => throw new NotImplementedException();
    public override string ToString() => Value.ToString("x32");
}
