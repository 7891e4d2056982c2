/*
 * Turns the fields of a component class into a template whose root carries the class itself. For
 * walks the fields that FilledField finds, leaves out those declared in the engine's own assembly,
 * and asks Element for an object for each name. Element chooses the tag from the field's type, and
 * For then sets the positions, counting over all fields together. The result is only returned, so
 * the caller decides where it goes.
 */
using System.Xml.Linq;
using Engine;

namespace ContentBuild;

/// <summary>
/// Writes a first working template for a component class: an object for each field that needs one, under the field's name, side by side.
/// Whoever makes the screen moves them to their places.
/// </summary>
internal static class FirstLayout
{
    private const int Columns = 5, Width = 250, Height = 66, SamplesOfList = 3;

    /// <summary>Controls that have a shared look, and which part of it shows a text.</summary>
    private static readonly Dictionary<Type, string> Looks = new()
    {
        [typeof(Button)] = "ButtonQuiet", [typeof(Toggle)] = "CheckBox", [typeof(Slider)] = "Slider",
        [typeof(DropDown)] = "DropDown", [typeof(TextInput)] = "InputField",
    };

    public static XElement For(Type type)
    {
        var root = new XElement("object", new XAttribute("name", type.Name), new XElement("Panel"), new XElement(type.Name));
        var count = 0;
        foreach (var field in FilledField.Of(type).Where(f => f.Info.DeclaringType!.Assembly != typeof(Component).Assembly))
        {
            // A field of several items, say Slots, gives Slots0, Slots1 and Slots2 of the item's
            // type; a plain field gives one object under its own name.
            var (item, names) = FieldFiller.ItemOf(field.Type) is { } inner
                ? (inner, Enumerable.Range(0, SamplesOfList).Select(i => field.Info.Name + i))
                : (field.Type, [field.Info.Name]);
            if (!FieldFiller.IsReference(item) || item == typeof(Template)) continue;
            foreach (var name in names)
            {
                var element = Element(item, name);
                // Columns run from -2 to 2 and rows go down from 300: the eighth object has count
                // 7, so it stands at (7 % 5 - 2) * 250 = 0 and 300 - 1 * 66 = 234.
                element.Add(new XAttribute("pos", $"{(count % Columns - Columns / 2) * Width} {300 - count / Columns * Height}"));
                root.Add(element);
                count++;
            }
        }
        return root;
    }

    /// <summary>
    /// Looks is asked for the exact type, so a class derived from Button gets no shared look and
    /// falls through to the subclass tests.
    /// </summary>
    private static XElement Element(Type type, string name)
    {
        var named = new XAttribute("name", name);
        if (Looks.TryGetValue(type, out var look))
            return new("use", new XAttribute("template", $"commonui:{look}"), named,
                type == typeof(Button) ? new XElement("Label", new XAttribute("name", "Label"), new XAttribute("Text", name)) : null);
        if (type == typeof(Label))
            return new("Label", named, new XAttribute("Size", "230 30"), new XAttribute("FontSize", 20), new XAttribute("Text", name));
        if (type == typeof(Sprite))
            return new("Sprite", named, new XAttribute("Size", "60 60"), new XAttribute("Atlas", "common"),
                new XAttribute("Picture", "panel_flat"));
        if (type.IsSubclassOf(typeof(Widget))) return new(type.Name, named, new XAttribute("Size", "60 60"));
        return type.IsSubclassOf(typeof(Component)) && !type.IsAbstract ? new(type.Name, named) : new("object", named);
    }
}
