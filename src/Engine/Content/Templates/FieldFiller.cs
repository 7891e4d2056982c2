/*
 * Converts the parsed texts of a template into values and sets them on an object, choosing the
 * conversion by the type of each field. For a component, the one-argument Fill applies the texts
 * and then hands the fields without an entry to Complete, which looks for children of the field's
 * name. Settings and nested records use only the two-argument Fill, so nothing is guessed for
 * them. Value is the centre: it calls itself for list items and Fill for records. References are
 * looked up in the tree index, so the objects must be indexed before filling starts.
 */
namespace Engine;

/// <summary>Fills the fields of one component or settings asset of a template.</summary>
/// <param name="component">References by path begin at its object; none for a settings asset, which has none.</param>
internal sealed class FieldFiller(Component? component, TreeIndex index, TextPlace place)
{
    /// <summary>
    /// Needs a component; a filler made without one may only use the overload that takes an owner.
    /// </summary>
    public void Fill(List<FieldText> texts)
    {
        var empty = Fill(component!, texts);
        foreach (var field in empty) Complete(field);
    }

    /// <summary>Answers the fields that have no entry.</summary>
    public IEnumerable<FilledField> Fill(object owner, List<FieldText> texts)
    {
        // Entries are applied in order, so of two for the same field the later readable one wins.
        // TemplateMaker relies on this by putting the defaults of the styles before the template's
        // own fields.
        var type = owner.GetType();
        var empty = new List<FilledField>(FilledField.Of(type));
        foreach (var text in texts)
        {
            if (TemplateParser.FieldOf(type, text.Name) is not { } field)
            {
                text.Place.Fault($"{type.Name} has no field '{text.Name}'");
                continue;
            }
            // An entry counts even if its text gives no value. Such a field keeps what it held and
            // is not looked up by name, so an empty reference also switches off the search in
            // Complete.
            empty.Remove(field);
            if (field.Type == typeof(Handlers)) Bind(owner, field, text);
            else if (Value(field.Type, text) is { } value) field.Set(owner, value);
        }
        return empty;
    }

    private void Bind(object owner, FilledField field, FieldText text)
    {
        // Entries for the same field go into one Handlers object, whereas other fields are
        // overwritten by the later entry.
        var handlers = (Handlers?)field.Get(owner) ?? new();
        handlers.Bind(component!, Binding.Parse(text));
        if (!field.Info.IsInitOnly) field.Set(owner, handlers);
    }

    private void Complete(FilledField field)
    {
        var type = field.Type;
        // An empty list counts as unfilled, so a list created by the component's own initialiser
        // can still take its numbered children.
        if (type.IsValueType || field.Info.IsInitOnly || field.Get(component!) is not (null or IList { Count: 0 })) return;
        var value = IsReference(type) ? ByName(type, field.Name)
            : ItemOf(type) is { } item && IsReference(item) ? Series(type, item, field.Name)
            : null;
        // Null here means that no child matched or that the type is no reference; Blank then
        // supplies an empty value where the type has one. A reference that is still null is
        // reported to the assets.
        value ??= Blank(type);
        if (value is not null) field.Set(component!, value);
        else if (IsReference(type)) place.Assets.Empty(component!.GetType(), field, place);
    }

    /// <summary>Name0, Name1 and so on.</summary>
    private object? Series(Type list, Type item, string name)
    {
        // The count is also the next number, so the series ends at the first gap: for Slot0, Slot1
        // and Slot3, two entries are found.
        var found = new List<object?>();
        while (ByName(item, name + found.Count) is { } next) found.Add(next);
        // Null rather than an empty list, so that Complete goes on to Blank.
        return found.Count > 0 ? List(list, item, found) : null;
    }

    private object? ByName(Type type, string name)
    {
        var named = index.Below(component!.Owner, name);
        // A direct match on any object of this name goes before a single match further below one.
        // The sequence is lazy, so the objects below are searched only when the first pass finds
        // nothing.
        return named.Select(o => As(type, o)).Concat(named.Select(o => OnlyBelow(type, o))).FirstOrDefault(found => found is not null);
    }

    /// <summary>The name of a ready piece stands for its one list or label too.</summary>
    private static object? OnlyBelow(Type type, SceneObject o) =>
        o.AllBelow<Component>(true).Where(type.IsInstanceOfType).ToArray() is [var only] ? only : null;

