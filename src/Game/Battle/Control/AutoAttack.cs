namespace Game.Battle;

/// <summary>Plays the player's bow without him, through the same triggers that he pulls.</summary>
public sealed class AutoAttack : Singleton<AutoAttack>
{
    private const float StepSeconds = 0.1f;

    private TheLocalBow? bow;
    private TimeScheduleData? playedSchedule;
    private bool playAuto;

    public void SetLocalBow(TheLocalBow localBow) => bow = localBow;

    public void PlayAutoAttack(bool isOn)
    {
        playAuto = isOn;
        if (playedSchedule is { } pending) TimeScheduler.I.RemoveSchedule(pending);
        playedSchedule = isOn ? TimeScheduler.I.AddSchedule(StepSeconds, Step) : null;
    }

    /// <summary>The battle is over.</summary>
    public void Release() => bow = null;

    private void Step()
    {
        playedSchedule = null;
        if (Cache.Room.isEnd) return;
        if (bow?.GetCurState() == TheLocalBow.SkillState.IDLE) BattleUIManager.I.PullBowTrigger();
        else if (bow?.GetCurState() == TheLocalBow.SkillState.MAX_ZOOM) BattleUIManager.I.ReleaseBowTrigger();
        if (playAuto) playedSchedule = TimeScheduler.I.AddSchedule(StepSeconds, Step);
    }
}
