using System.Text;

namespace Game.Tests.Balance;

/// <summary>
/// The arenas as an average player climbs them. Writes what it finds to artifacts/balance-arena.txt: tune the opponents of beginner.json
/// by that.
/// </summary>
public sealed class ArenaBalanceTests
{
    private const string Columns = "{0,5} {1,-12} | {2,5} {3,4} {4,5} {5,5} {6,7} {7,7} | {8,6}\n";
    private const int WinsInAnArena = 30;

    /// <summary>What a player usually wears when he comes to each arena, and what enchanting has made of it.</summary>
    private static readonly (int Rank, int Percent)[] Gear = [(1, 100), (2, 100), (3, 100), (3, 124), (4, 118), (4, 148), (5, 142)];

    [Fact]
    public void A_beginner_wins_most_first_matches_and_must_grow_for_each_next_arena()
    {
        using var tables = new ContentTables();
        using var host = new HeadlessHost();
        var content = OfflineContent.Load(Path.Combine(ContentTables.Content, "server"));
        var report = new StringBuilder("As he comes to an arena, and had he not grown since he came to the one before\n")
            .AppendFormat(Columns, "arena", "opponent", "level", "gear", "wins", "time", "to win", "to lose", "before");
        var met = new List<(int Grown, int Before)>();
        foreach (var body in new[] { BodyType.Normal, BodyType.Small })
        {
            var archer = new Archer(body, content.Beginner);
            foreach (var opponent in content.Opponents)
            {
                var isFirst = opponent.Arena == 1;
                var before = isFirst ? 0 : Play(opponent).Wins;
                if (l_ArenaPvpReward.List.Find(row => row.ArenaRank == opponent.Arena - 1) is { } pay)
                    archer.Grow(WinsInAnArena * pay.ExpGrade1, Gear[opponent.Arena - 1]);
                var grown = Play(opponent);
                met.Add((grown.Wins, before));
                report.AppendFormat(Columns,
                    [opponent.Arena, opponent.Name, archer.Level, archer.Weapon.Rank, .. grown.Cells, isFirst ? "" : $"{before}%"]);
            }

            Chapters.Tally Play(OfflineContent.Opponent opponent) => new(seed => new Duel(host, archer, opponent, seed));
        }
        File.WriteAllText(Path.Combine(ContentTables.Artifacts, "balance-arena.txt"), report.ToString());

        Assert.Equal(l_ArenaPvpReward.List.Select(row => row.ArenaRank), content.Opponents.Select(opponent => opponent.Arena));
        Assert.All([met[0], met[content.Opponents.Count]], first => Assert.InRange(first.Grown, 75, 100));
        Assert.All(met, match => Assert.True(match.Grown >= 50 && match.Before <= 55, $"{match}"));
    }
}
