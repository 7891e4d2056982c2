using System.Text;
using Game.Tests.Battle;

namespace Game.Tests.Balance;

/// <summary>A new account's way through all chapters. The results go to artifacts/campaign-*.txt: tune the rows by them.</summary>
public sealed class CampaignTests : WholeContent
{
    private const int MostRepeats = 3;
    private const string Columns = "{0,5} {1,5}  {2,-22} {3,11} {4,13} {5,6} {6,7} {7,5}  {8}\n";

    [Theory]
    [InlineData("bow")]
    [InlineData("crossbow")]
    public void A_player_who_uses_what_he_is_given_wins_all_stages(string weapon)
    {
        PlayerEntry.SignIn();
        var (player, seed) = (new Campaigner(Host, weapon == "crossbow"), 1000u);
        var report = new StringBuilder().AppendFormat(
            Columns, "stage", "level", "weapon", "damage/adv.", "toughness/adv.", "gold", "arrows", "stars", "fights");
        var stages = l_Stage.List.FindAll(stage => stage.ChapterId > 0);
        foreach (var stage in stages)
        {
            player.GetReady();
            var (me, held, status) = (Cache.Me.SelectedPlayer!, Campaigner.Weapon, Cache.Me.PlayerStatus);
            Assert.Equal(weapon == "crossbow", Campaigner.IsCrossbow(held));
            object[] before =
            [
                stage.Id, me.Level, $"{held.Item.SubCategory} {held.Rank} +{held.Elv}",
                $"{UIHelper.getDPS(held, status):0}/{stage.RecommandAtt}",
                $"{UIHelper.getViabilityNum(status):0}/{stage.RecommandHp}", me.Gold, me.GoldenArrow,
            ];
            List<(bool IsWon, double Seconds, int Stars, int HealthLeft)> fights = [];
            while (fights.Count <= MostRepeats && fights is not [.., { IsWon: true }]) fights.Add(player.Fight(stage, seed++));
            var told = string.Join(", ", fights.Select(fight => $"{(fight.IsWon ? "won" : "lost")} {fight.Seconds:0} s"));
            report.AppendFormat(Columns, [.. before, fights[^1].Stars, told]);
            if (!fights[^1].IsWon) break;
        }
        File.WriteAllText(Path.Combine(ContentTables.Artifacts, $"campaign-{weapon}.txt"), report.ToString());
        player.GetReady();
        Assert.True(PVEDataHelper.LastClearedStage == stages[^1].Id, report.ToString());
    }
}
