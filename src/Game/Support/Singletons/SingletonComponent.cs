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

    /// <summary>Also when a second one goes: the next use then finds the first again.</summary>
    protected override void OnDestroyed() => _instance = null;

    protected override void OnQuit() => _instance = null;

    private static T Seek()
    {
        _instance = Scenes.First<T>();
        return _instance ? _instance : _instance = new SceneObject(typeof(T).Name).Add<T>();
    }
}
