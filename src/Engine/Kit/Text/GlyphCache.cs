using SkiaSharp;

namespace Engine;

/// <summary>Where a drawn glyph stands in the sheet, in pixels, and how far its picture lies from its origin (y up).</summary>
internal readonly record struct GlyphSpot(short X, short Y, short Width, short Height, short Left, short Top);

/// <summary>Draws each glyph once, at the size and quarter of a pixel at which it is shown, and remembers where.</summary>
internal sealed class GlyphCache
{
    public const int Side = 2048;
    private const int Gap = 1, MostOutlines = 2000;
    private const float OutlineSize = 64;

    private readonly Dictionary<ulong, GlyphSpot> spots = new(4096);
    /// <summary>Each letter's shape, for all sizes: the numbers of a fight come in many.</summary>
    private readonly Dictionary<uint, SKPath> outlines = new(256);
    private readonly SKFont font = new()
    { Size = OutlineSize, Subpixel = true, Edging = SKFontEdging.Antialias, Hinting = SKFontHinting.None };
    private readonly SKPaint paint = new() { IsAntialias = true, Color = SKColors.White, StrokeJoin = SKStrokeJoin.Round };
    /// <summary>One for the whole sheet: making one costs kilobytes of garbage.</summary>
    private readonly SKCanvas canvas;
    private int shelfTop, shelfHeight, next;

    public GlyphCache()
    {
        using var bitmap = new SKBitmap();
        var info = new SKImageInfo(Side, Side, SKColorType.Alpha8, SKAlphaType.Premul);
        bitmap.InstallPixels(info, Marshal.UnsafeAddrOfPinnedArrayElement(Sheet.Coverage, 0), Side);
        canvas = new SKCanvas(bitmap);
        Begin();
    }

    public GlyphSheet Sheet { get; } = new(Side) { Name = "Glyphs" };
    /// <summary>Grows when the sheet was full and began anew: all texts must be drawn again.</summary>
    public int Generation { get; private set; }
    /// <summary>A place inside the full square that serves plain areas.</summary>
    public static Vec2 White => new(2f / Side, 2f / Side);

    public GlyphSpot Find(ShapedGlyph glyph, float size, int quarter, float outline)
    {
        var key = glyph.Id | (ulong)glyph.Font << 16 | (ulong)quarter << 24 | (ulong)(size * 4) << 26 | (ulong)(outline * 4) << 42;
        if (spots.TryGetValue(key, out var spot)) return spot;
        return spots[key] = Draw(glyph, (int)(size * 4) / 4f, quarter / 4f, (int)(outline * 4) / 4f);
    }

    private GlyphSpot Draw(ShapedGlyph glyph, float size, float shift, float outline)
    {
        var path = OutlineOf(glyph);
        if (path.IsEmpty) return default;
        var scale = size / OutlineSize;
        var (bounds, edge) = (path.Bounds, outline + 1);
        int left = (int)MathF.Floor(bounds.Left * scale + shift - edge), top = (int)MathF.Floor(bounds.Top * scale - edge);
        int width = (int)MathF.Ceiling(bounds.Right * scale + shift + edge) - left;
        int height = (int)MathF.Ceiling(bounds.Bottom * scale + edge) - top;
        if (width > Side / 4 || height > Side / 4) return default;
        var (x, y) = PlaceFor(width, height);
        canvas.Save();
        canvas.ClipRect(SKRect.Create(x, y, width, height));
        canvas.Translate(x - left + shift, y - top);
        canvas.Scale(scale);
        paint.Style = outline > 0 ? SKPaintStyle.StrokeAndFill : SKPaintStyle.Fill;
        paint.StrokeWidth = outline * 2 / scale;
        canvas.DrawPath(path, paint);
        canvas.Restore();
        Sheet.MarkChanged(y, y + height);
        return new GlyphSpot((short)x, (short)y, (short)width, (short)height, (short)left, (short)-top);
    }

    private SKPath OutlineOf(ShapedGlyph glyph)
    {
        var key = glyph.Id | (uint)glyph.Font << 16;
        if (outlines.TryGetValue(key, out var known)) return known;
        if (outlines.Count == MostOutlines)
        {
            foreach (var path in outlines.Values) path.Dispose();
            outlines.Clear();
        }
        return outlines[key] = Read(glyph);
    }

    private SKPath Read(ShapedGlyph glyph)
    {
        if (FontFile.At(glyph.Font).Typeface is { } typeface)
        {
            font.Typeface = typeface;
            return font.GetGlyphPath(glyph.Id) ?? new SKPath();
        }
        using var box = new SKPathBuilder();
        if (glyph.Id != 0) box.AddRect(new SKRect(OutlineSize * 0.08f, -OutlineSize * 0.7f, OutlineSize * 0.47f, 0));
        return box.Detach();
    }

    private (int X, int Y) PlaceFor(int width, int height)
    {
        if (next + width + Gap > Side) (shelfTop, shelfHeight, next) = (shelfTop + shelfHeight + Gap, 0, 0);
        if (shelfTop + height + Gap > Side) Clear();
        var place = (next, shelfTop);
        next += width + Gap;
        shelfHeight = Math.Max(shelfHeight, height);
        return place;
    }

    private void Clear()
    {
        Array.Clear(Sheet.Coverage);
        spots.Clear();
        Begin();
    }

    private void Begin()
    {
        Generation++;
        (shelfTop, shelfHeight, next) = (0, 4, 4 + Gap);
        for (var y = 0; y < 4; y++) Sheet.Coverage.AsSpan(y * Side, 4).Fill(255);
        Sheet.MarkChanged(0, Side);
    }
}
