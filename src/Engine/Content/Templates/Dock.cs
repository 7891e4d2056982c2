using System.Globalization;

namespace Engine;

/// <summary>
/// The short way to write anchors: the edges of the parent to keep to, each with its margin if there is one. "fill 24 top 80",
/// "right 16 bottom 16", "wide top"; beginning with "screen", the edges are the window's. "none" lets go of all.
/// </summary>
internal static class Dock
{
    private static readonly string[] All = ["Left", "Right", "Top", "Bottom"];

    private static readonly Dictionary<string, string[]> EdgesByWord = new()
    {
        ["left"] = ["Left"], ["right"] = ["Right"], ["top"] = ["Top"], ["bottom"] = ["Bottom"],
        ["wide"] = ["Left", "Right"], ["tall"] = ["Top", "Bottom"], ["fill"] = All, ["none"] = []
    };

    /// <summary>Always all four, so that a dock takes the place of the one in a template that is used.</summary>
    public static IEnumerable<FieldText> Anchors(FieldText dock)
    {
        var words = (dock.Value ?? "").Split(' ', StringSplitOptions.RemoveEmptyEntries);
        var toScreen = words is ["screen", ..];
        var margins = new Dictionary<string, float>();
        string[] edges = [];
        foreach (var word in words.Skip(toScreen ? 1 : 0))
        {
            var isMargin = float.TryParse(word, CultureInfo.InvariantCulture, out var margin) && edges.Length > 0;
            if (!isMargin && !EdgesByWord.TryGetValue(word, out edges!))
            {
                dock.Place.Fault($"Dock: '{word}' is none of {string.Join(", ", EdgesByWord.Keys)}, nor a margin after one");
                return [];
            }
            foreach (var edge in edges) margins[edge] = margin;
        }
        return All.Select(edge => new FieldText(dock.Place, edge, null, margins.TryGetValue(edge, out var m) ? Held(edge, m) : []));

        List<FieldText> Held(string edge, float margin)
        {
            var isFar = edge is "Right" or "Top";
            return
            [
                dock with { Name = toScreen ? nameof(Anchor.ToScreen) : nameof(Anchor.ToParent), Value = "true" },
                dock with { Name = nameof(Anchor.Share), Value = isFar ? "1" : "0" },
                dock with { Name = nameof(Anchor.Offset), Value = (isFar ? -margin : margin).ToString(CultureInfo.InvariantCulture) }
            ];
        }
    }
}
