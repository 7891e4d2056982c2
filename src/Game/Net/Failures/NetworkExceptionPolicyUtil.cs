using Thrift.Transport;

namespace Game.Net;

using static PacketHolder._PACKET_TYPE_;

public enum NetworkPolicyType
{
    Unknown, LobbyRpcException, BattleRpcException,
}

/// <summary>
/// What happens when a call failed because a connection is lost. The player is asked once whether to look for the lobby again; everyone
/// whose call failed meanwhile hears how it ended.
/// </summary>
public static class NetworkExceptionPolicyUtil
{
    private const string Watch = "lost lobby";

    private static readonly List<Action<bool, Exception?>> waiting = [];
    private static readonly ExclusiveRoutine laterQuestion = new();
    private static Popup_ReconnectPopup? openedReconnectPopup;
    private static bool isReconnecting;

    public delegate void NetworkExceptionHandler(NetworkPolicyType type);

    /// <summary>The lobby was lost: screens that need it end what they do.</summary>
    public static event NetworkExceptionHandler? EvtNetworkExceptionHandler;

    /// <summary>A server of its own leads the fight, or a whole run of them: until its end nobody needs the lobby.</summary>
    internal static bool IsFightLed => NetOrin2.NevlinController.Battle.HasSocket
        && (SurvivalUtil.bInnerBattle || MainStorage.ClientBattleController is not { HasResult: true });

    /// <param name="restoreSuccess">Called once: whether the lobby is there, and what it answered when it refused.</param>
    /// <param name="silent">Looks for the lobby at once, without asking.</param>
    public static void FireByCommonRpcException(Action<bool, Exception?> restoreSuccess, bool silent = false)
    {
        // A new line stands before the lobby knows who is on it.
        if (NetOrin2.NevlinController.LobbyConnected && !isReconnecting)
        {
            restoreSuccess(true, null);
            return;
        }

        // The first battle needs no lobby, and its made-up player could not sign in: the lobby's start asks afterwards.
        if (BattleTutorial.I.TutorialStart || IsFightLed)
        {
            if (IsFightLed) AskAfterFight();
            restoreSuccess(false, null);
            return;
        }
        waiting.Add(restoreSuccess);
        if (PacketHolder.I.isPacketSend(TRYRECONNECT)) return;
        PacketHolder.I.setPacketSend(TRYRECONNECT, true);
        if (silent)
        {
            SimpleToastPopup.CreateSimpleToastPopup(RpcExceptionHandling.GetErrorString((int)ContentsErrorCode.SilentMaintenance));
            Reconnect();
            return;
        }

        EvtNetworkExceptionHandler?.Invoke(NetworkPolicyType.LobbyRpcException);
        // A dialog can also go with its scene. Requests must not stay held back for it.
        if (ShowNetworkExceptionPopup(Reconnect)) TimeScheduler.I.AddTickScheduler(Watch, IsStillAsked);
        else End(false, null);
    }

    /// <summary>Only matches that a server leads can be lost.</summary>
    public static void FireByBattleRpcException()
    {
        if (Cache.Room.MyMatchType is not (MatchType.PvPLeague or MatchType.PvERaidBoss or MatchType.Survival)) return;
        var network = NetOrin2.NevlinController;
        if (!network.BattleConnected || network.Battle.isEmulMode) LeaveLostBattle();
    }

    /// <summary>Says so, and then leaves. A battle that has its result needs no line any more.</summary>
    public static void LeaveLostBattle()
    {
        if (RpcExceptionHandling.HasLastWord || MainStorage.ClientBattleController is { HasResult: true }) return;
        var text = NetOrin2.NevlinController.Battle.isEmulMode
            ? RpcExceptionHandling.GetErrorString((int)ContentsErrorCode.UndefinedException)
            : LocalSwitch.GetLocalSystemMassage(SYSTEM_MESSAGE.Battle_NetworkError);
        // The toast goes with the scene, if that is left before.
        Cache.Status.RideFailure = text;
        if (!SimpleToastPopup.CreateSimpleToastPopup(text, Leave)) EndBattle();

        static void Leave()
        {
            Cache.Status.RideFailure = null;
            EndBattle();
        }
    }

