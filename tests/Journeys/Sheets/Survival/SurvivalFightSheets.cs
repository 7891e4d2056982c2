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
        yield return Unseen(Tap(Key.F));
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

/// <summary>The same for the left hand; both riders have something to say after the fight.</summary>
public sealed class SurvivalLeftHandSheet : SurvivalResultSheet
{
    protected override bool IsLeftHanded => true;

    protected override IEnumerator End()
    {
        yield return Seen(0.1f);
        Run.His.Leave();
    }

    protected override IEnumerator Choose()
    {
        foreach (var rider in Cache.Room.BattlePlayerList!)
            BattleChatSingleton.NowBattleChat.BattleEmoticonNoti(rider.playerId, Cache.Room.IsMe(rider.playerId) ? 2 : 11);
        yield return Unseen(Wait.Seconds(0.5f));
    }
}
