namespace ContentBuild.Tables.Checks;

/// <summary>A column that names the rows of another table names only rows that exist. 0 names none.</summary>
internal sealed class References : TableCheck
{
    private readonly Dictionary<string, HashSet<string>> known = [];

    public override void Run(TableSet tables)
    {
        foreach (var table in tables.Tables.Values.Where(table => !table.Definition.IsTexts))
            for (var i = 0; i < table.Columns.Length; i++)
                if (table.Columns[i] is { Reference: { } target } column && !target.StartsWith('@'))
                    foreach (var row in table.Rows)
                        foreach (var key in Keys(row.Cells[i]).Where(key => key != "0" && !Known(tables, target).Contains(key)))
                            row.Line.Fault($"{column.Header}: there is no {target} {key}");
    }

    /// <summary>A text may list several keys, each with a count after a #.</summary>
    private static IEnumerable<string> Keys(string cell) =>
        cell.Split([";", "|", "{comma}"], StringSplitOptions.RemoveEmptyEntries).Select(entry => entry.Split('#')[0]);

    private HashSet<string> Known(TableSet tables, string target)
    {
        if (known.TryGetValue(target, out var keys)) return keys;
        var (name, header) = target.Split('.') is [var before, var after] ? (before, after) : (target, null);
        var named = from table in tables.Tables.Values
                    where table.Name == name || table.Definition.Joins == name || table.Name == $"l_{name}En"
                    let place = header is null ? 0 : table.ColumnAt(header)
                    from row in table.Rows
                    select row.Cells[place];
        return known[target] = [.. named];
    }
}
