/*
 * Draws what the cache holds at once, then asks the server and draws again. Show runs UpdateData
 * and then Refresh, whose answer reaches FetchList with the cached state, or with null after a
 * failure. The list ranked gives each friend his place, while FriendList holds the same friends in
 * the chosen order and feeds the rows by index. So Sort must run after ranked changes and before
 * the rows are drawn.
 */
namespace Game.Lobby;

using static UI_MESSAGE;

/// <summary>The friends, with how many more he may have and how many gifts he may still send today.</summary>
public sealed class FriendListTab : BaseTab
{
    public UIDraggablePanel2 Friends;
    public Label SortLabel, FriendNumLabel, GiftNumLabel;

    private SORT_TYPE order;
    /// <summary>From the highest arena rank down; a friend's place is his rank among them.</summary>
    private List<FriendPresence> ranked = [];
    private List<FriendPresence> FriendList = [];

    public enum SORT_TYPE { Sort_Ranking, Sort_LoginUp, Sort_LoginDown }

    private static UserCache Me => Cache.Me;

    /// <summary>What is known stands at once, but who is online changes all the time.</summary>
    public override void Show()
    {
        base.Show();
        ShowCounters(Me.FriendState);
        ranked = Me.isRefreshList ? [] : Ranked();
        UpdateData();
        // Can only switch the sign off: while the cached list is due for a refresh, an empty list
        // does not yet mean that he has no friends.
        Friends.Empty!.IsActive &= !Me.isRefreshList;
        Refresh();
    }

    public override void UpdateData()
    {
        Sort();
        // The place comes from ranked, not from the row, so the third by arena rank still shows 3
        // when logins order the list.
        Friends.Fill<Friend_ListItem>(FriendList.Count, (row, i) => row.Show(this, FriendList[i], ranked.IndexOf(FriendList[i]) + 1));
    }

    /// <summary>Asks the server, and stays where the player has scrolled to.</summary>
    public void Refresh() => FriendRpcHelper.GetFriendState(this.Then(() => FetchList(Me.FriendState), failed: () => FetchList(null)));

    public void SortFriendClick()
    {
        // Steps by the enum's own order and wraps after the last, so a new sort type must stand
        // before Sort_LoginDown.
        order = order == SORT_TYPE.Sort_LoginDown ? SORT_TYPE.Sort_Ranking : order + 1;
        UpdateData();
    }

    public void SendGift(vv_Friend friend) => FriendActions.SendGift(friend.FriendAccountId, friend.FriendPlayerId, () =>
    {
        friend.SendGiftDate = UIHelper.GetNowServerTime();
        // The tab may be gone when the answer comes; the friend's gift date is set even then.
        if (this) Refresh();
    });

    public void SendAllGift()
    {
        // Kept to compare with the count after the call: 3 before and 3 after means that no gift
        // was due.
        var before = Me.FriendState?.SendGiftCount;
        FriendRpcHelper.SendAllGift(this.Then(() =>
        {
            SimpleToastPopup.Tell(Me.FriendState?.SendGiftCount == before ? FriendsNoGiftDue : PayCompleted);
            Refresh();
        }));
    }

    public void RemoveFriend(vv_Friend friend) =>
        FriendRpcHelper.DimissFriends(friend.FriendAccountId, friend.FriendPlayerId, this.Then(Refresh));

    public void DetailInfoViewClick(vv_Friend friend) => FriendForm.ShowDetailInfo(friend.FriendAccountId, friend.FriendPlayerId);

    private static string Text(UI_MESSAGE id) => LocalSwitch.GetLocalUIString(id);

    /// <summary>
    /// Drops friends without Friend or Profile, because the sorts and rows read both unchecked.
    /// </summary>
    private static List<FriendPresence> Ranked() =>
    [
        .. from friend in Me.ListFriendPresence ?? []
           where friend is { Friend: not null, Profile: not null }
           orderby friend.Profile.ArenaRank descending
           select friend,
    ];

    private void FetchList(vt_FriendState? state)
    {
        ShowCounters(state);
        ((FriendForm)parentForm!).RefreshFriendList(() =>
        {
            ranked = Ranked();
            Sort();
            Friends.Refill(FriendList.Count);
        });
    }

    /// <summary>
    /// By rank, FriendList is the very same list as ranked, not a copy, so neither may be changed
    /// in place.
    /// </summary>
    private void Sort() => (FriendList, SortLabel.Text) = order switch
    {
        SORT_TYPE.Sort_LoginUp =>
            (ranked.OrderByDescending(friend => friend.Profile.LastLoginDt).ToList(), $"{Text(LastLoginDate)} {Text(SortUp)}"),
        SORT_TYPE.Sort_LoginDown =>
            (ranked.OrderBy(friend => friend.Profile.LastLoginDt).ToList(), $"{Text(LastLoginDate)} {Text(SortDown)}"),
        _ => (ranked, Text(FriendRanking_Filter)),
    };

    /// <summary>
    /// Gifts are shown as those left: a limit of 20 with 5 sent gives 15/20.
    /// </summary>
    private void ShowCounters(vt_FriendState? state)
    {
        var gifts = UIHelper.GetSystemVariable(SystemVariable.GiftsForFriendsLimit);
        FriendNumLabel.Text = state is null ? "0/0" : $"{state.FriendCount}/{UIHelper.GetSystemVariable(SystemVariable.FriendMaxCount)}";
        GiftNumLabel.Text = state is null ? "0/0" : $"{gifts - state.SendGiftCount}/{gifts}";
    }
}
