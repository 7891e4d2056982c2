namespace Engine;

/// <summary>
/// Look-ups of components and children. Order everywhere: depth first, parents before children, children and components in their order.
/// Without <c>inactive</c> a search takes objects whose own flags are on between the search root and them.
/// What is marked for removal is not found, except by a search that begins at it, because its last hooks need its parts.
/// </summary>
public static class Search
{
    public static T? Get<T>(this SceneObject o) where T : class
    {
        if (o.Transform is T itself)
            return itself;
        foreach (var part in o.Components)
            if (part is T found && (!part.IsDead || o.IsDead))
                return found;
        return null;
    }

    public static T? Get<T>(this Component c) where T : class => c.Owner.Get<T>();
    public static T? Get<T>(this Transform t) where T : class => t.Owner.Get<T>();

    public static T[] GetAll<T>(this SceneObject o) where T : class => [.. o.Components.Where(p => !p.IsDead || o.IsDead).OfType<T>()];

    public static T GetOrAdd<T>(this SceneObject o) where T : Component => o.Get<T>() ?? o.Add<T>();
    public static T GetOrAdd<T>(this Component c) where T : Component => c.Owner.GetOrAdd<T>();
    public static T GetOrAdd<T>(this Transform t) where T : Component => t.Owner.GetOrAdd<T>();

    /// <summary>Raises an <see cref="EngineException"/> when the component is missing.</summary>
    public static T Require<T>(this SceneObject o) where T : class =>
        o.Get<T>() ?? throw new EngineException($"Component Not Found. (self:'{o.Name}', type:'{typeof(T).Name}')");
    public static T Require<T>(this Component c) where T : class => c.Owner.Require<T>();
    public static T Require<T>(this Transform t) where T : class => t.Owner.Require<T>();

    public static T? Below<T>(this SceneObject o, bool inactive = false) where T : class
    {
        if (o.Get<T>() is { } own)
            return own;
        foreach (var child in o.Transform.Branches)
            if (IsOpen(child.Owner, o, inactive) && child.Owner.Below<T>(inactive) is { } found)
                return found;
        return null;
    }

    public static T? Below<T>(this Component c, bool inactive = false) where T : class => c.Owner.Below<T>(inactive);
    public static T? Below<T>(this Transform t, bool inactive = false) where T : class => t.Owner.Below<T>(inactive);

    public static T[] AllBelow<T>(this SceneObject o, bool inactive = false) where T : class
    {
        var found = new List<T>();
        o.AllBelow(found, inactive);
        return [.. found];
    }

    public static T[] AllBelow<T>(this Component c, bool inactive = false) where T : class => c.Owner.AllBelow<T>(inactive);
    public static T[] AllBelow<T>(this Transform t, bool inactive = false) where T : class => t.Owner.AllBelow<T>(inactive);

    /// <summary>Fills a list that is used again and again; adds to what it holds.</summary>
    internal static void AllBelow<T>(this SceneObject o, List<T> found, bool inactive = false) where T : class
    {
        if (o.Transform is T itself)
            found.Add(itself);
        foreach (var part in o.Components)
            if (part is T one && (!part.IsDead || o.IsDead))
                found.Add(one);
        foreach (var child in o.Transform.Branches)
            if (IsOpen(child.Owner, o, inactive))
                child.Owner.AllBelow(found, inactive);
    }

    /// <summary>The nearest one on the object itself or above it.</summary>
    public static T? Above<T>(this SceneObject o, bool inactive = false) where T : class
    {
        for (var t = o.Transform; t is not null && (inactive || t.Owner.IsActive || ReferenceEquals(t, o.Transform)); t = t.Parent)
            if (t.Owner.Get<T>() is { } found)
                return found;
        return null;
    }

    public static T? Above<T>(this Component c, bool inactive = false) where T : class => c.Owner.Above<T>(inactive);
    public static T? Above<T>(this Transform t, bool inactive = false) where T : class => t.Owner.Above<T>(inactive);

    /// <summary>A child by its path, "A/B"; hidden ones too.</summary>
    public static Transform? Child(this Transform t, string path)
    {
        var end = path.IndexOf('/');
        var name = end < 0 ? path.AsSpan() : path.AsSpan(0, end);
        foreach (var child in t.Branches)
            if (!child.IsMarked && name.SequenceEqual(child.Owner.Name) && (end < 0 ? child : child.Child(path[(end + 1)..])) is { } found)
                return found;
        return null;
    }

    public static Transform? Child(this SceneObject o, string path) => o.Transform.Child(path);
    public static Transform? Child(this Component c, string path) => c.Transform.Child(path);

    /// <summary>The first one, itself included, whose name begins so; hidden ones too.</summary>
    public static Transform? ChildStarting(this Transform t, string text) =>
        t.FirstBelow(o => o.Name.StartsWith(text, StringComparison.Ordinal));
    public static Transform? ChildStarting(this SceneObject o, string text) => o.Transform.ChildStarting(text);
    public static Transform? ChildStarting(this Component c, string text) => c.Transform.ChildStarting(text);

    public static void Destroy(this Component c)
    {
        if (c.Owner.World == null)
            c.DestroyNow();
        else if (!c.IsDead)
            c.Owner.World.Life.Mark(c);
    }

    public static void DestroyNow(this Component c) => LifeWork.Remove(c);

    internal static Transform? FirstBelow(this Transform t, Predicate<SceneObject> test, bool inactive = true)
    {
        if (test(t.Owner))
            return t;
        foreach (var child in t.Branches)
            if (IsOpen(child.Owner, t.Owner, inactive) && child.FirstBelow(test, inactive) is { } found)
                return found;
        return null;
    }

    /// <summary>Whether a search that stands at the parent goes on into the child.</summary>
    private static bool IsOpen(SceneObject child, SceneObject parent, bool inactive) =>
        (inactive || child.IsActive) && (!child.IsDead || parent.IsDead);
}
