namespace Game.Lobby;

/// <summary>Between two matches. After "again" on a result it goes on by itself; after a battle that could not begin, it asks.</summary>
public sealed class PVPBattleReadyForm : BaseForm
{
    public override EFormType Type => EFormType.PVPBattleReadyForm3;
    public override UI_MESSAGE? TopBarTitle => UI_MESSAGE.TopBar_Arena;

    public override void Show()
    {
        base.Show();
        if (!BattleUIManager.I.ReMatch) return;
        BattleUIManager.I.ReMatch = false;
        StartMatching();
    }

    public void StartMatching() => StartRoutine(MatchingStart());

    public void OnLobby() => rootMain!.GotoLobbyMainForm(null);

    /// <summary>The root takes no other wish while it is opening this screen.</summary>
    private static IEnumerator MatchingStart()
    {
        yield return Wait.FrameEnd;
        AnteroomAndMatchingLogic.StartArenaMatching();
    }
}
