namespace Game.Net;

/// <summary>How the invitations stand: the one that waits for the player's answer, and the one that he has sent.</summary>
public static partial class FriendlyMatcRpcHelper
{
    /// <summary>Seconds for the news of a match that the player has accepted.</summary>
    private const float Patience = 10;

    /// <summary>The player's own invitation has had no answer yet.</summary>
    private static bool isInviting;

    /// <summary>Runs while the player waits, under the loading view, to hear whether the match that he has accepted is on.</summary>
    private static TimeScheduleData? acceptance;

    internal static void StopWaiting()
    {
        isInviting = false;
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
        ShowInvitation(true);
    }

    /// <summary>A match that is on already goes on: it was another invitation.</summary>
    internal static void ForgetInvitation()
    {
        if (EndAcceptance()) Me.alreadyFixedMatching = false;
        Me.friendlyMatchRequester = null;
        ShowInvitation(false);
    }

    /// <summary>The invitation that he has, and the one that he has sent.</summary>
    internal static void ForgetBoth()
    {
        ForgetInvitation();
        StopWaiting();
    }

    private static void OnNetworkException(NetworkPolicyType type)
    {
        if (type == NetworkPolicyType.LobbyRpcException) ForgetBoth();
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
