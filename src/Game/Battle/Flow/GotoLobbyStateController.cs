namespace Game.Battle;

/// <summary>Takes the battle down and asks for the lobby. What cannot be taken down does not keep the player here.</summary>
/// <param name="area">The part of the lobby that opens; none for the one that was chosen before the battle.</param>
public class GotoLobbyStateController(Component host, EGameState? area = null) : SceneState(host, null)
{
    protected static readonly Action[] Field =
        [BattleUtil.TryResetPlayerManager, ModelManagerUtil.ResetMyModels, BattleUtil.TryDestroyClientBattleController];

    protected virtual Action[] TakingDown => [NetOrin2Util.TryDisconnectGameServer, .. Field];

    protected override IEnumerator Steps()
    {
        Barrier.Do(static () => LoadingViewerUtil.ShowLoadingGroup(0, false));
        yield return null;
        foreach (var step in TakingDown) Barrier.Do(step);
        Barrier.Do(BattleTutorial.I.LeaveFirstBattle);
        if (area is { } opened) GameManager.I.SetGameState(opened);
        GameManager.I.SetGotoLobby();
        GameStateManager.I.ChangeState(GameStateManager.GameState.DESTROYED);
    }
}

/// <summary>On to the next match of a survival, whose line stays open.</summary>
public sealed class GotoSurvivalReadyStateController(Component host) : GotoLobbyStateController(host, EGameState.Survival_Match)
{
    protected override Action[] TakingDown => Field;
}

/// <summary>Out of a survival.</summary>
public sealed class GotoSurvivalLobbyStateController(Component host) : GotoLobbyStateController(host)
{
    protected override Action[] TakingDown => [SurvivalManager.I.LeaveSurvival, .. base.TakingDown];
}
