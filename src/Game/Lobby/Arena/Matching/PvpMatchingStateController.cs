namespace Game.Lobby;

using static AnteroomAndMatchingLogic;

/// <summary>A matching inside the scene of the last battle. It asks for nothing, and goes on to the next battle there.</summary>
public sealed class PvpMatchingStateController(Component host) : MatchingState(host, SceneStateId.GotoLobby)
{
    protected override IEnumerator Steps()
    {
        Run(ResourceLoader.AsyncLoadBattleBundle(0));
        MainStorage.EnemyVehicleModel = null;
        SetMatchRequestedFlag(true);
        ShowStartMatchingView(null);
        setRpcEvent(true);
        yield break;
    }

    protected override void OnMatchStart(GameRoomConnectionInfo connectionInfo)
    {
        NetOrin2Util.SetGameRoomConnectionInfo(connectionInfo);
        NetOrin2.NevlinController.RequestConnectToBattle(Later<bool>(isConnected =>
        {
            if (isConnected) Run(ShowGotoBattleView(GoToBattle));
            else stateMachine.GotoState(SceneStateId.GotoLobby);
        }));
    }

    protected override void OnMatchLeave(long accountId)
    {
        base.OnMatchLeave(accountId);
        MatchCancel();
        stateMachine.GotoState(SceneStateId.PvpAnteroom);
    }

    protected override void OnDirectExit()
    {
        base.OnDirectExit();
        SetMatchRequestedFlag(false);
    }

    private void GoToBattle()
    {
        ResetReverseTransform();
        ShowCleanupMatchingView();
        stateMachine.GotoState(SceneStateId.CommonBattle);
    }
}
