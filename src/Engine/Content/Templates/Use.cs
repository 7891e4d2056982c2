namespace Engine;

/// <summary>
/// Puts other templates where they are used. What they have already (a component by its class, an object by its name) is changed, anything
/// else is added. A base class reaches the component too, and a derived one takes its place. "A; B" is A, changed by B. A field written on
/// the "use" itself goes to the first component that has it; "Title.Text" looks from the object Title on.
/// </summary>
internal static class Use
{
    public static ObjectText PutIn(ObjectText o)
    {
        var used = (o.Uses ?? "").Split(';', StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries)
            .Select(o.Place.Assets.Find<TemplateText>).OfType<TemplateText>().ToArray();
        if (used is [])
        {
            if (o is { Uses: null, Loose: [var field, ..] })
                field.Place.Fault($"an object has no '{field.Name}', and no template that is used here has an object '{o.Name}'");
            return o with { Children = [.. o.Children.Select(PutIn)], Loose = [] };
        }
        var copy = Copy(used[0].Whole);
        foreach (var further in used.Skip(1)) Change(copy, further.Whole);
        Change(copy, o);
        return copy;
    }

    private static ObjectText Copy(ObjectText o) =>
        o with { Own = new(o.Own), Parts = [.. o.Parts], Children = [.. o.Children.Select(Copy)] };

    private static void Change(ObjectText o, ObjectText by)
    {
        foreach (var (name, value) in by.Own) o.Own[name] = value;
        o.Own.Remove("template");
        foreach (var field in by.Loose.OrderBy(f => !f.Name.EndsWith("Style"))) Change(o, field);
        foreach (var part in by.Parts) Change(o.Parts, part);
        foreach (var child in by.Children)
        {
            if (child is { Uses: null, Name: { } name } && Below(o).FirstOrDefault(c => c.Name == name) is { } present)
                Change(present, child);
            else o.Children.Add(Copy(PutIn(child)));
        }
    }

    private static void Change(ObjectText o, FieldText field)
    {
        if (field.Name.Split('.', 2) is [var name, var rest])
        {
            if (Below(o).FirstOrDefault(c => c.Name == name) is { } child) Change(child, field with { Name = rest });
            else field.Place.Fault($"{field.Name}: the template has no object '{name}'");
            return;
        }
        foreach (var holder in Below(o).Prepend(o))
            if (holder.Parts.Find(p => Shorthand.Fits(field, p.Type)) is { } meant)
            {
                List<PartText> changes = [new(field.Place, meant.Type, [field])];
                Shorthand.Lengthen(changes[0], changes);
                foreach (var change in changes) Change(holder.Parts, change);
                return;
            }
        field.Place.Fault($"nothing in the template has a field '{field.Name}'");
    }

    private static void Change(List<PartText> parts, PartText by)
    {
        var at = parts.FindIndex(p => p.Type == by.Type);
        if (at < 0) at = parts.FindIndex(p => p.Type.IsSubclassOf(by.Type) || by.Type.IsSubclassOf(p.Type));
        if (at < 0)
        {
            if (TemplateParser.IsWidget(by.Type) && parts.Exists(p => p.Type.IsSubclassOf(typeof(Stack))))
                by.Place.Fault($"this {by.Type.Name} would lie on a row or column: name it, or write <Widget name=…> around it");
            parts.Add(by);
            return;
        }
        var present = parts[at];
        var kept = present.Fields.Where(f => !by.Fields.Exists(other => other.Name.Equals(f.Name, StringComparison.OrdinalIgnoreCase)));
        parts[at] = (by.Type.IsSubclassOf(present.Type) ? by : present) with { Fields = [.. kept, .. by.Fields] };
    }

    private static IEnumerable<ObjectText> Below(ObjectText o) => o.Children.SelectMany(c => Below(c).Prepend(c));
}
