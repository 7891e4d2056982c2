namespace Game.Net;

using static LobbyRequest;

/// <summary>A match between two who agree to it, and practice against a kept battle.</summary>
public static partial class FriendlyMatcRpcHelper
{
    public static FriendlymatchSettingPopup? _settingPopup => Live<FriendlymatchSettingPopup>.Instance;
    public static FriendlyMatchWaitPopup? _waitPopup => Live<FriendlyMatchWaitPopup>.Instance;

    private static FriendlyMatchRpc.Client Client => Rpc.I.FriendlyMatchRpc;
    private static UserCache Me => Cache.Me;

    /// <summary>Whose invitation waits for an answer.</summary>
    private static long? Requester => Me.friendlyMatchRequester?.player?.PlayerId;

    /// <summary>Who challenges his challenger accepts.</summary>
    public static void FriendlyMatchRequest(long playerID, bool bDontThrowException)
    {
        if (Requester == playerID)
        {
            FriendlyMatchAccept();
            return;
        }
        invited = playerID;
        Plain.WithPopup().Undoing(static () => invited = _waitPopup == null ? null : invited).Send(
            end => Client.FriendlyMatchRequest([playerID], PVEUseItem.Affordable(), bDontThrowException, end), failure =>
            {
                // If he waits for nobody, that challenge is left from a line that broke, and would stand in the way of every other.
                if (_waitPopup == null && failure is Orin2Exception { ErrorCode: ContentsErrorCode.FriendlyMatchAlreadyRequested })
                    FriendlyMatchCancel();
            }, () =>
            {
                // The friend's answer may be quicker than the server's.
                if (invited == playerID && _waitPopup == null)
                    UIManager.BaseScene.OrNull()?.ShowPopUpType(EPopUpType.FriendlyMatchWaitPopup);
            });
    }

    /// <summary>Takes back the player's own invitation. That the match has begun meanwhile is no failure to tell of.</summary>
    public static void FriendlyMatchCancel()
    {
        invited = null;
        Plain.Send(end => Client.FriendlyMatchCancel(end), failure =>
        {
            if (failure is Orin2Exception { ErrorCode: not ContentsErrorCode.FriendlyMatchAlreadStared })
                RpcExceptionHandling.ShowCommonPopup(failure);
        });
    }

    /// <summary>The loading view stays from the answer until the server tells that the match is on or off. Silence counts as off.</summary>
    public static void FriendlyMatchAccept()
    {
        if (Requester is not { } requester) return;
        Plain.Send(end => Client.FriendlyMatchAccept(requester, PVEUseItem.Affordable(), end), TellOfFailedAcceptance, () =>
        {
            // The news was quicker than this answer, and no other will come to take the view away.
            if (Requester != requester) return;
            AgreeOnMatch();
            BeginAcceptance();
        });
    }

    public static void FriendlyMatchReject()
    {
        if (Requester is not { } requester) return;
        Plain.Send(end => Client.FriendlyMatchReject(requester, end), failure =>
        {
            // A server that refuses this knows of no such challenge any more.
            if (failure is null or Orin2Exception) ForgetBoth();
            else RpcExceptionHandling.ShowCommonPopup(failure);
        });
    }

    /// <summary>The invitation goes with the character, whatever the server answers.</summary>
    public static void FriendlyMatchRejectForCharSelect()
    {
        if (Requester is not { } requester) return;
        RejectUnseen(requester);
        ForgetInvitation();
    }

    /// <summary>Invitations are refused until the match has ended or is called off.</summary>
    public static void PracticeMatchRequest(BattleRecord rec, Action<Exception?>? callback = null)
    {
        Me.LockMatchInvite = true;
        WithView.Undoing(() => Me.LockMatchInvite = false).Send(
            end => Rpc.I.PvPMatchRpc.PvPMatchPracticeRequest(rec.BasicInfo.RoomNo, rec.BasicInfo.Version, rec.EnemyInfo.MatchInfo, end),
            callback);
    }

    /// <summary>Whether the server refuses all invitations for the player.</summary>
    public static void SetFriendlyMatchReject(bool bFlag, Action<Exception?>? callback = null) =>
        Plain.WithPopup().Send(
            end => Rpc.I.AuthRpc.SetFriendlyMatchReject(bFlag, end), callback, () => Me.SelectedPlayer?.RejectFriendlyMatch = bFlag);

    /// <summary>From now on an invitation is forgotten when the lobby is lost. Twice is as once.</summary>
    public static void ConnectException()
    {
        DisConnectException();
        NetworkExceptionPolicyUtil.EvtNetworkExceptionHandler += OnNetworkException;
    }

    public static void DisConnectException() => NetworkExceptionPolicyUtil.EvtNetworkExceptionHandler -= OnNetworkException;

    internal static void RejectUnseen(long requester) => Plain.Send(end => Client.FriendlyMatchReject(requester, end));
}
