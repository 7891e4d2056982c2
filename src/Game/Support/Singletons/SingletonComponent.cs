namespace Game.Support;

/// <summary>What both kinds of shared components have in common: one slot for each <typeparamref name="T"/>.</summary>
public abstract class SingletonComponent<T> : Component where T : Component
{
    private static T? _instance;

    /// <summary>This one came second and is being destroyed; whoever derives skips the rest of its creation.</summary>
    protected bool isAwakeDestroy { get; private set; }

    /// <summary>Found in the scenes, or made on a new object that is named after its type.</summary>
    public static T I => _instance ? _instance : Seek();
    public static T Instance => I;

    public static bool ExistInstance() => _instance;

    /// <summary>Ends the component at once; its object stays.</summary>
    protected static void Release()
    {
        if (_instance) _instance.DestroyNow();
        _instance = null;
    }

    protected override void OnCreated()
    {
        if (_instance)
        {
            isAwakeDestroy = true;
            Owner.Destroy();
            EngineLog.Write(LogKind.Warning, $"[Singleton] Instance '{typeof(T).FullName}' already exist");
            return;
        }
        _instance = this as T;
    }

    /// <summary>A second one that goes, or an old one whose place is taken already, leaves the living one registered.</summary>
    protected override void OnDestroyed()
    {
        if (!_instance) _instance = null;
    }

    protected override void OnQuit() => _instance = null;

    private static T Seek()
    {
        _instance = Scenes.First<T>();
        return _instance ? _instance : _instance = new SceneObject(typeof(T).Name).Add<T>();
    }
}
