using System.Xml.Linq;

namespace Engine;

/// <summary>
/// The names by which templates speak of looks, kept in the program's own content as "Styles". Below its root "styles" stand <c>&lt;colours
/// gold="FFD873"/&gt;</c>; components with a small "style", whose fields <c>Style="NAME"</c> takes over; components without one, whose
/// fields hold wherever a template says nothing; and <c>&lt;short Word="Component.field"/&gt;</c>, attributes that add a component.
/// </summary>
public sealed class StyleSheet : Asset
{
    private readonly Dictionary<string, Colour> colours = [];
    private readonly Dictionary<string, PartText> styles = [];
    private readonly List<PartText> defaults = [];
    private readonly Dictionary<string, (Type Component, string Field)> shorts = [];

    internal static StyleSheet Current => BuiltIn.Load<StyleSheet>("Styles") ?? new();

    /// <exception cref="FormatException">There is no colour of this name.</exception>
    public static Colour ColourOf(string name) => Current.Read(name);

    /// <summary>"RRGGBB", "RRGGBBAA", a name, or a name and how opaque it is: "night 0.6".</summary>
    internal Colour Read(string text) => text.Split(' ') switch
    {
        [var name] when colours.TryGetValue(name, out var colour) => colour,
        [var name, var alpha] when colours.TryGetValue(name, out var colour) => colour.WithAlpha(PlainValues.Number(alpha)),
        _ => Colour.Parse(text)
    };

    internal IEnumerable<FieldText> DefaultsOf(Type type) => defaults.Where(d => type.IsAssignableTo(d.Type)).SelectMany(d => d.Fields);

    /// <param name="names">One or several; the later one has the last word.</param>
    internal IEnumerable<FieldText> FieldsOf(Type type, FieldText names)
    {
        foreach (var name in (names.Value ?? "").Split(' ', StringSplitOptions.RemoveEmptyEntries))
            if (styles.TryGetValue(name, out var style) && type.IsAssignableTo(style.Type))
                foreach (var field in style.Fields) yield return field;
            else
            {
                var known = styles.Where(s => type.IsAssignableTo(s.Value.Type)).Select(s => s.Key);
                names.Place.Fault($"{type.Name} has no style '{name}'; there are {string.Join(", ", known)}");
            }
    }

    /// <summary>The component that a short attribute stands for; none for any other attribute.</summary>
    internal PartText? Lengthen(FieldText field) =>
        shorts.TryGetValue(field.Name, out var meant) ? new(field.Place, meant.Component, [field with { Name = meant.Field }]) : null;

    internal void Fill(XElement root, TemplateParser parser)
    {
        foreach (var element in root.Elements())
            switch (element.Name.LocalName)
            {
                case "colours":
                    foreach (var field in element.Attributes().Select(parser.Field))
                        if (PlainValues.Read(typeof(Colour), field) is Colour colour) colours[field.Name] = colour;
                    break;
                case "short":
                    foreach (var field in element.Attributes().Select(parser.Field)) AddShort(field);
                    break;
                default:
                    var name = element.Attribute("style");
                    name?.Remove();
                    if (parser.Object(element).Parts is not [var part, ..]) break;
                    if (name is null) defaults.Add(part);
                    else styles[name.Value] = part;
                    break;
            }
    }

    private void AddShort(FieldText field)
    {
        if (field.Value!.Split('.') is [var component, var name] && ContentTypes.Find(component) is { } type)
            shorts[field.Name] = (type, name);
        else field.Place.Fault($"{field.Name}: '{field.Value}' is no field of a component");
    }
}
