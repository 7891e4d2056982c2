namespace Journeys;

/// <summary>The herder's outfit by rank above; the woodland outfit and the parade costume below.</summary>
public class OutfitsSheet : GearSheet
{
    protected override float Height => 4;
    protected virtual BodyType Build => BodyType.Normal;
    protected virtual float Turn => 200;

    protected override void Arrange()
    {
        foreach (var (i, helmet) in new[] { 1001, 1201, 1301, 1401, 1501, 2201, 2301, 2401, 2501 }.Index())
            Seat(i, new() { face = 101, helmet = helmet, chest = helmet + 1, arms = helmet + 2, boots = helmet + 3 });
        Seat(9, new() { face = 102, helmet = 202, chest = 301, arms = 302, boots = 303 });
    }

    private void Seat(int place, NetLookInfo look)
    {
        (look.bodyType, look.weapon) = ((int)Build, 21018 + l_Item.Find(look.chest)!.Rank);
        var rider = ModelManager.I.CreateHumanModel(look);
        rider.IsFacingCameraEnable = false;
        rider.PlayAnimation(SkeletalModel.Human.IdleAnimation, 0);
        Put(rider.SkeletalSceneObject, place % 5 * 1.3f - 2.6f, place < 5 ? 0.72f : -1.2f, Turn);
    }
}

public sealed class OutfitsSlenderSheet : OutfitsSheet
{
    protected override BodyType Build => BodyType.Small;
    protected override float Turn => 130;
}

public sealed class OutfitsHeavySheet : OutfitsSheet
{
    protected override BodyType Build => BodyType.Big;
    protected override float Turn => 320;
}

/// <summary>What is worn for looks alone.</summary>
public sealed class CostumesSheet() : WornSheet(311, 361);

/// <summary>Whole outfits on the three builds, a row each: from before, and as whoever rides behind sees it.</summary>
/// <param name="hats">The other pieces have the numbers after theirs.</param>
public abstract class WornSheet(params int[] hats) : GearSheet
{
    private const float Tall = 2.2f;

    /// <summary>One row alone would be too narrow for six.</summary>
    protected override float Height => Tall * Math.Max(2, hats.Length) + 0.1f;

    protected override void Arrange()
    {
        foreach (var (row, hat) in hats.Index())
            foreach (var (column, build) in new[] { BodyType.Normal, BodyType.Small, BodyType.Big }.Index())
            {
                Stand(hat, build, column * 2.2f - 2.75f, Height / 2 - 1.6f - row * Tall, 200);
                Stand(hat, build, column * 2.2f - 1.65f, Height / 2 - 1.6f - row * Tall, 20);
            }
    }

    private static void Stand(int hat, BodyType build, float x, float y, float turn)
    {
        var look = new NetLookInfo
        {
            bodyType = (int)build, face = 101, helmet = hat, chest = hat + 1, arms = hat + 2, boots = hat + 3, weapon = 21019,
        };
        var rider = ModelManager.I.CreateHumanModel(look);
        rider.IsFacingCameraEnable = false;
        rider.PlayAnimation(SkeletalModel.Human.IdleAnimation, 0);
        Put(rider.SkeletalSceneObject, x, y, turn);
    }
}

/// <summary>What the wind of the ride moves, at four moments of one stride.</summary>
public sealed class FlutterSheet : GearSheet
{
    private static readonly string[] outfits =
    [
        "MothMask MothCoat MothArms MothBoots", "TentHat TentCoat TentArms TentBoots", "SailHat SailCoat SailCuffs SailBoots",
        "SunHood SunCoat SunCuffs SunBoots", "Helmet03 Chest04 Arms04 Boots04", "DoorHelmet DoorCoat DoorCuffs DoorBoots",
    ];

    protected override float Height => 6.8f;

    protected override void Arrange()
    {
        foreach (var (i, outfit) in outfits.Index())
            for (var moment = 0; moment < 4; moment++)
            {
                var rider = Figures.Person("HN", "Face01 " + outfit);
                Figures.Pose(rider, "Seat", moment * 0.135f);
                Figures.Pose(rider, "BattleIdle", 0);
                Put(rider, i % 2 * 5.6f + moment * 1.35f - 4.9f, 1.9f - i / 2 * 2.1f, 60);
            }
    }
}

/// <summary>The three faces and hairs on the three builds, as near as the lobby shows them.</summary>
public sealed class FacesSheet : GearSheet
{
    protected override float Height => 1.2f;

    protected override void Arrange()
    {
        foreach (var (i, build) in new[] { BodyType.Normal, BodyType.Small, BodyType.Big }.Index())
            for (var row = 0; row < 2; row++)
            {
                var face = (i + row) % 3;
                var figure = Figures.Body(SystemResourcePath.GetHumanSkeletonPrefix(build));
                foreach (var id in new[] { 101 + face, 201 + face })
                {
                    var name = ResourceLoader.GetPartsAssetName(l_Item.Find(id)!.AssetName, ItemMainCategory.Costume, build);
                    Figures.Wear(figure, $"armor{name[..2]}:{name}");
                }
                Put(figure, (i - 1) * 0.65f, 0.2f - row * 0.55f - Figures.Bone(figure, "Bip001 Head").Position.Y, 180 + row * 30);
            }
    }
}

/// <summary>Horses above and wolves below, by rank, with what they throw up as they run.</summary>
public sealed class MountRanksSheet : GearSheet
{
    /// <summary>Those that players can have.</summary>
    public static IEnumerable<l_Vehicle> Ranks => l_Vehicle.List.Where(row => row.Id < 1100).OrderBy(row => row.Id);

    protected override float Height => 6.6f;

    protected override void Arrange()
    {
        foreach (var (i, row) in Ranks.Index())
        {
            var mount = ModelManager.I.CreateVechicleModel(null, row.Id)!.SkeletalSceneObject;
            mount.Require<VehicleRunEffect>().EnableRunEffect(true);
            Put(mount, i % 5 * 2.3f - 4.55f, i < 5 ? 0.2f : -2.6f, 232);
        }
    }
}

/// <summary>At a gallop: plain dust, the trails of the high ranks, and at the bottom right the footprints of a misty morning.</summary>
public sealed class MountTrailsSheet : GearSheet
{
    private const float Speed = 9, Seconds = 1;

    private readonly List<SceneObject> mounts = [];

    public override bool IsStepped => true;
    protected override float Height => 8;

    public override IEnumerator Show()
    {
        yield return base.Show();
        for (var end = Clock.Now + Seconds; Clock.Now < end;)
        {
            foreach (var mount in mounts) mount.Transform.Position += new Vec3(Speed * Clock.FrameTime, 0, 0);
            yield return null;
        }
    }

    protected override void Arrange()
    {
        var rows = MountRanksSheet.Ranks.ToArray();
        foreach (var (i, row) in new[] { rows[0], rows[3], rows[4], rows[8], rows[9], rows[1] }.Index())
        {
            var mount = ModelManager.I.CreateVechicleModel(null, row.Id)!;
            mount.PlayAnimation(VehicleModel.Vehicle.RunAnimation, 0);
            mount.SkeletalSceneObject.Require<VehicleRunEffect>().EnableRunEffect(true);
            Put(mount.SkeletalSceneObject, i / 3 * 7 - 1.7f - Speed * Seconds, 1.5f - i % 3 * 2.6f, 90);
            mounts.Add(mount.SkeletalSceneObject);
        }
        mounts[^1].Require<VehicleRunEffect>().ChangeRunEffect(ResourceLoader.LoadPool("FX_Footprint_Dew", "scenebattle.assetbundle")!);
    }
}
