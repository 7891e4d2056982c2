namespace Game.Tests.Battle;

/// <summary>The rows of a fight between one rider and one monster, without the fight.</summary>
public static class SmallFight
{
    public const long Me = 1, Monster = -1;

    /// <summary>In his slots: fire, ice, a dumpling and the spur.</summary>
    public static void Enter()
    {
        var room = Cache.Room;
        (room.MyPlayerId, room.stageId, Cache.Status.CurrentBattleMode) = (Me, 1, BattleMode.BType);
        room.BattlePlayerList =
        [
            new() { playerId = Me, teamId = 1, playerName = "Maren", playerLevel = 12 },
            new() { playerId = Monster, teamId = 2, isMonster = true, monsterId = 1 },
        ];
        room.BattlePlayerAbilityList =
            [new() { playerId = Me, CalcHealth = 1600, CalcShield = 500 }, new() { playerId = Monster, CalcHealth = 2400 }];
        room.BattlePlayerStatusList = [new() { playerId = Me, health = 1600, shield = 500 }, new() { playerId = Monster, health = 2400 }];
        room.BattlePlayerSkillList = [.. new[] { 20002, SkillIds.Fire, SkillIds.Ice, SkillIds.Dumpling, SkillIds.Spur }
            .Select((id, slot) => new c_BattlePlayerSkill(Me, id, slot) { skillCount = 3, coolTime = 2000 })];
        foreach (var player in room.BattlePlayerList) player.Container = room;
    }
}
