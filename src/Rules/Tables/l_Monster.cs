/*
 * Gives a monster row its part and skill data, and turns its five weak-point columns into hit
 * points, read afresh at each enumeration.
 */
namespace Rules;

public sealed partial class l_Monster
{
    /// <summary>
    /// Holds five entries from construction on, so indexes 0 to 4 exist before anything is filled
    /// in.
    /// </summary>
    public readonly List<MonsterPartsData> NormalParts = [new(), new(), new(), new(), new()];
    public readonly List<MonsterSkillData> CancelParts = [new(), new(), new(), new()];

    /// <summary>The breakable parts that can carry the weak point, in their order.</summary>
    public IEnumerable<HitPoint> PartsWeakInUse
    {
        get
        {
            if (PartWeakInUse1 == 1) yield return HitPoint.DestroyParts1;
            if (PartWeakInUse2 == 1) yield return HitPoint.DestroyParts2;
            if (PartWeakInUse3 == 1) yield return HitPoint.DestroyParts3;
            if (PartWeakInUse4 == 1) yield return HitPoint.DestroyParts4;
            if (PartWeakInUse5 == 1) yield return HitPoint.DestroyParts5;
        }
    }
}
