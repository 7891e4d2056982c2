using System.Text;
using System.Xml.Linq;

namespace ContentBuild;

/// <summary>
/// An effect that the game asks for in a form for each size of target: <c>&lt;effect sizes="A 1; B 1.3"&gt;</c> around its parts becomes
/// the templates NAME_A and NAME_B, the parts that much larger.
/// </summary>
internal sealed class SizedEffect : ContentKind
{
    public override string[] Endings => [".effect"];

    public override void Build(SourceFile file, BundleFile bundle, BuildRun run)
    {
        var root = XElement.Parse(Encoding.UTF8.GetString(file.Bytes));
        foreach (string size in (root.Attribute("sizes")?.Value ?? throw new FormatException("an effect needs its sizes"))
            .Split(';', StringSplitOptions.TrimEntries))
        {
            if (size.Split(' ') is not [var ending, var scale]) throw new FormatException($"'{size}' is no ending with its size");
            // The phases of an effect that lasts are looked for right below it.
            bool lasts = root.Elements().Any(part => part.Attribute("name")?.Value == "Run");
            XElement[] parts = lasts
                ? [.. root.Elements().Select(part => new XElement(part))]
                : [new("object", new XAttribute("name", "Size"), root.Elements())];
            foreach (var part in parts) part.SetAttributeValue("scale", $"{scale} {scale} {scale}");
            var template = new XElement("object", new XAttribute("name", $"{file.Name}_{ending}"), parts);
            bundle.Add($"{file.Name}_{ending}.xml", Encoding.UTF8.GetBytes(template.ToString()));
        }
    }
}
