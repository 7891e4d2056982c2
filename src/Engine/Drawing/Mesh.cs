namespace Engine;

/// <summary>
/// Triangles with colours, and, for skinned meshes, up to four bones a vertex and blend shapes. Triangles are seen from the side from which
/// their corners run clockwise.
/// </summary>
public sealed class Mesh : Asset
{
    private Box? bounds;
    private Vec3[]? normals;
    private float[]? boneReach;
    private Box[]? groupBounds;

    public Vec3[] Points = [];
    public Vec2[] Uv = [];
    public Colour[] Colours = [];
    public int[] Triangles = [];
    /// <summary>Bones in the order in which weights name them.</summary>
    public string[] BoneNames = [];
    public Box Bounds => bounds ??= Around(Points);
    public IReadOnlyList<string> BlendShapes => Array.ConvertAll(Shapes, s => s.Name);

    /// <summary>
    /// Where each group begins in <see cref="Triangles"/>; one when empty. Groups have materials of their own, and those out of sight are
    /// not drawn.
    /// </summary>
    internal int[] Groups = [];
    internal Box[] GroupBounds => groupBounds ??= [.. Groups.Select((start, i) =>
        Around([.. Triangles[start..(i + 1 < Groups.Length ? Groups[i + 1] : ^0)].Select(p => Points[p])]))];
    /// <summary>One entry a point; empty for a mesh without bones.</summary>
    internal BoneWeights[] Weights = [];
    /// <summary>Where the bones stand in the model; they are not turned there.</summary>
    internal Vec3[] BonePlaces = [];
    internal BlendShape[] Shapes = [];
    /// <summary>Has no outline, and so needs no normals for its many points.</summary>
    internal bool IsScenery;

    internal override unsafe long MemoryUse =>
        (long)Points.Length * sizeof(Vec3) + Uv.Length * sizeof(Vec2) + Colours.Length * sizeof(Colour) + Triangles.Length * sizeof(int)
        + Weights.Length * sizeof(BoneWeights);

    /// <summary>Grows when the arrays were changed.</summary>
    internal int Version { get; private set; }
    /// <summary>What the picture keeps for it.</summary>
    internal object? Backing;

    /// <summary>Smooth ones, for outlines: the mean of all faces at one place, also where colours split the corners.</summary>
    internal Vec3[] Normals => normals ??= MakeNormals();

    /// <summary>How far the points that hang on each bone are from it; -1 for a bone without any.</summary>
    internal float[] BoneReach => boneReach ??= MakeReach();

    /// <summary>Tells the picture that arrays were changed.</summary>
    public void Changed()
    {
        bounds = null;
        normals = null;
        boneReach = null;
        groupBounds = null;
        Version++;
    }

    private Vec3[] MakeNormals()
    {
        var sums = new Dictionary<(int, int, int), Vec3>();
        for (int i = 0; i + 2 < Triangles.Length; i += 3)
        {
            var (a, b, c) = (Points[Triangles[i]], Points[Triangles[i + 1]], Points[Triangles[i + 2]]);
            var face = Vec3.Cross(b - a, c - a);
            foreach (var corner in (ReadOnlySpan<Vec3>)[a, b, c]) sums[Key(corner)] = sums.GetValueOrDefault(Key(corner)) + face;
        }
        return Array.ConvertAll(Points, p => (sums.GetValueOrDefault(Key(p)) * 1000).Normalised);

        static (int, int, int) Key(Vec3 p) => (Maths.Round(p.X * 2000), Maths.Round(p.Y * 2000), Maths.Round(p.Z * 2000));
    }

    private float[] MakeReach()
    {
        var reach = new float[BonePlaces.Length];
        Array.Fill(reach, -1);
        for (int i = 0; i < Weights.Length; i++)
        {
            Reach(Weights[i].Bone0, Weights[i].Share0);
            Reach(Weights[i].Bone1, Weights[i].Share1);

            void Reach(int bone, float share)
            {
                if (share > 0) reach[bone] = MathF.Max(reach[bone], Vec3.Distance(Points[i], BonePlaces[bone]));
            }
        }
        return reach;
    }

    private static Box Around(Vec3[] points)
    {
        if (points.Length == 0) return default;
        var (min, max) = (points[0], points[0]);
        foreach (var p in points)
        {
            min = Vec3.Min(min, p);
            max = Vec3.Max(max, p);
        }
        return Box.Between(min, max);
    }
}

/// <summary>Skin weights: up to four bones that move a point; the shares add up to 1, the largest first.</summary>
internal struct BoneWeights
{
    public byte Bone0, Bone1, Bone2, Bone3;
    public float Share0, Share1, Share2, Share3;
}

/// <summary>A morph target: points that move when the shape's weight grows.</summary>
internal sealed record BlendShape(string Name, int[] Points, Vec3[] Moves);
