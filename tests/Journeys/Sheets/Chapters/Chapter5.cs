/*
 * Sets up the sheets of the fifth chapter, stages 41 to 50, by handing numbers and names to shared
 * bases. The map is shown with 49 stages won, which leaves stage 50 open.
 */
namespace Journeys;

/// <summary>The map of The White Road, with only its giant left.</summary>
public sealed class WhiteRoadMapSheet() : ChapterMapSheet(50, won: 49);

public sealed class LastWarmStoneSheet() : MapSheet(41);
public sealed class SecondCoatSheet() : MapSheet(42);
public sealed class PatientCaravanSheet() : MapSheet(43);
public sealed class TeaAtNineSheet() : MapSheet(44);
public sealed class BlueDoorSheet() : MapSheet(45);
public sealed class MindTheStepSheet() : MapSheet(46);
public sealed class GreenNightSheet() : MapSheet(47);
public sealed class CountTheBellsSheet() : MapSheet(48);
public sealed class IcicleGateSheet() : MapSheet(49);
public sealed class WhiteRoadSheet() : MapSheet(50);

/// <summary>
/// Entries are split by semicolons, and each model's name is followed by the state and number it is
/// shown in.
/// </summary>
public sealed class SnowMonstersSheet() : MonstersSheet(5, 3.4f, 125, """
    Mob_StoneFox Run 0.2; Mob_KeyFox Run 0.6; Mob_NightFox Shoot1 0.3;
    Mob_Paint Aim1 0; Mob_Wait BattleIdle 0; Mob_Tea Reload 0.4; Mob_Step BattleIdle 0; Mob_Bells Aim1 0
    """);

public sealed class SecondWinterSheet() : WornSheet(5401, 5501);

public sealed class LoadingIceSheet() : LoadingPictureSheet("LoadingIce");
