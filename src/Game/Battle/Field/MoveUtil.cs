namespace Game.Battle;

/// <summary>Sets the opponent's mount in motion.</summary>
public static class MoveUtil
{
    private static EnemyMove_PvP? Ride => BattleField.I.EnemyMove as EnemyMove_PvP;

    /// <summary>To where it waits for the fight.</summary>
    public static void ReadyMove()
    {
        if (BattleField.I.EnemyMove is var move && move) move.ReadyMove();
    }

    public static void StartMove()
    {
        if (BattleField.I.EnemyMove is var move && move) move.StartMove();
    }

    /// <summary>An opposing rider moves as his mount and his buffs let him; in the first lesson he hardly does.</summary>
    public static void ApplyHumanEnemeyParameters(c_BattlePlayerStatus playerStatus)
    {
        if (BattleField.I.EnemyMove is var move && !move) return;
        if (BattleTutorial.I.TutorialStart)
        {
            (move.MoveSpeed, move.MoveDuration) = (0.5f, 0.5f);
            ApplyPattern(move, 1);
            move.ReadyMove();
            return;
        }
        (move.MoveSpeed, move.AccelerationDuration) = (playerStatus.speed * 0.001f, playerStatus.acceleration * 0.001f);
        (move.MoveDuration, move.FreezeDuration) = (playerStatus.directionSwitch * 0.001f, playerStatus.freezeDuration * 0.001f);
        ApplyPattern(move, (int)playerStatus.vehiclePatternId);
        if (move is not EnemyMove_PvP ride) return;
        ride.UpdateSpurMode(playerStatus.spurMode, playerStatus.spurSpeedMultiplierMs);
        ride.UpdateMoveFactor();
    }

    public static void EnemyStartStun(float time, Action? done) => Ride.OrNull()?.BeginStun(time, done);

    public static void EnemyRemoveStun() => Ride.OrNull()?.StopStun();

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

    private static void ApplyPattern(EnemyMove move, int patternId)
    {
        // An opponent may ride in a way that is newer than this program's tables.
        var row = l_VehiclePattern.Find(patternId) ?? l_VehiclePattern.List[0];
        move.Follow(row);
        move.TrendencyNumber = row.TrendencyNumber;
    }
}
