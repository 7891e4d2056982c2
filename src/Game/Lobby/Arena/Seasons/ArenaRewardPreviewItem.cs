namespace Game.Lobby;

/// <summary>One rank or group of places, with what it earns at the end of a season.</summary>
public sealed class ArenaRewardPreviewItem : UIScrollListBase
{
    public Picture ArenaIcon;
    public Label ArenaLevelLabel, ArenaNameLabel, RewardDescLabel;
    public CardSlot[] PreviewItems = [];

    public void SetArenaRewardData(l_ArenaRankReward reward)
    {
        var rank = reward.RewardType == SeasonRewards.ForRank ? reward.RewardValue : ArenaShowUtil.TopRank;
        ArenaShowUtil.SetArenaIcon(rank, 0, ArenaIcon, ArenaLevelLabel, ArenaNameLabel);
        if (reward.RewardType == SeasonRewards.ForPlace && NameOfPlaces(reward.RewardValue) is { } places)
            ArenaNameLabel.Text = UIHelper.GetLocalSwitchUI(places);
        RewardDescLabel.Text = LocalSwitch.GetArenaRankRewardMessage(reward.Id).Desc;

        var entries = RewardText.List(reward.RewardItem);
        foreach (var (i, slot) in PreviewItems.Index())
        {
            slot.Owner.IsActive = i < entries.Count;
            if (i < entries.Count) slot.Show(entries[i].Item.Id, entries[i].Count);
        }
    }

    private static UI_MESSAGE? NameOfPlaces(int last) => last switch
    {
        1 => UI_MESSAGE.SeasonFirstPlace,
        5 => UI_MESSAGE.SeasonTopFive,
        10 => UI_MESSAGE.SeasonTopTen,
        _ => null,
    };
}
