using System.Text.RegularExpressions;

namespace ContentBuild.Tables.Checks;

/// <summary>The arrow loaders colour themselves by the arrow, and a battle does not start without a colour.</summary>
internal sealed partial class Arrows : TableCheck
{
    public override void Run(TableSet tables)
    {
        foreach (var arrow in l_ArrowResource.List)
            foreach (var colour in new[] { arrow.UiBowButtonNormalColor, arrow.UiBowBackgroundColor, arrow.UiCrossbowButtonNormalColor })
                if (!Colour().IsMatch(colour)) tables.Fault(arrow, $"'{colour}' is no colour like FFD873");
    }

    [GeneratedRegex("^[0-9A-Fa-f]{6}$")]
    private static partial Regex Colour();
}
