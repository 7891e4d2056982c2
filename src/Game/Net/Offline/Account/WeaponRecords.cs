namespace Game.Net;

/// <summary>How a rider's duels went with each kind of weapon: wins, hits and where they landed, and against which weapons.</summary>
internal static class WeaponRecords
{
    /// <param name="shots">The rider's own.</param>
    public static void Count(List<BattleStatisticsInfo> records, ItemSubCategory mine, ItemSubCategory theirs, bool isWin,
        IReadOnlyCollection<HitPoint> shots)
    {
        var record = records.Find(known => known.WeaponCategory == mine);
        if (record is null)
        {
            record = new() { WeaponCategory = mine, AccureArenaBattleInfo = new(), SeasonArenaBattleInfo = new(), Competitions = [] };
            records.Add(record);
        }

        var against = record.Competitions.Find(known => known.WeaponCategory == theirs);
        if (against is null) record.Competitions.Add(against = new() { WeaponCategory = theirs });
        against.TotalBattleCount++;
        if (isWin) against.WinCount++;

        // Without a server there is one season, which never ends.
        foreach (var sums in new[] { record.AccureArenaBattleInfo, record.SeasonArenaBattleInfo })
        {
            sums.TotalBattleCount++;
            if (isWin) sums.WinCount++;
            sums.ShotCount += shots.Count;
            sums.HitCount += shots.Count(point => !point.IsMissed());
        }

        record.HeadShot += shots.Count(point => point == HitPoint.Head);
        record.BodyShot += shots.Count(point => point == HitPoint.Body);
        record.HorseHeadShot += shots.Count(point => point == HitPoint.HorseHead);
        record.HorseBodyShot += shots.Count(point => point == HitPoint.HorseBody);
        record.WeakPointShot += shots.Count(point => point == HitPoint.PvpWeak);
    }
}
