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

    /// <summary>Everybody of a party rides to his place.</summary>
    public static void UpdateMultiSlotPosition(List<c_BattleMultiSlot> multiSlotList)
    {
        foreach (var slot in multiSlotList) BattleField.I.SetMultiplayerSlotIndexByPlayerId(slot.playerId, slot.slotId);
        BattleField.I.UpdatePlayerPositionBySlotIndex();
    }
}
