namespace Game.Battle;

/// <summary>Takes the battle down and asks for the lobby. What cannot be taken down does not keep the player here.</summary>
/// <param name="area">The part of the lobby that opens; none for the one that was chosen before the battle.</param>
public sealed class GotoLobbyStateController(Component host, EGameState? area = null) : SceneState(host, null)
{
    protected override IEnumerator Steps()
    {
        Barrier.Do(static () => LoadingViewerUtil.ShowLoadingGroup(0, false));
        yield return null;
        Barrier.Do(NetOrin2.NevlinController.DisconnectGameServer);
        Barrier.Do(BattleUtil.TryResetPlayerManager);
        Barrier.Do(ModelManagerUtil.ResetMyModels);
        Barrier.Do(BattleUtil.TryDestroyClientBattleController);
        if (area is { } opened) GameManager.I.SetGameState(opened);
        GameManager.I.SetGotoLobby();
        GameStateManager.I.ChangeState(GameStateManager.GameState.DESTROYED);
    }
}
