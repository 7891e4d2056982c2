namespace Engine;

/// <summary>
/// The objects of a template in their order, by name, so that "the first below" is found without walking the tree each time.
/// </summary>
internal sealed class TreeIndex
{
    private readonly Dictionary<string, List<SceneObject>> byName = new(StringComparer.OrdinalIgnoreCase);
    private readonly Dictionary<SceneObject, (int First, int Last)> ranges = [];

    public void Open(SceneObject o)
    {
        ranges[o] = (ranges.Count, int.MaxValue);
        var name = FilledField.PlainName(o.Name);
        if (!byName.TryGetValue(name, out var list)) byName[name] = list = [];
        list.Add(o);
    }

    /// <summary>All that stands below the object has been opened.</summary>
    public void Close(SceneObject o) => ranges[o] = (ranges.TryGetValue(o, out var range) ? range.First : -1, ranges.Count);

    /// <summary>Those of this name below an object, at any depth.</summary>
    public IEnumerable<SceneObject> Below(SceneObject o, string name)
    {
        var (first, last) = ranges[o];
        return (byName.GetValueOrDefault(name) ?? []).Where(found => ranges[found].First is var place && place > first && place < last);
    }

    /// <summary>
    /// "Row/Price" begins with a child at any depth, "/Sun" at the top, ".." is the parent, "." the object itself. None: there is no such
    /// object.
    /// </summary>
    public SceneObject? Find(SceneObject from, string path)
    {
        if (path.StartsWith('/')) return from.Transform.Root.Child(path[1..]) is { } top ? top.Owner : null;
        var steps = path.Split('/');
        IEnumerable<SceneObject> found = steps[0] switch
        {
            "." => [from],
            ".." => from.Transform.Parent is { } parent ? [parent.Owner] : [],
            var name => Below(from, FilledField.PlainName(name)).Where(o => o.Name == name)
        };
        foreach (var step in steps.Skip(1))
            found = found.Select(o => step == ".." ? o.Transform.Parent : o.Child(step)).OfType<Transform>().Select(t => t.Owner);
        return found.FirstOrDefault();
    }
}
