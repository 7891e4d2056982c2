using System.Text;

namespace Game.Tests.Balance;

/// <summary>
/// The arenas as an average player climbs them. Writes what it finds to artifacts/balance-arena.txt: tune the opponents of beginner.json
/// by that.
/// </summary>
public sealed class ArenaBalanceTests
{
    private const string Columns = "{0,5} | {1,5} {2,4} {3,5} {4,5} {5,7} {6,7} | {7,6}\n";
    internal const int WinsInAnArena = 30;
    internal const int StarStep = 6;
    private const int Duels = 500;

    /// <summary>How many of 100 duels are meant to be won, and how far off is still as meant.</summary>
    internal const int Meant = 75;
    private const int Off = 8;

    /// <summary>The same for the best rider of all, with no star and for each step of more.</summary>
    private static readonly int[] meantForTheBest = [100, 100, 100, 96, 79, 53];

    /// <summary>What a player usually wears when he comes to each arena, and what enchanting has made of it.</summary>
    internal static readonly (int Rank, int Percent)[] UsualGear = [(1, 100), (2, 100), (3, 100), (3, 124), (4, 118), (4, 148), (5, 142)];

    private static int[] Arenas => [.. l_ArenaPvpReward.List.Select(row => row.ArenaRank)];

    [Fact]
    public void A_beginner_wins_most_first_matches_and_must_grow_for_each_next_arena()
    {
        using var tables = new ContentTables();
        using var host = new HeadlessHost();
        var content = OfflineContent.Load(Path.Combine(ContentTables.Content, "server"));
        var report = new StringBuilder("As he comes to an arena, and had he not grown since he came to the one before\n")
            .AppendFormat(Columns, "arena", "level", "gear", "wins", "time", "to win", "to lose", "before");
        var met = new List<(int Grown, int Before)>();
        foreach (var body in new[] { BodyType.Normal, BodyType.Small })
        {
            var archer = new Archer(body, content.Beginner);
            foreach (var arena in Arenas)
            {
                var isFirst = arena == 1;
                var before = isFirst ? 0 : Play(archer, arena).Wins;
                if (l_ArenaPvpReward.List.Find(row => row.ArenaRank == arena - 1) is { } pay)
                    archer.Grow(WinsInAnArena * pay.ExpGrade1, UsualGear[arena - 1]);
                var grown = Play(archer, arena);
                met.Add((grown.Wins, before));
                report.AppendFormat(Columns, [arena, archer.Level, archer.Weapon.Rank, .. grown.Cells, isFirst ? "" : $"{before}%"]);
            }
        }

        report.AppendLine("\nThe best rider of all in the last arena, by his stars");
        var best = new Archer(BestOfAll());
        List<int> wins = [];
        foreach (var step in Enumerable.Range(0, meantForTheBest.Length))
        {
            var fought = Play(best, Arenas[^1], step * StarStep);
            wins.Add(fought.Wins);
            // Good cuffs mend a shield once. A quest asks for one that breaks at the first hit, so not everybody may wear them.
            Assert.Contains(fought.All, fight => fight is Duel { BrokeShieldAtOnce: true });
            report.AppendFormat(Columns, [step * StarStep, best.Level, best.Weapon.Rank, .. fought.Cells, ""]);
        }
        File.WriteAllText(Path.Combine(ContentTables.Artifacts, "balance-arena.txt"), report.ToString());

        Assert.All(met, match => Assert.True(Math.Abs(match.Grown - Meant) <= Off && match.Before <= 55, $"{match}"));
        Assert.All(wins.Zip(meantForTheBest), pair => Assert.InRange(pair.First, pair.Second - Off, pair.Second + Off));

        // All who take turns with somebody of so many stars.
        Chapters.Tally Play(Archer archer, int arena, int stars = 0)
        {
            var riders = content.Opponents.FindAll(rider => rider.Arena == arena && rider.Stars <= stars)[^MatchAnswers.Turns..];
            return new(seed => new Duel(host, archer, riders[(int)seed % riders.Count], seed), Duels);
        }
    }

    /// <summary>He has learned what helps in a duel, and what he wears is Legendary, of the best class and as strong as can be.</summary>
    internal static OfflineCharacter BestOfAll()
    {
        var lastItem = 0L;
        StatOption[] learned =
        [
            StatOption.SkillUseCountFire, StatOption.SkillUseCountLightning, StatOption.AttackPer, StatOption.HealthPer,
            StatOption.ShieldPer, StatOption.HeadshotAttackPer, StatOption.PullingTimePer, StatOption.DefencePer, StatOption.ReloadTimePer,
            StatOption.HeadshotDefencePer,
        ];
        var outfit = new OfflineContent.Outfit
        {
            Worn = [21023, 1501, 1502, 1503, 1504, 1505, 1054], Skills = learned.ToDictionary(stat => stat, _ => 5),
        };
        var rider = OfflineOutfitter.Make(Archer.Id, Archer.Id, "Maren", BodyType.Normal, outfit, () => ++lastItem);
        rider.Player.Level = l_Character.List.Max(row => row.Level);
        foreach (var piece in rider.Items)
        {
            Gear.Place(piece, 1);
            Gear.SetLevel(piece, 10);
        }
        return rider;
    }
}
