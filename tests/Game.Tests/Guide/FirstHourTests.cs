using Game.Tests.Balance;

namespace Game.Tests.Guide;

/// <summary>His way stands in artifacts/first-hour-bow-1.txt, or the like. SEEDS="2 3" takes other ways than the usual one.</summary>
public sealed class FirstHourTests : IClassFixture<ContentTables>
{
    /// <summary>Of one stage for one quest, and in the arena for the first four quests there: most ways take two or three.</summary>
    private const int MostWins = 2, MostDuels = 4;
    private static readonly string[] firstDuels = ["duel for quest 105", "duel for quest 106", "duel for quest 120", "duel for quest 107"];

    public static IEnumerable<TheoryDataRow<string, int>> Ways =>
        from seed in (Environment.GetEnvironmentVariable("SEEDS") ?? "1").Split(' ', StringSplitOptions.RemoveEmptyEntries)
        from weapon in new[] { "bow", "crossbow" }
        select new TheoryDataRow<string, int>(weapon, int.Parse(seed));

    [Theory, MemberData(nameof(Ways))]
    public void A_weak_player_comes_to_the_last_quest(string weapon, int seed)
    {
        var evening = new Evening(weapon, seed);
        try
        {
            while (!StaticState.Apart(Play)) { }
        }
        finally
        {
            File.WriteAllLines(Path.Combine(ContentTables.Artifacts, $"first-hour-{weapon}-{seed}.txt"), evening.Report);
        }
        // Who has won in the arena before he was led there is spared the one on chests.
        TutorialCode[] all = [TutorialCode.Skill, TutorialCode.Arena, TutorialCode.Enchant, TutorialCode.Exchange, TutorialCode.Evolve];
        Assert.Equal(all, evening.Lessons.Order().Where(lesson => lesson != TutorialCode.ArenaBox));
        Assert.DoesNotContain(evening.Wins, wins => wins.Value > MostWins);
        Assert.InRange(evening.Fights.Count(fight => firstDuels.Any(fight.StartsWith)), 0, MostDuels);
        // He rides out with what he has learnt on.
        Assert.Equal(weapon == "crossbow", evening.Fights[0].Contains("Crossbow"));

        bool Play()
        {
            using var player = new WeakPlayer(evening);
            return player.Play();
        }
    }
}
