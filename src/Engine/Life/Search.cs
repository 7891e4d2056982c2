namespace Engine;

/// <summary>
/// Look-ups of components and children. Order everywhere: depth first, parents before children, children and components in their order.
/// Without <c>inactive</c> a search takes objects whose own flags are on between the search root and them.
/// </summary>
public static class Search
{
    public static T? Get<T>(this SceneObject o) where T : class => throw new NotImplementedException();
    public static T? Get<T>(this Component c) where T : class => c.Owner.Get<T>();
    public static T? Get<T>(this Transform t) where T : class => t.Owner.Get<T>();
    public static T[] GetAll<T>(this SceneObject o) where T : class => throw new NotImplementedException();
    public static T GetOrAdd<T>(this SceneObject o) where T : Component => throw new NotImplementedException();
    public static T GetOrAdd<T>(this Component c) where T : Component => c.Owner.GetOrAdd<T>();
    /// <summary>Raises an <see cref="EngineException"/> when the component is missing.</summary>
    public static T Require<T>(this SceneObject o) where T : class => throw new NotImplementedException();
    public static T Require<T>(this Component c) where T : class => c.Owner.Require<T>();
    public static T? Below<T>(this SceneObject o, bool inactive = false) where T : class => throw new NotImplementedException();
    public static T? Below<T>(this Component c, bool inactive = false) where T : class => c.Owner.Below<T>(inactive);
    public static T? Below<T>(this Transform t, bool inactive = false) where T : class => t.Owner.Below<T>(inactive);
    public static T[] AllBelow<T>(this SceneObject o, bool inactive = false) where T : class => throw new NotImplementedException();
    public static T[] AllBelow<T>(this Component c, bool inactive = false) where T : class => c.Owner.AllBelow<T>(inactive);
    public static T[] AllBelow<T>(this Transform t, bool inactive = false) where T : class => t.Owner.AllBelow<T>(inactive);
    public static T? Above<T>(this SceneObject o, bool inactive = false) where T : class => throw new NotImplementedException();
    public static T? Above<T>(this Component c, bool inactive = false) where T : class => c.Owner.Above<T>(inactive);

    /// <summary>A child by its path, "A/B"; hidden ones too.</summary>
    public static Transform? Child(this Transform t, string path) => throw new NotImplementedException();
    public static Transform? Child(this SceneObject o, string path) => o.Transform.Child(path);
    public static Transform? Child(this Component c, string path) => c.Transform.Child(path);
    /// <summary>The first one at any depth whose name contains the text.</summary>
    public static Transform? ChildWith(this Transform t, string text) => throw new NotImplementedException();
    public static Transform? ChildStarting(this Transform t, string text) => throw new NotImplementedException();

    public static void Destroy(this Component c) => throw new NotImplementedException();
    public static void DestroyNow(this Component c) => throw new NotImplementedException();
}
