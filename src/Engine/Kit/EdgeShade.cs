namespace Engine;

/// <summary>
/// A vignette: its colour around a clear middle, deepest in the corners. As a ring of coloured corners it costs a fraction of a picture of
/// that size. The ring reaches beyond the widget, so it suits one that fills the screen or a panel that cuts.
/// </summary>
public sealed class EdgeShade : Widget
{
    private const int Sides = 24;

    /// <summary>1 is the oval that touches the widget's edges; the last ring lies beyond its corners.</summary>
    private static readonly (float Radius, float Alpha)[] rings = [(0.71f, 0), (1.03f, 0.3f), (1.29f, 0.75f), (1.43f, 0.75f)];

    private Material? material;

    internal override Texture? Surface => World.Current.Interface.Glyphs.Sheet;
    internal override Material? OwnMaterial => material ??= new(Shader.Find(InterfaceShader.Name)!);

    internal override void Paint(Painter painter)
    {
        for (var ring = 1; ring < rings.Length; ring++)
            for (var side = 0; side < Sides; side++)
                painter.Add(At(ring - 1, side), At(ring, side), At(ring, side + 1), At(ring - 1, side + 1), default,
                    ColourOf(ring - 1), ColourOf(ring));

        uint ColourOf(int ring) => painter.Colour.WithAlpha(painter.Colour.A * rings[ring].Alpha).Packed();
    }

    private Vec2 At(int ring, int side)
    {
        var (sin, cos) = MathF.SinCos(side % Sides * MathF.Tau / Sides);
        return Area.Centre + new Vec2(cos * Area.Width, sin * Area.Height) * (rings[ring].Radius / 2);
    }
}
