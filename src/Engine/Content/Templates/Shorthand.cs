namespace Engine;

/// <summary>Attributes that stand for more: "Style", "Dock", the short ones of the styles, and fields written on a "use".</summary>
internal static class Shorthand
{
    private const string StyleWord = "Style", DockWord = "Dock";

    /// <summary>Puts fields in their place; what the part says itself holds against its style.</summary>
    /// <param name="parts">Of its object: a short attribute adds a component.</param>
    public static void Lengthen(PartText part, List<PartText> parts)
    {
        foreach (var field in part.Fields.FindAll(f => TemplateParser.FieldOf(part.Type, f.Name) is null))
        {
            if (field.Name == StyleWord) part.Fields.InsertRange(0, [.. StyleSheet.Current.FieldsOf(part.Type, field)]);
            else if (field.Name == DockWord) part.Fields.InsertRange(part.Fields.IndexOf(field), Dock.Anchors(field));
            else if (StyleSheet.Current.Lengthen(field) is { } another) parts.Add(another);
            else continue;
            part.Fields.Remove(field);
        }
    }

    /// <summary>Whether a field that names no component can mean this one.</summary>
    public static bool Fits(FieldText field, Type type) => field.Name switch
    {
        StyleWord or DockWord => type.IsAssignableTo(typeof(Widget)),
        _ when StyleSheet.Current.Lengthen(field) is not null => type.IsAssignableTo(typeof(Label)),
        _ => TemplateParser.FieldOf(type, field.Name) is not null
    };
}
