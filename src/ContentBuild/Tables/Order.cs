namespace ContentBuild.Tables;

/// <summary>
/// Fills in what follows from the order of the rows, so that a new chapter needs no word in the one before it: the stage after each
/// stage, the quest before each quest, and the last chapter that can be chosen.
/// </summary>
internal static class Order
{
    public static void Fill(List<SourceTable> tables)
    {
        var (stages, quests) = (Of(nameof(l_Stage)), Of(nameof(l_Quest)));
        var road = stages.Rows.FindAll(row => row.Cells[stages.ColumnAt("ChapterId")] != "0");
        foreach (var (stage, next) in road.Zip(road.Skip(1))) Put(stages, stage, "NextStage", next.Cells[0]);
        foreach (var (before, quest) in quests.Rows.Zip(quests.Rows.Skip(1))) Put(quests, quest, "BeforeId", before.Cells[0]);
        if (Of(nameof(l_SystemVariable)) is var settings
            && settings.Rows.Find(row => row.Cells[0] == $"{(int)SystemVariable.ChapterOpenLimit}") is { } limit)
            Put(settings, limit, "Data", $"{Of(nameof(l_Chapter)).Rows.Count}");

        SourceTable Of(string name) => tables.Find(table => table.Name == name)!;
    }

    /// <summary>What is written there holds.</summary>
    private static void Put(SourceTable table, SourceRow row, string column, string value)
    {
        ref var cell = ref row.Cells[table.ColumnAt(column)];
        if (cell is "0" or "") cell = value;
    }
}
