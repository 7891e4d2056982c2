namespace Game.Battle;

/// <summary>The armoured giant against a party. Its second phase begins when its last part breaks, however many it has.</summary>
public sealed class Mon00030() : ArmouredBoss(firstLayerMs: 50, nextLayerMs: 50)
{
    private const int Poison = 31042;

    public override void CallbackPartsDestroy(long sourceId, HitPoint parts, BreakablePartsStatus status)
    {
        if (MGetPartsCount() == 0)
        {
            foreach (var layer in DefensiveBuffs) MActionRemoveBuffById(layer);
            BeginPhase2();
        }
        else if (BossDefensiveBuffRemovingList.TryDequeue(out var layer)) MActionRemoveBuffById(layer);
    }

    public override void CallbackPlayerRevival(long playerId)
    {
        if (IsPhase2UnderWay) GiveThoseWithout(Phase2PartyBuff);
    }

    protected override void GivePoison() => GiveParty(Poison);

    protected override bool TakePoison()
    {
        foreach (var place in Party.Where(place => MCheckCharacterBuff(Poison, place))) MActionCharacterRemoveBuffBySlotId(Poison, place);
        return true;
    }

    protected override void GivePhase2Buff() => GiveParty(Phase2PartyBuff);
}
