using System.Text.Json;
using Engine;
using Game.Net;

namespace ContentBuild.Tables.Checks;

/// <summary>Whoever waits in an arena has gear that exists and fits his build, and somebody has drawn his portrait.</summary>
internal sealed class ArenaRiders : TableCheck
{
    public override void Run(TableSet tables)
    {
        var folder = Path.Combine(tables.Content, "server");
        var path = OfflineContent.PathIn(folder);
        if (!File.Exists(path)) return;
        var (name, lines) = (SourceFile.PathIn(tables.Content, path), File.ReadAllLines(path));
        var drawn = Assets.Made(tables.Content).Select(asset => AssetKey.Of(asset.Name)).ToHashSet();
        try
        {
            foreach (var rider in OfflineContent.Load(folder).Opponents)
            {
                foreach (var id in rider.Worn.Concat(rider.Bag.Keys).Append(rider.Face).Where(id => id != 0))
                    if (l_Item.Find(id) is null) Fault(rider, id, $"there is no l_Item {id}");
                    else if (!Gear.Fits(id, rider.Body)) Fault(rider, id, $"l_Item {id} does not fit the build of {rider.Name}");
                if (l_CharacterProfile.Find(rider.Portrait) is not { } picture)
                    Fault(rider, rider.Portrait, $"there is no l_CharacterProfile {rider.Portrait}");
                else if (!drawn.Contains(AssetKey.Of(picture.IconAssetName)))
                    Fault(rider, rider.Portrait, $"nobody has drawn {picture.IconAssetName}");
            }
        }
        catch (JsonException e)
        {
            tables.Report.Fault(name, (int)(e.LineNumber ?? 0) + 1, e.Message);
        }

        // The first line from the rider's name on that has the number.
        void Fault(OfflineContent.Opponent rider, int id, string what)
        {
            var first = Array.FindIndex(lines, line => line.Contains($"\"{rider.Name}\""));
            var at = Array.FindIndex(lines, Math.Max(first, 0), line => line.Split(' ', ',', '[', ']', '"').Contains($"{id}"));
            tables.Report.Fault(name, Math.Max(at, first) + 1, what);
        }
    }
}
