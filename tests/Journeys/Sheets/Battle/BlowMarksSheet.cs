namespace Journeys;

/// <summary>What the blows of monsters leave behind, one after the other, as the player sees it.</summary>
public sealed class BlowMarksSheet : BossMomentSheet
{
    public BlowMarksSheet() : base(9)
    {
    }

    protected override IEnumerator Play()
    {
        yield return Tame();
        foreach (var blow in l_Buff.List.Where(row => row.Id / 1000 == 32 && (row.Id % 10 == 1)))
        {
            Rpc.I.BattleLocal!.GetAINotifyHandler().CommandGiveBuff(Room.Enemy!.playerId, Room.MyPlayerId, blow.Id, 100, HitPoint.Body);
            yield return Film(1.4f);
            yield return Wait.Until(() => !Room.BattleTriggeredBuffList.Exists(buff => buff.status is SkillStatus.Start or SkillStatus.Doing));
            yield return Wait.Seconds(0.5f);
        }
    }
}
