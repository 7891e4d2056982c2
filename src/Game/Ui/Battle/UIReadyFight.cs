namespace Game.Ui;

/// <summary>"Ready" and "Fight" before a battle.</summary>
public class UIReadyFight : Component
{
    private const float WaitBeforeNotice = 0.5f, ReadyTime = 0.2f;
    /// <summary>Seconds until the player is told that the others are late, and until a silent room is left.</summary>
    private const float WaitBeforeOthers = 1.5f, Patience = 60;

    /// <summary>Seconds from the word that all are ready to the fight, and those of the banners when nobody has to be awaited.</summary>
    public const float FightTime = 1, ShortestTime = ReadyTime + FightTime;

    public SceneObject waitPlayerUI;
    public SceneObject ReadyFx, FightFx;

    private bool areAllReady;

    public void ShowWaitPlayerUI(bool show) => waitPlayerUI.IsActive = show;

    /// <summary>Says after a moment that the others are awaited.</summary>
    public void SetReadyState() => StartRoutine(ShowNotice());

    public void StopSetReadyStateImpl() => StopRoutines();

    public void SetFightState(Action onReady, Action onFight, bool isSingleBattle)
    {
        StopSetReadyStateImpl();
        StartRoutine(Begin(onReady, onFight, isSingleBattle));
    }

    protected override void OnCreated() => waitPlayerUI.IsActive = ReadyFx.IsActive = FightFx.IsActive = false;

    private IEnumerator ShowNotice()
    {
        yield return Wait.Seconds(WaitBeforeNotice);
        ShowWaitPlayerUI(true);
    }

    private IEnumerator Begin(Action onReady, Action onFight, bool isSingleBattle)
    {
        ShowWaitPlayerUI(false);
        if (BattleTutorial.I.TutorialStart)
        {
            onReady();
            onFight();
            yield break;
        }
        ReadyFx.IsActive = true;
        onReady();
        yield return Wait.Seconds(ReadyTime);
        if (!isSingleBattle)
        {
            yield return AwaitOthers();
            if (!areAllReady) yield break;
        }
        ReadyFx.IsActive = false;
        FightFx.IsActive = true;
        yield return Wait.Seconds(FightTime);
        onFight();
    }

    /// <summary>Ends when all are ready, when the room has decided without a fight, or when it is given up.</summary>
    private IEnumerator AwaitOthers()
    {
        if (MainStorage.ClientBattleController is not { HasResult: false } battle) yield break;
        var (since, isRefused) = (Clock.Awake, false);
        BattleUtil.NetworkReadyAndWaitAllReady(failure =>
        {
            (areAllReady, isRefused) = (failure is null, failure is not null);
            if (this && failure is Orin2Exception) RpcExceptionHandling.ShowBattleException(failure);
        });
        while (!areAllReady && !battle.HasResult)
        {
            var waited = Clock.Awake - since;
            if (isRefused || waited > Patience || !NetOrin2.NevlinController.BattleConnected)
            {
                BattleUtil.GiveUpRoom();
                break;
            }
            ShowWaitPlayerUI(waited > WaitBeforeOthers);
            yield return null;
        }
        ShowWaitPlayerUI(false);
    }
}
