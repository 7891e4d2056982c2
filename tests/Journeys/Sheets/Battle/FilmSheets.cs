/*
 * Photographs the opening and the ending of an offline battle against a stage's enemy; the sealed
 * classes choose the stage, the weapon or build, and the step between pictures. Opening waits for
 * the scene to begin and leaves its filming to a routine, so the sheet can go on. Play then takes
 * over from the first moment of fighting to the result form.
 */
namespace Journeys;

/// <summary>The opening and the ending of a stage, as a series of pictures. The enemy falls to the first arrow.</summary>
public abstract class FilmsSheet(OfflineProxyBattleLoader fight, float step) : MomentSheet
{
    protected override OfflineProxyBattleLoader Fight
    {
        get
        {
            fight.CutScenes = 1;
            return fight;
        }
    }

    protected override IEnumerator Opening()
    {
        yield return Wait.Until(() => BattleStartCutSceneManager.I.IsPlayingOpening);
        GameManager.I.StartRoutine(FilmWhile(() => BattleStartCutSceneManager.I.IsPlayingOpening, step));
    }

    protected override IEnumerator Play()
    {
        yield return Wait.Until(() => IsFighting);
        // Must come before the shooting, so that a single hit is enough.
        Cache.Room.Enemy!.Status!.health = 1;
        yield return KeepShooting(HitPoint.Head);
        // Films on until the result form exists, then once more when it has had time to settle.
        yield return FilmWhile(() => !Scenes.First<PVEResultForm>(), step);
        yield return Film(3.6f);
    }
}

public sealed class WolfFilmsSheet() : FilmsSheet(new() { StageId = 1 }, 0.5f);

public sealed class RaiderFilmsSheet() : FilmsSheet(new() { StageId = 13, OverrideMyWeapon = 21057 }, 0.5f);

public sealed class BullFilmsSheet() : FilmsSheet(new() { StageId = 9, OverrideMyWeapon = 21095 }, 0.7f);

public sealed class BoarFilmsSheet() : FilmsSheet(new() { StageId = 19, OverrideMyCharacter = BodyType.Big }, 0.7f);

public sealed class ElkFilmsSheet() : FilmsSheet(new() { StageId = 10, OverrideMyCharacter = BodyType.Small }, 0.8f);

public sealed class BearFilmsSheet() : FilmsSheet(new() { StageId = 20, OverrideMyWeapon = 21076 }, 0.8f);
