namespace Game.Ui;

/// <summary>"Ready" and "Fight" before a battle.</summary>
public partial class UIReadyFight : Component
{
    private const float WaitBeforeNotice = 0.5f, ReadyTime = 0.2f, FightTime = 1;

    public SceneObject waitPlayerUI;
    public SceneObject ReadyFx, FightFx;

    public void ShowWaitPlayerUI(bool show) => waitPlayerUI.IsActive = show;

    /// <summary>Says after a moment that the others are awaited.</summary>
    public void SetReadyState() => StartRoutine(ShowNotice());

    public void StopSetReadyStateImpl() => StopRoutines();

    public void SetFightState(Action onReady, Action onFight, bool isSingleBattle)
    {
        if (!isSingleBattle && !BattleTutorial.I.TutorialStart) throw new NotSupportedException("Battles cannot wait for other players yet");
        StopSetReadyStateImpl();
        StartRoutine(Begin(onReady, onFight));
    }

    protected override void OnCreated() => waitPlayerUI.IsActive = ReadyFx.IsActive = FightFx.IsActive = false;

    private IEnumerator ShowNotice()
    {
        yield return Wait.Seconds(WaitBeforeNotice);
        ShowWaitPlayerUI(true);
    }

    private IEnumerator Begin(Action onReady, Action onFight)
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
        ReadyFx.IsActive = false;
        FightFx.IsActive = true;
        yield return Wait.Seconds(FightTime);
        onFight();
    }
}
