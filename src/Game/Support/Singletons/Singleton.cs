namespace Game.Support;

/// <summary>A service that exists once, from its first use until it is released.</summary>
public abstract class Singleton<T> where T : Singleton<T>, new()
{
    private static T? _Instance;

    public static T I => _Instance ?? Make();
    public static T Instance => I;

    /// <summary>Makes it without <see cref="IAwakable.Awaken"/>, which then never runs for it.</summary>
    public static void MakeInstance() => _Instance ??= new();

    /// <summary>Whoever still holds the object goes on with it; the next use makes a new one.</summary>
    public static void ReleaseInstance() => _Instance = null;

    public static bool isAlive() => _Instance is not null;

    /// <summary>Registered before it awakens: what it calls then may ask for it.</summary>
    private static T Make()
    {
        var made = _Instance = new();
        (made as IAwakable)?.Awaken();
        return made;
    }
}
