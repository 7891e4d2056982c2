/*
 * Asks the server about friends, invitations, gifts and blocked players, and keeps part of the
 * answers in Cache.Me. Lists and details are mostly fetched with Plain, while the name search and
 * the calls that change something use WithView, which covers the screen until the answer is there.
 * The cache is written before the callback, so a callback may read it. Proposing, accepting and
 * rejecting write nothing to it.
 */
namespace Game.Net;

using static LobbyRequest;

/// <summary>Finding, making and keeping friends.</summary>
public static class FriendRpcHelper
{
    private static FriendRpc.Client Client => Rpc.I.FriendRpc;
    private static UserCache Me => Cache.Me;
    /// <summary>
    /// The length asked for in GetFriendList, which starts at 0 and so needs no second page.
    /// </summary>
    private static int MostFriends => l_SystemVariable.GetData<int>(SystemVariable.FriendMaxCount);

    /// <summary>
    /// The callback gets no state of its own; it reads Me.FriendState, which is set by then.
    /// </summary>
    public static void GetFriendState(Action<Exception?>? callback = null) =>
        Plain.Fetch<vt_FriendState>(end => Client.GetFriendState(end), callback, state => Me.FriendState = state);

    public static void GetFriendList(Action<List<FriendPresence>?, Exception?>? callback = null) =>
        Plain.Send(end => Client.GetFriendList(0, MostFriends, end), callback, friends =>
        {
            Me.ListFriendPresence = friends;
            // OfType leaves out a presence whose Friend is null, so this list can be shorter than
            // ListFriendPresence: three presences, one of them without a friend, give two entries
            // here. An index into one list does not fit the other.
            Me.ListFriend = [.. friends.Select(presence => presence.Friend).OfType<vv_Friend>()];
        });

    public static void GetFriendCandidateList(bool domesticSearch, Action<List<FriendCandidate>?, Exception?>? callback = null) =>
        Plain.Send(end => Client.GetFriendCandidateList(domesticSearch, end), callback);

    public static void GetFriendCandidate(string friendName, Action<List<FriendCandidate>?, Exception?>? callback = null) =>
        WithView.Send(end => Client.SearchFriendCandidateList(friendName, end), callback);

    /// <summary>The mark "new" goes at once, and comes back only with an invitation.</summary>
    public static void GetFriendInviteList(int offset, int count, Action<List<FriendCandidate>?, Exception?>? callback = null)
    {
        // Has to come before the sending: a lobby inside the program answers before Send returns,
        // and clearing afterwards would wipe out the mark just set.
        Me.newFriendInviteList = false;
        Plain.Send(end => Client.GetFriendInviteList(offset, count, end), callback, asking => Me.newFriendInviteList = asking.Count > 0);
    }

    public static void GetFriendInfoDetails(long accountId, long playerId, Action<FriendInfo?, Exception?>? callback = null) =>
        Plain.Send(end => Client.GetFriendInfo(accountId, playerId, end), callback);

    public static void ProposeFriends(long accountId, long playerId, Action<Exception?>? callback = null) =>
        WithView.Send(end => Client.ProposeFriends(accountId, playerId, end), callback);

    /// <summary>
    /// The cached friend is found by account alone; playerId only goes to the server.
    /// ListFriendPresence is not touched here and is renewed by GetFriendList.
    /// </summary>
    public static void DimissFriends(long accountId, long playerId, Action<Exception?>? callback = null) =>
        WithView.Send(
            end => Client.DimissFriends(accountId, playerId, end), callback,
            () => Me.ListFriend.RemoveFirst(friend => friend.FriendAccountId == accountId));

    /// <summary>
    /// The new friend shows up in the cached lists only after another GetFriendList.
    /// </summary>
    public static void AcceptFriend(long accountId, long playerId, Action<Exception?>? callback = null) =>
        WithView.Send(end => Client.AcceptFriend(accountId, playerId, end), callback);

    public static void RejectFriend(long accountId, long playerId, Action<Exception?>? callback = null) =>
        WithView.Send(end => Client.RejectFriend(accountId, playerId, end), callback);

    public static void SendGift(long accountId, long playerId, Action<vt_FriendState?, Exception?>? callback = null) =>
        WithView.Send(end => Client.SendGift(accountId, playerId, end), callback, state => Me.FriendState = state);

    public static void SendAllGift(Action<Exception?>? callback = null) =>
        WithView.Fetch<vt_FriendState>(end => Client.SendAllGift(end), callback, state => Me.FriendState = state);

    public static void AddBlockPlayer(long accountid, long playerId, Action<bool, Exception?>? callback = null) =>
        WithView.Send(end => Client.AddBlockPlayer(accountid, playerId, end), callback, isBlocked =>
        {
            // The server's yes is needed, and the check keeps a player who is blocked twice from
            // standing in the list twice.
            if (isBlocked && !Me.BlockPlayerIds.Contains(playerId)) Me.BlockPlayerIds.Add(playerId);
        });
}
