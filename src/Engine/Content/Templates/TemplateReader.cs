/*
 * Turns one XML file into assets, with the name of its root element deciding the kind. Scenes,
 * style sheets and templates come from iterators that hand out an asset first and fill it when the
 * caller asks for more. The caller must therefore make each asset findable as it arrives and run
 * the sequence to its end, or the last one stays unfilled. Settings are complete when they are
 * returned.
 */
using System.Xml.Linq;

namespace Engine;

/// <summary>
/// XML files: "scene" is a scene, "styles" the <see cref="StyleSheet"/>,
/// "object" and "use" are templates, and so is a component with a small "name"; the name of a settings class makes a settings asset.
/// </summary>
internal sealed class TemplateReader : IAssetReader
{
    public string[] Endings => [".xml"];

    public IEnumerable<EngineObject> Read(string entry, byte[] bytes, IAssetSource others)
    {
        var file = $"{others.Bundle}/{entry}";
        // The folder stays in the name: "ui/menu.xml" gives "ui/menu". Only the fallback name of a
        // template's root object is cut to "menu".
        var name = Path.ChangeExtension(entry, null);
        // Read is no iterator itself, so a malformed file throws at the call and not during
        // enumeration.
        var root = TemplateParser.Xml(file, bytes);
        var parser = new TemplateParser(file, others);
        // A root of unknown name ends up in the last branch, where the parser reports that there
        // is no such component.
        return root.Name.LocalName == "scene" ? Scene(name, root, parser)
            : root.Name.LocalName == "styles" ? Styles(name, root, parser)
            : ContentTypes.Find(root.Name.LocalName) is { } type && type.IsSubclassOf(typeof(SettingsAsset))
                ? [Settings(name, type, root, parser)]
            : Template(name, parser.Object(root));
    }

    /// <summary>Each asset is handed out before it is complete: templates may name each other.</summary>
    internal static IEnumerable<EngineObject> Template(string name, ObjectText root)
    {
        // The text goes out before the maker is built, and the template before its fields are
        // filled, so each step can be found by what the next one looks up.
        var text = new TemplateText(name, root);
        yield return text;
        var maker = new TemplateMaker(text.Whole, Path.GetFileName(name));
        yield return maker.Template;
        maker.Fill();
    }

    /// <summary>Handed out first, since a style may name the colours and styles above it.</summary>
    private static IEnumerable<EngineObject> Styles(string name, XElement root, TemplateParser parser)
    {
        var sheet = new StyleSheet { Name = name };
        yield return sheet;
        sheet.Fill(root, parser);
    }

    private static IEnumerable<EngineObject> Scene(string name, XElement element, TemplateParser parser)
    {
        var place = parser.PlaceOf(element);
        var objects = new ObjectText(place, [], [], []);
        parser.Inside(element, objects);
        // One fault is enough. The components are not created, since for a scene TemplateMaker
        // takes only the children of the root.
        if (objects.Parts.Count > 0) objects.Parts[0].Place.Fault("a scene holds objects, no components");
        var maker = new TemplateMaker(Use.PutIn(objects), name, true);
        var surroundings = new Surroundings();
        // The surroundings go out with their initial values; the same object is filled below,
        // after the references of the scene.
        yield return new SceneFile(new(maker.Template, surroundings)) { Name = name };
        maker.Fill();
        foreach (var attribute in element.Attributes()) Surround(surroundings, parser.Field(attribute));
    }

    private static void Surround(Surroundings around, FieldText text)
    {
        switch (text.Name)
        {
            case "name": break;
            case "sky": around.Sky = text.Place.Assets.Find<Material>(text.Value!); break;
            case "ambient": around.Ambient = Colour(text); break;
            // Needs exactly three words with single spaces between them: "FFE300 10 80" starts the
            // fog at 10 and ends it at 80. A doubled space makes a fourth, empty word and leads to
            // the fault below.
            case "fog" when text.Value!.Split(' ') is [var colour, var start, var end]:
                around.HasFog = true;
                around.FogColour = Colour(text with { Value = colour });
                // A number that cannot be read has already been faulted and counts as 0.
                around.FogStart = (float)(PlainValues.Read(typeof(float), text with { Value = start }) ?? 0f);
                around.FogEnd = (float)(PlainValues.Read(typeof(float), text with { Value = end }) ?? 0f);
                break;
            default: text.Place.Fault($"a scene has sky, ambient and fog (colour, start, end), not {text.Name}=\"{text.Value}\""); break;
        }

        static Colour Colour(FieldText text) => (Colour)(PlainValues.Read(typeof(Colour), text) ?? Engine.Colour.White);
    }

    /// <summary>
    /// The filler gets no component, so references by path are faulted before the empty index would
    /// be searched. Fields without an entry keep the values from the constructor.
    /// </summary>
    private static SettingsAsset Settings(string name, Type type, XElement root, TemplateParser parser)
    {
        var settings = (SettingsAsset)Activator.CreateInstance(type)!;
        settings.Name = name;
        new FieldFiller(null, new(), parser.PlaceOf(root)).Fill(settings, parser.Field(root).Inner);
        return settings;
    }
}
