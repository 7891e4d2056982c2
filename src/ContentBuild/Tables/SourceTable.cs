using Generator;

namespace ContentBuild.Tables;

/// <summary>A row as the game will read it, and the line it was written in.</summary>
internal sealed record SourceRow(SheetLine Line, string[] Cells);

/// <summary>One table of the game in the making.</summary>
internal sealed class SourceTable(string name, TableDefinition definition)
{
    public string Name => name;
    public TableDefinition Definition => definition;
    public TableColumn[] Columns { get; } = [.. definition.ColumnsOf(name)];
    public List<SourceRow> Rows { get; } = [];

    public int ColumnAt(string header) => Array.FindIndex(Columns, column => column.Header == header);

    /// <summary>The text that the game reads: all columns in their order, one line a row.</summary>
    public string Text
    {
        get
        {
            var lines = Rows.Select(row => row.Cells).Prepend(Array.ConvertAll(Columns, column => column.Header));
            return string.Concat(lines.Select(cells => string.Join(',', cells) + "\n"));
        }
    }
}
