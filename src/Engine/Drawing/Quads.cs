namespace Engine;

/// <summary>The index buffer of quads, how their corners make triangles: the same for all who draw any.</summary>
internal static class Quads
{
    /// <summary>In one call, with sixteen-bit corners.</summary>
    public const int Most = 16250;

    private static readonly ushort[] triangles = MakeTriangles();

    /// <summary>Two for each quad.</summary>
    public static ReadOnlySpan<ushort> Triangles(int quads) => triangles.AsSpan(0, Math.Min(quads, Most) * 6);

    private static ushort[] MakeTriangles()
    {
        ReadOnlySpan<byte> corners = [0, 1, 2, 0, 2, 3];
        var made = new ushort[Most * 6];
        for (int i = 0; i < made.Length; i++) made[i] = (ushort)(i / 6 * 4 + corners[i % 6]);
        return made;
    }
}
