namespace Game.Support;

/// <summary>A shared component that belongs to the scene and ends with it.</summary>
public abstract class ComponentSingleton<T> : SingletonComponent<T> where T : Component
{
    public static bool CanGetInstance() => ExistInstance();
}
