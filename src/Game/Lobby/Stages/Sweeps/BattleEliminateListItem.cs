/*
 * Fills one row from a sweep run: its number, the experience, the buffs that were used and a card
 * for each reward.
 */
namespace Game.Lobby;

/// <summary>One run in the list of a sweep's results.</summary>
public sealed class BattleEliminateListItem : UIScrollListBase
{
    public Label CountLabel, ExperienceLabel, BuffLabel;
    public UIDraggablePanel2 RewardList;

    public void SetItem(SweepResultInfo? info)
    {
        // Only a null info stops here, since var also matches a null Result; the row then keeps
        // what it showed before.
        if (info is not { Result: var run })
        {
            EngineLog.Write(LogKind.Error, "SweepResultInfo is NULL! Check it!");
            return;
        }
        CountLabel.Text = UIHelper.GetLocalSwitchUI(UI_MESSAGE.TimesCount, info.Count);
        ExperienceLabel.Text = UIHelper.GetLocalSwitchUI(UI_MESSAGE.SweepExperience, run.IncreaseExperience);
        (bool IsUsed, UI_MESSAGE Text)[] buffs =
        [
            (run.UseExperienceBuffItem, UI_MESSAGE.SweepMoreExperience),
            (run.UseGoldBuffItem, UI_MESSAGE.SweepMoreGold),
            (run.UseItemBuffItem, UI_MESSAGE.SweepMoreItems),
        ];
        // Each used buff gets its own line, in the order of the array; with none used the text is
        // empty.
        BuffLabel.Text = string.Join('\n', buffs.Where(buff => buff.IsUsed).Select(buff => UIHelper.GetLocalSwitchUI(buff.Text)));

        // A missing reward list counts as empty. Gold comes last and is there even at 0, with an
        // amount too large for an int held at int.MaxValue.
        List<(int ItemId, int Count)> rewards =
        [
            .. (run.Rewards ?? []).Concat(run.DestroyedPartsRewards ?? []).Select(item => (item.ItemId, item.Count)),
            (l_SystemVariable.GetData<int>(SystemVariable.QuickClearGoldOutput), int.CreateSaturating(run.IncreaseGold)),
        ];
        RewardList.Fill<CardSlot>(rewards.Count, (slot, i) => slot.Show(rewards[i].ItemId, rewards[i].Count));
    }
}
