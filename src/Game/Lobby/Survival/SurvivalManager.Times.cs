namespace Game.Lobby;

using static SurvivalSceneController;

/// <summary>What runs while the survival waits or fights.</summary>
public sealed partial class SurvivalManager
{
    private const float LifeTick = 0.1f, SearchTick = 0.5f;
    /// <summary>Seconds after the run's last moment in which the server may still say how it has ended.</summary>
    private const int Patience = 15;

    private StepRoutine? countDown, lifeTimer, resultSearch;

    private static int LastSeconds => l_SystemVariable.GetData<int>(SystemVariable.SurvivalCountDownLast);

    /// <summary>Nothing more is to be heard of the run.</summary>
    public bool IsServerGone => !NetOrin2.NevlinController.BattleConnected || GetSurvivalRemainTime().TotalSeconds < -Patience;

    /// <summary>Until the run ends at the latest; zero before it has begun.</summary>
    public TimeSpan GetSurvivalRemainTime() =>
        SurvivalUtil.SurvivalLimitTime == default ? TimeSpan.Zero : SurvivalUtil.SurvivalLimitTime - ServerClock.Now;

    /// <summary>Down to the last few seconds, which the server lets begin.</summary>
    public void StartAllCountDown(DateTime startTime) =>
        CountDown((int)(startTime - ServerClock.Now).TotalSeconds, LastSeconds, SceneType.NONE);

    public void StartFiveCountDown() => CountDown(LastSeconds, 0, SceneType.INNER_SURVIVAL);

    public void StopCountDown() => StopRoutine(countDown);

    public void Start_LifeTimer() => lifeTimer ??= StartRoutine(StartLifeTimer());

    /// <summary>Hands over a result that came while the fight was loading.</summary>
    public void StartResultSearching()
    {
        StopRoutine(resultSearch);
        resultSearch = StartRoutine(StartResultSearchingCoroutine());
    }

    public void Stop_Coroutine()
    {
        StopRoutine(lifeTimer);
        StopRoutine(resultSearch);
        (lifeTimer, resultSearch) = (null, null);
    }

    private void CountDown(int from, int to, SceneType next)
    {
        StopCountDown();
        countDown = StartRoutine(StartCountDown(from, to, next));
    }

    private IEnumerator StartCountDown(int from, int to, SceneType next)
    {
        for (var second = from; ; second--)
        {
            (second > LastSeconds ? CB_AllCountDown : CB_FiveCountDown)?.Invoke(second);
            if (second <= to) break;
            yield return Wait.Seconds(1);
        }
        if (next != SceneType.NONE) SetScene(next);
    }

    private IEnumerator StartLifeTimer()
    {
        while (true)
        {
            CB_LifeTimer?.Invoke(GetSurvivalRemainTime());
            yield return Wait.Seconds(LifeTick);
        }
    }

    private static IEnumerator StartResultSearchingCoroutine()
    {
        // The result can be taken only once, and only a fight knows what to do with it.
        while (SurvivalUtil.bOngoingBattle)
        {
            if (SurvivalUtil.Get_SurvivalBattleResult() is { } result)
            {
                MainStorage.ClientBattleController?.OnBattleSurvivalResultImpl(result);
                yield break;
            }
            yield return Wait.Seconds(SearchTick);
        }
    }
}
