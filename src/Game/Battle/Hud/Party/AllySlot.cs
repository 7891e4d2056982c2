namespace Game.Battle;

/// <summary>What one ally loses and gains.</summary>
public sealed class AllySlot : Component
{
    public enum SlotType { Instant = 1, Dot, Hp }

    public FightNumber TxtInstant, TxtDot, TxtRecoverHp;

    public void SetSlotText(SlotType type, int amount)
    {
        if (type == SlotType.Hp) TxtRecoverHp.Show($"+{amount:N0}");
        else (type == SlotType.Instant ? TxtInstant : TxtDot).Show($"{amount:N0}");
    }
}
