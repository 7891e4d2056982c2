namespace Game.Core;

/// <summary>Assets that a battle loads before it needs them.</summary>
public sealed class ResourceCacher : ComponentSingleton<ResourceCacher>
{
    private readonly Dictionary<(Type, string), EngineObject> m_assetDictionary = [];

    /// <summary>False when it is there already or cannot be loaded.</summary>
    public bool Cache<T>(string path, string bundleName) where T : EngineObject
    {
        if (m_assetDictionary.ContainsKey((typeof(T), path))) return false;
        var loaded = ResourceLoader.LoadType<T>(path, bundleName);
        if (loaded) m_assetDictionary.Add((typeof(T), path), loaded);
        return loaded;
    }

    public T? Load<T>(string path) where T : EngineObject => m_assetDictionary.GetValueOrDefault((typeof(T), path)) as T;

    public void ClearAll() => m_assetDictionary.Clear();
}