    private static object? Blank(Type type) =>
        type == typeof(string) ? ""
        : ItemOf(type) is { } item ? List(type, item, [])
        : type.IsDefined(typeof(FilledAttribute), true) && type.GetConstructor([]) is { } make ? make.Invoke([])
        : null;

    /// <summary>
    /// The order of the tests matters: a curve written with an inner "keys" must be caught before
    /// the plain types, which would read the outer element's own text. Null means no value, and the
    /// caller then leaves the field alone.
    /// </summary>
    private object? Value(Type type, FieldText text)
    {
        if (type == typeof(Curve) && text.Inner is [{ Name: "keys" } keys]) return PlainValues.Read(type, keys);
        if (PlainValues.Knows(type)) return PlainValues.Read(type, text);
        if (ItemOf(type) is { } item) return List(type, item, [.. Items(text).Select(t => Value(item, t))]);
        if (IsReference(type)) return Reference(type, text);
        if (type.IsSubclassOf(typeof(Asset)))
            return text.Value is "" or null ? null : text.Place.Assets.Find(text.Value, type) ?? StandIn.For(type);
        if (type.IsInterface || type.IsAbstract || type == typeof(object) || type.IsClass && type.GetConstructor([]) is null)
        {
            text.Place.Fault($"the field '{text.Name}' cannot be written in a template");
            return null;
        }
        if (text.Value is not null) text.Place.Fault($"the field '{text.Name}' has parts: write <{text.Name} .../>");
        // The list of fields without entries is dropped here, so they keep what the record's
        // constructor gave them.
        var record = Activator.CreateInstance(type)!;
        Fill(record, text.Inner);
        return record;
    }

    /// <summary>"a; b; c", or an inner element for each.</summary>
    private static IEnumerable<FieldText> Items(FieldText text) =>
        text.Value is null ? text.Inner : text.Value.Split(';', StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries)
            .Select(v => text with { Value = v });

    private object? Reference(Type type, FieldText text)
    {
        if (text.Value is not { Length: > 0 } path) return null;
        // A colon marks a template among the assets rather than a path in this tree. For a field
        // of a component type, the template's own matching component is taken.
        if (type == typeof(Template) || path.Contains(':'))
            return text.Place.Assets.Find<Template>(path) is { } template ? Needed(As(type, template)) : null;
        if (component is null)
        {
            text.Place.Fault($"'{path}': only components refer to objects by path");
            return null;
        }
        if (index.Find(component.Owner, path) is { } o) return Needed(As(type, o) ?? OnlyBelow(type, o));
        text.Place.Fault($"{text.Name}: there is no object '{path}' here");
        return null;

        // Reports an object that was found but lacks the wanted type; an object that was not found
        // is dealt with before this.
        object? Needed(object? found)
        {
            if (found is null) text.Place.Fault($"{text.Name}: '{path}' has no {type.Name}");
            return found;
        }
    }

    /// <summary>
    /// The object itself is tried first, then its transform, then its first matching component.
    /// </summary>
    private static object? As(Type type, SceneObject o) =>
        type.IsInstanceOfType(o) ? o
        : type == typeof(Transform) ? o.Transform
        : Array.Find(o.Components, type.IsInstanceOfType);

    /// <summary>Objects of the tree: components, also by an interface that they have, and the objects themselves.</summary>
    public static bool IsReference(Type type) =>
        type.IsSubclassOf(typeof(EngineObject)) && !type.IsAssignableTo(typeof(Asset)) || type == typeof(Component)
            || type.IsInterface && !type.IsGenericType;

    /// <summary>
    /// Null for whatever is no list, which callers use as the test.
    /// </summary>
    public static Type? ItemOf(Type type) =>
        type.IsArray ? type.GetElementType() : FilledField.IsList(type) ? type.GetGenericArguments()[0] : null;

    private static object List(Type list, Type item, List<object?> values)
    {
        // Values that could not be read leave the default in their slot, so later items keep their
        // index: "1; x; 3" for whole numbers gives 1, 0, 3 and a fault for x.
        var array = Array.CreateInstance(item, values.Count);
        for (var i = 0; i < values.Count; i++)
            if (values[i] is { } value) array.SetValue(value, i);
        // The variable has the static type Array, so it is passed as one constructor argument and
        // not spread out into several.
        return list.IsArray ? array : Activator.CreateInstance(list, array)!;
    }
}
