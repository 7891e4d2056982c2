/*
 * Shows either the player's friends or the search for riders, both as ChatFriendListItem rows.
 * Answers from the server end in ShowFriends for friends and in SearchList for candidates. The
 * friends are kept, so that their view can be drawn again without asking, and so are the open
 * requests, so that an answered one can be taken out. While the tab is enabled it listens for
 * friend news, and then renews the marks and the friends.
 */
namespace Game.Lobby;

using static UI_MESSAGE;

/// <summary>The friends in the chat window, and the search for more: by name, by suggestion, and among those who have asked.</summary>
public sealed class ChatFriendTab : BaseTab
{
    private const float RecommendRest = 30;

    /// <summary>One of them is shown.</summary>
    public SceneObject FindFriendObj, SearchFriendObj;
    public UIDraggablePanel2 FriendScroll, SearchScroll;
    public TextInput SearchFriendName, SearchName;
    public Label TipMessageLabel, ResultNumLabel;
    public SceneObject AddFriendNewMarkObj, RequestNewMarkObj;

    private List<FriendPresence> friends = [];
    private List<FriendCandidate> friendRequestList = [];
    private double restEnd;
    private AuthNotiRpcProcessor? notices;

    public override void Show()
    {
        base.Show();
        SearchFriendName.Placeholder = SearchName.Placeholder = UIHelper.GetLocalSwitchUI(ChatRiderName);
        // The cached list serves only if it is there and not marked for a refresh; otherwise the
        // server is asked.
        if (Cache.Me is { isRefreshList: false, ListFriendPresence: { } known }) ShowFriends(known);
        else RequestFriendList();
    }

    public void RequestFriendList() => FriendRpcHelper.GetFriendList(this.Then<List<FriendPresence>>(ShowFriends));

    public void GotoSearchClick()
    {
        (FindFriendObj.IsActive, SearchFriendObj.IsActive, AddFriendNewMarkObj.IsActive) = (false, true, false);
        // Clears the rows of an earlier search, and without a title both labels too.
        SearchList([], SearchScroll, null);
        CheckRequests();
    }

    public void SearchBackClick()
    {
        (FindFriendObj.IsActive, SearchFriendObj.IsActive) = (true, false);
        SetFriendListData();
    }

    /// <summary>
    /// The results take the place of the friends in the same list, but the friends field stays as
    /// it was, so an emptied name can bring them back.
    /// </summary>
    public void SearchFriend() => Search(SearchFriendName.Value, FriendScroll, null);
    public void SearchPlayer() => Search(SearchName.Value, SearchScroll, FriendResearchGruop_01);

    /// <summary>With the name, its results go, and the friends are back.</summary>
    public void OnNameChanged()
    {
        if (SearchFriendName.Value == "") SetFriendListData();
    }

    public void RecommendFriend()
    {
        if (Clock.RealNow < restEnd)
        {
            SimpleToastPopup.Tell(RefreshFrequently);
            return;
        }
        // The rest begins with the request and not with its answer: asked at second 100, the next
        // one goes out from 130 on.
        restEnd = Clock.RealNow + RecommendRest;
        FriendRpcHelper.GetFriendCandidateList(
            true, this.Then<List<FriendCandidate>>(riders => SearchList(riders, SearchScroll, FriendForm_05)));
    }

    public void FriendRequest()
    {
        RequestNewMarkObj.IsActive = false;
        FriendRpcHelper.GetFriendInviteList(0, l_SystemVariable.GetData<int>("RequestFriendsCount"),
            this.Then<List<FriendCandidate>>(asking => SearchList(friendRequestList = asking, SearchScroll, FriendForm_03)));
    }

    public void AgreeClick(FriendCandidate asking) => FriendActions.Accept(asking, () =>
    {
        // The answer may come after the page is gone, and then nothing of it may be touched.
        if (!this) return;
        Answered(asking);
        RequestFriendList();
    });

    public void DenyClick(FriendCandidate asking) =>
        FriendRpcHelper.RejectFriend(asking.Player.AccountId, asking.Player.PlayerId, this.Then(() => Answered(asking)));

    protected override void OnEnabled()
    {
        // Kept in a field so that OnDisabled leaves the same object that was joined here.
        notices = Rpc.I.authNotiRpcProcessor;
        notices?.EvtOnUINew += OnNews;
    }

    protected override void OnDisabled() => notices?.EvtOnUINew -= OnNews;

    /// <summary>Somebody has asked, or has agreed.</summary>
    private void OnNews(UINewEx news)
    {
        if (!news.isNew(EUINewBasic.Friend)) return;
        CheckRequests();
        RequestFriendList();
    }

    /// <summary>
    /// Asks for one request only, as it matters just whether there is any.
    /// </summary>
    private void CheckRequests() => FriendRpcHelper.GetFriendInviteList(
        0, 1, this.Then<List<FriendCandidate>>(first => RequestNewMarkObj.IsActive = AddFriendNewMarkObj.IsActive = first.Count > 0));

    private void Answered(FriendCandidate asking)
    {
        friendRequestList.Remove(asking);
        Cache.Me.newFriendInviteList = friendRequestList.Count > 0;
        UIManager.BaseScene!.topHud.OrNull()?.CheckNewFriend(Cache.Me.newFriendInviteList);
        SearchList(friendRequestList, SearchScroll, FriendForm_03);
    }

    private void ShowFriends(List<FriendPresence> all)
    {
        // Rows and the sorting read the profile unchecked, so incomplete entries go first. The
        // sort is stable: riders online lead, and within each group the order stays.
        var whole = all.Where(friend => friend is { Friend: not null, Profile: not null });
        friends = [.. whole.OrderByDescending(friend => friend.Profile.IsOnline)];
        if (FindFriendObj.IsActive) SetFriendListData();
    }

    private void SetFriendListData()
    {
        AddFriendNewMarkObj.IsActive = Cache.Me.newFriendInviteList;
        FriendScroll.Fill<ChatFriendListItem>(friends.Count, (row, i) => row.OnSetFriendChatItem(this, friends[i]));
    }

    private void Search(string name, UIDraggablePanel2 list, UI_MESSAGE? title) => FriendActions.Search(name.Trim(), found =>
    {
        if (this) SearchList(found, list, title);
    });

    private void SearchList(List<FriendCandidate> riders, UIDraggablePanel2 list, UI_MESSAGE? title)
    {
        // Filtered before counting, so that the number shown matches the rows.
        riders = FriendRow.Whole(riders);
        TipMessageLabel.Text = title is { } id ? UIHelper.GetLocalSwitchUI(id) : "";
        ResultNumLabel.Text = title is null ? "" : UIHelper.GetLocalSwitchUI(JustHowmuch, riders.Count);
        // The title also decides the kind of row: only under FriendForm_03 do the rows offer the
        // answers to a request.
        list.Fill<ChatFriendListItem>(riders.Count, (row, i) => row.OnSetFriendCandidateItem(this, riders[i], title == FriendForm_03));
    }
}
