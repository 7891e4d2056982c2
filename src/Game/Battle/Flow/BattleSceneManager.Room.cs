namespace Game.Battle;

using GameState = GameStateManager.GameState;

/// <summary>What only a battle in a server's room needs.</summary>
public abstract partial class BattleSceneManager
{
    private const float loadingIntervalSec = 3, ResultDelay = 4;

    private bool loadingKeepAliveCheck = true;
    /// <summary>Begins full, so that the first sign of life leaves at once.</summary>
    private float loadingCurrentAccumulSec = loadingIntervalSec;

    /// <summary>Another player of this battle has left it.</summary>
    public bool IsPlayerLeave { get; set; }

    public void SetPlayerLeave(bool bLeave, long playerId)
    {
        IsPlayerLeave = bLeave;
        if (GameManager.I.GetCurrentScene() == SceneType.Pve)
        {
            var leaver = PlayerManager.I.GetPlayerSurely(playerId);
            leaver.OnPlayerDead(0);
            (leaver as TheHumanAlly)?.HasLeft = true;
            BattleUIManager.BaseScene.AllyPlayerContainer.OrNull()?.DisconnectPlayer(playerId);
        }
        else SimpleToastPopup.CreateSimpleToastPopup(
            LocalSwitch.GetLocalSystemMassage(SYSTEM_MESSAGE.PVP_BATTLE_ENEMY_DISCONNECT));
    }

    public void SetDelayBattleResult(BattleResultNotiInfo resultInfo) =>
        CallLater(() => MainStorage.ClientBattleController?.OnHitSyncBattleResult(resultInfo), ResultDelay);

    /// <summary>Tells the room that the player is still loading.</summary>
    private void LoadingLiveCheck(float frameTime)
    {
        var state = GameStateManager.I.NowState;
        // Before the join, the hub may still hold the room of the last battle.
        var hasJoined = state is GameState.JOIN_COMPLETED or GameState.BATTLE
            && StateController.GetCurrentStateId() is not (SceneStateId.SingleBattle or SceneStateId.Tutorial);
        if (state == GameState.BATTLE) loadingKeepAliveCheck = false;
        if (!hasJoined || ReplayManager.I.IsReplayMode || !NetOrin2.NevlinController.BattleConnected) return;
        if ((loadingCurrentAccumulSec += frameTime) <= loadingIntervalSec) return;
        loadingCurrentAccumulSec = 0;
        Rpc.I.BattleRoomRpc.LoadingKeepAlive(failure =>
        {
            if (this && !isLeaving) RpcExceptionHandling.ShowBattleException(failure);
        });
    }

    /// <summary>Clears the field for another match in the same scene.</summary>
    private void GotoMatch()
    {
        NetOrin2Util.TryDisconnectGameServer();
        BattleStartCutSceneManager.I.StopCutScene();
        BattleEndCutSceneManager.I.StopCutScene();
        var me = PlayerManager.I.MyPlayerCharacter?.Character;
        me.OrNull()?.EnableTargetSpineAngle(false);
        me.OrNull()?.EnableBottomLayer(false);
        TheCreature?[] bodies = [me, .. PlayerManager.I.GetEnemyList().Select(static enemy => enemy.Creature)];
        BattleUtil.TryResetPlayerManager();
        BattleUIManager.I.TurnOffUI();
        ModelManagerUtil.ResetMyModels();
        ModelManagerUtil.FreeOtherRiders();
        StateController.Destroy();
        foreach (var body in bodies) body.OrNull()?.Owner.Destroy();
        StateController.Rematch();
        GameStateManager.I.ChangeState(GameState.MAIN_CONTROLLER);
    }
}
