namespace Game.Battle;

/// <summary>The numbers of the player's allies. Each slot appears where its ally's bar stands then.</summary>
public sealed class AllyPanel : Component
{
    public AllySlot[] Slots;

    private readonly Dictionary<long, AllySlot> dictPlayerSlot = [];

    /// <summary>Who comes when all are given away has no numbers.</summary>
    public void AssignAllySlotByPlayerId(long playerId)
    {
        if (dictPlayerSlot.Count < Slots.Length) dictPlayerSlot.TryAdd(playerId, Slots[dictPlayerSlot.Count]);
    }

    public void SetSlotDamageTextByType(long playerId, AllySlot.SlotType type, int amount)
    {
        if (!dictPlayerSlot.TryGetValue(playerId, out var slot)) return;
        var ui = BattleUIManager.BaseScene;
        if (ui.AllyPlayerContainer.OrNull()?.BarOf(playerId) is var bar && bar)
            slot.Transform.Position =
                DamageUIRoot.I.cam.FromScreen(ui.UICam!.ToScreen(bar.Transform.Position)) with { Z = Transform.Position.Z };
        slot.SetSlotText(type, amount);
    }
}
