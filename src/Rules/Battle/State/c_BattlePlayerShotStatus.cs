/*
 * Keeps one player's shot tally, fed by two independent calls: AddHitCount takes the place that
 * was hit, AddHitType the kind of hit. Neither calls the other, so a shot that matters to both
 * must be reported to both.
 */
namespace Rules;

/// <summary>How often and where one player has hit. Stays on this machine: it has no field that travels.</summary>
public sealed class c_BattlePlayerShotStatus(long playerId, int teamId)
{
    public long PlayerId { get; } = playerId;
    public int TeamId { get; } = teamId;
    public long HitCount { get; private set; }
    public long MissCount { get; private set; }
    public long HeadShot { get; private set; }
    public long BodyShot { get; private set; }
    public long HorseHeadShot { get; private set; }
    public long HorseBodyShot { get; private set; }
    public long WeakPointShot { get; private set; }
    /// <summary>
    /// These three can also be set from outside, unlike the counters above.
    /// </summary>
    public int WeakShotCount { get; set; }
    public int SkillCancelShotCount { get; set; }
    public int DestroyPartsCount { get; set; }

    /// <summary>
    /// 5 hits and 3 misses make 8 shots, and AccuracyPercent turns their 62.5 into 62.
    /// </summary>
    public long TotalShot => HitCount + MissCount;

    /// <summary>Rounded, halves to the even number.</summary>
    public int AccuracyPercent => TotalShot == 0 ? 0 : (int)Math.Round(HitCount * 100.0 / TotalShot);

    public void AddHitCount(HitPoint hitPoint)
    {
        if (hitPoint.IsMissed())
        {
            // A miss leaves here, before HitCount and the places are touched.
            MissCount++;
            return;
        }
        HitCount++;
        // A hit on a place not listed here still raises HitCount, so the counters by place may add
        // up to less than it.
        switch (hitPoint)
        {
            case HitPoint.Head: HeadShot++; break;
            case HitPoint.Body: BodyShot++; break;
            case HitPoint.HorseHead: HorseHeadShot++; break;
            case HitPoint.HorseBody: HorseBodyShot++; break;
            case HitPoint.WeakPoint or HitPoint.PvpWeak: WeakPointShot++; break;
        }
    }

    public void AddHitType(HitType hitType)
    {
        // Other hit types change nothing.
        switch (hitType)
        {
            case HitType.DestroyParts: DestroyPartsCount++; break;
            case HitType.SkillCancel: SkillCancelShotCount++; break;
            case HitType.Weak: WeakShotCount++; break;
        }
    }
}
