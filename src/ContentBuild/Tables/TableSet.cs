using System.Collections;

namespace ContentBuild.Tables;

/// <summary>
/// All tables, read by the game's own classes: a check looks at l_Item.List like the game does, and a fault in a row is
/// reported at the line where it was written.
/// </summary>
internal sealed class TableSet
{
    private readonly Dictionary<object, SheetLine> lines = new(ReferenceEqualityComparer.Instance);

    public TableSet(string content, List<SourceTable> tables, Report report)
    {
        Content = content;
        Tables = tables.ToDictionary(table => table.Name);
        Report = report;
        foreach (var table in tables)
        {
            var rows = typeof(TableCsv).Assembly.GetType(table.Name, true)!;
            rows.GetMethod("LoadFromCSV")!.Invoke(null, [table.Text]);
            foreach (var (row, source) in ((IList)rows.GetProperty("List")!.GetValue(null)!).Cast<object>().Zip(table.Rows)) lines[row] = source.Line;
        }
    }

    public string Content { get; }
    public Report Report { get; }
    public Dictionary<string, SourceTable> Tables { get; }

    public void Fault(object row, string what) => lines[row].Fault(what);
}
