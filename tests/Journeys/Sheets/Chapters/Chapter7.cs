namespace Journeys;

/// <summary>The map of The Kings' Barrows. A chapter opens to who has won a stage of it.</summary>
public sealed class KingsBarrowsMapSheet : ChapterSheet
{
    protected override int StageId => 61;

    protected override void Prepare(OfflineAccount saved) => SeasonedAccount.WinStages(saved, 61);
}

public sealed class DoorInTheHillSheet() : MapSheet(61);
public sealed class WipeYourFeetSheet() : MapSheet(62);
public sealed class NineAuntsSheet() : MapSheet(63);
public sealed class TenthAuntSheet() : MapSheet(64);
public sealed class HalfAnArmySheet() : MapSheet(65);
public sealed class OtherHalfSheet() : MapSheet(66);
public sealed class LanternsForNobodySheet() : MapSheet(67);
public sealed class PleaseBeQuietSheet() : MapSheet(68);
public sealed class EmptySaddleSheet() : MapSheet(69);
public sealed class KingsBarrowsSheet() : MapSheet(70);

public sealed class ClayMonstersSheet() : MonstersSheet(7, 3.4f, 125, """
    Mob_DoorHound Run 0.2; Mob_HalfHound Run 0.6; Mob_LampHound Shoot1 0.3;
    Mob_Mat Aim1 0; Mob_Nephew BattleIdle 0; Mob_Wool Reload 0.4; Mob_Pot BattleIdle 0; Mob_Hush Aim1 0
    """);

/// <summary>How clay falls: in pieces.</summary>
public sealed class ClayFallSheet() : MonstersSheet(7, 3.4f, 125, """
    Mob_Mat HitBody 0.2 HitHead 0.2 FallDown 0.1 FallDown 0.25 FallDown 0.5 FallDown 1;
    Mob_DoorHound HitBody 0.2 HitHead 0.2 FallDown 0.1 FallDown 0.25 FallDown 0.5 FallDown 1
    """);

/// <summary>The less is left of them, the more light comes out: whole, and after each quarter.</summary>
public sealed class ClayCracksSheet() : MonstersSheet(7, 3.2f, 125, """
    Mob_Nephew BattleIdle 0 BattleIdle 0 BattleIdle 0 BattleIdle 0; Mob_HalfHound Run 0.2 Run 0.2 Run 0.2 Run 0.2
    """)
{
    public override IEnumerator Show()
    {
        yield return base.Show();
        foreach (var (i, looks) in Scenes.All<BuffLooks>().Index()) looks.TellHealth(1 - i % 4 * 0.25f);
        yield return null;
    }
}

public sealed class ClayFilmsSheet() : FilmsSheet(new() { StageId = 62 }, 0.5f);
public sealed class ClayHoundFilmsSheet() : FilmsSheet(new() { StageId = 61 }, 0.5f);

/// <summary>The Doorman's Coat by rank, from before and from behind.</summary>
public sealed class DoormansCoatSheet : OutfitsSheet
{
    protected override int[] Helmets => [7501];
}

public sealed class DoormansCoatBehindSheet : OutfitsSheet
{
    protected override int[] Helmets => [7501];
    protected override float Turn => 50;
}

public sealed class LoadingBarrowsSheet : LoadingSheet
{
    protected override string Picture => "LoadingBarrows";
}
