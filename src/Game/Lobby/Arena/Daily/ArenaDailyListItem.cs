namespace Game.Lobby;

/// <summary>One arena's rewards of a day. They are taken in the order of the battles that they need.</summary>
public sealed class ArenaDailyListItem : UIScrollListBase
{
    public Label ArenaNameLabel, ArenaNumLabel;
    public Picture Emblem;
    public ArenaDailySlot[] Slots = [];

    private List<l_ArenaDailyReward> Rewards = [];
    private vEnterArena ArenaInfo = new();

    private List<int> DailyRewardReceivedIds => ArenaInfo.DailyRewardReceivedIds ??= [];

    public void SetData(IEnumerable<l_ArenaDailyReward> rewards, vEnterArena standing)
    {
        (Rewards, ArenaInfo) = ([.. rewards.OrderBy(row => row.NeedJoinCount)], standing);
        var arena = Rewards[0].Arena;
        ArenaNameLabel.Text = ArenaShowUtil.NameOfArena(arena);
        ArenaNumLabel.Text = UIHelper.GetLocalSwitchUI(UI_MESSAGE.ArenaRowNumber, arena);
        ArenaShowUtil.ShowEmblem(Emblem, ArenaRanks.FirstOf(arena));
        this.Require<Engine.Stack>().Picture = arena == ArenaRanks.ArenaOf(standing.ArenaRank) ? "row_on" : "row";
        RefreshRewardData();
    }

    public void OnReceiveReward(int slot)
    {
        // The row may show another arena by the time of the answer.
        var (reward, received) = (Rewards[slot], DailyRewardReceivedIds);
        ArenaRpcHelper.RequestDailyReward(reward.Id, (_, failure) =>
        {
            if (failure is not null)
            {
                RpcExceptionHandling.ShowCommonPopup(failure);
                return;
            }
            received.Add(reward.Id);
            if (this) RefreshRewardData();
            RewardToast.Show([new(reward.RewardItemId, reward.RewardItemCount)], isMailed: _ => true);
            CharacterRpcHelper.GetUINewEx();
        });
    }

    private void RefreshRewardData()
    {
        var next = Rewards.Find(IsDue);
        foreach (var (i, slot) in Slots.Index())
        {
            slot.Owner.IsActive = i < Rewards.Count;
            if (i < Rewards.Count) slot.Show(Rewards[i], DailyRewardReceivedIds.Contains(Rewards[i].Id), Rewards[i] == next);
        }
    }

    /// <summary>Who has risen to this arena today does not get again what the same battles paid in the one before.</summary>
    private bool IsDue(l_ArenaDailyReward reward) =>
        reward.DayOfWeek == ArenaDailyPopup.Today && reward.Arena == ArenaRanks.ArenaOf(ArenaInfo.ArenaRank)
        && reward.NeedJoinCount <= ArenaInfo.DailyTotalCount
        && !DailyRewardReceivedIds.Exists(id => l_ArenaDailyReward.Find(id)?.NeedJoinCount >= reward.NeedJoinCount);
}
