using System.Globalization;
using System.Xml;
using System.Xml.Linq;
using SkiaSharp;
using Svg.Skia;

namespace ContentBuild;

/// <summary>An SVG file: its size in interface units, the edges that do not stretch, and its picture at twice that size.</summary>
internal sealed class Drawing
{
    /// <summary>Pixels for each interface unit.</summary>
    public const int Density = 2;

    private readonly string text;

    public int Width { get; }
    public int Height { get; }
    /// <summary>Left, top, right, bottom, from the attribute "data-slice".</summary>
    public int[] Slice { get; }
    /// <summary>Further names under which an atlas lists it, from the attribute "data-also".</summary>
    public string[] Also { get; }

    /// <exception cref="FormatException">With what is wrong.</exception>
    /// <exception cref="XmlException">With the line.</exception>
    public Drawing(byte[] svg)
    {
        text = System.Text.Encoding.UTF8.GetString(svg).TrimStart('\uFEFF');
        var root = XDocument.Parse(text, LoadOptions.SetLineInfo).Root!;
        (Width, Height) = (Number(root, "width"), Number(root, "height"));
        Also = ((string?)root.Attribute("data-also"))?.Split(' ', StringSplitOptions.RemoveEmptyEntries) ?? [];
        var slice = (string?)root.Attribute("data-slice") ?? "0 0 0 0";
        Slice = [.. slice.Split(' ', StringSplitOptions.RemoveEmptyEntries).Select(s => int.TryParse(s, out var n) ? n : -1)];
        if (Slice.Length != 4 || Slice.Any(n => n < 0) || Slice[0] + Slice[2] > Width || Slice[1] + Slice[3] > Height)
            throw new FormatException("data-slice needs four whole numbers (left, top, right, bottom) that fit into the picture");
    }

    /// <param name="density">Pixels for each interface unit.</param>
    public SKBitmap Draw(float density = Density)
    {
        using var svg = new SKSvg();
        if (svg.FromSvg(text) is not { } picture) throw new FormatException("this is no picture that can be drawn");
        var (width, height) = ((int)MathF.Ceiling(Width * density), (int)MathF.Ceiling(Height * density));
        var bitmap = new SKBitmap(new SKImageInfo(width, height, SKColorType.Rgba8888, SKAlphaType.Premul));
        using var canvas = new SKCanvas(bitmap);
        canvas.Scale(density);
        canvas.DrawPicture(picture);
        return bitmap;
    }

    public static byte[] ToPng(SKBitmap bitmap)
    {
        using var pixels = bitmap.PeekPixels();
        using var png = pixels.Encode(new SKPngEncoderOptions(SKPngEncoderFilterFlags.AllFilters, 6))!;
        return png.ToArray();
    }

    private static int Number(XElement root, string name) =>
        float.TryParse(((string?)root.Attribute(name))?.Replace("px", ""), CultureInfo.InvariantCulture, out var f) && f is >= 1 and <= 2048
            ? (int)MathF.Ceiling(f)
            : throw new FormatException($"the {name} must be a number from 1 to 2048, in interface units");
}
