using Generator;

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
                        if (row.Cells[i] is not ("0" or "") and var cell && !Known(tables, target).Contains(cell))
                            row.Line.Fault($"{column.Header}: there is no {target} {cell}");
    }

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
