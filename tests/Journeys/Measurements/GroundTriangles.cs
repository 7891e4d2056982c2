/*
 * Counts what a camera would draw along the path of each arena and returns the highest number of
 * triangles in one view. Steps loads the maps one after another and moves a camera from mark to
 * mark, and Count fills a draw list of its own for each view. Nothing is timed, so the speed of
 * the machine does not enter the result.
 */
namespace Journeys;

/// <summary>
/// What a picture of an arena's ground is made of, which says more than times on a busy machine. artifacts/grounds.txt has all of them.
/// The limit is what the lists once had.
/// </summary>
public sealed class GroundTriangles() : Measurement("triangles in view on the richest ground of an arena", "triangles", 20000)
{
    private const int Arenas = 7;

    public override double Take()
    {
        var seen = new List<(string Ground, int Triangles, int Calls)>();
        Stage.InWindow("", Steps());
        File.WriteAllLines(Path.Combine(Stage.Artifacts, "grounds.txt"),
            seen.Select(one => $"{one.Ground}: at most {one.Triangles} triangles and {one.Calls} draw calls in view"));
        // Maps 00 to 07 make eight entries. With fewer the run broke off, and infinity keeps it
        // from passing as a good result.
        return seen.Count == Arenas + 1 ? seen.Max(one => one.Triangles) : double.PositiveInfinity;

        IEnumerator Steps()
        {
            for (var arena = 0; arena <= Arenas; arena++)
            {
                var map = $"Arena{arena:00}";
                Figures.OpenMap(map.ToLowerInvariant());
                yield return Scenes.Load(map);
                yield return null;
                // Starts the map's entry at zero, so that the loop below can raise it in place.
                seen.Add((map, 0, 0));
                var camera = new SceneObject("Camera").Add<Camera>();
                (camera.IsMain, camera.FieldOfView) = (true, 50);
                foreach (var mark in MapEngine.I.Path!.AllBelow<Transform>(true).Skip(1))
                {
                    camera.Transform.Position = mark.Position + Vec3.Up * 2.1f;
                    // Doubling the position makes the camera look away from the origin: from a
                    // mark at (10, 0, 5) it looks towards (20, 2.1, 10), level with itself.
                    camera.Transform.LookAt(mark.Position * 2 + Vec3.Up * 2.1f);
                    var (triangles, calls) = Count(camera);
                    // Each maximum is kept by itself, so the two may come from different marks.
                    seen[^1] = (map, Math.Max(seen[^1].Triangles, triangles), Math.Max(seen[^1].Calls, calls));
                }
            }
        }
    }

    private static (int Triangles, int Calls) Count(Camera camera)
    {
        var list = new DrawList(new FrameData());
        list.Begin(camera);
        foreach (var renderer in Scenes.All<MeshRenderer>())
            if (list.Frustum.Sees(renderer.Bounds)) renderer.Draw(list);
        list.Sort();
        // Three indices make a triangle: 36 indices drawn 10 times are 120. A batch with an
        // instance count of 0 counts as drawn once.
        return (list.Batches.ToArray().Sum(batch => batch.Indices * Math.Max(1, batch.Instances)) / 3, list.Batches.Length);
    }
}
