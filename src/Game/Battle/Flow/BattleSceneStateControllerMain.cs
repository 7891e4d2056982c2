/// <summary>The flow of a battle scene: loading, the battle, and the way back.</summary>
public sealed class BattleSceneStateControllerMain : AbstractStateController
{
    public BattleSceneStateControllerMain(Component host)
    {
        stateMachine.AddState(SceneStateId.CommonSceneLoading, new CommonSceneLoadingStateController(host));
        stateMachine.AddState(SceneStateId.SingleBattle, new SingleBattleStateController(host, () => OnEndBattleLoading?.Invoke()));
        stateMachine.AddState(SceneStateId.GotoLobby, new GotoLobbyStateController(host));
    }

    /// <summary>The fight begins.</summary>
    public event Action? OnEndBattleLoading;

    public override void Start() => stateMachine.Start(SceneStateId.CommonSceneLoading);

    public void GotoLobby() => ChangeState(SceneStateId.GotoLobby);

    public void EndBattle()
    {
        BattleUtil.EndClientBattleController();
        BattleUtil.CallbackPlayer(static player => player.OnBattleEnd());
    }
}
