namespace Game.Lobby;

/// <summary>The player's friends, those who ask to be, and others to ask: suggested, or found by their name.</summary>
public sealed class FriendForm : BaseTabForm
{
    public const int ListTab = 0, RequestTab = 1, SuggestTab = 2;

    public TextInput SearchInput;
    /// <summary>Stands in place of the pages until a tab is pressed.</summary>
    public SceneObject SearchArea;
    public Label SearchTitle;
    public UIDraggablePanel2 SearchList;
    public SceneObject NewInviteListSpr;
    /// <summary>One of them is shown.</summary>
    public SceneObject Online, Offline;

    private List<FriendCandidate> found = [];
    private AuthNotiRpcProcessor? notices;

    public override EFormType Type => EFormType.FriendForm;
    public override E_STYLE Style => E_STYLE.POPUP;
    public bool isSearch => SearchArea.IsActive;

    private BaseTab? curBaseTab => TabControls.ElementAtOrDefault(ShownTab);

    public override void Show()
    {
        base.Show();
        (Online.IsActive, Offline.IsActive) = (!NetworkNevlinController.IsOffline, NetworkNevlinController.IsOffline);
        (SearchInput.Value, SearchInput.Placeholder) = ("", LocalSwitch.GetLocalUIString(UI_MESSAGE.FriendsSearchHint));
        CheckRequests();
        QuestHelper.ShowQuestIndicator(Owner);
    }

    /// <summary>The tab that was on leads back from a search, too.</summary>
    public void OnTab(int index)
    {
        if (isSearch && index == ShownTab) curBaseTab.OrNull()?.Show();
        SearchArea.IsActive = false;
        SelectTab(index);
    }

    public override void OnSelect() => SearchArea.IsActive = false;

    public override void OnClose()
    {
        Cache.Me.newFriendInviteList = NewInviteListSpr.IsActive;
        if (rootMain) rootMain.topHud.OrNull()?.CheckNewFriend(NewInviteListSpr.IsActive);
        notices?.EvtOnUINew -= OnNews;
        base.OnClose();
    }

    public void SearchFriend()
    {
        var name = SearchInput.Value.Trim();
        FriendActions.Search(name, riders =>
        {
            if (!this) return;
            found = FriendRow.Whole(riders);
            foreach (var page in TabControls) page.OrNull()?.Hide();
            foreach (var tab in toggles) tab.Value = false;
            SearchTitle.Text = UIHelper.GetLocalSwitchUI(UI_MESSAGE.FriendSearchLabel, ForeignText.Line(name), found.Count);
            SearchArea.IsActive = true;
            SearchList.Fill<Friend_SuggestItem>(found.Count, (row, i) => row.Show(found[i], ApplyFriendCandidateClick));
        });
    }

    public void ApplyFriendCandidateClick(FriendCandidate candidate)
    {
        var player = candidate.Player;
        FriendActions.Propose(player.AccountId, player.PlayerId, player.PlayerName, () => Settle(candidate), RefreshPage);
    }

    public void AgreeClick(FriendCandidate candidate) => FriendActions.Accept(candidate, () => Settle(candidate), RefreshPage);

    public void RefreshFriendList(Action? action = null) =>
        FriendRpcHelper.GetFriendList(this.Then<List<FriendPresence>>(_ => action?.Invoke()));

    public static void ShowDetailInfo(long accountId, long playerId) => CharDetailInfo.Open(playerId, isBot: playerId < 0);

    protected override void OnCreated()
    {
        notices = Rpc.I.authNotiRpcProcessor;
        notices?.EvtOnUINew += OnNews;
    }

    protected override void OnDestroyed() => notices?.EvtOnUINew -= OnNews;

    /// <summary>Somebody has asked, or has agreed.</summary>
    private void OnNews(UINewEx news)
    {
        if (!news.isNew(EUINewBasic.Friend)) return;
        if (curBaseTab is FriendListTab { IsShow: true } list) list.Refresh();
        if (curBaseTab is FriendRequestTab { IsShow: true } requests) requests.UpdateData();
        else CheckRequests();
    }

    private void CheckRequests() =>
        FriendRpcHelper.GetFriendInviteList(0, 1, this.Then<List<FriendCandidate>>(first => NewInviteListSpr.IsActive = first.Count > 0));

    private void RefreshPage()
    {
        if (this && !isSearch) UpdateData();
    }

    /// <summary>Nothing is left to do about this rider: he leaves the list that shows him.</summary>
    private void Settle(FriendCandidate candidate)
    {
        RefreshFriendList();
        if (!this) return;
        if (isSearch)
        {
            found.RemoveAll(rider => rider.Player.PlayerId == candidate.Player.PlayerId);
            SearchList.Refill(found.Count);
        }
        if (curBaseTab is FriendSuggestTab { IsShow: true } suggestions) suggestions.Strike(candidate);
        if (curBaseTab is FriendRequestTab { IsShow: true } requests) requests.Strike(candidate);
        else CheckRequests();
    }
}
