namespace Game.Net;

/// <summary>What the other side of a friendly match does.</summary>
public sealed class FriendlyMatchNotiRpcProcessor : FriendlyMatchNotiRpc.Iface
{
    public void FriendlyMatchRequestNoti(MatchUserInfo? matchUser)
    {
        if (matchUser?.player is not { } requester) return;
        if (Cache.Me.MustRejectMatchInvite) FriendlyMatcRpcHelper.RejectUnseen(requester.PlayerId);
        else FriendlyMatcRpcHelper.KeepInvitation(matchUser);
    }

    public void FriendlyMatchCancelNoti() => FriendlyMatcRpcHelper.EndInvitation();

    public void FriendlyMatchAcceptNoti(MatchUserInfo matchUser)
    {
        FriendlyMatcRpcHelper.StopWaiting();
        FriendlyMatcRpcHelper.AgreeOnMatch();
        // The result may stand behind one of its popups.
        if (Scenes.First<PVPResultForm>() is var result && result) result.GoBattleFriendlyRematch();
        else AnteroomAndMatchingLogic.OpenMatchingRoom();
    }

    /// <summary>The player's own invitation. One that he has from somebody else stays.</summary>
    /// <inheritdoc cref="FriendlyMatcRpcHelper.TellOfNoMatch"/>
    public void FriendlyMatchRejectNoti(long errorCode)
    {
        FriendlyMatcRpcHelper.CallOffAcceptance();
        FriendlyMatcRpcHelper.TellOfNoMatch(errorCode);
        FriendlyMatcRpcHelper.StopWaiting();
    }
}
