namespace Game.Battle;

/// <summary>Plays the player's weapon and skills without him, through the same triggers that he pulls.</summary>
public sealed class AutoAttack : Singleton<AutoAttack>
{
    private const float StepSeconds = 0.1f;
    private const int SkillSlots = 2;

    private TheLocalBow? bow;
    private TheLocalCrossbow? crossbow;
    private TimeScheduleData? playedSchedule;
    private bool[] autoSkillSlot = new bool[SkillSlots];
    private bool isBow = true, playAuto, skillInf;

    /// <summary>A battle begins: no skill is used by itself yet.</summary>
    public void SetMyWeaponCategory(ItemSubCategory category) => (isBow, autoSkillSlot) = (category.IsBowType(), new bool[SkillSlots]);

    public void SetLocalBow(TheLocalBow localBow) => bow = localBow;
    public void SetLocalCrossBow(TheLocalCrossbow localCrossbow) => crossbow = localCrossbow;

    public void PlayAutoAttack(bool isOn)
    {
        playAuto = isOn;
        if (playedSchedule is { } pending) TimeScheduler.I.RemoveSchedule(pending);
        playedSchedule = isOn ? TimeScheduler.I.AddSchedule(StepSeconds, Step) : null;
    }

    /// <param name="slot">The position of a skill arrow, 0 or 1.</param>
    public void PlayAutoSkill(int slot, bool isOn) => autoSkillSlot[slot] = isOn;

    /// <summary>Skills never run out.</summary>
    public void SetSkillInf(bool isOn)
    {
        skillInf = isOn;
        if (isOn) BattleUIManager.BaseScene.SkillSlot.SetSkillInf();
    }

    public void SkillCoolZero() => BattleUIManager.BaseScene.SkillSlot.SetSkillCoolTimeZero();

    /// <summary>The battle is over.</summary>
    public void Release() => (bow, crossbow, autoSkillSlot) = (null, null, new bool[SkillSlots]);

    private void Step()
    {
        playedSchedule = null;
        if (Cache.Room.isEnd) return;
        for (var slot = 0; slot < SkillSlots; slot++)
            if (autoSkillSlot[slot]) BattleUIManager.BaseScene.SkillSlot.AutoSkill(slot, skillInf);
        if (isBow) UseBow();
        else if (crossbow is { CanFire: true }) BattleUIManager.I.TouchCrossbowTrigger(false);
        if (playAuto) playedSchedule = TimeScheduler.I.AddSchedule(StepSeconds, Step);
    }

    private void UseBow()
    {
        if (bow?.GetCurState() == TheLocalBow.SkillState.IDLE) BattleUIManager.I.PullBowTrigger();
        else if (bow?.GetCurState() == TheLocalBow.SkillState.MAX_ZOOM) BattleUIManager.I.ReleaseBowTrigger();
    }
}
