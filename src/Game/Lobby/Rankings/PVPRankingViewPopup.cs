/*
 * Keeps the rows of the chosen tab in one of two lists and grows it page by page. OnSelectTab
 * replaces both lists, shows the player's own row and forces the first request; AddTo appends each
 * answer and redraws; the board then reports its last row to NotiTtoH, which asks for the next
 * page. EndRanking and HoldRequest keep the scrolling from asking in vain or twice.
 */
namespace Game.Lobby;

/// <summary>Five rankings that are fetched page by page, as the player scrolls.</summary>
public sealed class PVPRankingViewPopup : BasePopupForm
{
    /// <summary>
    /// The order must match m_RankingTab, as Chosen casts the index of the toggle that is on.
    /// </summary>
    private enum Tab { Local, Global, LastGlobal, AccureGlobal, Guild }

    public Toggle[] m_RankingTab = [];
    public RankingBoard Board;

    /// <summary>Of the tab that is chosen. An answer for lists that have been replaced is dropped.</summary>
    private List<vArenaRanking> rankinfolist = [];
    private List<vGuildRanking> guildRankinfolist = [];
    private bool EndRanking, HoldRequest;

    public override EFormType Type => EFormType.PVPRankingViewPopup;

    private static int ONCE_COUNT => Setting("RankListLoadCount", 30);
    private static int MAXLIST_COUNT => Setting("RankListLoadLimit", 999);

    private Tab Chosen => (Tab)Array.FindIndex(m_RankingTab, tab => tab.Value);
    /// <summary>
    /// The sum works as an offset because only the list of the chosen tab is ever filled; the other
    /// stays empty.
    /// </summary>
    private int RequestLastOffset => rankinfolist.Count + guildRankinfolist.Count;

    public override void Show()
    {
        base.Show();
        m_RankingTab[0].Value = true;
        Board.Clear();
        Board.HideOwn();
        // The answer itself is ignored here, as the guild's own row is made from
        // Cache.Me.GuildRankingInfo.
        if (Cache.Me.GetSelectedGuildInfo() is not { } guild) OnSelectTab();
        else GuildRpcHelper.GetGuildRankingInfo(guild.GuildId, this.ThenQuietly<vGuildRankingInfo>(_ => OnSelectTab(), OnSelectTab));
    }

    public void OnSelectTab()
    {
        rankinfolist = [];
        guildRankinfolist = [];
        EndRanking = false;
        HoldRequest = false;
        Board.Clear();
        if (Chosen == Tab.Guild) Board.ShowOwnGuild(OwnRanking.Guild);
        else Board.OwnRider().OnSetItemData(MakeMyRanking());
        RequestRanking(true);
    }

    public void RequestRanking(bool force)
    {
        if (EndRanking && !force) return;
        HoldRequest = true;
        // The last page is cut to the limit: with 30 rows a page and a limit of 999, offset 990
        // asks for only 9.
        var (tab, offset, count) = (Chosen, RequestLastOffset, Math.Min(ONCE_COUNT, MAXLIST_COUNT - RequestLastOffset));
        if (tab == Tab.Guild) GuildRpcHelper.GetGuildRankings(offset, count, false, AddTo(guildRankinfolist));
        else ArenaRpcHelper.GetRankings(
            offset, count, tab == Tab.LastGlobal, tab == Tab.AccureGlobal, tab == Tab.Local, AddTo(rankinfolist));
    }

    /// <summary>
    /// With 30 rows held, only index 29 asks for more, and not while an answer is awaited.
    /// </summary>
    public void NotiTtoH(int tailIndex)
    {
        if (!HoldRequest && tailIndex == RequestLastOffset - 1) RequestRanking(false);
    }

    private static int Setting(string name, int usual) => l_SystemVariable.GetData<int>(name) is > 0 and var set ? set : usual;

    private vArenaRanking MakeMyRanking() => (Chosen, OwnRanking.Places) switch
    {
        (Tab.Global, var places) => OwnRanking.Rider(places.GlobalRanking),
        (Tab.LastGlobal, var places) => OwnRanking.Rider(places.GlobalPrevRanking, places.ArenaPrevPoint),
        (Tab.AccureGlobal, var places) => OwnRanking.Rider(places.GlobalAccureRanking, places.ArenaAccurePoint),
        (_, var places) => OwnRanking.Rider(places.LocalRanking),
    };

    /// <summary>
    /// The list that was current at the time of the request identifies it. A late answer returns
    /// before it touches HoldRequest, so the request of the new tab stays protected. After a
    /// failure the hold is released, and reaching the last row can ask again.
    /// </summary>
    private Action<List<T>?, Exception?> AddTo<T>(List<T> held) => (page, failure) =>
    {
        if (!this || !(ReferenceEquals(held, rankinfolist) || ReferenceEquals(held, guildRankinfolist))) return;
        if (failure is not null) RpcExceptionHandling.ShowCommonPopup(failure);
        else
        {
            var isFirst = held.Count == 0;
            held.AddRange(page ?? []);
            // A page shorter than asked for does not end the ranking; only an empty or missing
            // page, or the limit, does.
            EndRanking = page is not { Count: > 0 } || held.Count >= MAXLIST_COUNT;
            // The first page sets up the rows and the scroll callback. Later pages need only the
            // new count, as the rows read from the same list.
            if (isFirst) RefreshList();
            else (Chosen == Tab.Guild ? Board.RankingGuildScroll : Board.RankingScroll).Refill(held.Count);
        }
        HoldRequest = false;
    };

    private void RefreshList()
    {
        if (Chosen == Tab.Guild) Board.ShowGuilds(guildRankinfolist, NotiTtoH);
        else Board.ShowRiders(rankinfolist.Count, (row, i) => row.OnSetItemData(rankinfolist[i]), NotiTtoH);
    }
}
