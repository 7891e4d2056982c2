using System.Text;
using Game.Tests.Battle;

namespace Game.Tests.Balance;

/// <summary>
/// Players of all hands on the whole road, with what they find, earn and buy. Artifacts/road-*.txt has for each stage how many of 100 first
/// fights they win, the seconds, the health that is left, and how often they tried: tune the curve by that. HANDS=all sends all twelve.
/// </summary>
public sealed class HandTests : WholeContent
{
    private const int Samples = 24, MostTries = 6;

    private static readonly Hand[] hands = [Hand.Weak, Hand.Middling, Hand.Good];

    public static TheoryData<string, string, BodyType> Riders
    {
        get
        {
            var all = from hand in hands
                      from weapon in new[] { "bow", "crossbow" }
                      from body in new[] { BodyType.Normal, BodyType.Small }
                      select (hand.Name, weapon, body);
            var isWhole = Environment.GetEnvironmentVariable("HANDS") == "all";
            return [.. isWhole ? all : [("weak", "bow", BodyType.Small), ("middling", "crossbow", BodyType.Normal)]];
        }
    }

    [Theory, MemberData(nameof(Riders))]
    public void The_road_is_no_wall_for_a_weak_hand_and_no_stroll(string hand, string weapon, BodyType body)
    {
        PlayerEntry.SignIn();
        var lobby = Rpc.I.LobbyOfflineProxy!;
        lobby.Change(() => lobby.Answers<AuthAnswers>().CreatePlayer(body, "Maren"));
        PlayerEntry.SignIn(account: lobby.Me);

        var (player, seed) = (new Campaigner(Host, weapon == "crossbow", Array.Find(hands, known => known.Name == hand)), 10_000u);
        var (report, wins, unhurt) = (new StringBuilder(), new List<int>(), new List<double>());
        foreach (var stage in l_Stage.List.Where(stage => stage.ChapterId > 0))
        {
            Campaigner.Collect();
            player.Shop();
            if (stage.Id % PVEDataHelper.StagesOfChapter == 1)
            {
                var (level, held) = (Cache.Me.SelectedPlayer!.Level, Campaigner.Weapon);
                report.Append($"\n{stage.Id,2} level {level,2}, weapon {held.Rank}+{held.Elv,-2}");
            }

            // Fights of one seed go alike in all stages: with seeds in common, a lucky hand would find the whole road easy.
            var from = (uint)(stage.Id * Samples);
            var first = new Chapters.Tally(seed => player.Try(stage, from + seed), Samples);
            wins.Add(first.Wins);
            unhurt.Add(first.All.Average(fight => fight.HealthLeft));
            var tries = 1;
            while (!player.Fight(stage, seed++).IsWon && tries <= MostTries)
            {
                tries++;
                Campaigner.Collect();
                player.Shop();
            }
            report.Append($" | {first.Wins,3}% {first.Seconds,3:0} s {unhurt[^1],3:0}% x{tries}");
            File.WriteAllText(Path.Combine(ContentTables.Artifacts, $"road-{hand}-{weapon}-{body}.txt"), $"{report}");
            Assert.True(tries <= MostTries, $"{report}");
        }

        Assert.All(wins, share => Assert.InRange(share, hand == "weak" ? 10 : 75, 100));
        if (hand == "weak") Assert.All(wins.Chunk(PVEDataHelper.StagesOfChapter), chapter => Assert.Contains(chapter, share => share < 100));
        // From the third chapter on, its riders and animals are felt.
        if (hand == "middling")
            Assert.All(unhurt.Chunk(PVEDataHelper.StagesOfChapter).Skip(2), chapter => Assert.InRange(chapter.Take(8).Average(), 50, 90));
    }
}
