using Game.Tests.Balance;

namespace Journeys;

/// <summary>Fifteen of the arenas' riders on their mounts, five in a row, as the content has them.</summary>
public abstract class RivalsSheet(int page) : GearSheet
{
    private const int InRow = 5, Rows = 3;

    protected override float Height => 9;

    protected override void Arrange()
    {
        var content = OfflineContent.Load(Path.Combine(ContentTables.Content, "server"));
        foreach (var (i, prepared) in content.Opponents.Skip(page * InRow * Rows).Take(InRow * Rows).Index())
        {
            var rider = ModelManager.I.CreateHumanModel(OfflineOutfitter.MakeOpponent(prepared).MatchInfo);
            var mount = ModelManager.I.CreateVechicleModel(rider, rider.Costume.vehicle)!;
            mount.Link(rider);
            mount.PlayAnimation(VehicleModel.Vehicle.RunAnimation, 0);
            Put(mount.SkeletalSceneObject, i % InRow * 3.1f - 6.2f, 1.6f - i / InRow * 3, 125);
        }
    }
}

public sealed class RivalsOfTheFirstArenasSheet() : RivalsSheet(0);

public sealed class RivalsOfTheNextArenasSheet() : RivalsSheet(1);

public sealed class RivalsOfTheLastArenaSheet() : RivalsSheet(2);
