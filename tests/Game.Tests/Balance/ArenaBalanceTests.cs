using System.Text;
using Game.Tests.Balance.Year;

namespace Game.Tests.Balance;

/// <summary>
/// The arenas as those climb them who come every day, with a middling, an ordinary and a weak hand. Writes what they win against each
/// rider to artifacts/balance-arena.txt: tune the opponents of beginner.json by that.
/// </summary>
public sealed class ArenaBalanceTests
{
    private const string Columns = "{0,5} {1,-34} | {2,5} {3,4} {4,5} | {5}\n";
    private const int StarStep = 6, Lives = 4, Duels = 12;

    /// <summary>How far from what is meant is still as meant.</summary>
    private const int Off = 12;

    /// <summary>
    /// Who comes to the arenas, how many of 100 duels he is meant to win on arriving, and at least so many against the hardest rider there.
    /// The second one hits like a hand that really has to aim, and seldom finds a head.
    /// </summary>
    private static readonly (Hand Hand, int Meant, int AgainstTheHardest)[] come =
        [(Hand.Middling, 85, 50), (new("by hand", 68, 600), 57, 10)];

    /// <summary>It hits other riders as seldom as the weak player whom the guide leads.</summary>
    private static readonly Hand weak = new("weak", 42, 900);

    /// <summary>At least so many are won by a weak hand in any ten days, and in most lives it never loses so many in a row.</summary>
    private const int WonByAWeakHand = 25, TooManyDefeats = 10, DaysOfAWeakHand = 40;

    /// <summary>At least so many in any ten days by somebody who never rides the road.</summary>
    private const int WithoutRoad = 25, DaysWithoutRoad = 50;

    /// <summary>What is meant for the best rider of all, with no star and for each step of more.</summary>
    private static readonly int[] meantForTheBest = [93, 92, 91, 89, 77, 54];

    [Fact]
    public void Each_arena_is_a_fight_for_who_comes_there_and_weak_hands_and_mere_duellists_get_on_too()
    {
        using var tables = new ContentTables();
        using var host = new HeadlessHost();
        var content = OfflineContent.Load(Path.Combine(ContentTables.Content, "server"));
        var (report, luck) = (new StringBuilder().AppendFormat(Columns, "arena", "who", "level", "gear", "wins", "against each"), 0u);
        var met = new List<(int Arena, Hand Hand, List<int> Wins)>();
        foreach (var body in new[] { BodyType.Normal, BodyType.Small })
            foreach (var rider in Enumerable.Range(1, Lives).SelectMany(life => Regular.Climb(host, body, life)))
                foreach (var weapon in new[] { ItemSubCategory.CompositeBow, ItemSubCategory.Crossbow })
                {
                    var archer = new Archer(rider);
                    archer.Rearm(weapon);
                    archer.Learn();
                    foreach (var (hand, _, _) in come)
                        met.Add((rider.Arena, hand, Play($"{body}, {weapon}, {hand.Name}", archer, rider.Arena, hand)));
                }

        var best = new Archer(BestOfAll());
        var byStars = Enumerable.Range(0, meantForTheBest.Length).Select(step => step * StarStep)
            .Select(stars => Play($"best of all, {stars} stars", best, met[^1].Arena, Hand.Middling, stars)).ToList();

        var shares = Follow("only duels", new(host, BodyType.Small, ridesRoad: false), DaysWithoutRoad);
        var weaklings = Enumerable.Range(1, Lives)
            .Select(life => new Regular(host, life % 2 == 0 ? BodyType.Small : BodyType.Normal, luck: life, hand: weak)).ToList();
        var weakShares = weaklings.SelectMany(player => Follow("weak hand", player, DaysOfAWeakHand)).ToList();
        File.WriteAllText(Path.Combine(ContentTables.Artifacts, "balance-arena.txt"), report.ToString());

        Assert.All(met.GroupBy(match => (match.Arena, match.Hand), match => match.Wins), arena =>
        {
            var (_, meant, againstTheHardest) = come.Single(who => who.Hand == arena.Key.Hand);
            // The first arena is a beginner's: there others may win them all.
            Assert.InRange(arena.Average(wins => wins.Average()), meant - Off, arena.Key.Arena == 1 ? 100 : meant + Off);
            Assert.True(Enumerable.Range(0, MatchAnswers.Turns).Min(turn => arena.Average(wins => wins[turn])) >= againstTheHardest);
        });
        Assert.All(byStars.Zip(meantForTheBest), pair => Assert.InRange(pair.First.Average(), pair.Second - Off, pair.Second + Off));
        Assert.All(shares, share => Assert.InRange(share, WithoutRoad, 100));
        Assert.All(weakShares, share => Assert.InRange(share, WonByAWeakHand, 100));
        Assert.True(weaklings.Count(player => player.MostDefeats < TooManyDefeats) > Lives / 2);

        // How many of 100 duels he wins in each ten days.
        List<int> Follow(string who, Regular player, int days)
        {
            var (rider, wins) = (player.Rider, new List<int>());
            for (var (day, won, lost) = (1, 0, 0); day <= days; day++)
            {
                player.Live(Clock.Local.Date.AddDays(1));
                if (day % 10 != 0) continue;
                wins.Add((rider.ArenaWins - won) * 100 / (rider.ArenaWins - won + rider.ArenaLosses - lost));
                (won, lost) = (rider.ArenaWins, rider.ArenaLosses);
                report.AppendFormat(Columns, rider.Arena, $"{who}, day {day}", rider.Player.Level, "", $"{wins[^1]}%",
                    $"most defeats in a row {player.MostDefeats}");
            }
            return wins;
        }

        // Against each of those who take turns with somebody of so many stars: how many of 100 he wins.
        List<int> Play(string who, Archer archer, int arena, Hand hand, int stars = 0)
        {
            var riders = content.Opponents.FindAll(rider => rider.Arena == arena && rider.Stars <= stars)[^MatchAnswers.Turns..];
            var fought = riders.ConvertAll(rider => new Chapters.Tally(_ => new Duel(host, archer, rider, ++luck) { Hand = hand }, Duels));
            // Good cuffs mend a shield once. A quest asks for one that breaks at the first hit, so not everybody may wear them.
            if (arena == l_ArenaPvpReward.List.Count && hand == Hand.Middling)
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
