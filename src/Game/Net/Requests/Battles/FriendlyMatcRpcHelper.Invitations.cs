namespace Game.Net;

using static ContentsErrorCode;

/// <summary>How the invitations stand: the one that waits for the player's answer, and the one that he has sent.</summary>
public static partial class FriendlyMatcRpcHelper
{
    /// <summary>Seconds for the news of a match that the player has accepted.</summary>
    private const float Patience = 10;

    /// <summary>Seconds for which an invitation outlives its sender's own waiting, in case that he has gone without a word.</summary>
    private const float Grace = 5;

    /// <summary>Whose answer the player waits for.</summary>
    private static long? invited;

    /// <summary>Runs while the player waits, under the loading view, to hear whether the match that he has accepted is on.</summary>
    private static TimeScheduleData? acceptance;

    internal static void StopWaiting()
    {
        invited = null;
        _waitPopup.OrNull()?.ClickCancel();
    }

    internal static void AgreeOnMatch()
    {
        EndAcceptance();
        (Me.friendlyMatchRequester, Me.MatchingStyle) = (null, EMatchingStyle.Friend);
        ShowInvitation(false);
    }

    internal static void KeepInvitation(MatchUserInfo from)
    {
        Me.friendlyMatchRequester = from;
        // Two have asked each other at once, and each would wait for the other's answer: one of them gives it.
        if (Requester == invited && Cache.SelectedPlayerid < invited)
        {
            StopWaiting();
            FriendlyMatchCancel();
            FriendlyMatchAccept();
            return;
        }
        ShowInvitation(true);
        // The scheduler forgets its calls when a stage ends.
        GameManager.I.CallLater(() =>
        {
            if (Me.friendlyMatchRequester == from) EndInvitation();
        }, UIHelper.GetSystemVariable(SystemVariable.FriendlyMatchRequestTimeOut) + Grace);
    }

    /// <summary>The match that the player has accepted will not be. One that is on already goes on.</summary>
    internal static void CallOffAcceptance()
    {
        if (EndAcceptance()) Me.alreadyFixedMatching = false;
    }

    /// <summary>It was taken back, or is too old. Who was about to answer sees his window close, and hears why.</summary>
    internal static void EndInvitation()
    {
        if (_settingPopup != null) TellOfNoMatch(0);
        ForgetInvitation();
    }

    internal static void ForgetInvitation()
    {
        CallOffAcceptance();
        Me.friendlyMatchRequester = null;
        ShowInvitation(false);
    }

    /// <summary>The invitation that he has, and the one that he has sent.</summary>
    internal static void ForgetBoth()
    {
        ForgetInvitation();
        StopWaiting();
    }

    /// <param name="errorCode">0 when the friend himself does not want, or is there no more.</param>
    internal static void TellOfNoMatch(long errorCode) => SimpleToastPopup.CreateSimpleToastPopup(
        errorCode == 0 ? LocalSwitch.GetLocalUIString(UI_MESSAGE.FriendIsBusy) : RpcExceptionHandling.GetErrorString((int)errorCode));

    private static void OnNetworkException(NetworkPolicyType type)
    {
        if (type == NetworkPolicyType.LobbyRpcException) ForgetBoth();
    }

    /// <summary>Where the friend has left or has taken his challenge back, it is over.</summary>
    private static void TellOfFailedAcceptance(Exception? failure)
    {
        if (failure is Orin2Exception { ErrorCode: FriendlyMatchRequestFail or FriendlyMatchOffline or FriendlyMatchAlreadStared } refusal)
        {
            ForgetInvitation();
            TellOfNoMatch(refusal.ErrorCode is FriendlyMatchRequestFail ? 0 : (long)refusal.ErrorCode);
        }
        else RpcExceptionHandling.ShowCommonPopup(failure);
    }

    private static void BeginAcceptance()
    {
        UIManager.I.ShowLoadingView(false);
        acceptance = TimeScheduler.I.AddSchedule(Patience, static () => Rpc.I.friendlyMatchNotiRpcProcessor.FriendlyMatchRejectNoti(0));
    }

    /// <summary>False when the player did not wait for a match.</summary>
    private static bool EndAcceptance()
    {
        if (acceptance is not { } wait) return false;
        TimeScheduler.I.RemoveSchedule(wait);
        acceptance = null;
        UIManager.I.HideLoadingView();
        return true;
    }

    private static void ShowInvitation(bool isWaiting)
    {
        if (!isWaiting) _settingPopup.OrNull()?.AllClose();
        UIManager.BaseScene.OrNull()?.topHud.OrNull()?.SetFriendlyMatch(isWaiting);
        Scenes.First<PVPResultForm>().OrNull()?.ShowFriendlyMatchButton(isWaiting);
    }
}
