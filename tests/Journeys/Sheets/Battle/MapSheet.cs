namespace Journeys;

/// <summary>
/// The land of a stage as its rider sees it, with whoever he meets there; and twice before, further back on the way. Tells how much of it
/// is drawn: a land may have 60,000 triangles, and 12,000 of them in view. <c>QUALITY=0 ./test show SecondSky</c> shows it in the lowest
/// quality, <c>BARE=1</c> without bars and buttons.
/// </summary>
public abstract class MapSheet(int stage) : MomentSheet
{
    protected override OfflineProxyBattleLoader Fight => new() { StageId = stage };

    protected override IEnumerator Play()
    {
        if (int.TryParse(Environment.GetEnvironmentVariable("QUALITY"), out var quality))
        {
            OptionInfo.I.Quality = quality;
            OptionInfo.I.ScreenSetting();
        }
        yield return Wait.Until(() => IsFighting);
        yield return AimAt(HitPoint.Head);
        if (Environment.GetEnvironmentVariable("BARE") is not null)
            foreach (var screen in Scenes.All<Camera>().Where(one => one.Orthographic)) screen.IsOn = false;
        yield return Film(2, 10);
        yield return Wait.Seconds(10);
        Weigh();
    }

    private static void Weigh()
    {
        var sight = new Frustum(Camera.Main!.Projection);
        var (all, seen) = (0, 0);
        foreach (var renderer in MapEngine.I.MapObject.AllBelow<MeshRenderer>())
        {
            var mesh = renderer.Mesh!;
            int[] ends = [.. mesh.Groups.Skip(1), mesh.Triangles.Length];
            var from = 0;
            foreach (var (group, end) in ends.Index())
            {
                var around = mesh.Groups.Length == 0 ? mesh.Bounds : mesh.GroupBounds[group];
                if (sight.Sees(renderer.Transform.ToWorldMatrix.Around(around))) seen += end - from;
                from = end;
            }
            all += from;
        }
        Console.WriteLine($"{all / 3} triangles, {seen / 3} of them in view");
    }
}

public sealed class OldRoadSheet() : MapSheet(1);
public sealed class ReedCampSheet() : MapSheet(2);
public sealed class LongGrassSheet() : MapSheet(3);
public sealed class BurntMillSheet() : MapSheet(4);
public sealed class BrokenBridgeSheet() : MapSheet(5);
public sealed class CrowHillSheet() : MapSheet(6);
public sealed class DryWellSheet() : MapSheet(7);
public sealed class NightFiresSheet() : MapSheet(8);
public sealed class GateHerdSheet() : MapSheet(9);
public sealed class CrossingSheet() : MapSheet(10);
public sealed class PinesSheet() : MapSheet(11);
public sealed class FernHollowSheet() : MapSheet(12);
public sealed class HutsSheet() : MapSheet(13);
public sealed class CliffSheet() : MapSheet(14);
public sealed class MarshSheet() : MapSheet(15);
public sealed class HuntersRestSheet() : MapSheet(16);
public sealed class SpringSheet() : MapSheet(17);
public sealed class LanternsSheet() : MapSheet(18);
public sealed class GateSheet() : MapSheet(19);
public sealed class DenSheet() : MapSheet(20);
public sealed class PracticeSheet() : MapSheet(81);
