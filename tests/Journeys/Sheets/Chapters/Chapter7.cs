namespace Journeys;

/// <summary>The map of The Kings' Barrows. A chapter opens to who has won a stage of it.</summary>
public sealed class KingsBarrowsMapSheet() : ChapterMapSheet(61, won: 61);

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
public sealed class ClayCracksSheet() : MonstersSheet(7, 2.7f, 125, """
    Mob_Hush Aim1 0 Aim1 0 Aim1 0 Aim1 0; Mob_DoorHound Run 0.2 Run 0.2 Run 0.2 Run 0.2
    """)
{
    public override IEnumerator Show()
    {
        yield return base.Show();
        foreach (var (i, monster) in Scenes.All<BuffLooks>().Index())
            foreach (var look in monster.looks)
                foreach (var crack in look.Shows) crack.IsActive = 99 - i % 4 * 25 < look.HealthBelow;
        yield return null;
    }
}

/// <summary>Two arrows into a head of clay.</summary>
public sealed class ClayHitSheet : HeadShotSheet
{
    protected override OfflineProxyBattleLoader Fight => new() { StageId = 63 };
}

public sealed class ClayHoundHitSheet : HeadShotSheet
{
    protected override OfflineProxyBattleLoader Fight => new() { StageId = 67 };
}

/// <summary>As its rider sees it from the saddle when there is less and less of it.</summary>
public sealed class ClayWornSheet : MomentSheet
{
    protected override OfflineProxyBattleLoader Fight => new() { StageId = 61 };

    protected override IEnumerator Play()
    {
        yield return Wait.Until(() => IsFighting);
        yield return AimAt(HitPoint.Head);
        foreach (var percent in new[] { 70, 45, 20 })
        {
            Cache.Room.Enemy!.Status!.health = Cache.Room.Enemy.Ability!.CalcHealth * percent / 100;
            yield return Film(0.6f);
        }
    }
}

public sealed class ClayFilmsSheet() : FilmsSheet(new() { StageId = 62 }, 0.5f);
public sealed class ClayHoundFilmsSheet() : FilmsSheet(new() { StageId = 61 }, 0.5f);

public sealed class DoormansLiverySheet() : WornSheet(7401, 7501);

/// <summary>Its people and animals, and what one brings home.</summary>
public sealed class BarrowThingsSheet() : ChapterThingsSheet(
    "DoorHound Mat Nephew Wool HalfHound Pot LampHound Hush",
    "Profile_ClayHound Profile_ClayRider Frame_Lanterns Charm07", "Door", "Helmet Coat Cuffs Boots");

public sealed class LoadingBarrowsSheet() : LoadingPictureSheet("LoadingBarrows");
