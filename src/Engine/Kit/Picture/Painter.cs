namespace Engine;

/// <summary>Takes the quads of one widget, in its own units, and lays them out in its panel, with edges on whole pixels.</summary>
internal sealed class Painter
{
    private Widget widget = null!;
    private Matrix place;
    private bool isStraight;
    /// <summary>Quads are gathered here, so that each widget gets an array of the right size at once.</summary>
    private Vertex[] drawn = new Vertex[1024];
    private int count;

    /// <summary>Pixels of the picture for one of the window, in each direction.</summary>
    public int Density { get; set; } = 1;
    /// <summary>Pixels for one unit of the panel.</summary>
    public float Pixels { get; private set; }
    /// <summary>The widget's own colour with the alpha of everything above it.</summary>
    public Colour Colour { get; private set; }
    public required GlyphCache Glyphs { get; init; }

    /// <summary>Neither turned nor stretched: letters can be put pixel by pixel.</summary>
    public bool IsPlain => isStraight && place.X.X > 0 && MathF.Abs(place.X.X - place.Y.Y) < 1e-4f;
    /// <summary>Pixels for one unit of the widget.</summary>
    public float Scale => Pixels * new Vec2(place.Y.X, place.Y.Y).Length;

    public void Begin(Widget painted, float pixels)
    {
        (widget, place, Pixels) = (painted, painted.InPanel, pixels);
        isStraight = MathF.Abs(place.X.Y) + MathF.Abs(place.Y.X) < 1e-5f;
        Colour = painted.Colour.WithAlpha(painted.FinalAlpha);
        count = 0;
    }

    /// <summary>Gives the widget what was painted since <see cref="Begin"/>.</summary>
    public void End()
    {
        widget.QuadCount = count / 4;
        // Most widgets keep the size that they begin with; a text that has grown once grows again.
        if (count > widget.Vertices.Length) widget.Vertices = new Vertex[widget.Vertices.Length == 0 ? count : count * 3 / 2];
        drawn.AsSpan(0, count).CopyTo(widget.Vertices);
    }

    /// <summary>A point of the widget in pixels of its panel.</summary>
    public Vec2 ToPixels(Vec2 point) => (Vec2)place.Point(point) * Pixels;

    /// <summary>An upright area of the widget.</summary>
    public void Add(Rect area, Rect uv, uint low, uint high)
    {
        if (!isStraight)
        {
            Add(new(area.X, area.Y), new(area.X, area.Top), new(area.Right, area.Top), new(area.Right, area.Y), uv, low, high);
            return;
        }
        float left = Snap(area.X * place.X.X + place.At.X), right = Snap(area.Right * place.X.X + place.At.X);
        float foot = Snap(area.Y * place.Y.Y + place.At.Y), top = Snap(area.Top * place.Y.Y + place.At.Y);
        Put(new(left, foot, place.At.Z), new(left, top, place.At.Z), new(right, top, place.At.Z),
            new(right, foot, place.At.Z), uv, low, high);
    }

    /// <summary>Corners in the widget's units: bottom left, top left, top right, bottom right.</summary>
    public void Add(Vec2 a, Vec2 b, Vec2 c, Vec2 d, Rect uv, uint low, uint high) =>
        Put(place.Point(a), place.Point(b), place.Point(c), place.Point(d), uv, low, high);

    /// <summary>Four corners, each with its own place in the texture.</summary>
    public void Add(ReadOnlySpan<Vec2> corners, ReadOnlySpan<Vec2> uvs, uint colour)
    {
        var quad = NextQuad();
        for (var i = 0; i < 4; i++) quad[i] = new Vertex { Position = place.Point(corners[i]), Uv = uvs[i], Colour = colour };
    }

    /// <summary>An area that is already given in pixels of the panel.</summary>
    public void AddPixels(float left, float foot, float right, float top, Rect uv, uint low, uint high) =>
        Put(new(left / Pixels, foot / Pixels, place.At.Z), new(left / Pixels, top / Pixels, place.At.Z),
            new(right / Pixels, top / Pixels, place.At.Z), new(right / Pixels, foot / Pixels, place.At.Z), uv, low, high);

    private float Snap(float f) => MathF.Round(f * Pixels) / Pixels;

    private void Put(Vec3 a, Vec3 b, Vec3 c, Vec3 d, Rect uv, uint low, uint high)
    {
        var quad = NextQuad();
        quad[0] = new Vertex { Position = a, Uv = new(uv.X, uv.Y), Colour = low };
        quad[1] = new Vertex { Position = b, Uv = new(uv.X, uv.Top), Colour = high };
        quad[2] = new Vertex { Position = c, Uv = new(uv.Right, uv.Top), Colour = high };
        quad[3] = new Vertex { Position = d, Uv = new(uv.Right, uv.Y), Colour = low };
    }

    private Span<Vertex> NextQuad()
    {
        if (count == drawn.Length) Array.Resize(ref drawn, drawn.Length * 2);
        count += 4;
        return drawn.AsSpan(count - 4, 4);
    }
}
