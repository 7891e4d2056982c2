namespace Journeys;

public sealed class GlassHornSheet() : MonstersSheet(8, 9.5f, 110, $"Boss_Rhino {OfBeast}");
public sealed class GlassHornAttacksSheet() : AttacksSheet(79);
public sealed class GlassHornPartSheet() : PartBreakSheet(79);
public sealed class GlassHornFilmsSheet() : FilmsSheet(new() { StageId = 79 }, 0.7f);

public sealed class TheNoonSheet() : MonstersSheet(8, 20, 155, $"Boss_Noon {OfGiant}");
public sealed class TheNoonAttacksSheet() : AttacksSheet(80);
public sealed class TheNoonPartSheet() : PartBreakSheet(80);
/// <summary>Its victory is followed by the film at the road's end.</summary>
public sealed class TheNoonFilmsSheet() : FilmsSheet(new() { StageId = 80 }, 0.7f);

/// <summary>The rim of the disc breaks; the first hit on the disc makes it burn, and the sun comes down. Who breaks that off sees it collapse.</summary>
public sealed class TheNoonRageSheet() : GiantScriptSheet(80)
{
    protected override IEnumerator Play()
    {
        yield return AimAt(HitPoint.Body);
        yield return Film(2);
        Cache.Room.BattleBreakablePartsList![0].curPartsHP = 1;
        while (Cache.Room.BattleBreakablePartsList[0].curPartsHP > 0) yield return Shoot(HitPoint.DestroyParts1);
        yield return Film(0.4f);
        while (!Wears(Rage)) yield return Shoot(HitPoint.WeakPoint);
        yield return AimAt(HitPoint.Body);
        yield return Film(0.6f, 2, 3.5f, 6, 8, 9, 9.7f, 10.1f);
        yield return Wait.Until(() => WorldUI.I.CurrentSkillCancelCount > 0);
        while (!Wears(Stunned)) yield return Shoot(HitPoint.SkillCancelPoint);
        yield return AimAt(HitPoint.Body);
        yield return Film(1, 4, 8, 12, 13.5f);
    }

    private const int Rage = 31059, Stunned = 31060;
}

public sealed class TheNoonRaidSheet() : RaidScriptSheet(8);
public sealed class TheNoonCardSheet() : RaidCardSheet(8);
