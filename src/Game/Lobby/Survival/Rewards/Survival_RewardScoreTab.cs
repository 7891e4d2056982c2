/*
 * Lists the rewards for places, four to a row, under the player's own rank value, or under a
 * notice while that is 0 or unknown.
 */
namespace Game.Lobby;

/// <summary>What each place of a run brings.</summary>
public sealed class Survival_RewardScoreTab : BaseTab
{
    private const int InRow = 4;

    public Label label_Count;
    public UIDraggablePanel2 scroll_View1;

    public override void Show()
    {
        base.Show();
        var best = SurvivalRewards.ProgressOf(SurviveRewardType.Rank)?.Value ?? 0;
        label_Count.Text = best > 0 ? UIHelper.GetLocalSwitchUI(UI_MESSAGE.SurvivalRewardTab1RewardCount, best)
            : UIHelper.GetLocalSwitchUI(UI_MESSAGE.SurvivalNoRun);
        // Nine rewards make rows of 4, 4 and 1.
        var groups = SurvivalPlaces.Rewards.Chunk(InRow).ToList();
        scroll_View1.Fill<SurvivalRewardListItem>(groups.Count, (row, i) => row.SetData(groups[i]));
    }
}
