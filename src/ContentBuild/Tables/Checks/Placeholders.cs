using System.Text.RegularExpressions;

namespace ContentBuild.Tables.Checks;

/// <summary>A text has the same places for values, {0} or &lt;TIME1&gt;, in every language.</summary>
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
                        if (!Places(text).SetEquals(Places(english.Rows[i].Cells[place])))
                            other.Rows[i].Line.Fault($"{column.Header} has other placeholders in {other.Name} than in English");
                    }
        }
    }

    private static HashSet<string> Places(string text) => [.. Form().Matches(text.Replace("{comma}", ",")).Select(match => match.Value)];

    [GeneratedRegex(@"\{\w+|<[A-Z]+\d*>")]
    private static partial Regex Form();
}
