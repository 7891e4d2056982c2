using System.Runtime.CompilerServices;

namespace Engine;

/// <summary>
/// A bounding volume hierarchy: the triangles of one mesh, halved again and again along the longer side, so that a ray tests only a few.
/// </summary>
internal sealed class TriangleTree
{
    private const int LeafSize = 8;
    private static readonly ConditionalWeakTable<Mesh, TriangleTree> Made = [];

    private readonly Vec3[] points;
    private readonly int[] corners;
    /// <summary>Triangles by their first corner, in the order of the leaves.</summary>
    private readonly int[] order;
    private readonly List<Node> nodes = [];

    /// <summary>
    /// A leaf holds <paramref name="Count"/> triangles from <paramref name="Start"/> on; an inner node its children, the second at
    /// <paramref name="Start"/>.
    /// </summary>
    private readonly record struct Node(Bounds Bounds, int Start, int Count);

    private TriangleTree(Mesh mesh)
    {
        (points, corners) = (mesh.Points, mesh.Triangles);
        order = [.. Enumerable.Range(0, corners.Length / 3).Select(i => i * 3)];
        if (order.Length > 0)
            Build(0, order.Length);
    }

    public Box Bounds => nodes.Count == 0 ? default : Box.Between(nodes[0].Bounds.Min, nodes[0].Bounds.Max);

    /// <summary>Shared by all colliders of the mesh; made anew when the mesh got other arrays.</summary>
    public static TriangleTree Of(Mesh mesh)
    {
        if (Made.TryGetValue(mesh, out var known) && known.points == mesh.Points && known.corners == mesh.Triangles)
            return known;
        var tree = new TriangleTree(mesh);
        Made.AddOrUpdate(mesh, tree);
        return tree;
    }

    public bool Enter(Vec3 origin, Vec3 direction, out float distance, out Vec3 normal)
    {
        (distance, normal) = (float.PositiveInfinity, default);
        if (nodes.Count > 0)
            Enter(0, new(origin, direction), origin, direction, ref distance, ref normal);
        return distance < float.PositiveInfinity;
    }

    private void Enter(int index, in RayPath path, Vec3 origin, Vec3 direction, ref float distance, ref Vec3 normal)
    {
        var node = nodes[index];
        if (!path.Meets(node.Bounds, distance))
            return;
        if (node.Count == 0)
        {
            Enter(index + 1, path, origin, direction, ref distance, ref normal);
            Enter(node.Start, path, origin, direction, ref distance, ref normal);
            return;
        }
        foreach (var triangle in order.AsSpan(node.Start, node.Count))
        {
            Vec3 a = Corner(triangle, 0), side = Corner(triangle, 1) - a, other = Corner(triangle, 2) - a,
                away = Vec3.Cross(direction, other);
            var size = Vec3.Dot(side, away);
            if (size == 0)
                continue;
            Vec3 from = origin - a, across = Vec3.Cross(from, side);
            float u = Vec3.Dot(from, away) / size, v = Vec3.Dot(direction, across) / size, t = Vec3.Dot(other, across) / size;
            if (u < 0 || v < 0 || u + v > 1 || t <= 0 || t >= distance)
                continue;
            distance = t;
            normal = Vec3.Cross(side, other) is var face && Vec3.Dot(face, direction) > 0 ? -face : face;
        }
    }

    private Vec3 Corner(int triangle, int corner) => points[corners[triangle + corner]];

    private void Build(int start, int count)
    {
        Vec3 min = Corner(order[start], 0), max = min;
        foreach (var triangle in order.AsSpan(start, count))
            for (var i = 0; i < 3; i++)
                (min, max) = (Vec3.Min(min, Corner(triangle, i)), Vec3.Max(max, Corner(triangle, i)));
        var place = nodes.Count;
        nodes.Add(new(new(min, max), start, count));
        if (count <= LeafSize)
            return;

        var size = max - min;
        var axis = size.X >= size.Y && size.X >= size.Z ? Vec3.Right : size.Y >= size.Z ? Vec3.Up : Vec3.Forward;
        order.AsSpan(start, count).Sort((a, b) => Middle(a).CompareTo(Middle(b)));
        Build(start, count / 2);
        nodes[place] = new(new(min, max), nodes.Count, 0);
        Build(start + count / 2, count - count / 2);

        float Middle(int triangle) => Vec3.Dot(Corner(triangle, 0) + Corner(triangle, 1) + Corner(triangle, 2), axis);
    }
}
