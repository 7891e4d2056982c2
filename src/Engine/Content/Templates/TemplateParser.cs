/*
 * Sorts the XML of a template into texts for objects, components and fields, without creating any
 * object or reading any value. Xml loads the document; Object then sorts the attributes of an
 * element and lets Inside sort its inner elements, which calls Object again for each child. Types
 * are consulted only to decide where a name belongs. Wrong names are faulted at their place and
 * parsing goes on, whereas XML that is not well formed throws.
 */
using System.Xml;
using System.Xml.Linq;

namespace Engine;

/// <summary>
/// Reads the XML of templates. "object" and "use" are objects, and so is every element with a small "name". A capital letter begins a
/// component; its attributes and inner elements are its fields. A widget inside a widget is an object even without a name.
/// </summary>
internal sealed class TemplateParser(string file, IAssetSource assets)
{
    /// <summary>
    /// These go to the object before the component is considered, and the comparison is
    /// case-sensitive: on a component element "layer" is the object's, while "Layer" goes to the
    /// component.
    /// </summary>
    private static readonly string[] OwnAttributes = ["name", "pos", "turn", "scale", "layer", "tag", "active", "survives", "template"];

    /// <exception cref="ContentFault">The file is not well formed.</exception>
    public static XElement Xml(string file, byte[] bytes)
    {
        try
        {
            // A document type declaration makes the reader throw XmlException, which becomes a
            // ContentFault like other malformed XML.
            using var reader = XmlReader.Create(new MemoryStream(bytes, false),
                new() { DtdProcessing = DtdProcessing.Prohibit, IgnoreComments = true });
            // Without SetLineInfo, PlaceOf would have no line numbers for its faults.
            return XDocument.Load(reader, LoadOptions.SetLineInfo).Root!;
        }
        catch (XmlException e)
        {
            throw new ContentFault(file, e.LineNumber, e.Message);
        }
    }

    public TextPlace PlaceOf(XObject x) => new(file, ((IXmlLineInfo)x).LineNumber, assets);

    public ObjectText Object(XElement element)
    {
        var o = new ObjectText(PlaceOf(element), [], [], []);
        var isPlain = element.Name.LocalName is "object" or "use";
        var part = isPlain ? null : Part(element);
        if (part is not null) o.Parts.Add(part);
        // When the element names no known component, Part has already reported it, so its
        // remaining attributes are dropped without a second fault.
        foreach (var field in element.Attributes().Select(Field))
        {
            if (OwnAttributes.Contains(field.Name)) o.Own[field.Name] = field;
            else if (part is not null) part.Fields.Add(field);
            else if (isPlain && (char.IsUpper(field.Name[0]) || element.Name == "use")) o.Loose.Add(field);
            else if (isPlain) field.Place.Fault($"an object has no '{field.Name}'; it has {string.Join(", ", OwnAttributes)}");
        }
        if (element.Name.LocalName == "use" && o.Uses is null) o.Place.Fault("'use' needs the attribute 'template'");
        // Runs once the attributes are in. The elements that Inside adds to this part name real
        // fields, so they need no lengthening.
        if (part is not null) Shorthand.Lengthen(part, o.Parts);
        Inside(element, o, part);
        return o;
    }

    /// <summary>What stands inside an object; with a part of its own, elements named like a field of that part fill it.</summary>
    public void Inside(XElement element, ObjectText o, PartText? part = null)
    {
        // The first match decides. An element with a "name" is a child even if it is called like a
        // field, and a field goes before a widget of the same name.
        foreach (var inner in element.Elements())
        {
            if (IsObject(inner)) o.Children.Add(Object(inner));
            else if (part is not null && FieldOf(part.Type, inner.Name.LocalName) is not null) part.Fields.Add(Field(inner));
            else if (IsWidget(part?.Type) && IsWidget(ContentTypes.Find(inner.Name.LocalName))) o.Children.Add(Object(inner));
            else if (Part(inner) is { } another)
            {
                // Inner elements follow the attributes, so where both name one field, the element
                // is applied later and wins.
                another.Fields.AddRange(inner.Attributes().Select(Field));
                another.Fields.AddRange(inner.Elements().Select(Field));
                o.Parts.Add(another);
                Shorthand.Lengthen(another, o.Parts);
            }
        }
    }

    /// <summary>
    /// Ignores case, and takes the last match if several fields share the name.
    /// </summary>
    public static FilledField? FieldOf(Type type, string name) =>
        FilledField.Of(type).LastOrDefault(f => f.Name.Equals(FilledField.PlainName(name), StringComparison.OrdinalIgnoreCase));

    /// <summary>
    /// A null value tells the filler to look at the inner fields instead. It is given for a
    /// self-closing element or one with inner elements; any text beside those is lost.
    /// </summary>
    public FieldText Field(XElement element) =>
        new(PlaceOf(element), element.Name.LocalName, element.HasElements || element.IsEmpty ? null : element.Value,
            [.. element.Attributes().Select(Field), .. element.Elements().Select(Field)]);

    public FieldText Field(XAttribute attribute) => new(PlaceOf(attribute), attribute.Name.LocalName, attribute.Value, []);

    public static bool IsWidget(Type? type) => type?.IsAssignableTo(typeof(Widget)) == true;

    private static bool IsObject(XElement element) => element.Name.LocalName is "object" or "use" || element.Attribute("name") is not null;

    private PartText? Part(XElement element)
    {
        var place = PlaceOf(element);
        var type = ContentTypes.Find(element.Name.LocalName);
        // Directly below "styles" an abstract component is allowed, because its fields are only
        // kept as text for the types derived from it and it is not created.
        if (type is not null && type.IsSubclassOf(typeof(Component)) && (!type.IsAbstract || element.Parent?.Name == "styles"))
            return new(place, type, []);
        place.Fault($"there is no component '{element.Name.LocalName}'");
        return null;
    }
}
