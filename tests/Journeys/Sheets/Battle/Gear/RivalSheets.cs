/*
 * Lays out the opponents of the offline server content for viewing, either as whole riders on
 * their mounts, fifteen to a page, or as heads, ten to a row. Each sheet loads the content, has
 * OfflineOutfitter make match data from the prepared opponents it shows, and places the figures by
 * their running index. The three pages differ only in the number they pass, so the order of
 * Opponents decides who appears where.
 */
using Game.Tests.Balance;

namespace Journeys;

/// <summary>Fifteen of the arenas' riders on their mounts, five in a row, as the content has them.</summary>
public abstract class RivalsSheet(int page) : GearSheet
{
    private const int InRow = 5, Rows = 3;

    protected override float Height => 8;

    protected override void Arrange()
    {
        var content = OfflineContent.Load(Path.Combine(ContentTables.Content, "server"));
        // Page 1 skips 15 opponents and takes the next 15, while i starts again at 0; a short last
        // page leaves places empty.
        foreach (var (i, prepared) in content.Opponents.Skip(page * InRow * Rows).Take(InRow * Rows).Index())
        {
            var user = OfflineOutfitter.MakeOpponent(prepared).MatchInfo;
            var rider = ModelManagerUtil.CreateSummonHumanEnemyModel(0, 0, new((int)prepared.Body, user.playerLook));
            Put(rider.vehicleModel!.SkeletalSceneObject, i % InRow * 2.8f - 5.6f, 1.35f - i / InRow * 2.65f, 125);
        }
    }
}

public sealed class RivalsOfTheFirstArenasSheet() : RivalsSheet(0);

public sealed class RivalsOfTheNextArenasSheet() : RivalsSheet(1);

public sealed class RivalsOfTheLastArenaSheet() : RivalsSheet(2);

/// <summary>The heads of all of them, in the order of their arenas, to be held beside their portraits.</summary>
public sealed class RivalHeadsSheet : GearSheet
{
    private const int InRow = 10;

    protected override float Height => 2.95f;

    protected override void Arrange()
    {
        foreach (var (i, prepared) in OfflineContent.Load(Path.Combine(ContentTables.Content, "server")).Opponents.Index())
        {
            var figure = Figures.Body(SystemResourcePath.GetHumanSkeletonPrefix(prepared.Body));
            var look = OfflineOutfitter.MakeOpponent(prepared).MatchInfo.playerLook;
            foreach (var id in new[] { look.FaceLook, look.HelmetLook })
            {
                var name = ResourceLoader.GetPartsAssetName(l_Item.Find(id)!.AssetName, ItemMainCategory.Costume, prepared.Body);
                Figures.Wear(figure, $"armor{name[..2]}:{name}");
            }
            // Subtracting the height of the head bone brings tall and short builds onto one line:
            // for i = 12 the head comes to x -1.15 and y 0.47.
            Put(figure, i % InRow * 0.46f - 2.07f, 1.05f - i / InRow * 0.58f - Figures.Bone(figure, "Bip001 Head").Position.Y, 195);
        }
    }
}
