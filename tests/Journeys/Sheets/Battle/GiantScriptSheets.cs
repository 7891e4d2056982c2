namespace Journeys;

/// <summary>A giant as its own script plays it: as it begins, and after each change of its phase.</summary>
public abstract class GiantScriptSheet(int stageId) : MomentSheet
{
    public override Type[] Shows => [typeof(BattleMessageBox)];

    protected override OfflineProxyBattleLoader Fight => new() { StageId = stageId, OverrideMyHealth = 50000 };

    protected static bool Wears(int buffId) =>
        Cache.Room.BattleTriggeredBuffList.Exists(buff => buff.buffId == buffId && buff.status == SkillStatus.Doing);
}

/// <summary>Arrows that do little harm goad the elk through its phases.</summary>
public sealed class ElkPhasesSheet() : GiantScriptSheet(10)
{
    protected override IEnumerator Play()
    {
        foreach (var buffId in new[] { 31009, 31010, 31011 })
        {
            while (!Wears(buffId))
            {
                Cache.Room.Enemy!.Status!.health = Cache.Room.Enemy.Monster!.MaxHP;
                yield return Shoot(HitPoint.Body);
            }
            yield return Film(0.2f);
        }
    }
}

/// <summary>The bear drops her guard for a broken part, and raises it again.</summary>
public sealed class BearGuardSheet() : GiantScriptSheet(20)
{
    private const int Guard = 31044;

    protected override IEnumerator Play()
    {
        yield return AimAt(HitPoint.Body);
        yield return Film(1);
        Cache.Room.BattleBreakablePartsList![0].curPartsHP = 1;
        while (Cache.Room.BattleBreakablePartsList[0].curPartsHP > 0) yield return Shoot(HitPoint.DestroyParts1);
        yield return AimAt(HitPoint.Body);
        yield return Wait.Until(() => !Wears(Guard));
        yield return Film(1, 6);
        yield return Wait.Until(() => Wears(Guard));
        yield return Film(0);
    }
}
