namespace Game.Support;

/// <summary>A shared component that stays when scenes change, until the program ends.</summary>
public abstract class PersistentComponentSingleton<T> : SingletonComponent<T> where T : Component
{
    private static bool applicationIsQuitting;

    /// <summary>Null once the program is ending: code that may run then asks <see cref="CanGetInstance"/> first.</summary>
    public static new T I => applicationIsQuitting ? Refuse() : SingletonComponent<T>.I;
    public static new T Instance => I;

    public static bool CanGetInstance() => ExistInstance() || !applicationIsQuitting;

    protected override void OnCreated()
    {
        base.OnCreated();
        if (!isAwakeDestroy) SavedObjectUtil.CallDontDestoryOnLoad(Owner);
    }

    protected override void OnQuit()
    {
        base.OnQuit();
        applicationIsQuitting = true;
    }

    private static T Refuse()
    {
        EngineLog.Write(LogKind.Warning,
            $"[Singleton] Instance '{typeof(T).FullName}' already destroyed on application quit. Won't create again - returning null.");
        return null!;
    }
}
