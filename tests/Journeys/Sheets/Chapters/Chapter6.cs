namespace Journeys;

/// <summary>The map of The Lamp Mines. A chapter opens to who has won a stage of it.</summary>
public sealed class LampMinesMapSheet : ChapterSheet
{
    protected override int StageId => 51;

    protected override void Prepare(OfflineAccount saved) => SeasonedAccount.WinStages(saved, 51);
}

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

public sealed class MineMonstersSheet() : MonstersSheet(6, 3.4f, 125, """
    Mob_LiftHound Run 0.2; Mob_ParishHound Run 0.6; Mob_StarHound Shoot1 0.3;
    Mob_Forms Aim1 0; Mob_Rails BattleIdle 0; Mob_Brake Reload 0.4; Mob_Choir BattleIdle 0; Mob_Ferry Aim1 0
    """);

public sealed class PaleHoundFilmsSheet() : FilmsSheet(new() { StageId = 51 }, 0.5f);
public sealed class MinerFilmsSheet() : FilmsSheet(new() { StageId = 56 }, 0.5f);

/// <summary>Night Shift on the three builds, as they sit in the saddle: from before, and as whoever rides behind sees it.</summary>
public sealed class NightShiftSheet : GearSheet
{
    protected override float Height => 4.1f;

    protected override void Arrange()
    {
        foreach (var (row, turns) in new[] { (200, 130), (20, 60) }.Index())
            foreach (var (column, build) in new[] { BodyType.Normal, BodyType.Small, BodyType.Big }.Index())
            {
                Seat(build, column * 2.2f - 2.75f, 0.5f - row * 1.95f, turns.Item1);
                Seat(build, column * 2.2f - 1.65f, 0.5f - row * 1.95f, turns.Item2);
            }
    }

    private static void Seat(BodyType build, float x, float y, float turn)
    {
        var look = new NetLookInfo { bodyType = (int)build, face = 101, helmet = 6501, chest = 6502, arms = 6503, boots = 6504, weapon = 21023 };
        var rider = ModelManager.I.CreateHumanModel(look);
        rider.IsFacingCameraEnable = false;
        rider.PlayAnimation(SkeletalModel.Human.IdleAnimation, 0);
        Put(rider.SkeletalSceneObject, x, y, turn);
    }
}

public sealed class LoadingLampsSheet : LoadingSheet
{
    protected override string Picture => "LoadingLamps";
}
