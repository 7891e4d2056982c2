namespace Engine;

public partial class Sprite
{
    /// <summary>
    /// So many times smaller the middle of a sliced picture may become. In a line of the screen it would be mixed with whatever lies
    /// beside the picture in its atlas.
    /// </summary>
    private const float MostSqueezed = 2;

    internal override Texture? Surface => IsStandIn ? World.Current.Interface.Glyphs.Sheet : atlas.OrNull()?.Texture;

    internal bool IsStandIn => picture != "" && (!atlas || picture == notMadeYet);

    internal override void Paint(Painter painter)
    {
        if (picture == "") return;
        var colour = painter.Colour.Packed();
        if (IsStandIn)
        {
            if (!atlas) EngineLog.WarnOnce($"There is no atlas for the picture '{picture}'");
            colour = (painter.Colour * StandIn.Tone).Packed();
            painter.Add(Area, new Rect(GlyphCache.White.X, GlyphCache.White.Y, 0, 0), colour, colour);
            return;
        }
        if (!atlas!.TryFind(picture, out var part))
        {
            EngineLog.WarnOnce($"The atlas '{atlas.Name}' has no picture '{picture}'");
            return;
        }
        if (fill != SpriteFill.Whole && fillAmount <= 0) return;
        var uv = part.Uv;
        if (flip is SpriteFlip.Horizontal or SpriteFlip.Both) uv = new Rect(uv.Right, uv.Y, -uv.Width, uv.Height);
        if (flip is SpriteFlip.Vertical or SpriteFlip.Both) uv = new Rect(uv.X, uv.Top, uv.Width, -uv.Height);
        if (fill == SpriteFill.Radial) PaintRadial(painter, uv, colour);
        else PaintSliced(painter, part, uv, colour);
    }

    /// <summary>Edges keep their size, the rest stretches. A filled bar is cut, so that its picture does not shrink.</summary>
    private void PaintSliced(Painter painter, in Atlas.Part part, Rect uv, uint colour)
    {
        var area = Area;
        var shown = Filled(area);
        Span<float> x = stackalloc float[4], y = stackalloc float[4], u = stackalloc float[4], v = stackalloc float[4];
        var isMirrored = flip is SpriteFlip.Horizontal or SpriteFlip.Both;
        var isUpsideDown = flip is SpriteFlip.Vertical or SpriteFlip.Both;
        var cutU = SetLines(x, u, area.X, area.Width, uv.X, uv.Width, part.Size.X, isMirrored ? part.Right : part.Left,
            isMirrored ? part.Left : part.Right);
        var cutV = SetLines(y, v, area.Y, area.Height, uv.Y, uv.Height, part.Size.Y, isUpsideDown ? part.Top : part.Bottom,
            isUpsideDown ? part.Bottom : part.Top);
        for (var row = 0; row < 3; row++)
            for (var column = 0; column < 3; column++)
            {
                var (du, dv) = (column == 1 ? cutU : 0, row == 1 ? cutV : 0);
                AddCut(painter, shown, new Rect(x[column], y[row], x[column + 1] - x[column], y[row + 1] - y[row]),
                    new Rect(u[column] + du, v[row] + dv, u[column + 1] - u[column] - 2 * du, v[row + 1] - v[row] - 2 * dv), colour);
            }
    }

    /// <summary>The four lines along one axis. Edges that find no place in a small area shrink together.</summary>
    /// <returns>How much of the texture is left out at both ends of the middle.</returns>
    private static float SetLines(Span<float> place, Span<float> texture, float from, float length, float uvFrom, float uvLength,
        float native, float low, float high)
    {
        var shrink = low + high > length ? length / (low + high) : 1;
        place[0] = from;
        place[1] = from + low * shrink;
        place[2] = from + length - high * shrink;
        place[3] = from + length;
        texture[0] = uvFrom;
        texture[1] = uvFrom + uvLength * low / native;
        texture[2] = uvFrom + uvLength * (1 - high / native);
        texture[3] = uvFrom + uvLength;
        float edges = low + high, tooMuch = native - edges - MostSqueezed * Math.Max(0, length - edges);
        return edges > 0 && tooMuch > 0 ? uvLength * tooMuch / native / 2 : 0;
    }

    private Rect Filled(Rect area) => fill switch
    {
        SpriteFill.Horizontal => area with { Width = area.Width * fillAmount },
        SpriteFill.Vertical => area with { Height = area.Height * fillAmount },
        _ => area,
    };

    private static void AddCut(Painter painter, Rect shown, Rect area, Rect uv, uint colour)
    {
        if (area.Width <= 0 || area.Height <= 0 || !shown.Overlaps(area)) return;
        float left = Math.Max(area.X, shown.X), right = Math.Min(area.Right, shown.Right);
        float foot = Math.Max(area.Y, shown.Y), top = Math.Min(area.Top, shown.Top);
        float u = uv.X + uv.Width * (left - area.X) / area.Width, v = uv.Y + uv.Height * (foot - area.Y) / area.Height;
        painter.Add(new Rect(left, foot, right - left, top - foot),
            new Rect(u, v, uv.Width * (right - left) / area.Width, uv.Height * (top - foot) / area.Height), colour, colour);
    }

    /// <summary>A fan of quads from the middle to the edges, one for each eighth of the turn or what is left of it.</summary>
    private void PaintRadial(Painter painter, Rect uv, uint colour)
    {
        var area = Area;
        Span<Vec2> corners = stackalloc Vec2[4], uvs = stackalloc Vec2[4];
        for (var from = 0f; from < fillAmount; from += 0.125f)
        {
            var to = Math.Min(from + 0.125f, fillAmount);
            corners[0] = new Vec2(0.5f, 0.5f);
            (corners[1], corners[2], corners[3]) = (OnEdge(from), OnEdge((from + to) / 2), OnEdge(to));
            for (var i = 0; i < 4; i++)
            {
                uvs[i] = new Vec2(uv.X + uv.Width * corners[i].X, uv.Y + uv.Height * corners[i].Y);
                corners[i] = new Vec2(area.X + area.Width * corners[i].X, area.Y + area.Height * corners[i].Y);
            }
            painter.Add(corners, uvs, colour);
        }
    }

    /// <summary>Where a hand that has turned this far from the top meets the edge of a square of side 1.</summary>
    private static Vec2 OnEdge(float turn)
    {
        var angle = turn * MathF.Tau;
        float x = MathF.Sin(angle), y = MathF.Cos(angle), reach = 0.5f / Math.Max(MathF.Abs(x), MathF.Abs(y));
        return new Vec2(0.5f + x * reach, 0.5f + y * reach);
    }
}
