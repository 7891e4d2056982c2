namespace Game.Battle;

/// <summary>Sets the opponent's mount in motion.</summary>
public static class MoveUtil
{
    /// <summary>To where it waits for the fight.</summary>
    public static void ReadyMove()
    {
        if (BattleField.I.EnemyMove is var move && move) move.ReadyMove();
    }

    public static void StartMove()
    {
        if (BattleField.I.EnemyMove is var move && move) move.StartMove();
    }

    /// <summary>Everybody of a party gets his place on the field; the player's is that of his eyes.</summary>
    public static void InitPvEMultiSlot()
    {
        foreach (var slot in Cache.Room.BattleMultiSlot!)
        {
            var ally = Cache.Room.IsMe(slot.playerId) ? null : PlayerManager.I.GetAllySurely(slot.playerId);
            ally?.Creature!.SetFacingTarget(AimSpace.I.TargetTr);
            var body = ally is null ? BattleField.I.Agent.Transform : ally.Transform;
            BattleField.I.AddEachPlayerInfoToSlotList(slot.playerId, slot.slotId, body);
        }
    }

    /// <summary>Everybody of a party rides to his place.</summary>
    public static void UpdateMultiSlotPosition(List<c_BattleMultiSlot> multiSlotList)
    {
        foreach (var slot in multiSlotList) BattleField.I.SetMultiplayerSlotIndexByPlayerId(slot.playerId, slot.slotId);
        BattleField.I.UpdatePlayerPositionBySlotIndex();
    }
}
