namespace Journeys;

/// <summary>The map of The Salt Cliffs. A chapter opens to who has won a stage of it.</summary>
public sealed class SaltCliffsMapSheet : ChapterSheet
{
    protected override int StageId => 31;

    protected override void Prepare(OfflineAccount saved) => SeasonedAccount.WinStages(saved, 31);
}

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

/// <summary>Finders, Keepers by rank, from before and from behind.</summary>
public sealed class FindersSheet : OutfitsSheet
{
    protected override int[] Helmets => [4401, 4501];
}

public sealed class FindersBehindSheet : OutfitsSheet
{
    protected override int[] Helmets => [4401, 4501];
    protected override float Turn => 50;
}

public sealed class LoadingCliffsSheet : LoadingSheet
{
    protected override string Picture => "LoadingCliffs";
}

/// <summary>Its people and animals, and what one brings home.</summary>
public sealed class CliffThingsSheet : ThingsSheet
{
    public override (int Width, int Height) Size => (1280, 600);

    protected override int Columns => 8;
    protected override float Zoom => 1.9f;

    protected override IEnumerable<string> Choose(IEnumerable<string> names) =>
    [
        .. new[] { "StickDog", "Weigh", "Net", "Egg", "LampDog", "Lamp", "RingDog", "Captain" }.Select(who => "Portrait_" + who),
        "Profile_ShoreDog", "Profile_Wrecker", "Frame_Floats", "Charm04",
        .. new[] { "Hat", "Coat", "Cuffs", "Boots" }.SelectMany(piece => new[] { $"HN_Sail{piece}", $"HN_Sail{piece}_Rank5" }),
    ];
}
