/*
 * Shows the badger of stage 59 and the salamander of stage 60, with their attacks, breaking parts,
 * films and raid, mostly through shared bases. The plates sheet plays its own scene, shooting off
 * part after part until the giant wears the buff Awake.
 */
namespace Journeys;

public sealed class OreBadgerSheet() : MonstersSheet(6, 9.5f, 110, $"Boss_Badger {OfBeast}");
public sealed class OreBadgerAttacksSheet() : AttacksSheet(59);
public sealed class OreBadgerPartSheet() : PartBreakSheet(59);
public sealed class OreBadgerFilmsSheet() : FilmsSheet(new() { StageId = 59 }, 0.7f);

public sealed class SalamanderSheet() : MonstersSheet(6, 20, 155, $"Boss_Salamander {OfGiant}");
public sealed class SalamanderAttacksSheet() : AttacksSheet(60);
public sealed class SalamanderPartSheet() : PartBreakSheet(60);
public sealed class SalamanderFilmsSheet() : FilmsSheet(new() { StageId = 60 }, 0.7f);

/// <summary>One plate after another, and then what was below them.</summary>
public sealed class SalamanderPlatesSheet() : GiantScriptSheet(60)
{
    private const int Awake = 31033;

    protected override IEnumerator Play()
    {
        yield return AimAt(HitPoint.Body);
        yield return Film(0.5f, 1.5f, 2.5f);
        // Goes through a copy, so the room's list may change while plates break.
        foreach (var plate in Cache.Room.BattleBreakablePartsList!.ToArray())
        {
            // With one point left the next hit that counts breaks the plate; the loop shoots again
            // if one did not.
            plate.curPartsHP = 1;
            while (plate.curPartsHP > 0) yield return Shoot(plate.hitPoint);
            yield return Film(0.6f);
        }
        yield return AimAt(HitPoint.Body);
        // Starts the clock at the buff, so the times below are seconds since it awoke.
        yield return Wait.Until(() => Wears(Awake));
        yield return Film(0.4f, 0.9f, 1.6f, 3, 7, 9, 11, 13);
    }
}

/// <summary>Its gills count for all four, and its breath reaches all four.</summary>
public sealed class SalamanderRaidSheet() : RaidScriptSheet(6);
public sealed class SalamanderCardSheet() : RaidCardSheet(6);
