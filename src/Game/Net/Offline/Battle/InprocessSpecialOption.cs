namespace Game.Net;

/// <summary>Lets the special options of a battle run, ten times a second. The lessons' battle has none.</summary>
public sealed class InprocessSpecialOption(RoomCache room, TimeScheduler scheduler)
{
    private const float StepSecs = 0.1f;

    private BattleRuleRunner? battleRuleRunner;
    private TimeScheduleData? nextStep;

    public event Action<List<SpecialBuffEventItem>>? OnSpecialOptionBuff;

    /// <summary>New rules take the place of the old ones.</summary>
    public void SetBattleRuleRunner(BattleRuleRunner runner)
    {
        if (BattleTutorial.I.TutorialStart) return;
        if (battleRuleRunner is not null) battleRuleRunner.RuleEvtSpecialBuff -= PassOn;
        if (nextStep is not null) scheduler.RemoveSchedule(nextStep);
        battleRuleRunner = runner;
        runner.RuleEvtSpecialBuff += PassOn;
        nextStep = scheduler.AddSchedule(StepSecs, () =>
        {
            OnSpecialOptionUpdate();
            runner.UpdateSpOption();
        });
    }

    /// <summary>The player, who stands first in the list, has drawn his bow to the end.</summary>
    public void OnPullingEnd() => battleRuleRunner?.PullingEnd(room.BattlePlayerList![0].playerId);

    private void OnSpecialOptionUpdate()
    {
        nextStep = scheduler.AddSchedule(StepSecs, OnSpecialOptionUpdate);
        battleRuleRunner!.UpdateSpOption();
    }

    private void PassOn(List<SpecialBuffEventItem> buffs) => OnSpecialOptionBuff?.Invoke(buffs);
}
