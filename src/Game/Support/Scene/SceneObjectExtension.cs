namespace Game.Support;

/// <summary>Look-ups that fail with a clear text instead of giving nothing.</summary>
public static class SceneObjectExtension
{
    public static T AddComponentIfNeed<T>(this SceneObject self) where T : Component => self.GetOrAdd<T>();

    public static T GetComponentOrThrow<T>(this SceneObject self) where T : class => self.Get<T>() ?? throw Missing<T>(self);
    public static T GetComponentInChildrenOrThrow<T>(this SceneObject self) where T : class => self.Below<T>() ?? throw Missing<T>(self);

    public static T[] GetComponentsInChildrenOrThrow<T>(this SceneObject self, bool includeInactive) where T : class =>
        self.AllBelow<T>(includeInactive) is { Length: > 0 } found ? found : throw Missing<T>(self);

    /// <summary>The nearest one on the object or above it.</summary>
    public static T GetComponentInParentsOrThrow<T>(this SceneObject self) where T : class =>
        self.Above<T>(true) ?? throw new EngineException($"Component('{typeof(T).Name}') Not Found in '{self.Name}' and its parents");

    /// <summary>All on the transform and beneath it, hidden ones too.</summary>
    public static T[] GetAllChilds<T>(this Transform self) where T : class => self.AllBelow<T>(true);

    /// <summary>"/Root/Child/Name".</summary>
    public static string GetPath(this SceneObject self) => "/" + self.Path;

    private static EngineException Missing<T>(SceneObject self) => new($"GetComponent<'{typeof(T).Name}'>() failure on '{self.Name}'");
}
