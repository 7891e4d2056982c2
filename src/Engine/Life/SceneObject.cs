namespace Engine;

/// <summary>A named node of the scene graph that carries components.</summary>
public partial class SceneObject : EngineObject
{
    private bool isActive = true;

    /// <summary>Stands in the active scene at once.</summary>
    public SceneObject(string name) : this(name, null, World.Current) { }

    /// <summary>A part of a template, or the root of one: it stands outside every scene, and no hook runs on it.</summary>
    internal SceneObject(string name, SceneObject? templateParent)
        : this(name, templateParent == null ? null : templateParent.Transform, null) { }

    /// <summary>The bare object of a copy; <see cref="TreeCopy"/> adds the components.</summary>
    internal SceneObject(SceneObject source, Transform? parent, World? world) : this(source.Name, parent, world, source.isActive)
    {
        Tag = source.Tag;
        Layer = source.Layer;
        Survives = source.Survives;
        Transform.TakePlaceOf(source.Transform);
    }

    private SceneObject(string name, Transform? parent, World? world, bool isActive = true)
    {
        Name = name;
        World = world;
        this.isActive = isActive;
        Transform = new(this);
        Transform.Enter(parent);
        UpdateActivity(null);
    }

    public string Name { get; set; }
    public string Tag { get; set; } = "";
    /// <summary>0 to 31; belongs to this object alone, children do not inherit it.</summary>
    public int Layer { get; set; }
    public Transform Transform { get; }
    /// <summary>None for templates.</summary>
    internal World? World { get; }
    /// <summary>
    /// In their order, marked ones too until they are removed. Replaced on every change, so that a loop runs over a snapshot.
    /// </summary>
    internal Component[] Components { get; set; } = [];

    /// <summary>The object's own flag.</summary>
    public bool IsActive
    {
        get => isActive;
        set
        {
            if (isActive == value)
                return;
            RefuseRemoved("switched");
            isActive = value;
            Refresh();
        }
    }

    /// <summary>Off and on again: whatever plays when it is shown begins anew.</summary>
    public void Restart()
    {
        IsActive = false;
        IsActive = true;
    }

    /// <summary>On together with all its parents, in a loaded scene.</summary>
    public bool InScene { get; private set; }
    /// <summary>Is drawn and can be hit: in the scene, and neither it nor anything above it is marked for removal.</summary>
    internal bool IsSeen { get; private set; }
    /// <summary>Stays when scenes change; counts for the root of a tree.</summary>
    public bool Survives { get; set; }
    /// <summary>Names from the root down, for messages.</summary>
    public string Path => Transform.Parent is { } parent ? $"{parent.Owner.Path}/{Name}" : Name;

    public T Add<T>() where T : Component => (T)Add(typeof(T));

    public Component Add(Type type)
    {
        RefuseRemoved("given a component");
        var part = ComponentKind.Of(type).New();
        (part.Owner, part.IsDead) = (this, IsDead);
        Components = [.. Components, part];
        World?.Life.Begin([part]);
        return part;
    }

    /// <summary>
    /// A copy with its parts and children; its creation has run when this returns. Below a part of a template it belongs to that template.
    /// </summary>
    public SceneObject Copy(Transform? parent = null, bool keepWorld = false)
    {
        RefuseRemoved("copied");
        parent?.Owner.RefuseRemoved("given a child");
        var copy = TreeCopy.Make(this, parent);
        if (keepWorld)
            copy.Transform.StandLike(Transform);
        copy.World?.Life.Begin(copy);
        return copy;
    }

    /// <summary>Calls the public method of that name on the object's components; without a receiver nothing happens.</summary>
    public void Tell(string method, object? argument = null) => Messages.Tell(this, method, argument);

    /// <summary>Brings the tree's activity up to date and calls the hooks of what that switches, parents first.</summary>
    internal void Refresh()
    {
        // A template never lives.
        if (World is null)
            return;
        var changed = World.Changed.Take();
        UpdateActivity(changed);
        foreach (var o in changed)
        {
            if (!o.InScene)
                foreach (var part in o.Components)
                    part.EndRoutines();
            foreach (var part in o.Components)
                part.Switch();
        }
        World.Changed.Return(changed);
    }

    /// <summary>Tells the tree whether it is in the scene and seen, and lists those for which the former changed.</summary>
    internal void UpdateActivity(List<SceneObject>? changed)
    {
        var parent = Transform.Parent is { } p ? p.Owner : null;
        var inScene = isActive && World != null && !IsRemoved && (parent is null || parent.InScene);
        var isSeen = inScene && !IsDead && (parent is null || parent.IsSeen);
        if (inScene == InScene && isSeen == IsSeen)
            return;
        World!.TreeVersion++;
        if (inScene != InScene)
            changed?.Add(this);
        InScene = inScene;
        IsSeen = isSeen;
        foreach (var child in Transform.Branches)
            child.Owner.UpdateActivity(changed);
    }

    internal void RefuseRemoved(string what)
    {
        if (IsRemoved)
            throw new EngineException($"The destroyed object '{Name}' cannot be {what}");
    }
}
