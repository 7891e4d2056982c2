namespace Journeys;

/// <summary>The map of The Salt Cliffs. A chapter opens to who has won a stage of it.</summary>
public sealed class SaltCliffsMapSheet() : ChapterMapSheet(31, won: 31);

public sealed class SaltPansSheet() : MapSheet(31);
public sealed class PaidInSaltSheet() : MapSheet(32);
public sealed class BirdRockSheet() : MapSheet(33);
public sealed class EggsForSupperSheet() : MapSheet(34);
public sealed class HelpfulLampSheet() : MapSheet(35);
public sealed class HookAndLampSheet() : MapSheet(36);
public sealed class ShipOnTheHillSheet() : MapSheet(37);
public sealed class CaptainWalksSheet() : MapSheet(38);
public sealed class AnchorageSheet() : MapSheet(39);
public sealed class SaltCliffsSheet() : MapSheet(40);

public sealed class ShoreMonstersSheet() : MonstersSheet(4, 3.4f, 125, """
    Mob_StickDog Run 0.2; Mob_LampDog Run 0.6; Mob_RingDog Shoot1 0.3;
    Mob_Weigh Aim1 0; Mob_Net BattleIdle 0; Mob_Egg Reload 0.4; Mob_Lamp BattleIdle 0; Mob_Captain Aim1 0
    """);

public sealed class FindersSheet() : WornSheet(4401, 4501);

public sealed class LoadingCliffsSheet() : LoadingPictureSheet("LoadingCliffs");

/// <summary>Its people and animals, and what one brings home.</summary>
public sealed class CliffThingsSheet() : ChapterThingsSheet(
    "StickDog Weigh Net Egg LampDog Lamp RingDog Captain",
    "Profile_ShoreDog Profile_Wrecker Frame_Floats Charm04", "Sail", "Hat Coat Cuffs Boots");
