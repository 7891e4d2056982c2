/*
 * Sets up the sheets of the sixth chapter, stages 51 to 60, as arguments to shared bases that do
 * the showing. The numbers must agree with the chapter: its map opens at stage 51, and its
 * monsters are asked for under chapter 6.
 */
namespace Journeys;

/// <summary>The map of The Lamp Mines. A chapter opens to who has won a stage of it.</summary>
public sealed class LampMinesMapSheet() : ChapterMapSheet(51, won: 51);

public sealed class LiftThatWaitsSheet() : MapSheet(51);
public sealed class SignHereSheet() : MapSheet(52);
public sealed class RailsToNowhereSheet() : MapSheet(53);
public sealed class MindTheCartSheet() : MapSheet(54);
public sealed class MushroomParishSheet() : MapSheet(55);
public sealed class BlindChoirSheet() : MapSheet(56);
public sealed class SecondSkySheet() : MapSheet(57);
public sealed class FerryOnRequestSheet() : MapSheet(58);
public sealed class OreGateSheet() : MapSheet(59);
public sealed class LampMinesSheet() : MapSheet(60);

/// <summary>
/// Each entry is a model, a state and a number, closed by a semicolon; the last needs none.
/// </summary>
public sealed class MineMonstersSheet() : MonstersSheet(6, 3.4f, 125, """
    Mob_LiftHound Run 0.2; Mob_ParishHound Run 0.6; Mob_StarHound Shoot1 0.3;
    Mob_Forms Aim1 0; Mob_Rails BattleIdle 0; Mob_Brake Reload 0.4; Mob_Choir BattleIdle 0; Mob_Ferry Aim1 0
    """);

/// <summary>
/// The films of hounds and miners come from different fights, stages 51 and 56.
/// </summary>
public sealed class PaleHoundFilmsSheet() : FilmsSheet(new() { StageId = 51 }, 0.5f);
public sealed class MinerFilmsSheet() : FilmsSheet(new() { StageId = 56 }, 0.5f);

public sealed class NightShiftSheet() : WornSheet(6501);

public sealed class LoadingLampsSheet() : LoadingPictureSheet("LoadingLamps");
