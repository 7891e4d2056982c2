namespace Journeys;

/// <summary>The flight is got ready, opens, and is taken; others fall meanwhile.</summary>
public sealed class SurvivalFightSheet : SurvivalRunSheet
{
    protected override IEnumerator Watch()
    {
        yield return Fight();
        yield return Seen(2.5f);
        Run.Fall(Run.Others[4], Run.Others[2]);
        yield return Seen(4);
        yield return Press(Key.F);
        yield return Unseen(Wait.Seconds(3));
    }
}

/// <summary>The other one flees. The free skills are spent: the player can pay for more, and then no longer.</summary>
public sealed class SurvivalAlarmSheet : SurvivalRunSheet
{
    protected override IEnumerator Watch()
    {
        yield return Fight();
        yield return Unseen(Wait.Seconds(1));
        Run.Flee(Run.His);
        foreach (var skill in Cache.Room.Me!.SkillList!.Where(static skill => skill.slotId is 1 or 4)) skill.skillCountForSurvival = 0;
        yield return Show();
        Cache.Me.SelectedPlayer!.Gold = 20;
        yield return Show();

        IEnumerator Show()
        {
            foreach (var slot in BattleUIManager.BaseScene.SkillSlot.skillSlot.Where(static slot => slot.SkillId != 0))
                slot.TakeCounts(Cache.Room.Me!.SkillList!.Find(skill => skill.slotId == slot.SkillIndex)!);
            yield return Seen(1);
        }
    }
}
