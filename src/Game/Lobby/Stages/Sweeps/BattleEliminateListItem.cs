namespace Game.Lobby;

/// <summary>One run in the list of a sweep's results.</summary>
public sealed class BattleEliminateListItem : UIScrollListBase
{
    // Texts that have no name of their own.
    private const UI_MESSAGE Run = (UI_MESSAGE)253, Experience = (UI_MESSAGE)1061,
        MoreGold = (UI_MESSAGE)240, MoreExperience = (UI_MESSAGE)241, MoreItems = (UI_MESSAGE)242;

    public Label CountLabel, ExperienceLabel, BuffLabel;
    public UIDraggablePanel2 RewardList;

    public void SetItem(SweepResultInfo? info)
    {
        if (info is not { Result: var run })
        {
            EngineLog.Write(LogKind.Error, "SweepResultInfo is NULL! Check it!");
            return;
        }
        CountLabel.Text = UIHelper.GetLocalSwitchUI(Run, info.Count);
        ExperienceLabel.Text = UIHelper.GetLocalSwitchUI(Experience, run.IncreaseExperience);
        (bool IsUsed, UI_MESSAGE Text)[] buffs =
            [(run.UseExperienceBuffItem, MoreExperience), (run.UseGoldBuffItem, MoreGold), (run.UseItemBuffItem, MoreItems)];
        BuffLabel.Text = string.Join('\n', buffs.Where(buff => buff.IsUsed).Select(buff => UIHelper.GetLocalSwitchUI(buff.Text)));

        List<(int ItemId, int Count)> rewards =
        [
            .. (run.Rewards ?? []).Concat(run.DestroyedPartsRewards ?? []).Select(item => (item.ItemId, item.Count)),
            (l_SystemVariable.GetData<int>(SystemVariable.QuickClearGoldOutput), int.CreateSaturating(run.IncreaseGold)),
        ];
        RewardList.Fill<CardSlot>(rewards.Count, (slot, i) => slot.Show(rewards[i].ItemId, rewards[i].Count));
    }
}
