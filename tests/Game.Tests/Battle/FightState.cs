using System.Reflection;

namespace Game.Tests.Battle;

/// <summary>What can change the further course of a fight, by row and field; all that is only shown is left out.</summary>
internal static class FightState
{
    public static SortedDictionary<string, string> Read(RoomCache room, BRRandom random)
    {
        var state = new SortedDictionary<string, string>(StringComparer.Ordinal) { ["shared draws"] = $"{random.Seed}:{random.Counter}" };
        foreach (var player in room.BattlePlayerList!)
        {
            Add($"player {player.playerId}", player, "castCount");
            state[$"player {player.playerId} draws"] = Position(player.damageRand);
        }
        foreach (var row in room.BattlePlayerStatusList!)
            Add($"status {row.playerId}", row, "shield", "health", "isDead", "nogroggyCount", "pullingSpOptPercent");
        foreach (var row in room.BattleWeakCombo) Add($"combo {row.userId}", row, "ComboCount");
        foreach (var row in room.BattlePlayerSkillList!.Where(row => row.maxSkillCount >= 0))
            Add($"skill {row.playerId}.{row.skillId}", row, "skillCount");
        foreach (var row in room.BattlePvpWeakPointList ?? []) Add($"point {row.PlayerId}", row, "Status");
        foreach (var row in room.BattleUsableSpecialOption.Where(row => row.Condition.MaxCount > 0))
            Add($"option {row.PlayerID}.{row.SpecialID}", row, "AccrueCount");
        foreach (var row in room.BattleFiredSpecialOption.Where(row => row.IsActive))
            Add($"running {row.PlayerID}.{row.SpecialID}.{row.Effect.EffectID}", row, "OverlapCount", "TickValue", "CycleCount", "EndTime");
        foreach (var row in room.BattleTriggeredBuffList.Where(row => row.status is SkillStatus.Start or SkillStatus.Doing))
            Add($"buff {row.targetId}.{row.skillInstanceId}", row, "status", "buffTime", "totalBuffDamage", "totalBuffTickCount");
        return state;

        void Add(string name, object row, params string[] fields)
        {
            foreach (var field in fields) state[$"{name} {field}"] = row.GetType().GetField(field)!.GetValue(row)!.ToString()!;
        }
    }

    /// <summary>Where a stream stands, without drawing from it.</summary>
    private static string Position(WRandom stream)
    {
        const BindingFlags Hidden = BindingFlags.Instance | BindingFlags.NonPublic;
        var words = (uint[])typeof(WRandom).GetField("state", Hidden)!.GetValue(stream)!;
        var index = (uint)typeof(WRandom).GetField("index", Hidden)!.GetValue(stream)!;
        return $"{words.Aggregate(index, (hash, word) => hash * 31 + word):x}";
    }
}
