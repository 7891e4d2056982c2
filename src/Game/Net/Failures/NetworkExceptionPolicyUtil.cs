using static PacketHolder._PACKET_TYPE_;

public enum NetworkPolicyType
{
    Unknown, LobbyRpcException, BattleRpcException,
}

/// <summary>
/// What happens when a call failed because a connection is lost. The player is asked once whether to look for the lobby again; everyone whose
/// call failed meanwhile hears how it ended.
/// </summary>
public static class NetworkExceptionPolicyUtil
{
    private const string Watch = "lost lobby";

    private static readonly List<Action<bool, Exception?>> waiting = [];
    private static Component? openedReconnectPopup;
    private static bool isReconnecting;

    public delegate void NetworkExceptionHandler(NetworkPolicyType type);

    /// <summary>The lobby was lost: screens that need it end what they do.</summary>
    public static event NetworkExceptionHandler? EvtNetworkExceptionHandler;

    /// <summary>An attempt to find the lobby again has ended, with the failure if the lobby gave one. Tells the player, and lets chat and team enter again.</summary>
    public static event Action<bool, Exception?>? EvtReconnectEnded;

    /// <summary>The server of a match is gone: tells the player and ends the battle.</summary>
    public static event Action? EvtBattleLost;

    /// <summary>Opens the dialog that offers to try again, with what its retry button does; nothing when it cannot.</summary>
    public static Func<Action, Component?>? OpenReconnectDialog { get; set; }

    /// <param name="restoreSuccess">Called once: whether the lobby is there, and what it answered when it refused.</param>
    /// <param name="silent">Looks for the lobby at once, without asking.</param>
    public static void FireByCommonRpcException(Action<bool, Exception?> restoreSuccess, bool silent = false)
    {
        if (NetOrin2.NevlinController.LobbyConnected)
        {
            restoreSuccess(true, null);
            return;
        }

        waiting.Add(restoreSuccess);
        if (PacketHolder.I.isPacketSend(TRYRECONNECT)) return;
        PacketHolder.I.setPacketSend(TRYRECONNECT, true);
        if (silent)
        {
            Reconnect();
            return;
        }

        EvtNetworkExceptionHandler?.Invoke(NetworkPolicyType.LobbyRpcException);
        openedReconnectPopup = OpenReconnectDialog?.Invoke(Reconnect);
        // A dialog can also go with its scene. Requests must not stay held back for it.
        if (openedReconnectPopup.Alive()) TimeScheduler.I.AddTickScheduler(Watch, IsStillAsked);
        else End(false, null);
    }

    /// <summary>Only matches that a server leads can be lost.</summary>
    public static void FireByBattleRpcException()
    {
        if (Cache.Room.MyMatchType is not (MatchType.PvPLeague or MatchType.PvERaidBoss or MatchType.Survival)) return;
        var network = NetOrin2.NevlinController;
        if (network.Battle.isEmulMode || !network.BattleConnected) EvtBattleLost?.Invoke();
    }

    public static void QuitGame() => Window.Quit();

    /// <summary>Begins again with the title, as after a start of the program. Takes two seconds.</summary>
    public static void RestartApplication() => new SceneObject("RestartHelper").Add<RestartHelper>().PrepareRestart();

    /// <summary>Closes both connections. Every call that waits ends now, and nobody is asked about it.</summary>
    internal static void GiveUp()
    {
        PacketHolder.I.setPacketSend(TRYRECONNECT, true);
        var network = NetOrin2.NevlinController;
        network.ForceCloseSocket();
        network.Lobby.AbandonCalls();
        network.Battle.AbandonCalls();
        End(false, null);
    }

    private static bool IsStillAsked()
    {
        if (isReconnecting || !PacketHolder.I.isPacketSend(TRYRECONNECT)) return false;
        if (openedReconnectPopup.Alive()) return true;
        End(false, null);
        return false;
    }

    private static void Reconnect()
    {
        isReconnecting = true;
        UIManager.I.ShowLoadingView(false);
        NetOrin2.NevlinController.TryReconnectLobbyServer((isRestored, failure) =>
        {
            UIManager.I.HideLoadingView();
            EvtReconnectEnded?.Invoke(isRestored, failure);
            End(isRestored, failure);
        });
    }

    private static void End(bool isRestored, Exception? failure)
    {
        isReconnecting = false;
        openedReconnectPopup = null;
        PacketHolder.I.setPacketSend(TRYRECONNECT, false);
        var callers = waiting.ToArray();
        waiting.Clear();
        foreach (var caller in callers) ServiceClient.Guard("the end of a reconnection", () => caller(isRestored, failure));
    }
}
