namespace ContentBuild.Tables.Checks;

/// <summary>An id stands for one row. Items, weapons and mounts share theirs.</summary>
internal sealed class Keys : TableCheck
{
    public override void Run(TableSet tables)
    {
        var rules = tables.Tables.Values.Where(table => table.Definition is { IsTexts: false, Key.Header: "Id" });
        foreach (var family in rules.GroupBy(table => table.Definition.Joins ?? table.Name))
            foreach (var same in family.SelectMany(table => table.Rows).GroupBy(row => row.Cells[0]))
                foreach (var later in same.Skip(1))
                    later.Line.Fault($"id {same.Key} stands in {same.First().Line.Sheet.File}({same.First().Line.Number}) already");
    }
}
