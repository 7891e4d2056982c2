using System.Text;
using System.Text.RegularExpressions;

namespace ContentBuild;

/// <summary>
/// The program's own screens are made of the pieces in "commonui" like all others, but must stand before that bundle was first downloaded:
/// what they use of it ships with them.
/// </summary>
internal static partial class OwnPieces
{
    private const string Pieces = "commonui";

    public static void Add(List<BundleFile> bundles)
    {
        if (bundles.Find(b => b.Name == Pieces) is not { } pieces) return;
        var builtIn = bundles.Find(b => b.Name == SourceFile.BuiltIn)!;
        var used = new Queue<string>(builtIn.Texts(".xml").Concat(builtIn.Texts(".templates")).SelectMany(UsedBy));
        var known = new HashSet<string>();
        while (used.TryDequeue(out var name))
        {
            if (!known.Add(name) || pieces.Text(name + ".xml") is not { } text) continue;
            builtIn.Add($"{Pieces}/{name}.xml", Encoding.UTF8.GetBytes(text));
            foreach (var next in UsedBy(text)) used.Enqueue(next);
        }
    }

    private static IEnumerable<string> UsedBy(string text) => Reference().Matches(text).Select(m => m.Groups[1].Value);

    [GeneratedRegex($"template=\"{Pieces}:(\\w+)\"")]
    private static partial Regex Reference();
}
