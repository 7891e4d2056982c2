using System.Xml.Linq;

namespace Engine;

/// <summary>
/// Several small templates that belong together, such as the variants of an effect: XML whose root only holds them. Each has its name, and
/// may use those above it.
/// </summary>
internal sealed class TemplateListReader : IAssetReader
{
    public string[] Endings => [".templates"];
    public bool HoldsSeveral => true;

    public IEnumerable<string> NamesIn(byte[] bytes) => TemplateParser.Xml("", bytes).Elements().Select(NameOf);

    public IEnumerable<EngineObject> Read(string entry, byte[] bytes, IAssetSource others)
    {
        var file = $"{others.Bundle}/{entry}";
        var parser = new TemplateParser(file, others);
        return TemplateParser.Xml(file, bytes).Elements()
            .SelectMany(element => TemplateReader.Template(NameOf(element), parser.Object(element)));
    }

    private static string NameOf(XElement element) => (string?)element.Attribute("name") ?? "";
}
