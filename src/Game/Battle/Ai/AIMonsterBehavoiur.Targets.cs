namespace Game.Battle;

/// <summary>Ways to choose somebody else than the target. Each gives a place in the party, 1 to 4, or 0 when it finds nobody.</summary>
public partial class AIMonsterBehavoiur
{
    protected const int PartySize = 4;

    /// <summary>The target stands in for an empty place, and for the dead.</summary>
    public int MGetRandomSlotId() =>
        CRandom(1, PartySize) is var slot && IsAlive(PlayerInSlot(slot)) ? slot : SlotOf(Aggro.TargetAggroUserId);

    public int MGetSlotId_LowestDam() =>
        Aggro.GetUserAggros().Where(user => IsAlive(user.UserId)).Select(user => SlotOf(user.UserId)).FirstOrDefault(slot => slot != 0);

    public int MGetSlotId_HighestHp() => SlotOfLowest(static status => -status.health);
    public int MGetSlotId_LowestHp() => SlotOfLowest(static status => status.health);
    public int MGetSlotId_HighestShield() => SlotOfLowest(static status => -status.shield);
    public int MGetSlotId_LowestShield() => SlotOfLowest(static status => status.shield);
    public int MGetSlotId_HighestHpShield() => SlotOfLowest(static status => -status.health - status.shield);
    public int MGetSlotId_LowestHpShield() => SlotOfLowest(static status => status.health + status.shield);

    public int MGetSlotId_RecentHeal() => IsAlive(Aggro.RecentHealUserId) ? SlotOf(Aggro.RecentHealUserId) : 0;

    /// <summary>Monsters take part in the comparison, and have no place.</summary>
    private int SlotOfLowest(Func<c_BattlePlayerStatus, int> key) =>
        AiListPlayerStatus.Where(status => !status.isDead).MinBy(key) is { } found ? SlotOf(found.playerId) : 0;
}
