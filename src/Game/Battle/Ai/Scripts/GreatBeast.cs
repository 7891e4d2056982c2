namespace Game.Battle;

/// <summary>A great beast goes through rows of four skills; close to its end it uses nothing but its last one.</summary>
/// <param name="cancelRestSecs">Rest after a skill that a player has interrupted.</param>
/// <param name="lastResistance">Percentage of health from which on the last skill follows upon itself, with its own rest.</param>
public sealed class GreatBeast(float cancelRestSecs, int lastResistance, float lastRestSecs) : AIMonsterBehavoiur
{
    private const float RestSecs = 9;

    private readonly Queue<int> skillSlot = [];

    public override void OnBattleStart()
    {
        CSetRunLoopByTime(0.5f);
        CSetDelayTimeAfterCancelSkill(cancelRestSecs);
    }

    protected override void RunLoop()
    {
        if (MIsOnSkill() || MIsOnAnimation()) return;
        if (MGetPerHP() <= lastResistance && Attack(4, lastRestSecs)) return;
        if (skillSlot.Count == 0)
            foreach (var slot in (int[])[1, CRandom(2, 3), CRandom(1, 3), CRandom(2, 3)]) skillSlot.Enqueue(slot);
        Attack(skillSlot.Dequeue(), RestSecs);
    }
}
