namespace Game.Lobby;

using static AnteroomAndMatchingLogic;

/// <summary>A matching inside the scene of the last battle. It asks for nothing, and goes on to the next battle.</summary>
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

    /// <summary>The last battle took camera and banner along, and this one has a map of its own: the scene is loaded anew.</summary>
    private void GoToBattle()
    {
        ResetReverseTransform();
        ShowCleanupMatchingView();
        MainStorage.PVPMatchingRoomForm.OrNull()?.OnClose();
        GameManager.I.ReloadScene();
        BattleSceneManager.Manager!.StateController.ExitStateFunc();
    }
}
