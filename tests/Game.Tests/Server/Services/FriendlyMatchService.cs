namespace Game.Tests.Server;

/// <summary>Carries an invitation to a rider who is online, and his answer back.</summary>
public sealed class FriendlyMatchService(Member caller) : WorldService(caller), FriendlyMatchRpc.Iface
{
    private List<int> items = [];

    /// <summary>Whose answer he waits for.</summary>
    public Member? Invited { get; private set; }

    public void FriendlyMatchRequest(List<long> playerIdList, List<int> consumableItems, bool dontThrowBotException)
    {
        Require(playerIdList is [_], ContentsErrorCode.FriendlyMatchOffline);
        var other = World[playerIdList[0]];
        Require(Invited is null, ContentsErrorCode.FriendlyMatchAlreadyRequested);
        Require(other.IsOnline, ContentsErrorCode.FriendlyMatchOffline);
        Require(!other.Rider.Player.RejectFriendlyMatch, ContentsErrorCode.FriendlyMatchRequestRefuse);
        (Invited, items) = (other, consumableItems ?? []);
        Tell(other).FriendlyMatchRequestNoti(Caller.MatchInfo);
    }

    public void FriendlyMatchCancel()
    {
        if (Invited is not null) Tell(Invited).FriendlyMatchCancelNoti();
        Invited = null;
    }

    /// <summary>Both hear of it: nothing else leads either of them into the match.</summary>
    public void FriendlyMatchAccept(long playerIdRequester, List<int> consumableItems)
    {
        var asker = Answer(playerIdRequester);
        Require(asker.Caller.IsOnline, ContentsErrorCode.FriendlyMatchOffline);
        Tell(asker.Caller).FriendlyMatchAcceptNoti(Caller.MatchInfo);
        Tell(Caller).FriendlyMatchAcceptNoti(asker.Caller.MatchInfo);
        DuelRoom.Announce(new(asker.Caller, asker.items), new(Caller, consumableItems ?? []), EMatchingStyle.Friend);
    }

    public void FriendlyMatchReject(long playerIdRequester) => Tell(Answer(playerIdRequester).Caller).FriendlyMatchRejectNoti(0);

    private static FriendlyMatchNotiRpc.Client Tell(Member rider) => rider.Notify<FriendlyMatchNotiRpc.Client>();

    private FriendlyMatchService Answer(long requester)
    {
        var asker = World[requester].Service<FriendlyMatchService>();
        Require(asker.Invited == Caller, ContentsErrorCode.FriendlyMatchRequestFail);
        asker.Invited = null;
        return asker;
    }
}
