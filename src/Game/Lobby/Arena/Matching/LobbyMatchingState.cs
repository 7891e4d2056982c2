namespace Game.Lobby;

using static AnteroomAndMatchingLogic;

/// <summary>
/// A matching in the lobby, up to the battle's scene. Once an opponent is known the room has no way out, so whatever fails or stays
/// away here brings the main screen back.
/// </summary>
public abstract class LobbyMatchingState(Component host, Action onMatchingComplete) : MatchingState(host, SceneStateId.Lobby), IMatchCancel
{
    private const PacketHolder._PACKET_TYPE_ Reconnecting = PacketHolder._PACKET_TYPE_.RECONNECT_LOBBY;
    private const int maxRetry = 2, UsualTimeOut = 30;

    private StepRoutine? timeOut, countDown;

    private static NetworkNevlinController Network => NetOrin2.NevlinController;

    public virtual void OnMatchCancel() => stateMachine.GotoState(SceneStateId.Lobby);

    public override void OnException(Exception e)
    {
        base.OnException(e);
        MatchCancel();
    }

    protected void onEntry_BlockA()
    {
        (Cache.Status.CurrentBattleMode, Cache.Status.modeId) = (BattleMode.PvP, 0);
        MainStorage.EnemyVehicleModel = null;
        ModelManagerUtil.EnableBottomLayer(false);
        EnableSaddleAnimation(ModelManager.I.MyVechicle, false);
        ShowStartMatchingView(this);
        ShowWaitMatchingView();
        setRpcEvent(true);
    }

    /// <summary>
    /// Looks for a lost lobby, one try at a time, and gives up after the third in a row. Once the battle's server counts the player in,
    /// nobody needs the lobby before the end.
    /// </summary>
    protected IEnumerator LobbyServerConnectDetector()
    {
        var retry = 0;
        var onAnswer = Later<bool>(isBack =>
        {
            if (countDown is not null) return;
            retry = isBack ? 0 : retry + 1;
            OnReconnect(isBack);
            if (retry > maxRetry) GiveUp();
            else if (!isBack) TellOfNetwork(null);
        });
        while (retry <= maxRetry)
        {
            if (countDown is null && !Network.LobbyConnected && !PacketHolder.I.isPacketSend(Reconnecting))
            {
                PacketHolder.I.setPacketSend(Reconnecting, true);
                Network.TryReconnectLobbyServer((isBack, _) =>
                {
                    PacketHolder.I.setPacketSend(Reconnecting, false);
                    onAnswer(isBack);
                });
            }
            yield return null;
        }
    }

    /// <summary>The lobby may have forgotten the match meanwhile.</summary>
    protected virtual void OnReconnect(bool isBack)
    {
        if (isBack && countDown is null) StartTimeOut();
    }

    /// <summary>Gives the matching up unless its battle is announced within that time.</summary>
    /// <param name="wait">Seconds; 0 for twice the time that the player's rank waits for an opponent.</param>
    protected void StartTimeOut(int wait = 0)
    {
        StopTimeOut();
        timeOut = Run(MatchingTimeOut(wait != 0 ? wait : 2 * PVPMatchingRoomForm.LongestWait ?? UsualTimeOut));
    }

    protected void StopTimeOut() => host.StopRoutine(timeOut);

    protected override void OnMatchStart(GameRoomConnectionInfo connectionInfo)
    {
        if (countDown is not null) return;
        StopTimeOut();
        // The notice of a rematch may have come before the last battle's room was cleared away.
        Cache.Room.MyMatchType = MatchType.PvPLeague;
        NetOrin2Util.SetGameRoomConnectionInfo(connectionInfo);
        Network.RequestConnectToBattle(Later<bool>(isConnected =>
        {
            if (isConnected) countDown = Run(ShowGotoBattleView(GoToBattle));
            else GiveUp();
        }));
    }

    protected override void OnMatchLeave(long accountId)
    {
        base.OnMatchLeave(accountId);
        StopTimeOut();
        StopCountDown();
        // Nobody else comes to a match that was agreed.
        if (Cache.Me.alreadyFixedMatching)
        {
            TellOfNetwork(Later(MatchCancel), SYSTEM_MESSAGE.PVP_BATTLE_ENEMY_DISCONNECT);
            return;
        }
        ShowWaitMatchingView();
        MainStorage.PVPMatchingRoomForm.OrNull()?.LoseEnemy();
        TellOfNetwork(null, SYSTEM_MESSAGE.PVP_MATCHING_ENEMY_DISCONNECT);
    }

    protected override void OnDirectExit()
    {
        base.OnDirectExit();
        StopCountDown();
        EnableSaddleAnimation(ModelManager.I.MyVechicle, true);
    }

    /// <summary>The line to a battle that will not be is closed.</summary>
    private void StopCountDown()
    {
        if (countDown is null) return;
        host.StopRoutine(countDown);
        countDown = null;
        NetOrin2Util.TryDisconnectGameServer();
        Cache.Room.MyMatchType = MatchType.None;
    }

    private void GiveUp()
    {
        setRpcEvent(false);
        StopCountDown();
        TellOfNetwork(Later(MatchCancelRpcCall));
    }

    private IEnumerator MatchingTimeOut(int seconds)
    {
        yield return Wait.Seconds(seconds);
        GiveUp();
    }

    private void GoToBattle()
    {
        countDown = null;
        setRpcEvent(false);
        StopTimeOut();
        LeaveStage();
        onMatchingComplete();
        EnableSaddleAnimation(MainStorage.EnemyVehicleModel, true);
        ModelManager.I.HumanEnemySkeletalModel?.SetBattleAnimation();
    }
}
