/// <summary>Takes the battle down and asks for the lobby. What cannot be taken down does not keep the player here.</summary>
public sealed class GotoLobbyStateController(Component host) : SceneState(host, SceneStateId.GotoLobby)
{
    protected override IEnumerator Steps()
    {
        LoadingViewerUtil.ShowLoadingGroup(0, false);
        Action[] steps =
        [
            static () => GameStateManager.I.ChangeState(GameStateManager.GameState.DESTROYED),
            BattleUtil.TryResetPlayerManager, BattleUtil.TryDestroyClientBattleController, ModelManagerUtil.ResetMyModels,
        ];
        foreach (var step in steps)
        {
            try
            {
                step();
            }
            catch (Exception e)
            {
                EngineLog.Write(e, "leaving the battle");
            }
        }
        GameManager.I.SetGotoLobby();
        yield break;
    }
}
