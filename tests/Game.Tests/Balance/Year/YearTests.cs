using System.Text;

namespace Game.Tests.Balance.Year;

/// <summary>
/// A year of daily play. What became of the player stands in artifacts/year.txt: tune prices, rewards and chests by it.
/// </summary>
public sealed class YearTests
{
    private const string Columns = "{0,4} {1,5} {2,5} {3,5} {4,-18} {5,9} {6,9} {7,5} {8,5} {9,6} {10,6} {11,5} {12,6}  {13}\n";

    private static readonly int[] Told = [1, 7, 30, 90, 180, 365];

    [Fact]
    public void A_player_who_comes_every_day_always_has_something_to_want_and_the_means_to_get_it()
    {
        using var tables = new ContentTables();
        var first = new DateTime(2026, 6, 1, 8, 0, 0);
        using var host = new HeadlessHost(localTime: first);
        var offline = Directory.CreateDirectory(Path.Combine(Files.Package, "server", "offline")).FullName;
        File.Copy(Path.Combine(ContentTables.Content, "server", "offline", "beginner.json"), Path.Combine(offline, "beginner.json"));
        var player = new Regular(host, new(OfflineAccount.Begin(), new(), service => throw new NotSupportedException(service.Name)));
        var report = new StringBuilder().AppendFormat(Columns,
            "day", "level", "arena", "stage", "gear", "gold", "a day", "bars", "frag.", "deeds", "best", "looks", "wins", "material of rank 1 to 4");
        var (last, sources) = (0, new StringBuilder("\nGold a day, and where it comes from\n"));
        for (var day = 1; day <= Told[^1]; day++)
        {
            player.Live(first.AddDays(day - 1));
            if (!Told.Contains(day)) continue;
            report.AppendFormat(Columns, [day, .. player.Cells(day - last)]);
            sources.Append($"{day,4}  ")
                .AppendJoin(", ", player.Earned.Select(source => $"{source.Key} {source.Value / (day - last)}")).AppendLine();
            player.Earned.Clear();
            last = day;
        }

        File.WriteAllText(Path.Combine(ContentTables.Artifacts, "year.txt"), $"{report}{sources}");
    }
}
