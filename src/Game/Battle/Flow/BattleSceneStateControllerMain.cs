namespace Game.Battle;

/// <summary>The flow of a battle scene: loading, the battle, and the ways back.</summary>
public sealed class BattleSceneStateControllerMain : AbstractStateController
{
    public BattleSceneStateControllerMain(Component host) : base(host)
    {
        stateMachine.AddState(SceneStateId.CommonSceneLoading, new CommonSceneLoadingStateController(host));
        stateMachine.AddState(SceneStateId.PvpAnteroom, new PvpAnteroomStateController(host));
        stateMachine.AddState(SceneStateId.PvpMatching, new PvpMatchingStateController(host));
        stateMachine.AddState(SceneStateId.CommonBattle, new CommonBattleStateController(host, () => OnEndBattleLoading?.Invoke()));
        stateMachine.AddState(SceneStateId.SingleBattle, new SingleBattleStateController(host, () => OnEndBattleLoading?.Invoke()));
        stateMachine.AddState(SceneStateId.SurvivalSceneLoading, new SurvivalSceneLoadingStateController(host));
        stateMachine.AddState(SceneStateId.SurvivalBattle, new SurvivalBattleStateController(host, () => OnEndBattleLoading?.Invoke()));
        stateMachine.AddState(SceneStateId.Tutorial, new TutorialState(host, () => OnEndBattleLoading?.Invoke()));
        stateMachine.AddState(SceneStateId.GotoLobby, new GotoLobbyStateController(host));
        stateMachine.AddState(SceneStateId.GotoPveReady, new GotoLobbyStateController(host));
        stateMachine.AddState(SceneStateId.GotoPvpReady, new GotoLobbyStateController(host, EGameState.PVP_Match));
        stateMachine.AddState(SceneStateId.GotoRaidReady, new GotoLobbyStateController(host, EGameState.WorldRaidList));
        stateMachine.AddState(SceneStateId.GotoSurvivalReady, new GotoSurvivalReadyStateController(host));
        stateMachine.AddState(SceneStateId.GotoSurvivalLobby, new GotoSurvivalLobbyStateController(host));
    }

    /// <summary>The fight begins.</summary>
    public event Action? OnEndBattleLoading;

    public override void Start() =>
        stateMachine.Start(SurvivalUtil.bInnerBattle ? SceneStateId.SurvivalSceneLoading : SceneStateId.CommonSceneLoading);

    public void GotoLobby() => stateMachine.GotoState(SceneStateId.GotoLobby);
    public void GotoPveReady() => stateMachine.GotoState(SceneStateId.GotoPveReady);
    public void GotoPvpReady() => stateMachine.GotoState(SceneStateId.GotoPvpReady);
    public void GotoRaidReady() => stateMachine.GotoState(SceneStateId.GotoRaidReady);
    public void GotoSurvivalReady() => stateMachine.GotoState(SceneStateId.GotoSurvivalReady);
    public void GotoSurvivalToLobby() => stateMachine.GotoState(SceneStateId.GotoSurvivalLobby);

    /// <summary>Another match in the same scene.</summary>
    public void Rematch()
    {
        BattleUtil.CreateClientBattleController();
        stateMachine.GotoState(SceneStateId.PvpAnteroom);
    }

    public void Destroy() => BattleUtil.TryDestroyClientBattleController();
}
