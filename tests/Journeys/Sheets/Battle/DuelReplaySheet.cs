namespace Journeys;

/// <summary>Moments of a duel; then the way into its replay, the same moments of that, and its result.</summary>
public sealed class DuelReplaySheet : LobbySheet
{
    private static readonly float[] Moments = [0.8f, 2.5f, 4.2f, 6];

    private static bool IsTimed => UIManager.I.GetScene<BattleSceneUI>().OrNull()?.BattleTimer.IsTimerStarted == true;
    private static PVPResultForm? Verdict => Scenes.First<PVPResultForm>();

    protected override IEnumerator ShowInLobby()
    {
        CutSceneManager.I.SkipsBattleScenes = true;
        AnteroomAndMatchingLogic.StartArenaMatching();
        yield return Unseen(Wait.Until(() => IsTimed));
        AutoAttack.I.PlayAutoAttack(true);
        GameManager.I.StartRoutine(FightMeasurement.Aim(static () => !ClientBattleController.CheckIsBattleState()));
        yield return Film();
        (Cache.Room.Enemy!.Status!.health, Cache.Room.Enemy.Status.shield) = (1, 0);
        yield return Unseen(Wait.Until(() => Verdict));
        AutoAttack.I.PlayAutoAttack(false);
        yield return Unseen(GoHome());

        PVPReplayReadyState.Begin(RecentBattleRecord.I.GetListWithLoading()[0]);
        yield return SnapAfter(Wait.Seconds(3));
        yield return Unseen(Wait.Until(() => IsTimed));
        yield return Film();
        yield return Unseen(Wait.Until(() => Verdict));
        yield return Unseen(Wait.Seconds(3));
    }

    private static IEnumerator GoHome()
    {
        while (!Verdict!.IsTold)
        {
            Verdict.Root!.GetActiveForm<BasePopupForm>().OrNull()?.OnClose();
            Scenes.First<ResultCutScene>().OrNull()?.OnClose();
            yield return null;
        }
        yield return Wait.Seconds(3);
        Verdict.OnLobbyButton();
        yield return Wait.Until(() => MainSceneManager.Instance.OrNull()?.IsStanding == true);
        yield return Wait.Seconds(4);
    }

    private IEnumerator Film()
    {
        var begin = Clock.Now;
        foreach (var moment in Moments) yield return SnapAfter(Wait.Until(() => Clock.Now - begin >= moment));
    }

    private IEnumerator SnapAfter(Wait wait)
    {
        yield return Unseen(wait);
        yield return Wait.FrameEnd;
        Snap();
    }
}
