namespace Game.Net;

/// <summary>
/// Carries a match between two players from the lobby to its battle. When the opponent was known beforehand, the server may be quicker
/// than the matching screen: the news then waits for a listener, until that match is off.
/// </summary>
public sealed class PvPMatchNotiRpcProcessor : PvPMatchNotiRpc.Iface, IPacketRecorder
{
    /// <summary>Counts on whenever a match is made or called off.</summary>
    private int match;

    /// <summary>From the frame after a listener has heard who plays.</summary>
    private bool matchComplete;

    /// <summary>Players, map and starting point stand in the cache by then.</summary>
    public event Action<List<MatchUserInfo>, List<PvpCountryAffair>>? OnPvPMatchCompleteNoti;
    /// <summary>The account that has left; its cache is still there.</summary>
    public event Action<long>? OnPvPMatchLeaveNoti;
    public event Action<GameRoomConnectionInfo>? OnPvPMatchStartNoti;

    public void PvPMatchCompleteNoti(
        List<MatchUserInfo>? userList, int mapId, int environmentId, int startPoint, List<PvpCountryAffair>? affairList, int randSeed) =>
        doPvPMatchCompleteNotiImpl(userList, mapId, environmentId, startPoint, affairList);

    /// <summary>Also for the match of a recording, which brings its own seed.</summary>
    public void doPvPMatchCompleteNotiImpl(
        List<MatchUserInfo>? userList, int mapId, int environmentId, int startPoint, List<PvpCountryAffair>? affairList)
    {
        var (users, affairs) = (userList ?? [], affairList ?? []);
        (match, matchComplete, mapId) = (match + 1, false, l_ArenaMap.Known(mapId));
        users.ForEach(TakeUser);
        (Cache.Status.pvpMapId, Cache.Status.environmentId) = (mapId, environmentId);
        SetPlace();
        if (Cache.Me.alreadyFixedMatching) GameManager.I.StartRoutine(WaitForListener(match));
        else OnPvPMatchCompleteNoti?.Invoke(users, affairs);

        void SetPlace() => (Cache.Room.BattleStartPositionIndex, Cache.Room.mapId) = (startPoint, mapId);

        IEnumerator WaitForListener(int own)
        {
            while (IsOn(own) && OnPvPMatchCompleteNoti is null) yield return null;
            if (!IsOn(own)) yield break;
            // The last battle's room may have been cleared away meanwhile.
            SetPlace();
            OnPvPMatchCompleteNoti!(users, affairs);
            yield return null;
            if (own == match) matchComplete = true;
        }
    }

    public void PvPMatchCancelNoti(long accountId)
    {
        match++;
        Cache.Me.LockMatchInvite = false;
        OnPvPMatchLeaveNoti?.Invoke(accountId);
        Cache.ListUserCache.RemoveFirst(user => user != Cache.Me && user.Account.AccountId == accountId);
    }

    public void PvPMatchStartNoti(GameRoomConnectionInfo? connectionInfo)
    {
        if (connectionInfo is null) return;
        Cache.Room.MyMatchType = MatchType.PvPLeague;
        if (Cache.Me.MatchingStyle == EMatchingStyle.Friend) GameManager.I.StartRoutine(WaitFriendlyMatch(match, connectionInfo));
        else OnPvPMatchStartNoti?.Invoke(connectionInfo);
    }

    /// <summary>Both sides and every recording draw the victory pose from the seed that comes with the match.</summary>
    void IPacketRecorder.OnRecvOnewayHooked(ICallRecord arguments)
    {
        if (arguments is PvPMatchNotiRpc.PvPMatchCancelNoti_args) return;
        if (arguments is PvPMatchNotiRpc.PvPMatchCompleteNoti_args made)
        {
            BRRandom.Random.Srand(made.RandSeed);
            ReplayManager.I.RecordInit();
        }
        Rpc.I.Recorder?.OnRecvOnewayHooked(arguments);
    }

    void IPacketRecorder.OnRecvResponseHooked(Type resultType, ICallRecord? result, bool isVoid, Exception? exception)
    {
    }

    private bool IsOn(int own) => own == match && Cache.Me.alreadyFixedMatching;

    private IEnumerator WaitFriendlyMatch(int own, GameRoomConnectionInfo connectionInfo)
    {
        while (IsOn(own) && (OnPvPMatchStartNoti is null || !matchComplete)) yield return null;
        if (IsOn(own)) OnPvPMatchStartNoti!(connectionInfo);
    }

    private static void TakeUser(MatchUserInfo user)
    {
        if (user.player is not { } player) return;
        var isMe = player.AccountId == Cache.Me.Account.AccountId;
        // A recording shows the player as he was.
        if (isMe && Cache.Me.MatchingStyle == EMatchingStyle.PvpReplay) return;
        var cache = isMe ? Cache.Me : Cache.User(player.AccountId);
        if (cache is null) Cache.ListUserCache.Add(cache = new());
        if (!isMe) (cache.Account.AccountId, cache.Account.LastPlayerId) = (player.AccountId, player.PlayerId);
        cache.Take(null, player);
        // Of another player only one page is known; the own ones must not take each other's place.
        var worn = user.costume;
        cache.ListPlayerCostume.Upsert(worn, known => known.PlayerId == worn.PlayerId && (!isMe || known.PageId == worn.PageId));
    }
}
