using Game.Tests.Balance;

namespace Journeys;

/// <summary>Every head-dress that a player can wear, from the side and from behind: nobody may be bald below it.</summary>
public abstract class HatSheet(BodyType build) : GearSheet
{
    private const int InRow = 9;
    private const float Width = 0.45f, Tall = 0.57f;

    protected override float Height => 4 * Tall + 0.05f;

    protected override void Arrange()
    {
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
            Put(figure, (i % InRow - InRow / 2) * Width, (1.35f - i / InRow) * Tall - Figures.Bone(figure, "Bip001 Head").Position.Y, 50);
        }
    }
}

public sealed class HatsSheet() : HatSheet(BodyType.Normal);

public sealed class HatsSlenderSheet() : HatSheet(BodyType.Small);

public sealed class HatsHeavySheet() : HatSheet(BodyType.Big);
