namespace Game.Lobby;

/// <summary>Decides which of a stage's three stars a battle has won, and tells how far it has come with each.</summary>
public static class PVECharterStarUtil
{
    /// <summary>The counts of the last battle that was won, for its result.</summary>
    public static int?[] Reached { get; } = new int?[3];

    private static int[] Stars => Cache.Me.GetStar;

    /// <param name="seconds">How long the fight took.</param>
    public static void BattleResult(bool isWin, float seconds)
    {
        Array.Clear(Stars);
        Array.Clear(Reached);
        var room = Cache.Room;
        room.isWin = isWin;
        if (!isWin) return;
        if (room.Stage is { } stage)
            foreach (var (i, goal) in stage.Goals().Index())
            {
                Reached[i] = CountOf(goal.Code, seconds);
                if (IsMetAtTheEnd(goal.Code, goal.Data, room, Reached[i]) || IsCounted(goal.Code, goal.Data)) Stars[i] = 1;
            }
        AchievementUtil.cachedChapterStarCode.Clear();
    }

    /// <summary>How far the battle has come, in the unit of the goal. None for a plain fact, and while there is nothing to count.</summary>
    /// <param name="seconds">How long the fight has taken.</param>
    public static int? CountOf(ClearRankCode code, float seconds)
    {
        var (room, shots) = (Cache.Room, AchievementUtil.Tally);
        return code switch
        {
            ClearRankCode.BattleTime => (int)seconds,
            ClearRankCode.WinMonsterDamageCount => room.Enemy!.castCount,
            ClearRankCode.HitRateValue => Percent(shots.Hits, shots.Hits + shots.Misses),
            ClearRankCode.PassLevelWithHPabove => Percent(room.Me!.Status!.health, room.Me.Ability!.CalcHealth),
            _ when l_ClearRankCode.Find((int)code)?.CodeDesc.Contains('{') == true =>
                AchievementUtil.cachedChapterStarCode.GetValueOrDefault((int)code),
            _ => null,
        };
    }

    private static bool IsMetAtTheEnd(ClearRankCode code, int data, ClientRoomCache room, int? count)
    {
        var (status, ability) = (room.Me!.Status!, room.Me.Ability!);
        return code switch
        {
            ClearRankCode.BattleTime => count < data,
            ClearRankCode.WinMonsterDamageCount => count <= data,
            ClearRankCode.HitRateValue or ClearRankCode.PassLevelWithHPabove => count >= data,
            ClearRankCode.WinNoDamage =>
                status.health >= ability.CalcHealth && status.shield >= ability.CalcShield && ability.CalcShield != 0,
            ClearRankCode.WinNotRunOutSelfAirValue => status.shield > 0,
            ClearRankCode.SmashAllPartsTargetArmor => room.AreEnemyPartsBroken,
            _ => false,
        };
    }

    /// <summary>The table's own description tells how to read a count: as a limit, as a goal, or as a plain fact.</summary>
    private static bool IsCounted(ClearRankCode code, int data) =>
        AchievementUtil.cachedChapterStarCode.TryGetValue((int)code, out var count)
        && l_ClearRankCode.Find((int)code) is { CodeDesc: var text }
        && (!text.Contains('{') ? data == 1 : text.Contains('内') ? count <= data : count >= data);

    /// <summary>In whole percent, as the server rounds: downwards.</summary>
    private static int? Percent(int part, int whole) => whole == 0 ? null : (int)((float)part / whole * 100);
}
