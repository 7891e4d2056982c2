namespace Game.Tests.Server;

public sealed class FriendService(Member caller) : WorldService(caller), FriendRpc.Iface
{
    private const int FriendsDroppedADay = 5;

    private readonly vt_FriendState state = new() { LastGiftDateTime = Clock.Local, LastDeleteFriendDateTime = Clock.Local };

    /// <summary>His friends, and when he last sent each a gift.</summary>
    public Dictionary<Member, DateTime> Friends { get; } = [];
    /// <summary>Who waits for his answer.</summary>
    public List<Member> Asking { get; } = [];
    public List<long> Blocked { get; } = [];

    public static void Join(Member one, Member other) => Of(one).Friends[other] = Of(other).Friends[one] = Clock.Local.AddDays(-2);

    public vt_FriendState GetFriendState()
    {
        (state.AccountId, state.PlayerId, state.FriendCount) = (Caller.AccountId, Caller.PlayerId, Friends.Count);
        (state.GiftPossibleCount, state.DeletFriendPossibleCount) = (Setting(SystemVariable.GiftsForFriendsLimit), FriendsDroppedADay);
        return state;
    }

    public List<FriendPresence> GetFriendList(int offset, int count) => Page(Friends.Keys.Select(Presence), offset, count);

    public List<FriendCandidate> GetFriendInviteList(int offset, int count) => Page(Asking.Select(Candidate), offset, count);

    public List<FriendCandidate> GetFriendCandidateList(bool domesticSearch) => Page(
        from rider in World.Riders
        where rider != Caller && !Friends.ContainsKey(rider) && !Asking.Contains(rider)
        where !domesticSearch || rider.Country == Caller.Country
        orderby Math.Abs(rider.Rider.Player.Level - Rider.Player.Level)
        select Candidate(rider), 0, Setting(SystemVariable.RecommendFriendCount));

    public List<FriendCandidate> SearchFriendCandidateList(string friendName)
    {
        Require(friendName != Caller.Name, ContentsErrorCode.CantSearchMyself);
        return [.. World.Search(friendName).Except([Caller]).Select(Candidate)];
    }

    public FriendInfo GetFriendInfo(long accountId, long playerId)
    {
        var rider = World[playerId].Rider;
        return new()
        {
            Player = rider.Player, CostumeItem = rider.Costume, EquipItem = vt_PlayerItem.GetEquippedItemList(rider.Costume, rider.Items),
            PlayerArena = new()
            {
                PlayerId = playerId, ArenaPoint = rider.ArenaPoint, TopArenaPoint = rider.ArenaPoint, WinCount = rider.ArenaWins,
                SeasonWinCount = rider.ArenaWins, LoseCount = rider.ArenaLosses, TotalCount = rider.ArenaWins + rider.ArenaLosses,
            },
        };
    }

    public void ProposeFriends(long accountId, long playerId)
    {
        var other = World[playerId];
        Require(other != Caller, ContentsErrorCode.CantRequestFriendshipToMyself);
        Require(!Friends.ContainsKey(other), ContentsErrorCode.AlreadyFriendship);
        Require(!Asking.Contains(other), ContentsErrorCode.AlreadyInvitedByPlayer);
        Require(!Of(other).Asking.Contains(Caller), ContentsErrorCode.DoneRequestFriendship);
        Of(other).Asking.Add(Caller);
        other.Mark(EUINewBasic.Friend);
    }

    public void AcceptFriend(long accountId, long playerId)
    {
        RejectFriend(accountId, playerId);
        Join(Caller, World[playerId]);
        World[playerId].Mark(EUINewBasic.Friend);
    }

    public void RejectFriend(long accountId, long playerId) =>
        Require(Asking.Remove(World[playerId]), ContentsErrorCode.NotTargetUserRequest);

    public void DimissFriends(long accountId, long playerId)
    {
        Require(state.DeleteFriendCount < FriendsDroppedADay, ContentsErrorCode.FriendDeleteLimit);
        Require(Friends.Remove(World[playerId]), ContentsErrorCode.FriendDoesNotExist);
        Of(World[playerId]).Friends.Remove(Caller);
        state.DeleteFriendCount++;
    }

    public vt_FriendState SendGift(long accountId, long playerId)
    {
        var friend = World[playerId];
        Require(Friends.ContainsKey(friend), ContentsErrorCode.FriendDoesNotExist);
        Require(IsGiftDue(friend), ContentsErrorCode.FriendGiftTimeLimit);
        Friends[friend] = state.LastGiftDateTime = Clock.Local;
        state.SendGiftCount++;
        MailService.Present(Caller, friend, "From a friend", Setting(SystemVariable.GiftItemIndex), Setting(SystemVariable.GiftItemCount));
        return GetFriendState();
    }

    public vt_FriendState SendAllGift()
    {
        foreach (var friend in Friends.Keys.Where(IsGiftDue).ToList()) SendGift(friend.AccountId, friend.PlayerId);
        return GetFriendState();
    }

    public bool AddBlockPlayer(long accountId, long playerId)
    {
        if (!Blocked.Contains(playerId)) Blocked.Add(playerId);
        return true;
    }

    private static FriendService Of(Member member) => member.Service<FriendService>();

    private static FriendCandidate Candidate(Member member) => new() { Player = member.Rider.Player, Profile = member.Profile };

    private bool IsGiftDue(Member friend) => FriendGifts.Wait(Friends[friend], Clock.Local) is null;

    private FriendPresence Presence(Member friend) => new()
    {
        Profile = friend.Profile,
        Friend = new()
        {
            AccountId = Caller.AccountId, PlayerId = Caller.PlayerId, FriendAccountId = friend.AccountId, FriendPlayerId = friend.PlayerId,
            FriendPlayerName = friend.Name, FriendLevel = friend.Rider.Player.Level, LastLoginDate = friend.Rider.Player.LastLoginDt,
            RegisterDate = Rider.Player.CreateDt, SendGiftDate = Friends[friend], ReceiveGiftDate = Of(friend).Friends[Caller],
        },
    };
}
