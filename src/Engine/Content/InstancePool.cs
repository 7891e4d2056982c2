namespace Engine;

/// <summary>An object pool: copies of templates that are parked below a hidden object and used again.</summary>
public sealed class InstancePool : Component
{
    private readonly Dictionary<string, Shelf> shelves = [];
    private readonly Dictionary<SceneObject, (Shelf Shelf, int Number)> used = [];
    private int spawned;

    private sealed record Shelf(SceneObject Template, Stack<SceneObject> Free)
    {
        /// <summary>Since the last <see cref="Tidy"/>.</summary>
        public bool WasAsked = true;
    }

    public string Name => Owner.Name;
    public bool Has(SceneObject template) => shelves.GetValueOrDefault(AssetKey.Of(template.Name))?.Template == template;
    public bool Has(string template) => shelves.ContainsKey(AssetKey.Of(template));
    public SceneObject? TemplateOf(string name) => shelves.GetValueOrDefault(AssetKey.Of(name))?.Template;

    public bool Lends(SceneObject instance) => used.ContainsKey(instance);

    /// <param name="ready">How many copies to make now.</param>
    public void Add(SceneObject template, int ready = 0)
    {
        var shelf = shelves[AssetKey.Of(template.Name)] = new(template, []);
        while (shelf.Free.Count < ready) shelf.Free.Push(template.Copy(Transform));
    }

    /// <summary>Stands at the place below the parent, or in the active scene without one.</summary>
    /// <exception cref="KeyNotFoundException">The pool has no template of that name.</exception>
    public SceneObject Spawn(string template, Vec3 position = default, Quat? rotation = null, Transform? parent = null)
    {
        if (!shelves.TryGetValue(AssetKey.Of(template), out var shelf))
            throw new KeyNotFoundException($"The pool '{Name}' has no template '{template}'");
        SceneObject? instance = null;
        while (instance == null && shelf.Free.TryPop(out var free)) instance = free.OrNull();
        var isFresh = instance == null;
        if (isFresh) ForgetDead();
        // A fresh copy too begins below the hidden object, so that it is first shown where it belongs.
        instance ??= shelf.Template.Copy(Transform);

        (used[instance], shelf.WasAsked) = ((shelf, ++spawned), true);
        instance.IsActive = false;
        var place = instance.Transform;
        place.MoveUnder(parent, false);
        (place.LocalPosition, place.LocalRotation, place.LocalScale) =
            (position, rotation ?? Quat.None, shelf.Template.Transform.LocalScale);
        instance.IsActive = true;
        if (!isFresh)
            foreach (var part in instance.AllBelow<IPooled>()) part.OnSpawned();
        return instance;
    }

    public SceneObject Spawn(SceneObject template, Vec3 position = default, Quat? rotation = null, Transform? parent = null)
    {
        if (!Has(template)) Add(template);
        return Spawn(template.Name, position, rotation, parent);
    }

    /// <summary>Taking back twice is harmless, and so is taking back what a scene change has destroyed.</summary>
    /// <param name="seconds">Wait so long; whoever takes it back earlier ends the wait.</param>
    public void TakeBack(SceneObject instance, float seconds = 0)
    {
        if (!used.TryGetValue(instance, out var use)) return;
        if (seconds > 0)
        {
            CallLater(() =>
            {
                if (used.TryGetValue(instance, out var now) && now.Number == use.Number) TakeBack(instance);
            }, seconds);
            return;
        }
        used.Remove(instance);
        if (!instance) return;
        foreach (var part in instance.AllBelow<IPooled>()) part.OnDespawned();
        instance.IsActive = false;
        instance.Transform.MoveUnder(Transform, false);
        use.Shelf.Free.Push(instance);
    }

    protected override void OnDestroyed() => PoolRegistry.Forget(this);

    /// <summary>What died with a scene is never taken back.</summary>
    private void ForgetDead()
    {
        foreach (var instance in used.Keys)
            if (!instance) used.Remove(instance);
    }

    /// <summary>Lets go of the resting copies, and of the templates that nobody has asked for since the last time.</summary>
    public void Tidy()
    {
        ForgetDead();
        var lent = used.Values.Select(use => use.Shelf).ToHashSet();
        foreach (var (name, shelf) in shelves)
        {
            while (shelf.Free.TryPop(out var resting)) resting.OrNull()?.Destroy();
            if (!shelf.WasAsked && !lent.Contains(shelf)) shelves.Remove(name);
            shelf.WasAsked = false;
        }
    }

    public void TakeBackAll()
    {
        foreach (var instance in used.Keys.ToArray()) TakeBack(instance);
    }
}

/// <summary>Hears when a pooled instance is used again (not for a fresh copy) and when it is taken back.</summary>
public interface IPooled
{
    void OnSpawned() { }
    void OnDespawned();
}
