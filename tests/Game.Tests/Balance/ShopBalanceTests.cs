using System.Text;
using Game.Tests.Battle;

namespace Game.Tests.Balance;

/// <summary>The shop's prices against what a first day pays. The results go to artifacts/saving.txt: tune the rows by them.</summary>
public sealed class ShopBalanceTests : WholeContent
{
    private const string Columns = "{0,5} {1,6} {2,5} {3,6}  {4,-24} {5}\n";
    private const int MostRepeats = 3, BestRank = 5;

    /// <summary>
    /// Stages in a row without a purchase, or a find in its place: Heroic and Legendary pieces are for whoever saves through half a chapter
    /// or more.
    /// </summary>
    private static int LongestWait(int chapter) => chapter < 3 ? 4 : 12;

    [Fact]
    public void A_player_who_saves_for_gear_finds_some_before_each_stage_and_never_waits_long()
    {
        PlayerEntry.SignIn();
        var (player, seed) = (new Campaigner(Host, false), 1000u);
        var report = new StringBuilder().AppendFormat(Columns, "stage", "gold", "bars", "wanted", "saves for", "bought");
        var (waited, isContent, goal) = (0, true, "");
        foreach (var stage in l_Stage.List.Where(stage => stage.ChapterId > 0))
        {
            player.GetReady(savesGold: true);
            Campaigner.Collect();
            player.GetReady(savesGold: true);
            var (gold, bought) = (Cache.Me.SelectedPlayer!.Gold, new List<string>());
            var hasTheBest = Campaigner.Worn.TrueForAll(worn => worn.Rank == BestRank || worn.Item.MainCategory == ItemMainCategory.Vehicle);
            isContent &= Campaigner.Wanted().Count > 0 || hasTheBest;
            while (Campaigner.Wanted() is [var next, ..] && next.MoneyAmount <= Cache.Me.SelectedPlayer!.Gold)
            {
                Campaigner.Buy(next.ProductId);
                bought.Add(next.ProductName);
                player.GetReady(savesGold: true);
            }
            var before = goal;
            goal = Campaigner.Wanted() is [var first, ..] ? $"{first.ProductName} {first.MoneyAmount}" : "";
            waited = goal != before || hasTheBest ? 0 : waited + 1;
            isContent &= waited <= LongestWait(stage.ChapterId);
            report.AppendFormat(Columns, stage.Id, gold, Cache.Me.TotalCash, Campaigner.Wanted().Count, goal, string.Join(", ", bought));
            var fights = Enumerable.Range(0, 1 + MostRepeats).Select(_ => player.Fight(stage, seed++));
            Assert.True(fights.Any(fight => fight.IsWon), $"{report}");
        }
        File.WriteAllText(Path.Combine(ContentTables.Artifacts, "saving.txt"), report.ToString());
        Assert.True(isContent, $"{report}");
    }
}
