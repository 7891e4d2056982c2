namespace Game.Lobby;

/// <summary>The flow of the lobby's scene.</summary>
public sealed class LobbyBattleStateControllerMain : AbstractStateController
{
    public LobbyBattleStateControllerMain(Component host) : base(host)
    {
        stateMachine.AddState(SceneStateId.Lobby, new LobbyState(host));
        stateMachine.AddState(SceneStateId.PvpMatching, new PVPMatchingState(host, () => CompleteMatching(false)));
        stateMachine.AddState(SceneStateId.SurvivalMatching, new SurvivalMatchingState(host, () => CompleteMatching(true)));
        stateMachine.AddState(SceneStateId.PvpReplay, new PVPReplayReadyState(host, () => CompleteMatching(false)));
        stateMachine.AddState(SceneStateId.WorldStage, new WorldStageState(host));
        stateMachine.AddState(SceneStateId.RaidMatch, new RaidMatchingState(host));
        stateMachine.AddState(SceneStateId.CommonBattle, new BattleState(host));
    }

    /// <summary>An opponent has been found, or a replay is ready: the battle's scene may come.</summary>
    public event Action? OnMatchingComplete;
    public event Action? OnSurvivalMatchingComplete;

    public override void Start() => stateMachine.Start(SceneStateId.Lobby);

    public void Rematch()
    {
        BattleUtil.CreateClientBattleController();
        stateMachine.GotoState(SceneStateId.PvpMatching);
    }

    /// <summary>For the states that match players.</summary>
    public void CompleteMatching(bool isSurvival) => (isSurvival ? OnSurvivalMatchingComplete : OnMatchingComplete)?.Invoke();
}
