namespace Game.Battle;

/// <summary>Asks whether to look for the lobby again or to quit. Found again, the player begins anew in the lobby.</summary>
public sealed class ReconnectState(Component host, Action onConnectionRestoredAction) : SceneState(host, null)
{
    public void GameExit() => NetworkExceptionPolicyUtil.QuitGame();

    public void TryReconnect() => NetworkExceptionPolicyUtil.FireByCommonRpcException((isRestored, _) =>
    {
        if (isRestored) onConnectionRestoredAction();
        stateMachine.GotoState(isRestored ? SceneStateId.RestoreLobby : SceneStateId.Reconnect);
    }, silent: true);

    protected override IEnumerator Steps()
    {
        UIManager.I.ClearPopup();
        LoadingViewerUtil.ShowReconnect(LoadingViewerUtil.IsBattleLoading).OrNull()?.SetAction(GameExit, TryReconnect);
        yield break;
    }
}
