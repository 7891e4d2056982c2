/*
 * Sorts hit points into groups and hit kinds by their numbers in HitPoint; the range tests hold
 * only while the members of a group keep adjoining values.
 */
namespace Rules;

public static class HitPointHelper
{
    public static bool IsPvpWeak(this HitPoint point) => point == HitPoint.PvpWeak;

    public static bool IsDestroyParts(this HitPoint point) => point is >= HitPoint.DestroyParts1 and <= HitPoint.DestroyParts5;

    /// <summary>A hit on a clone counts as a miss.</summary>
    public static bool IsMissed(this HitPoint point) =>
        point is HitPoint.None or (>= HitPoint.MissTopLeft and <= HitPoint.CloneHit);

    public static bool IsVehicleHit(this HitPoint point) => point is HitPoint.HorseHead or HitPoint.HorseBody;

    /// <summary>
    /// Misses, clone hits and unnamed values fall to the last arm and give None. DestroyParts3 (13)
    /// matches no constant, then passes the guard for 11 to 15.
    /// </summary>
    public static HitType ToHitType(this HitPoint point) => point switch
    {
        HitPoint.Head => HitType.Knock,
        HitPoint.Body or HitPoint.HorseBody => HitType.Hit,
        HitPoint.HorseHead => HitType.HorseKnock,
        HitPoint.SkillCancelPoint => HitType.SkillCancel,
        HitPoint.WeakPoint => HitType.Weak,
        HitPoint.PvpWeak => HitType.PvpWeak,
        HitPoint.HitItem => HitType.HitItem,
        _ when point.IsDestroyParts() => HitType.DestroyParts,
        _ => HitType.None,
    };
}
