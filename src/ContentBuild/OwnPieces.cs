using System.Text;
using System.Xml;
using System.Xml.Linq;

namespace ContentBuild;

/// <summary>
/// The program's own screens are made of pieces of other bundles too, but must stand before those were first downloaded, and while they are
/// closed: the templates that they use ship with them.
/// </summary>
internal sealed class OwnPieces
{
    private readonly Dictionary<string, Dictionary<string, XElement>> templates;
    private readonly Queue<(string Bundle, string Name)> used = [];

    private OwnPieces(List<BundleFile> bundles) => templates = bundles.ToDictionary(b => b.Name, TemplatesOf);

    public static void Add(List<BundleFile> bundles, BundleFile builtIn)
    {
        var pieces = new OwnPieces(bundles);
        foreach (var own in pieces.templates[SourceFile.BuiltIn].Values) pieces.NoteUses(own, SourceFile.BuiltIn);
        var known = new HashSet<(string, string)>();
        while (pieces.used.TryDequeue(out var next))
        {
            if (!known.Add(next)) continue;
            var piece = pieces.templates[next.Bundle][next.Name];
            pieces.NoteUses(piece, next.Bundle);
            builtIn.Add($"{next.Bundle}/{next.Name}.xml", Encoding.UTF8.GetBytes(piece.ToString(SaveOptions.DisableFormatting)));
        }
    }

    /// <summary>By name; what is no XML is told of by its reader.</summary>
    private static Dictionary<string, XElement> TemplatesOf(BundleFile bundle)
    {
        var found = new Dictionary<string, XElement>(StringComparer.OrdinalIgnoreCase);
        foreach (var (entry, text) in bundle.Texts(".xml", ".templates"))
            try
            {
                var root = XElement.Parse(text);
                if (entry.EndsWith(".xml")) found.TryAdd(entry[..^4], root);
                else foreach (var one in root.Elements()) found.TryAdd((string?)one.Attribute("name") ?? "", new(one));
            }
            catch (XmlException)
            {
            }
        return found;
    }

    /// <summary>A name without a bundle is looked for beside the template first. In the copy it says where that was.</summary>
    private void NoteUses(XElement template, string bundle)
    {
        foreach (var attribute in template.DescendantsAndSelf().Attributes().ToArray())
        {
            var names = attribute.Value.Split(';', StringSplitOptions.TrimEntries);
            for (var i = 0; i < names.Length; i++)
            {
                if (names[i].Split(':') is [var other, var name] && Has(other, name)) used.Enqueue((other, name));
                else if (attribute.Name == "template" && Has(bundle, names[i]))
                {
                    used.Enqueue((bundle, names[i]));
                    names[i] = $"{bundle}:{names[i]}";
                }
            }
            if (attribute.Name == "template") attribute.Value = string.Join("; ", names);
        }
    }

    private bool Has(string bundle, string name) =>
        bundle != SourceFile.BuiltIn && templates.TryGetValue(bundle, out var known) && known.ContainsKey(name);
}
