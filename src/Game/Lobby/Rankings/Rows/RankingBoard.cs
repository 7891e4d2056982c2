namespace Game.Lobby;

/// <summary>The page of a ranking: the player's own row above a list of riders or of guilds, or else why there is none.</summary>
public sealed class RankingBoard : Component
{
    public SceneObject MyRankPositionObj, GuildEmptyObj, Riders, Guilds, ListOffObj, NeedsServer;
    public PVPRankingListItem myRankingItem;
    public GuildRankingListItem_Big myGuildRankingItem;
    public UIDraggablePanel2 RankingScroll, RankingGuildScroll;

    /// <summary>Neither rows nor a reason, while an answer is awaited.</summary>
    public void Clear()
    {
        RankingScroll.RemoveAll();
        RankingGuildScroll.RemoveAll();
        Riders.IsActive = Guilds.IsActive = ListOffObj.IsActive = NeedsServer.IsActive = false;
    }

    /// <summary>The row to fill, now in view.</summary>
    public PVPRankingListItem OwnRider()
    {
        ShowOwn(myRankingItem.Owner);
        return myRankingItem;
    }

    public void ShowOwnGuild(vGuildRanking? entry)
    {
        ShowOwn(entry is null ? GuildEmptyObj : myGuildRankingItem.Owner);
        myGuildRankingItem.OnSetItemData(entry);
    }

    public void HideOwn() => ShowOwn(null);

    /// <param name="reached">Told the last entry that has a row, as the list scrolls on.</param>
    public void ShowRiders(int count, Action<PVPRankingListItem, int> fill, Action<int>? reached = null) =>
        Show(Riders, RankingScroll, count, fill, reached);

    /// <inheritdoc cref="ShowRiders"/>
    public void ShowGuilds(List<vGuildRanking> guilds, Action<int>? reached = null) =>
        Show<GuildRankingListItem_Big>(Guilds, RankingGuildScroll, guilds.Count, (row, i) => row.OnSetItemData(guilds[i]), reached);

    private void Show<TRow>(SceneObject frame, UIDraggablePanel2 list, int count, Action<TRow, int> fill, Action<int>? reached)
        where TRow : class
    {
        Clear();
        (count > 0 ? frame : NetworkNevlinController.IsOffline ? NeedsServer : ListOffObj).IsActive = true;
        if (count == 0) return;
        list.Init(count, (item, i) => fill(item.Target.Require<TRow>(), i), null, tail => reached?.Invoke(tail));
        list.ResetPosition();
    }

    private void ShowOwn(SceneObject? shown)
    {
        MyRankPositionObj.IsActive = shown != null && !NetworkNevlinController.IsOffline;
        foreach (var row in new[] { myRankingItem.Owner, myGuildRankingItem.Owner, GuildEmptyObj }) row.IsActive = row == shown;
    }
}
