using System.Collections;

namespace ContentBuild.Tables;

/// <summary>
/// All tables, read by the game's own classes: a check looks at l_Item.List like the game does, weapons and mounts included,
/// and a fault in a row is reported at the line where it was written.
/// </summary>
internal sealed class TableSet
{
    private readonly Dictionary<object, SheetLine> lines = new(ReferenceEqualityComparer.Instance);

    public TableSet(string content, List<SourceTable> tables, Report report)
    {
        Content = content;
        Tables = tables.ToDictionary(table => table.Name);
        Report = report;
        Parallel.ForEach(tables, table => l_TableLoaderHelper.Loaders[table.Name](table.Text));
        foreach (var table in tables)
        {
            var rows = (IList)l_TableLoaderHelper.TypeNamed(table.Name)!.GetProperty("List")!.GetValue(null)!;
            foreach (var (row, source) in rows.Cast<object>().Zip(table.Rows)) lines[row] = source.Line;
        }
        l_Item.IntegrateData();
        foreach (var item in l_Item.List.Where(item => !lines.ContainsKey(item)))
            lines[item] = lines[(object?)l_Weapon.Find(item.Id) ?? l_Vehicle.Find(item.Id)!];
    }

    public string Content { get; }
    public Report Report { get; }
    public Dictionary<string, SourceTable> Tables { get; }

    public void Fault(object row, string what) => lines[row].Fault(what);

    /// <summary>Reports the later ones of rows that must differ in what <paramref name="key"/> takes from them.</summary>
    public void MustDiffer<TRow, TKey>(IEnumerable<TRow> rows, Func<TRow, TKey> key, string what) where TRow : class
    {
        foreach (var later in rows.GroupBy(key).SelectMany(same => same.Skip(1))) Fault(later, $"{what} stands in an earlier row already");
    }

    /// <summary>Reports where a number does not go up from row to row.</summary>
    public void MustRise<TRow>(IEnumerable<TRow> rows, Func<TRow, int> number, string what) where TRow : class
    {
        foreach (var (before, row) in rows.Zip(rows.Skip(1)))
            if (number(row) <= number(before)) Fault(row, $"{what} {number(row)} comes after {number(before)}");
    }

    /// <summary>Reports where a number does not follow the one before it, beginning at <paramref name="first"/>.</summary>
    public void MustCount<TRow>(IEnumerable<TRow> rows, Func<TRow, int> number, int first, string what) where TRow : class
    {
        foreach (var (row, wanted) in rows.Select((row, i) => (row, first + i)))
            if (number(row) != wanted)
            {
                Fault(row, $"{what} {number(row)} stands where {wanted} should");
                return;
            }
    }
}
