namespace Game.Battle;

/// <summary>The armoured giant against a lone rider. It needs five parts: its second phase begins when the fifth one breaks.</summary>
public sealed class Mon00029() : ArmouredBoss(firstLayerMs: 700, nextLayerMs: 300)
{
    private const int Poison = 31040;

    public override void CallbackPartsDestroy(long sourceId, HitPoint parts, BreakablePartsStatus status)
    {
        if (!BossDefensiveBuffRemovingList.TryDequeue(out var layer)) return;
        MActionRemoveBuffById(layer);
        if (BossDefensiveBuffRemovingList.Count == 0) BeginPhase2();
    }

    protected override void GivePoison() => MActionTargetCharacterGiveBuff(Poison);

    protected override bool TakePoison()
    {
        if (!MCheckTargetBuff(Poison)) return false;
        MActionCharacterRemoveBuffBySlotId(Poison, 1);
        return true;
    }

    protected override void GivePhase2Buff() => MActionCharacterGiveBuffBySlotId(Phase2PartyBuff, 1);
}
