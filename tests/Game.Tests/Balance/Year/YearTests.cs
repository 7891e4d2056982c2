using System.Text;

namespace Game.Tests.Balance.Year;

/// <summary>
/// A year of daily play. What became of the player stands in artifacts/year.txt: tune prices, rewards and chests by it.
/// </summary>
public sealed class YearTests
{
    private const string Columns = "{0,4} {1,5} {2,5} {3,5} {4,-10} {5,9} {6,8} {7,6} {8,5} {9,6} {10,6} {11,5} {12,6}  {13}\n";

    /// <summary>From then on a source must bring a hundredth part of the day at least, or nobody would care for it.</summary>
    private const int FirstMonth = 30, LeastShare = 100;

    /// <summary>More than anything costs.</summary>
    private const int MostGold = 500_000;

    /// <summary>Of the simplest material: some twelve pieces of the highest rank.</summary>
    private const int MostMaterial = 25_000;

    /// <summary>Days without anything new to buy, however small.</summary>
    private const int LongestWait = 14;

    private static readonly int[] told = [1, 7, FirstMonth, 90, 180, 365];

    /// <summary>These come to an end.</summary>
    private static readonly string[] passing = ["quests", "deeds", "pass", "hunt", "stages"];

    [Fact]
    public void A_player_who_comes_every_day_always_has_something_to_want_and_the_means_to_get_it()
    {
        using var tables = new ContentTables();
        if (Environment.GetEnvironmentVariable("CHAPTERS") is { Length: > 0 } open)
            OpenRoad.To(int.TryParse(open, out var chapter) ? chapter : l_Chapter.List.Count);
        var first = new DateTime(2026, 6, 1, 8, 0, 0);
        using var host = new HeadlessHost(localTime: first);
        var player = new Regular(host);
        var report = new StringBuilder().AppendFormat(Columns,
            "day", "level", "arena", "stage", "gear", "gold", "a day", "bars", "frag.", "deeds", "best", "looks", "wins",
            "material of rank 1 to 4");
        var sources = new StringBuilder("\nWhat a day brings, in gold, and what else would sell for\n");
        var (last, faults) = (0, new List<string>());
        for (var day = 1; day <= told[^1]; day++)
        {
            player.Live(first.AddDays(day - 1));
            if (!told.Contains(day)) continue;
            report.AppendFormat(Columns, [day, .. player.Cells(day - last)]);
            sources.Append($"{day,4}  ")
                .AppendJoin(", ", player.Earned.Select(source => $"{source.Key} {source.Value / (day - last)}")).AppendLine();
            if (day > FirstMonth) faults.AddRange(Faults(player).Select(fault => $"day {day}: {fault}"));
            player.Earned.Clear();
            last = day;
        }

        if (player.LongestWait > LongestWait) faults.Add($"nothing new for {player.LongestWait} days");
        report.Append(sources).AppendLine().AppendJoin('\n', faults);
        File.WriteAllText(Path.Combine(ContentTables.Artifacts, "year.txt"), report.ToString());
        Assert.True(faults.Count == 0, report.ToString());
    }

    /// <summary>What the item book shows, each costume and each frame.</summary>
    [Fact]
    public void Nothing_that_one_can_want_is_out_of_reach()
    {
        using var tables = new ContentTables();
        // A closed chapter's quests, which give its frame (18010 + chapter), are left out of the tables.
        var lastFrame = 18010 + l_SystemVariable.GetData(SystemVariable.ChapterOpenLimit, 0);
        var reach = new Reach(OfflineContent.Load(Path.Combine(ContentTables.Content, "server")));
        var wanted = l_ItemBook.List.Select(row => row.ItemId).Concat(l_CharacterFrame.List.Select(row => row.Id).Where(id => id <= lastFrame))
            .Concat(l_TabView.List.Where(row => row.Product.MainCategory == ItemMainCategory.Costume).Select(row => row.Product.ItemId));
        Assert.All(wanted.Select(id => l_Item.Find(id)!), item => Assert.True(reach.Has(item), $"{item}"));
    }

    private static IEnumerable<string> Faults(Regular player)
    {
        if (player.IsFinished && player.Dreams.Count == 0) yield return "he has everything";
        if (player.Rider.Player.Gold > MostGold) yield return "gold drowns him";
        if (player.Material > MostMaterial) yield return "material drowns him";
        var day = player.Earned.Values.Sum();
        foreach (var (source, worth) in player.Earned)
            if (!passing.Contains(source) && worth * LeastShare < day) yield return $"{source} is worth nothing any more";
    }
}
