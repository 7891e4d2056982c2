using System.Globalization;

namespace ContentBuild.Tables;

/// <summary>content/tables/Curve.csv: what stages, their opponents and their rewards are worth. Other tables take a share of it.</summary>
internal sealed class Curve
{
    public const string Name = "Curve";

    private static readonly string[] Numbers = ["From", "Value", "Growth", "Power"], Columns = ["Column", "Who", .. Numbers];

    private readonly Dictionary<(string Column, string Who), double[]> lines = [];

    public Curve(string content, Report report)
    {
        var path = Path.Combine(content, "tables", Name + ".csv");
        if (!File.Exists(path)) return;
        foreach (var line in new Sheet(content, path, ',', Columns.Contains, report).Lines)
        {
            var numbers = Array.ConvertAll(Numbers, name => Number(line[name]));
            if (numbers.Contains(null)) line.Fault($"needs a number for each of {string.Join(", ", Numbers)}");
            else lines[(line["Column"], line["Who"])] = Array.ConvertAll(numbers, number => number!.Value);
        }
    }

    /// <summary>What a cell such as "90%" means in a row; none where the curve knows nothing of it.</summary>
    public string? Share(string table, SheetLine row, string column, string cell)
    {
        if (Number(cell.TrimEnd('%')) is not { } percent || !int.TryParse(row["Id"], out var id)) return null;
        var ((stage, who), name) = (Place(table, id), column.StartsWith("PartsHP") ? "PartsHP" : column);
        if ((lines.GetValueOrDefault((name, who)) ?? lines.GetValueOrDefault((name, ""))) is not [var from, var value, var growth, var power])
            return null;
        var worth = value * Math.Pow(1 + growth / 100 * (stage - from), power) * percent / 100;
        return Rounded(worth, isTime: name == "Data1").ToString(CultureInfo.InvariantCulture);
    }

    /// <summary>
    /// The stage that a row belongs to, and the kind of its fight, by the ids that content/CHAPTERS.md gives out. For a raid it is the
    /// giant's; what belongs to heroic raids counts as the road's end, from whatever chapter their giants come.
    /// </summary>
    private static (int Stage, string Who) Place(string table, int id)
    {
        const int raidGiants = 90, itemsOfAChapter = 10000, monsterSkills = 40000, heroicSkills = 41000, skillsOfAStage = 10;
        return table switch
        {
            nameof(l_Raid) or nameof(l_Monster) when id >= l_Raid.FirstHeroic => (GiantOf(l_Chapter.Last), "Raid"),
            nameof(l_Raid) => (GiantOf(id), "Raid"),
            nameof(l_Monster) when id > raidGiants => (GiantOf(id - raidGiants), "Raid"),
            nameof(l_ItemGroup) => (GiantOf(id / itemsOfAChapter), "Purse"),
            nameof(l_Skill) when id > heroicSkills => Fight(GiantOf(l_Chapter.Last)),
            nameof(l_Skill) => Fight((id - monsterSkills) / skillsOfAStage),
            _ => Fight(id),
        };

        static int GiantOf(int chapter) => chapter * l_Chapter.Stages;
        static (int, string) Fight(int stage) => (stage, (stage % l_Chapter.Stages) switch { 9 => "Beast", 0 => "Giant", _ => "Rider" });
    }

    private static double? Number(string cell) =>
        double.TryParse(cell, NumberStyles.AllowDecimalPoint, CultureInfo.InvariantCulture, out var number) ? number : null;

    /// <summary>Three digits are enough for a reader, and for a player. Seconds are a star's goal, which he can keep in mind.</summary>
    private static int Rounded(double value, bool isTime)
    {
        var unit = isTime ? 5 : Math.Pow(10, Math.Max(0, Math.Floor(Math.Log10(Math.Max(1, value))) - 2));
        return (int)(Math.Round(value / unit) * unit);
    }
}
