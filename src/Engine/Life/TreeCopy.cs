namespace Engine;

/// <summary>
/// Instantiates a prefab, or clones what lives: copies a tree of objects with the fields that templates can fill. References inside the
/// tree point into the copy; lists, arrays and records marked <see cref="FilledAttribute"/> are copied in depth; everything else is shared;
/// what was destroyed is left out. Runs no hook.
/// </summary>
internal sealed class TreeCopy : IDisposable
{
    /// <summary>Copies never run inside each other, so all use the same two, and none has to let them grow.</summary>
    private static readonly Dictionary<int, EngineObject> twins = [];
    private static readonly List<(Component From, Component To)> components = [];
    /// <summary>Asking a type for its attributes takes longer than copying it.</summary>
    private static readonly ConcurrentDictionary<Type, bool> Records = [];
    private SceneObject? root;

    /// <summary>The copy belongs to the same world or template as its parent; without one it stands in the active scene.</summary>
    public static SceneObject Make(SceneObject source, Transform? parent)
    {
        using var copy = new TreeCopy();
        var root = copy.Shape(source, parent, parent is null ? World.Current : parent.Owner.World);
        copy.AllFields();
        return root;
    }

    /// <summary>Copies all children of a scene's root at once, since they refer to each other.</summary>
    public static SceneObject[] MakeChildren(SceneObject source)
    {
        using var copy = new TreeCopy();
        var roots = source.Transform.Branches.Select(t => copy.Shape(t.Owner, null, World.Current)).ToArray();
        copy.AllFields();
        return roots;
    }

    public void Dispose()
    {
        twins.Clear();
        components.Clear();
    }

    private SceneObject Shape(SceneObject source, Transform? parent, World? world)
    {
        var to = new SceneObject(source, parent, world);
        twins.Add(source.ObjectId, to);
        twins.Add(source.Transform.ObjectId, to.Transform);
        root ??= to;
        var own = Array.Exists(source.Components, static part => part.IsDead) && !source.IsDead
            ? source.GetAll<Component>()
            : source.Components;
        var parts = new Component[own.Length];
        for (var i = 0; i < parts.Length; i++)
        {
            var from = own[i];
            parts[i] = from.Kind.New();
            parts[i].Owner = to;
            twins.Add(from.ObjectId, parts[i]);
            components.Add((from, parts[i]));
        }
        to.Components = parts;
        // The copy may have been put below its own source.
        foreach (var child in source.Transform.Branches)
            if (!child.IsMarked && !ReferenceEquals(child, root.Transform))
                Shape(child.Owner, to.Transform, world);
        return to;
    }

    private void AllFields()
    {
        foreach (var (from, to) in components)
            Fields(from, to, from.Kind.Fields);
    }

    private void Fields(object from, object to, CopiedFields fields)
    {
        fields.CopyPlain(from, to);
        foreach (var field in fields.Objects)
        {
            var (value, mine) = (field.Get(from), field.Get(to));
            if (value is null && mine is null) continue;
            if (!field.Info.IsInitOnly)
            {
                if (Value(value, mine) is var copied && !ReferenceEquals(copied, mine))
                    field.Set(to, copied);
            }
            else if (value != null && mine != null && IsCopied(value.GetType()))
                Value(value, mine); // a field that is never set anew keeps its own list or record
        }
    }

    /// <summary><paramref name="mine"/> is what the copy already has there; it is filled where it fits.</summary>
    private object? Value(object? value, object? mine)
    {
        if (value is EngineObject o)
            return twins.TryGetValue(o.ObjectId, out var twin) ? twin : o;
        if (value is null or string)
            return value;
        var type = value.GetType();
        if (value is Array array)
        {
            var copy = (Array)array.Clone();
            if (array.Rank == 1 && !type.GetElementType()!.IsPrimitive)
                for (var i = 0; i < copy.Length; i++)
                    copy.SetValue(Value(copy.GetValue(i), null), i);
            return copy;
        }
        if (FilledField.IsList(type))
        {
            var list = (IList)(mine?.GetType() == type ? mine : Activator.CreateInstance(type)!);
            list.Clear();
            foreach (var item in (IList)value)
                list.Add(Value(item, null));
            return list;
        }
        if (type.IsValueType)
        {
            foreach (var field in FilledField.Of(type).Where(f => f.HoldsObjects))
                field.Set(value, Value(field.Get(value), null)); // the box is ours already
            return value;
        }
        if (!IsCopied(type))
            return value;
        var record = mine?.GetType() == type ? mine : Activator.CreateInstance(type, true)!;
        Fields(value, record, CopiedFields.Of(type));
        return record;
    }

    private static bool IsCopied(Type type) =>
        FilledField.IsList(type) || Records.GetOrAdd(type, static t => t.IsDefined(typeof(FilledAttribute), true));
}
