namespace Game.Battle;

/// <summary>How well a single player did in his battle.</summary>
public static class SingleResultUtil
{
    /// <summary>Of the arrows shot, in whole percent.</summary>
    public static int GetAccuracyPercent(long sourceId)
    {
        int shots = 0, hits = 0;
        foreach (var fired in Cache.Room.BattleFiredSkillList)
        {
            if (fired.sourceId != sourceId) continue;
            shots++;
            if (!fired.hitPoint.IsMissed()) hits++;
        }
        return shots == 0 ? 0 : hits * 100 / shots;
    }

    public static int GetRemainHp(long sourceId) =>
        Cache.Room.BattlePlayerStatusList.First(sourceId, static (row, id) => row.playerId == id)?.health ?? 0;

    /// <summary>Whoever broke them.</summary>
    public static int GetDestroyedPartsCount() =>
        Cache.Room.BattleFiredPartsList.Count(part => part.curPartsStatus == BreakablePartsStatus.Broken);

    public static int GetPlayTimeSec() => (int)(Clock.RealNow - Cache.Status.BattleStartTime);
}