    /// <summary>A lobby that is lost in a fight, or with it, is asked for with the result, or back in the camp.</summary>
    internal static void AskAfterFight()
    {
        laterQuestion.Start(GameManager.I, Ask());

        static IEnumerator Ask()
        {
            yield return Wait.Until(static () => !IsFightLed && (MainSceneManager.Instance.OrNull()?.IsStanding == true
                || GameStateManager.I.NowState == GameStateManager.GameState.RESULT));
            // A search for opponents looks for it without asking.
            yield return Wait.RealSeconds(1);
            if (!NetOrin2.NevlinController.LobbyConnected) AskForLobby();
        }
    }

    /// <summary>For who only waits for its news: no request of his would notice that it is lost.</summary>
    internal static void AskForLobby() => RpcExceptionHandling.ShowCommonPopup(new IOException("The lobby was lost."));

    /// <summary>What was lost with the line is asked again as soon as somebody is signed in, if it is still wanted then.</summary>
    public static void AskAgainWhenBack(Exception? failure, Func<bool> isWanted, Action ask)
    {
        // On a line that stands, a call without an answer would find none again.
        var isUnanswered = failure is TTransportException { Type: TTransportException.ExceptionType.TimedOut }
            && NetOrin2.NevlinController.LobbyConnected;
        if (failure is IOException or TTransportException && !isUnanswered) GameManager.I.StartRoutine(Later());

        IEnumerator Later()
        {
            // Until the other lost requests have ended too, they hold back new ones of their kind.
            yield return null;
            yield return Wait.Until(() => !isWanted()
                || NetOrin2.NevlinController.CurrentLobbyConnnectionState == LobbyConnectionState.PlayerSelected);
            if (isWanted()) ask();
        }
    }

    /// <summary>None while one is open already.</summary>
    public static Popup_ReconnectPopup? ShowNetworkExceptionPopup(Action dgReconnect)
    {
        if (openedReconnectPopup && openedReconnectPopup.IsShow) return null;
        openedReconnectPopup = LoadingViewerUtil.ShowReconnect(false);
        if (openedReconnectPopup) openedReconnectPopup.SetAction(QuitGame, dgReconnect);
        return openedReconnectPopup;
    }

    public static void QuitGame()
    {
        SoundController.I.StopAllSound(false);
        Window.Quit();
    }

    /// <summary>Begins again with the title, as after a start of the program.</summary>
    public static void RestartApplication()
    {
        // Everyone whose call was lost may ask for it.
        if (Scenes.First<RestartHelper>()) return;
        TutorialManager.I.ForceStopTutorial();
        new SceneObject("RestartHelper").Add<RestartHelper>().PrepareRestart();
    }

    /// <summary>Closes both connections. Every call that waits ends now, and nobody is asked about it.</summary>
    internal static void GiveUp()
    {
        PacketHolder.I.setPacketSend(TRYRECONNECT, true);
        var network = NetOrin2.NevlinController;
        network.ForceCloseSocket();
        network.Lobby.AbandonCalls();
        network.Battle.AbandonCalls();
        End(false, null);
        PacketHolder.ReleaseInstance();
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
            var reason = failure is Orin2Exception refusal ? $"{refusal.ErrorCode}" : "-1";
            SimpleToastPopup.CreateSimpleToastPopup(isRestored
                ? LocalSwitch.GetLocalSystemMassage(SYSTEM_MESSAGE.ReconnectionSuccess)
                : LocalSwitch.GetLocalSystemMassage(SYSTEM_MESSAGE.LoginError).SafeFormat(reason));
            End(isRestored, failure);
            // The line may have been cut because the servers are being looked after.
            if (isRestored) GameManager.I.CheckZarnState();
            if (!isRestored && Cache.Room.MyMatchType == MatchType.PvE && MainStorage.ClientBattleController is not { IsDecided: true })
                EndBattle();
        });
    }

    private static void EndBattle()
    {
        if (BattleSceneManager.Manager is var battle && battle) battle.ForceEndBattle();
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
