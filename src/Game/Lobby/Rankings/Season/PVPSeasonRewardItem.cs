namespace Game.Lobby;

/// <summary>Up to four steps of a line of rewards, side by side.</summary>
public sealed class PVPSeasonRewardItem : UIScrollListBase
{
    private const int StepsInRow = 4;
    /// <summary>Of l_NationalRankReward.RewardType; the other steps are shares of a hundred.</summary>
    private const int ForPlace = 1;

    public SceneObject[] ItemCardObjs = [];

    public static void Fill<T>(UIDraggablePanel2 list, IEnumerable<T> steps, Action<PVPSeasonRewardItem, T[]> fill)
    {
        var groups = steps.Chunk(StepsInRow).ToList();
        list.Fill<PVPSeasonRewardItem>(groups.Count, (row, i) => fill(row, groups[i]));
    }

    public void OnSetItemData(IReadOnlyList<vv_ArenaAchievement> steps) => Show(steps, (step, slot) =>
    {
        if (l_ArenaSeasonReward.Find(step.AchievementId) is not { } row) return "";
        slot.Show(row.RewardItemId, row.RewardItemCount).OrNull()?.MultiCheckActive(step.IsReward);
        return LocalSwitch.GetArenaSeasonRewardMessage(row.Id).Desc;
    });

    public void OnSetItemData(IReadOnlyList<l_NationalRankReward> steps) => Show(steps, (step, slot) =>
    {
        slot.Show(step.RewardItemId, step.RewardItemCount);
        var caption = step.RewardType == ForPlace ? UI_MESSAGE.PVPBattleReadyFormTab_11 : UI_MESSAGE.JustPercent;
        return UIHelper.GetLocalSwitchUI(caption, step.Desc);
    });

    public void OnSetItemData(IReadOnlyList<l_ArenaRankReward> steps) =>
        Show(steps, (step, _) => LocalSwitch.GetArenaRankRewardMessage(step.Id).Desc);

    /// <param name="fill">Puts the card of a step in, and answers its caption.</param>
    private void Show<T>(IReadOnlyList<T> steps, Func<T, CardSlot, string> fill)
    {
        foreach (var (i, tile) in ItemCardObjs.Index())
        {
            tile.IsActive = i < steps.Count;
            if (i >= steps.Count) continue;
            var slot = tile.Below<CardSlot>()!;
            slot.Clear();
            BaseForm.GetChildObj(tile, "TopLabel")!.Require<Label>().Text = fill(steps[i], slot);
        }
    }
}
