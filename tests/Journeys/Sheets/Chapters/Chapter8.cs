/*
 * Sets up the sheets of the eighth chapter, stages 71 to 80, by passing numbers and names to
 * shared bases. The map is shown with 79 stages won, so that stage 80 is the one still to ride.
 */
namespace Journeys;

/// <summary>The map of The Last Noon, with only its giant left.</summary>
public sealed class LastNoonMapSheet() : ChapterMapSheet(80, won: 79);

public sealed class WhereGrassGaveUpSheet() : MapSheet(71);
public sealed class OwnShadeSheet() : MapSheet(72);
public sealed class RibHallSheet() : MapSheet(73);
public sealed class GrandfatherSheet() : MapSheet(74);
public sealed class GlassPondSheet() : MapSheet(75);
public sealed class DoNotDrinkSheet() : MapSheet(76);
public sealed class AlwaysTwelveSheet() : MapSheet(77);
public sealed class FiveToTwelveSheet() : MapSheet(78);
public sealed class GlassGateSheet() : MapSheet(79);
public sealed class LastNoonSheet() : MapSheet(80);

/// <summary>
/// As in the other chapters, a semicolon parts the models, and a state with its number follows each
/// name.
/// </summary>
public sealed class DuneMonstersSheet() : MonstersSheet(8, 3.4f, 125, """
    Mob_WellJackal Run 0.2; Mob_PondJackal Run 0.6; Mob_NoonJackal Shoot1 0.3;
    Mob_Shade Aim1 0; Mob_Rib BattleIdle 0; Mob_Grandson Reload 0.4; Mob_Ferry BattleIdle 0; Mob_Minute Aim1 0
    """);

public sealed class MindTheSunSheet() : WornSheet(8401, 8501);

public sealed class LoadingNoonSheet() : LoadingPictureSheet("LoadingNoon");

/// <summary>
/// Taken from the fight of stage 76, one of the chapter's common stages before its two beasts.
/// </summary>
public sealed class DuneRiderFilmsSheet() : FilmsSheet(new() { StageId = 76 }, 0.5f);
