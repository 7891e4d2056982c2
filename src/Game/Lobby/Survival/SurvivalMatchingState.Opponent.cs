namespace Game.Lobby;

using static SurvivalUtil;

/// <summary>From the opponent's name to the fight, or to the end of the run.</summary>
public sealed partial class SurvivalMatchingState
{
    /// <summary>Seconds of real time in which he is seen alone in the saddle.</summary>
    private const float Suspense = 1;

    private StepRoutine? matchStart, countDown;

    private void OnSurviveBattleStart((SurvivalUserData Rider, ESurvivialMatchRequestType Kind) opponent)
    {
        if (battleResult is not null) return;
        Set_EnemyInfo(opponent.Rider, opponent.Kind);
        host.StopRoutine(matchStart);
        matchStart = Run(SurviveBattleStartWait(opponent.Rider));
    }

    private IEnumerator SurviveBattleStartWait(SurvivalUserData opponent)
    {
        yield return Wait.Until(static () => AnteroomAndMatchingLogic.IsRidingComplete);
        yield return Wait.RealSeconds(Suspense);
        room.Init_FindEnemy();
        Cache.Room.MyMatchType = MatchType.Survival;
        Confront(opponent.player, opponent.profile.ArenaPoint, () => BuildOpponent(opponent),
            AnteroomAndMatchingLogic.ShowMatchedView);
        countDown = Run(GotoBattleCountDown());
    }

    private static VehicleModel BuildOpponent(SurvivalUserData opponent)
    {
        var mount = ModelManagerUtil.CreateAndAddMatchedUserModel(opponent);
        if (opponent.status.shield < 1) PvpPartsUtil.ReplaceParts(ModelManager.I.HumanEnemySkeletalModel!);
        return mount;
    }

    /// <summary>Three, two, one.</summary>
    private IEnumerator GotoBattleCountDown()
    {
        for (var second = 3; second > 0; second--)
        {
            yield return Wait.RealSeconds(1);
            room.CountDown(second);
        }
        yield return Wait.RealSeconds(2);
        LeaveStage();
        EnableSaddleAnimation(MainStorage.EnemyVehicleModel, true);
        ModelManager.I.HumanEnemySkeletalModel?.SetBattleAnimation();
        onMatchingComplete();
    }

    /// <summary>Others may end the run while the player waits, or have ended it while he came back from his last fight.</summary>
    private IEnumerator SurvivalMatchOutWatch()
    {
        while ((battleResult = Get_SurvivalBattleResult()) is null) yield return null;
        host.StopRoutine(matchStart);
        host.StopRoutine(countDown);
        AnteroomAndMatchingLogic.HideMatchPaper();
        ResetReverseTransform();
        ModelManager.I.UnloadArrows();
        ModelManagerUtil.FreeOtherRiders();
        room.OnStopingMatching(battleResult);
    }
}
