using System.Text.RegularExpressions;

namespace ContentBuild.Tables.Checks;

/// <summary>A text has the same places for values, {0} or &lt;TIME1&gt;, and the same colours in every language.</summary>
internal sealed partial class Placeholders : TableCheck
{
    public override void Run(TableSet tables)
    {
        foreach (var kind in tables.Tables.Values.Where(table => table.Definition.IsTexts).GroupBy(table => table.Definition))
        {
            var english = kind.Single(table => table.Name.EndsWith("En"));
            foreach (var other in kind)
                for (var i = 0; i < english.Rows.Count; i++)
                    foreach (var (column, place) in english.Columns.Select((column, place) => (column, place)))
                    {
                        var text = other.Rows[i].Cells[other.ColumnAt(column.Header)];
                        var original = english.Rows[i].Cells[place];
                        if (!Places(text).SetEquals(Places(original)))
                            other.Rows[i].Line.Fault($"{column.Header} has other placeholders in {other.Name} than in English");
                        if (!Colours(text).SequenceEqual(Colours(original)))
                            other.Rows[i].Line.Fault($"{column.Header} has other colour marks in {other.Name} than in English");
                    }
        }
    }

    private static HashSet<string> Places(string text) => [.. Form().Matches(text.Replace("{comma}", ",")).Select(match => match.Value)];

    private static IEnumerable<string> Colours(string text) => Mark().Matches(text).Select(match => match.Value).Order();

    [GeneratedRegex(@"\{\w+|<[A-Z]+\d*>")]
    private static partial Regex Form();

    [GeneratedRegex(@"\[([0-9A-Fa-f]{6}([0-9A-Fa-f]{2})?|-)\]")]
    private static partial Regex Mark();
}
