namespace Game.Lobby;

using static PacketHolder._PACKET_TYPE_;
using static UI_MESSAGE;

/// <summary>
/// What a player does to other riders, from whichever screen: it is sent, and he is told how it went. The callbacks only redraw, and may
/// come after their screen has closed.
/// </summary>
public static class FriendActions
{
    public static void Search(string name, Action<List<FriendCandidate>> found)
    {
        if (CanBeFound(name))
            FriendRpcHelper.GetFriendCandidate(name, (riders, failure) =>
            {
                if (failure is null) found(riders ?? []);
                else TellOf(failure, name);
            });
    }

    /// <summary>False for a name that no rider has; of one that is too short or too long the player has then been told.</summary>
    public static bool CanBeFound(string name)
    {
        if (name == "") return false;
        if (!UIHelper.CheckStringMinMax(name, RiderName.Shortest, RiderName.Longest)) return true;
        NoticeFriendPopup.Open(NoResourcesPopup_01, NoticeFriendPopup_Message_15, name);
        return false;
    }

    /// <summary>Of a rider who has asked first, the player is offered to accept the request instead.</summary>
    /// <param name="settled">He is asked, or accepted.</param>
    public static void Propose(long accountId, long playerId, string? name, Action? settled = null, Action? refused = null)
    {
        OneAtATime(FRIEND_SUGGEST_START, end => FriendRpcHelper.ProposeFriends(accountId, playerId, end), name, OnRefused, () =>
        {
            NoticeFriendPopup.Open(NoResourcesPopup_01, NoticeFriendPopup_Message_02, name)
                .OrNull()?.closeFunc = AchievementUtil.UpdateFriend;
            Settle();
        });

        void OnRefused(NoticeFriendPopup notice)
        {
            if (notice.errorCode == ContentsErrorCode.AlreadyInvitedByPlayer)
                notice.AddFunc1(asker => Accept(asker, Settle, refused), new());
            refused?.Invoke();
        }

        void Settle()
        {
            Cache.Me.isRefreshList = true;
            settled?.Invoke();
        }
    }

    public static void Accept(FriendCandidate asker, Action accepted, Action? refused = null)
    {
        var player = asker.Player;
        OneAtATime(FRIEND_ACCEPT, end => FriendRpcHelper.AcceptFriend(player.AccountId, player.PlayerId, end), player.PlayerName,
            _ => refused?.Invoke(), () =>
            {
                NoticeFriendPopup.Open(NoticeFriendPopup_Title_02, NoticeFriendPopup_Message_04, player.PlayerName);
                accepted();
            });
    }

    public static void AskToRemove(vv_Friend friend, Action<vv_Friend> remove) =>
        NoticeFriendPopup.Open(FriendDisconnect, NoticeFriendPopup_Message_08, friend.FriendPlayerName, FriendDisconnect)
            .OrNull()?.AddFunc2(remove, friend);

    public static void SendGift(long accountId, long playerId, Action? sent = null) =>
        FriendRpcHelper.SendGift(accountId, playerId, (_, failure) =>
        {
            if (failure is not null) RpcExceptionHandling.ShowCommonPopup(failure);
            else
            {
                SimpleToastPopup.Tell(PayCompleted);
                sent?.Invoke();
            }
        });

    /// <summary>Asks for a friendly match. False for a player who is in a team, and is told so.</summary>
    public static bool Challenge(long playerId)
    {
        if (TeamRoomPopup.Hinders()) return false;
        FriendlyMatcRpcHelper.FriendlyMatchRequest(playerId, false);
        return true;
    }

    private static void OneAtATime(
        PacketHolder._PACKET_TYPE_ kind, Action<Action<Exception?>> send, string? name, Action<NoticeFriendPopup>? refused, Action done)
    {
        if (PacketHolder.I.isPacketSend(kind)) return;
        PacketHolder.I.setPacketSend(kind, true);
        send(failure =>
        {
            PacketHolder.I.setPacketSend(kind, false);
            if (failure is null) done();
            else if (TellOf(failure, name) is var notice && notice) refused?.Invoke(notice);
        });
    }

    /// <summary>None for a failure that is not about the other rider, or brings its own words.</summary>
    private static NoticeFriendPopup? TellOf(Exception failure, string? name)
    {
        if (failure is Orin2Exception { ErrorCode: not ContentsErrorCode.ErrorWithMessage and var code })
            return NoticeFriendPopup.Open(code, name);
        RpcExceptionHandling.ShowCommonPopup(failure);
        return null;
    }
}
