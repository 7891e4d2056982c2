namespace Game.Lobby;

/// <summary>Decides which of a stage's three stars a battle has won.</summary>
public static class PVECharterStarUtil
{
    private static int[] Stars => Cache.Me.GetStar;

    /// <param name="seconds">How long the fight took.</param>
    public static void BattleResult(bool isWin, float seconds)
    {
        Array.Clear(Stars);
        var room = Cache.Room;
        room.isWin = isWin;
        if (!isWin) return;
        if (room.Stage is { } stage)
            foreach (var (i, goal) in stage.Goals().Index())
                if (IsMetAtTheEnd(goal.Code, goal.Data, room, seconds) || IsCounted(goal.Code, goal.Data)) Stars[i] = 1;
        AchievementUtil.cachedChapterStarCode.Clear();
    }

    /// <summary>Shares count in whole percent, as the server rounds them: downwards.</summary>
    private static bool IsMetAtTheEnd(ClearRankCode code, int data, ClientRoomCache room, float seconds)
    {
        var (status, ability, shots) = (room.Me!.Status!, room.Me.Ability!, AchievementUtil.Tally);
        return code switch
        {
            ClearRankCode.BattleTime => seconds < data,
            ClearRankCode.WinMonsterDamageCount => room.Enemy!.castCount <= data,
            ClearRankCode.WinNoDamage =>
                status.health >= ability.CalcHealth && status.shield >= ability.CalcShield && ability.CalcShield != 0,
            ClearRankCode.WinNotRunOutSelfAirValue => status.shield > 0,
            ClearRankCode.HitRateValue => Percent(shots.Hits, shots.Hits + shots.Misses) >= data,
            ClearRankCode.SmashAllPartsTargetArmor => room.AreEnemyPartsBroken,
            ClearRankCode.PassLevelWithHPabove => Percent(status.health, ability.CalcHealth) >= data,
            _ => false,
        };
    }

    /// <summary>The table's own description tells how to read a count: as a limit, as a goal, or as a plain fact.</summary>
    private static bool IsCounted(ClearRankCode code, int data) =>
        AchievementUtil.cachedChapterStarCode.TryGetValue((int)code, out var count)
        && l_ClearRankCode.Find((int)code) is { CodeDesc: var text }
        && (!text.Contains('{') ? data == 1 : text.Contains('内') ? count <= data : count >= data);

    private static int Percent(int part, int whole) => whole == 0 ? 0 : (int)((float)part / whole * 100);
}
