using System.Text.RegularExpressions;

namespace ContentBuild.Tables;

/// <summary>
/// Fills in what follows from the order of the rows, so that a new chapter needs no word in the one before it: the stage after each
/// stage and the quest before each quest. The road ends with the last chapter that ChapterOpenLimit opens; of those behind it nobody is
/// asked anything. Heroic raids open with the last chapter of all.
/// </summary>
internal static partial class Road
{
    private static readonly string[] Asking = [nameof(l_Quest), nameof(l_Achievement)];

    public static void Fill(List<SourceTable> tables, Report report)
    {
        var (settings, stages, quests) = (Of(nameof(l_SystemVariable)), Of(nameof(l_Stage)), Of(nameof(l_Quest)));
        if (Setting(SystemVariable.ChapterOpenLimit) is not { } setting) return;
        Put(settings, setting, "Data", $"{Of(nameof(l_Chapter)).Rows.Count}");
        var limit = report.LastChapter = int.Parse(setting.Cells[settings.ColumnAt("Data")]);

        if (limit >= Of(nameof(l_Chapter)).Rows.Count && Setting(SystemVariable.HeroicRaidOnOff) is { } heroic) Put(settings, heroic, "Data", "1");

        foreach (var table in Asking.Select(Of)) table.Rows.RemoveAll(row => ChapterOf(row) > limit);
        foreach (var (before, quest) in quests.Rows.Zip(quests.Rows.Skip(1))) Put(quests, quest, "BeforeId", before.Cells[0]);
        var chapter = stages.ColumnAt("ChapterId");
        var road = stages.Rows.FindAll(row => row.Cells[chapter] != "0");
        foreach (var (stage, next) in road.Zip(road.Skip(1)))
            if (next.Cells[chapter] == stage.Cells[chapter] || int.Parse(next.Cells[chapter]) <= limit)
                Put(stages, stage, "NextStage", next.Cells[0]);

        SourceRow? Setting(SystemVariable variable) => settings.Rows.Find(row => row.Cells[0] == $"{(int)variable}");
        SourceTable Of(string name) => tables.Find(table => table.Name == name)!;
    }

    /// <summary>By the name of its file; 0 for a row of no chapter.</summary>
    private static int ChapterOf(SourceRow row) =>
        Chapter().Match(row.Line.Sheet.File) is { Success: true } named ? int.Parse(named.Groups[1].Value) : 0;

    /// <summary>What is written there holds.</summary>
    private static void Put(SourceTable table, SourceRow row, string column, string value)
    {
        ref var cell = ref row.Cells[table.ColumnAt(column)];
        if (cell is "0" or "") cell = value;
    }

    [GeneratedRegex(@"\.Chapter(\d+)\.")]
    private static partial Regex Chapter();
}
