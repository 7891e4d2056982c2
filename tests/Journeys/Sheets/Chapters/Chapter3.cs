/*
 * Sets up the sheets of the third chapter: its map, stages, common monsters, films, worn sets and
 * loading picture. Nearly all of them just hand arguments to a shared base, so a change to how
 * they are shown belongs there. StairBlowSheet alone has steps of its own, and its three heirs
 * give it the stage to fight in.
 */
namespace Journeys;

/// <summary>The map of The Red Stair. A chapter opens to who has won a stage of it.</summary>
public sealed class RedStairMapSheet() : ChapterMapSheet(21, won: 21);

/// <summary>
/// Stage numbers run on from chapter to chapter, ten to each, so the seventh stage here is 2 * 10 +
/// 7 = 27.
/// </summary>
public sealed class LowestStepSheet() : MapSheet(21);
public sealed class LooseStonesSheet() : MapSheet(22);
public sealed class ThreeRopesSheet() : MapSheet(23);
public sealed class FourthRopeSheet() : MapSheet(24);
public sealed class LidOfTheCisternSheet() : MapSheet(25);
public sealed class WaterByTheCupSheet() : MapSheet(26);
public sealed class NobodysLaundrySheet() : MapSheet(27);
public sealed class ThreeJarsShortSheet() : MapSheet(28);
public sealed class NarrowLandingSheet() : MapSheet(29);
public sealed class RedStairSheet() : MapSheet(30);

/// <summary>
/// A semicolon ends each entry; within it a model's name is followed by a state and a number, as in
/// Run 0.2.
/// </summary>
public sealed class StairMonstersSheet() : MonstersSheet(3, 3.4f, 125, """
    Mob_Hyena Run 0.2; Mob_BucketHyena Run 0.6; Mob_LaundryHyena Shoot1 0.3;
    Mob_Stone Aim1 0; Mob_Plank BattleIdle 0; Mob_Pull Reload 0.4; Mob_Water BattleIdle 0; Mob_Count Aim1 0
    """);

public sealed class HyenaFilmsSheet() : FilmsSheet(new() { StageId = 27 }, 0.5f);
public sealed class SmugglerFilmsSheet() : FilmsSheet(new() { StageId = 26 }, 0.5f);

public sealed class RamsShareSheet() : WornSheet(3301, 3401, 3501);

public sealed class LoadingStairSheet() : LoadingPictureSheet("LoadingStair");

/// <summary>A blow that leaves something behind, as the one who is hit sees it.</summary>
public abstract class StairBlowSheet(int stage) : BossMomentSheet(stage)
{
    protected override IEnumerator Play()
    {
        // Nothing is aimed until the fight is running.
        yield return Wait.Until(() => IsFighting);
        yield return AimAt(HitPoint.Body);
        // The pictures are timed from the moment a triggered buff is at work, not from the shot,
        // so it does not matter how long the blow takes to come.
        yield return Wait.Until(() => Room.BattleTriggeredBuffList.Exists(buff => buff.status is SkillStatus.Doing));
        yield return Film(0.1f, 0.4f, 1);
    }
}

public sealed class DustBlowSheet() : StairBlowSheet(22);
public sealed class HookBlowSheet() : StairBlowSheet(24);
public sealed class OilBlowSheet() : StairBlowSheet(28);
