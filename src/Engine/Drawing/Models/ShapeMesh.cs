namespace Engine;

/// <summary>Points and faces of a model in the making. Each point knows the spot that decides how it is shared among bones.</summary>
internal sealed class ShapeMesh
{
    public readonly List<Point> Points = [];
    public readonly List<int> Triangles = [];

    /// <param name="Soft">How near to a joint it moves with both its bones.</param>
    /// <param name="Swaying">The share of its movement that it takes from the bone <paramref name="Wind"/>.</param>
    public record struct Point(Vec3 Place, Vec2 Uv, Colour Colour, int Bone, Vec3 Spot, float Soft = 0, float Swaying = 0, int Wind = -1);

    public int Add(Vec3 place, Vec2 uv, Colour colour, int bone, Vec3 spot)
    {
        Points.Add(new Point(place, uv, colour, bone, spot));
        return Points.Count - 1;
    }

    public void MakeRoom(int points, int corners)
    {
        Points.EnsureCapacity(Points.Count + points);
        Triangles.EnsureCapacity(Triangles.Count + corners);
    }

    /// <summary>Seen from where a, b, c run clockwise.</summary>
    public void Face(int a, int b, int c) => Triangles.AddRange([a, b, c]);

    /// <summary>Two triangles; the corners run clockwise.</summary>
    public void Face(int a, int b, int c, int d)
    {
        Face(a, b, c);
        Face(a, c, d);
    }

    /// <summary>Takes in another shape; <paramref name="bones"/> says for each of its bones which one it hangs on here.</summary>
    public void Take(ShapeMesh shape, Func<Vec3, Vec3>? move = null, Func<int, int>? bones = null, bool mirrored = false)
    {
        int basis = Points.Count;
        MakeRoom(shape.Points.Count, shape.Triangles.Count);
        foreach (var p in shape.Points)
        {
            var moved = move is null ? p : p with { Place = move(p.Place), Spot = move(p.Spot) };
            Points.Add(bones is null ? moved : moved with { Bone = bones(p.Bone) });
        }
        for (int i = 0; i < shape.Triangles.Count; i += 3)
        {
            var (a, b, c) = (shape.Triangles[i], shape.Triangles[i + 1], shape.Triangles[i + 2]);
            Face(basis + a, basis + (mirrored ? c : b), basis + (mirrored ? b : c));
        }
    }

    /// <summary>Orders the triangles by their direction from the middle, and says where each sector begins.</summary>
    public List<int> IntoSectors(int count)
    {
        var sectors = Enumerable.Range(0, count).Select(_ => new List<int>()).ToArray();
        for (int i = 0; i < Triangles.Count; i += 3)
        {
            var middle = Points[Triangles[i]].Place + Points[Triangles[i + 1]].Place + Points[Triangles[i + 2]].Place;
            int sector = (int)((MathF.Atan2(middle.X, middle.Z) / MathF.Tau + 0.5f) * count);
            sectors[Math.Min(sector, count - 1)].AddRange([Triangles[i], Triangles[i + 1], Triangles[i + 2]]);
        }
        Triangles.Clear();
        var starts = new List<int>();
        foreach (var sector in sectors)
        {
            starts.Add(Triangles.Count);
            Triangles.AddRange(sector);
        }
        return starts;
    }
}
