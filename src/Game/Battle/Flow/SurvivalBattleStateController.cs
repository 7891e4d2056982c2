namespace Game.Battle;

/// <summary>A duel of a survival. Its services and controller have been there since its opponent was looked for.</summary>
public sealed class SurvivalBattleStateController(Component host, Action onEndBattleLoading)
    : CommonBattleStateController(host, onEndBattleLoading, SceneStateId.GotoSurvivalLobby)
{
    protected override void CreateServices() => SurvivalUtil.Set_SurvivalState(SurvivalUtil.SURVIVAL_STATE.BATTLE_INNER);

    protected override void OnJoinFailed(Exception failure)
    {
        RpcExceptionHandling.ShowBattleException(failure);
        stateMachine.GotoState(SceneStateId.GotoSurvivalLobby);
    }
}
