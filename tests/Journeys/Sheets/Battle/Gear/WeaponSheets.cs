namespace Journeys;

/// <summary>Every bow: short, composite and long, each from the first rank to the fifth.</summary>
public sealed class BowRanksSheet : GearSheet
{
    protected override float Height => 3.7f;

    protected override void Arrange()
    {
        foreach (var (i, bow) in l_Item.List.Where(item => item.SubCategory.IsBowType()).OrderBy(item => item.Id).Index())
        {
            var bones = Figures.Body("HN");
            Figures.Wear(bones, "weapon01:" + bow.AssetName);
            Put(bones, i < 10 ? i * 0.62f - 2.05f : (i - 10) * 0.8f - 0.9f, i < 10 ? -0.45f : -2.3f, 15);
        }
    }
}

/// <summary>Every crossbow: a kind in each row, from the first rank to the fifth.</summary>
public sealed class CrossbowRanksSheet : GearSheet
{
    protected override float Height => 2.9f;

    protected override void Arrange()
    {
        for (var kind = 1; kind <= 3; kind++)
            for (var rank = 1; rank <= 5; rank++)
            {
                var bones = Figures.Body("HN");
                Figures.Wear(bones, rank == 1 ? $"weapon01:Crossbow0{kind}" : $"weapon01:Crossbow0{kind}_Rank{rank}");
                bones.Transform.Rotation = Quat.FromEuler(-42, 0, 0) * Quat.FromEuler(0, -50, 0);
                bones.Transform.LocalScale = Vec3.One * (kind == 3 ? 1.7f : 1);
                var place = Middle + new Vec3(rank - 2.85f, 1.85f - kind * 0.9f, 0);
                bones.Transform.Position += place - Figures.Bone(bones, "Crossbow").Position;
            }
    }
}

/// <summary>The same of what is worn for looks alone.</summary>
public sealed class ArmsCostumesSheet : ArmsSheet
{
    protected override (float Pull, float Shot)[] Moments => [(0, 0), (0, 0), (1.5f, 0), (1.5f, 0)];

    protected override (string Arms, string Chest, string Bow) GearOf(int picture) =>
        picture % 2 == 0 ? ("TentArms", "TentCoat", "Bow01_Rank3") : ("MothArms", "MothCoat", "Bow02_Rank4");
}

/// <summary>Gear of higher ranks as its wearer sees it: at rest above, drawn below. None of it may hide the aim.</summary>
public sealed class ArmsRanksSheet : ArmsSheet
{
    private static readonly (string, string, string)[] gear =
    [
        ("Arms01_Rank3", "Chest02_Rank3", "Bow01_Rank3"), ("Arms04", "Chest04", "Bow02_Rank4"),
        ("Arms03_Rank4", "Chest03_Rank4", "Bow03_Rank4"), ("Arms05", "Chest05", "Bow01_Rank5"),
        ("Arms04_Rank5", "Chest04_Rank5", "Bow02_Rank5"), ("Arms03_Rank5", "Chest03_Rank5", "Bow03_Rank5"),
    ];

    protected override (float Pull, float Shot)[] Moments => [(0, 0), (0, 0), (0, 0), (1.5f, 0), (1.5f, 0), (1.5f, 0)];

    protected override (string Arms, string Chest, string Bow) GearOf(int picture) => gear[picture];
}

/// <summary>The same of the outfits that later chapters give, drawn.</summary>
public sealed class ArmsLaterSheet : ArmsSheet
{
    private static readonly (string, string, string)[] gear =
    [
        ("RamCuffs_Rank5", "RamCoat_Rank5", "Bow01"), ("SailCuffs_Rank5", "SailCoat_Rank5", "Bow02"),
        ("WinterCuffs_Rank5", "WinterCoat_Rank5", "Bow03"), ("ShiftClaws", "ShiftApron", "Bow01"),
        ("DoorCuffs_Rank5", "DoorCoat_Rank5", "Bow02"), ("SunCuffs_Rank5", "SunCoat_Rank5", "Bow03"),
    ];

    protected override (float Pull, float Shot)[] Moments => [.. gear.Select(_ => (1.5f, 0f))];

    protected override (string Arms, string Chest, string Bow) GearOf(int picture) => gear[picture];
}
