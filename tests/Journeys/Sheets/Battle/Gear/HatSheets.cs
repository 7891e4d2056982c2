/*
 * Sets each different helmet and hair on a bare head of one build, in a grid of nine columns and
 * four rows before GearSheet's wall.
 */
namespace Journeys;

/// <summary>Every head-dress that a player can wear, from the side and from behind: nobody may be bald below it.</summary>
public abstract class HatSheet(BodyType build) : GearSheet
{
    private const int InRow = 9, Rows = 4;
    private const float Width = 0.61f, Tall = 0.86f, Neck = 0.2f;

    public override (int Width, int Height) Size => (1680, 1050);
    protected override float Height => Rows * Tall;

    protected override void Arrange()
    {
        // The body type is asked of helmets and hairs alike, and items that share an asset appear
        // once.
        var hats = l_Item.List
            .Where(row => row.SubCategory is ItemSubCategory.Helmet or ItemSubCategory.Hair && row.BodyType == BodyType.All)
            .Select(row => row.AssetName).Distinct();
        foreach (var (i, hat) in hats.Index())
        {
            var figure = Figures.Body(SystemResourcePath.GetHumanSkeletonPrefix(build));
            foreach (var part in new[] { "{bodyType}_Face01", hat })
            {
                var name = ResourceLoader.GetPartsAssetName(part, ItemMainCategory.Costume, build);
                Figures.Wear(figure, $"armor{name[..2]}:{name}");
            }
            // Heads, not feet, are lined up, whatever the build: the first row's are at 0.2 - 1.72
            // + 3 * 0.86 = 1.06, the last row's at -1.52. A 37th hat would land below the picture.
            var place = Neck - Height / 2 + (Rows - 1 - i / InRow) * Tall;
            Put(figure, (i % InRow - InRow / 2) * Width, place - Figures.Bone(figure, "Bip001 Head").Position.Y, 50);
        }
    }
}

public sealed class HatsSheet() : HatSheet(BodyType.Normal);

public sealed class HatsSlenderSheet() : HatSheet(BodyType.Small);

public sealed class HatsHeavySheet() : HatSheet(BodyType.Big);
