namespace Game.Lobby;

/// <summary>Between two matches in the same scene: the player goes on, or back to the lobby.</summary>
public sealed class PvpAnteroomStateController(Component host) : SceneState(host, SceneStateId.GotoLobby)
{
    public void OnClickStartMatchingButton() => Barrier.Do(() =>
    {
        BgmUtil.PlayArenaMatchingBgm();
        if (!AnteroomAndMatchingLogic.IsMatchingAlreadyRequested) stateMachine.GotoState(SceneStateId.PvpMatching);
    });

    public void OnClickGotoLobbyButton() => stateMachine.GotoState(SceneStateId.GotoLobby);

    protected override IEnumerator Steps()
    {
        Rpc.I.SetBlockGameNoti(false);
        Clock.Scale = 1;
        BattleUIManager.I.ReMatch = false;
        yield break;
    }
}
