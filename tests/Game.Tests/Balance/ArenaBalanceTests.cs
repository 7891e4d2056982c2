using System.Text;
using Game.Tests.Balance.Year;

namespace Game.Tests.Balance;

/// <summary>
/// The arenas as an average player climbs them who comes every day. Writes what he wins against each rider to artifacts/balance-arena.txt:
/// tune the opponents of beginner.json by that.
/// </summary>
public sealed class ArenaBalanceTests
{
    private const string Columns = "{0,5} {1,-24} | {2,5} {3,4} {4,5} | {5}\n";
    private const int StarStep = 6, Lives = 4, Duels = 20;

    /// <summary>How many of 100 duels are meant to be won on arriving, and how far off is still as meant.</summary>
    private const int Meant = 78, Off = 12;

    /// <summary>At least so many against the hardest rider there.</summary>
    private const int AgainstTheHardest = 45;

    /// <summary>At least so many in any ten days by somebody who never rides the road.</summary>
    private const int WithoutRoad = 33, DaysWithoutRoad = 50;

    /// <summary>What is meant for the best rider of all, with no star and for each step of more.</summary>
    private static readonly int[] meantForTheBest = [93, 92, 91, 89, 77, 54];

    [Fact]
    public void Nobody_is_too_good_for_an_arena_when_he_comes_there_and_who_only_duels_gets_on_too()
    {
        using var tables = new ContentTables();
        using var host = new HeadlessHost();
        var content = OfflineContent.Load(Path.Combine(ContentTables.Content, "server"));
        var (report, luck) = (new StringBuilder().AppendFormat(Columns, "arena", "who", "level", "gear", "wins", "against each"), 0u);
        var met = new List<(int Arena, List<int> Wins)>();
        foreach (var body in new[] { BodyType.Normal, BodyType.Small })
            foreach (var come in Enumerable.Range(1, Lives).SelectMany(life => Regular.Climb(host, body, life)))
                foreach (var weapon in new[] { ItemSubCategory.CompositeBow, ItemSubCategory.Crossbow })
                {
                    var archer = new Archer(come);
                    archer.Rearm(weapon);
                    archer.Learn();
                    met.Add((come.Arena, Play($"{body}, {weapon}", archer, come.Arena)));
                }

        var best = new Archer(BestOfAll());
        var byStars = meantForTheBest
            .Select((_, step) => Play($"best of all, {step * StarStep} stars", best, met[^1].Arena, step * StarStep)).ToList();

        var (duellist, shares) = (new Regular(host, BodyType.Small, ridesRoad: false), new List<int>());
        for (var (day, won, lost) = (1, 0, 0); day <= DaysWithoutRoad; day++)
        {
            duellist.Live(Clock.Local.Date.AddDays(1));
            if (day % 10 != 0) continue;
            var rider = duellist.Rider;
            shares.Add((rider.ArenaWins - won) * 100 / (rider.ArenaWins - won + rider.ArenaLosses - lost));
            (won, lost) = (rider.ArenaWins, rider.ArenaLosses);
            report.AppendFormat(Columns, rider.Arena, $"only duels, day {day}", rider.Player.Level, "", $"{shares[^1]}%", "");
        }
        File.WriteAllText(Path.Combine(ContentTables.Artifacts, "balance-arena.txt"), report.ToString());

        Assert.All(met.GroupBy(match => match.Arena, match => match.Wins), arena =>
        {
            Assert.InRange(arena.Average(wins => wins.Average()), Meant - Off, Meant + Off);
            Assert.True(Enumerable.Range(0, MatchAnswers.Turns).Min(turn => arena.Average(wins => wins[turn])) >= AgainstTheHardest);
        });
        Assert.All(byStars.Zip(meantForTheBest), pair => Assert.InRange(pair.First.Average(), pair.Second - Off, pair.Second + Off));
        Assert.All(shares, share => Assert.InRange(share, WithoutRoad, 100));

        // Against each of those who take turns with somebody of so many stars: how many of 100 he wins.
        List<int> Play(string who, Archer archer, int arena, int stars = 0)
        {
            var riders = content.Opponents.FindAll(rider => rider.Arena == arena && rider.Stars <= stars)[^MatchAnswers.Turns..];
            var fought = riders.ConvertAll(rider => new Chapters.Tally(_ => new Duel(host, archer, rider, ++luck), Duels));
            // Good cuffs mend a shield once. A quest asks for one that breaks at the first hit, so not everybody may wear them.
            if (arena == l_ArenaPvpReward.List.Count)
                Assert.Contains(fought.SelectMany(tally => tally.All), fight => fight is Duel { BrokeShieldAtOnce: true });
            var wins = fought.ConvertAll(tally => tally.Wins);
            report.AppendFormat(Columns, arena, who, archer.Level, archer.Weapon.Rank, $"{wins.Average():0}%", string.Join(' ', wins));
            return wins;
        }
    }

    /// <summary>He has learned what helps in a duel, and what he wears is Legendary, of the best class and as strong as can be.</summary>
    private static OfflineCharacter BestOfAll()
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
