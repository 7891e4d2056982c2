namespace Game.Lobby;

/// <summary>A state whose work cannot go on.</summary>
public sealed class BattleSceneStateControllerException(string message, Exception? inner = null) : Exception(message, inner);

/// <summary>Hears the lobby's three notices of a match, and shows the opponent until the battle begins.</summary>
public abstract class MatchingState(Component host, SceneStateId fallback) : MatchUpState(host, fallback)
{
    /// <summary>Seconds of real time for which only his outline is seen.</summary>
    private const float Suspense = 1;

    private PvPMatchNotiRpcProcessor? heard;
    private StepRoutine? matchCo;

    protected abstract void OnMatchStart(GameRoomConnectionInfo connectionInfo);

    protected virtual void OnMatchComplete(List<MatchUserInfo> users)
    {
        var opponent = ChooseOpponent(users) ?? throw new BattleSceneStateControllerException("Invalid MatchUserInfo");
        AnteroomAndMatchingLogic.ShowMatchedPaper(opponent);
        MainStorage.PVPMatchingRoomForm.OrNull()?.DisableCancelButton();
        host.StopRoutine(matchCo);
        matchCo = Run(MatchDirectWait(opponent));
    }

    protected virtual void OnMatchLeave(long accountId)
    {
        host.StopRoutine(matchCo);
        ResetReverseTransform();
        ModelManager.I.UnloadArrows();
        ModelManagerUtil.FreeModel(accountId);
    }

    protected virtual MatchUserInfo? ChooseOpponent(List<MatchUserInfo> users) => users.Find(static user => !IsMe(user));

    /// <summary>Answers his mount.</summary>
    protected virtual VehicleModel BuildOpponent(MatchUserInfo opponent) => ModelManagerUtil.CreateAndAddMatchedUserModel(opponent);

    /// <summary>The opponent has been shown.</summary>
    protected virtual void endMatchDirectWait() { }

    protected static bool IsMe(MatchUserInfo user) => user.player?.AccountId == Cache.Me.Account.AccountId;

    /// <summary>Twice is as once.</summary>
    protected void setRpcEvent(bool isOn)
    {
        heard?.OnPvPMatchStartNoti -= HearStart;
        heard?.OnPvPMatchCompleteNoti -= HearComplete;
        heard?.OnPvPMatchLeaveNoti -= HearLeave;
        heard = isOn ? Rpc.I.pvPMatchNotiRpcProcessor : null;
        heard?.OnPvPMatchStartNoti += HearStart;
        heard?.OnPvPMatchCompleteNoti += HearComplete;
        heard?.OnPvPMatchLeaveNoti += HearLeave;
    }

    protected override void OnDirectExit()
    {
        base.OnDirectExit();
        setRpcEvent(false);
    }

    private void HearStart(GameRoomConnectionInfo connectionInfo) => Barrier.Do(() => OnMatchStart(connectionInfo));
    private void HearComplete(List<MatchUserInfo> users, List<PvpCountryAffair> _) => Barrier.Do(() => OnMatchComplete(users));
    private void HearLeave(long accountId) => Barrier.Do(() => OnMatchLeave(accountId));

    private IEnumerator MatchDirectWait(MatchUserInfo opponent)
    {
        yield return Wait.RealSeconds(Suspense);
        if (MainStorage.PVPMatchingRoomForm is var screen && !screen) yield break;
        screen.FindEnemy(opponent);
        Confront(opponent.player, opponent.arenaPoint, () => BuildOpponent(opponent),
            AnteroomAndMatchingLogic.ShowMatchedView);
        endMatchDirectWait();
    }
}
