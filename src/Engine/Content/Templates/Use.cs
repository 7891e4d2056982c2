namespace Engine;

/// <summary>
/// Puts other templates where they are used. What they have already (a component by its class, an object by its name) is changed, anything else is
/// added. "A; B" is A, changed by B.
/// </summary>
internal static class Use
{
    public static ObjectText PutIn(ObjectText o)
    {
        var used = (o.Uses ?? "").Split(';', StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries)
            .Select(o.Place.Assets.Find<TemplateText>).OfType<TemplateText>().ToArray();
        if (used is []) return o with { Children = [.. o.Children.Select(PutIn)] };
        var copy = Copy(used[0].Whole);
        foreach (var further in used.Skip(1)) Change(copy, further.Whole);
        Change(copy, o);
        return copy;
    }

    private static ObjectText Copy(ObjectText o) =>
        o with { Own = new(o.Own), Parts = [.. o.Parts.Select(p => p with { Fields = [.. p.Fields] })], Children = [.. o.Children.Select(Copy)] };

    private static void Change(ObjectText o, ObjectText by)
    {
        foreach (var (name, value) in by.Own) o.Own[name] = value;
        o.Own.Remove("template");
        foreach (var part in by.Parts)
        {
            if (o.Parts.Find(p => p.Type == part.Type) is not { } present) o.Parts.Add(part);
            else
                foreach (var field in part.Fields)
                {
                    present.Fields.RemoveAll(f => f.Name.Equals(field.Name, StringComparison.OrdinalIgnoreCase));
                    present.Fields.Add(field);
                }
        }
        foreach (var child in by.Children)
        {
            if (child.Uses is null && Below(o).FirstOrDefault(c => c.Name == child.Name) is { } present) Change(present, child);
            else o.Children.Add(PutIn(child));
        }
    }

    private static IEnumerable<ObjectText> Below(ObjectText o) => o.Children.SelectMany(c => Below(c).Prepend(c));
}
