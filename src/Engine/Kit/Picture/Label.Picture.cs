namespace Engine;

public partial class Label
{
    /// <summary>Letters that grow or shrink in a movement keep their picture until it has ended, or until this much is missing.</summary>
    private const float MostStretch = 1.6f;

    private float drawnSize, lastSize;

    internal override Texture? Surface => bitmapFont ? bitmapFont.Material.OrNull()?.MainTexture : World.Current.Interface.Glyphs.Sheet;

    /// <summary>Marks laid over or under the text by an input field: the area of each, and its colour.</summary>
    internal List<(Rect Area, Colour Colour)>? Marks { get; set; }

    internal override void Paint(Painter painter)
    {
        var l = Layout;
        PaintMarks(painter);
        if (l.FontSize <= 0) return;
        if (bitmapFont)
        {
            PaintPictures(painter, l, bitmapFont);
            return;
        }
        var size = SizeToDraw(l.FontSize * painter.Scale / painter.Density) * painter.Density;
        if (outline.A > 0) PaintLetters(painter, l, size, size * (1 / 22f) + 1);
        PaintLetters(painter, l, size, 0);
    }

    private void PaintPictures(Painter painter, TextLayout l, BitmapFont letters)
    {
        var colour = painter.Colour.Packed();
        var unit = l.FontSize / Math.Max(1, letters.LineHeight);
        float wide = Math.Max(1, letters.TextureWidth), high = Math.Max(1, letters.TextureHeight);
        for (var i = 0; i < l.Lines.Count; i++)
        {
            var (line, pen) = (l.Lines[i], StartOf(i));
            for (var at = line.From; at < line.To; at++)
            {
                if (letters.Glyphs.TryGetValue(line.Text.Text[at], out var g) && g.Width > 0)
                {
                    float x = pen.X + g.OffsetX * unit, y = pen.Y + (letters.Base - g.OffsetY - g.Height) * unit;
                    var uv = new Rect(g.X / wide, 1 - (g.Y + g.Height) / high, g.Width / wide, g.Height / high);
                    painter.Add(new Rect(x, y, g.Width * unit, g.Height * unit), uv, colour, colour);
                }
                pen.X += line.Text.Advances[at] * l.FontSize;
            }
        }
    }

    private void PaintMarks(Painter painter)
    {
        if (Marks is null) return;
        var white = new Rect(GlyphCache.White.X, GlyphCache.White.Y, 0, 0);
        foreach (var (area, colour) in Marks)
        {
            var packed = colour.WithAlpha(colour.A * painter.Colour.A).Packed();
            painter.Add(area, white, packed, packed);
        }
    }

    private float SizeToDraw(float size)
    {
        var isMoving = size != lastSize && drawnSize > 0;
        lastSize = size;
        if (!isMoving || size > drawnSize * MostStretch || size < drawnSize / MostStretch) return drawnSize = size;
        // The next frame looks again, and draws the letters sharply once the size stands still.
        IsChanged |= size != drawnSize;
        return drawnSize;
    }

    private void PaintLetters(Painter painter, TextLayout l, float size, float outlinePixels)
    {
        for (var i = 0; i < l.Lines.Count; i++)
        {
            var line = l.Lines[i];
            var pen = StartOf(i);
            ListRuns(line);
            foreach (var run in seen)
                for (var g = run.FirstGlyph; g < run.EndGlyph; g++)
                {
                    ref var glyph = ref line.Text.Glyphs[g];
                    if (glyph.Letter < line.From || glyph.Letter >= line.To) continue;
                    var place = new Vec2(pen.X + glyph.X * l.FontSize, pen.Y + glyph.Y * l.FontSize);
                    PaintGlyph(painter, glyph, place, l, size, outlinePixels,
                        outlinePixels > 0 ? outline : l.Marked.ColourAt(line.ParagraphStart + glyph.Letter));
                    pen.X += glyph.Advance * l.FontSize;
                }
        }
    }

    private void PaintGlyph(Painter painter, in ShapedGlyph glyph, Vec2 place, TextLayout l, float size, float outlinePixels, Colour? own)
    {
        var glyphs = World.Current.Interface.Glyphs;
        var colour = own is { } c ? c.WithAlpha(c.A * painter.Colour.A) : painter.Colour;
        uint high = colour.Packed(), low = own is null && gradient is { } g ? g.WithAlpha(g.A * painter.Colour.A).Packed() : high;
        if (painter.IsPlain && size == l.FontSize * painter.Scale)
        {
            var pixel = painter.ToPixels(place);
            int x = (int)MathF.Floor(pixel.X), y = (int)MathF.Round(pixel.Y);
            var spot = glyphs.Find(glyph, size, (int)((pixel.X - x) * 4), outlinePixels);
            if (spot.Width > 0)
                painter.AddPixels(x + spot.Left, y + spot.Top - spot.Height, x + spot.Left + spot.Width,
                    y + spot.Top, UvOf(spot), low, high);
            return;
        }
        var stretched = glyphs.Find(glyph, size, 0, outlinePixels);
        if (stretched.Width == 0) return;
        var unit = l.FontSize / size;
        float left = place.X + stretched.Left * unit, top = place.Y + stretched.Top * unit;
        float right = left + stretched.Width * unit, foot = top - stretched.Height * unit;
        painter.Add(new(left, foot), new(left, top), new(right, top), new(right, foot), UvOf(stretched), low, high);
    }

    /// <summary>Rows of the sheet count from v = 0, so the upper edge has the smaller one.</summary>
    private static Rect UvOf(GlyphSpot spot)
    {
        const float pixel = 1f / GlyphCache.Side;
        return new Rect(spot.X * pixel, (spot.Y + spot.Height) * pixel, spot.Width * pixel, -spot.Height * pixel);
    }
}
