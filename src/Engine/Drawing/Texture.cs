using SkiaSharp;

namespace Engine;

/// <summary>
/// A picture for surfaces and widgets. (0, 0) is its lower left corner. Colours are kept multiplied by their alpha, so that edges stay clean
/// and one way of blending serves solid, transparent and glowing things.
/// </summary>
public class Texture : Asset
{
    private SKData? encoded;
    private byte[]? pixels;

    public int Width { get; protected init; }
    public int Height { get; protected init; }
    /// <summary>Repeats beyond its edges, as scrolling surfaces need it; pictures of widgets do not.</summary>
    public bool Repeats { get; set; } = true;

    /// <summary>What the picture keeps for it.</summary>
    internal object? Backing;

    /// <summary>From PNG or JPEG; none when the bytes are no picture.</summary>
    public static Texture? From(byte[] picture)
    {
        var data = SKData.CreateCopy(picture);
        using var codec = SKCodec.Create(data);
        if (codec != null) return new Texture { Width = codec.Info.Width, Height = codec.Info.Height, encoded = data };
        data.Dispose();
        return null;
    }

    /// <summary>Rows from below.</summary>
    public static Texture From(int width, int height, Colour[] colours)
    {
        var pixels = new byte[width * height * 4];
        for (int i = 0; i < colours.Length; i++)
        {
            var c = colours[i];
            (pixels[4 * i], pixels[4 * i + 1], pixels[4 * i + 2], pixels[4 * i + 3]) = (Byte(c.R * c.A), Byte(c.G * c.A), Byte(c.B * c.A), Byte(c.A));
        }
        return new Texture { Width = width, Height = height, pixels = pixels };

        static byte Byte(float f) => (byte)(Maths.Clamp01(f) * 255 + 0.5f);
    }

    /// <summary>Four bytes a pixel, rows from below, the caller's to change. Pictures are decoded only when they are first drawn.</summary>
    internal byte[] TakePixels()
    {
        if (pixels is { } ready) return [.. ready];
        var decoded = new byte[Width * Height * 4];
        if (encoded == null) return decoded;
        using var codec = SKCodec.Create(encoded);
        var info = new SKImageInfo(Width, Height, SKColorType.Rgba8888, SKAlphaType.Premul);
        unsafe
        {
            fixed (byte* first = decoded)
                if (codec.GetPixels(info, (nint)first) is not (SKCodecResult.Success or SKCodecResult.IncompleteInput))
                    EngineLog.Write(LogKind.Warning, $"Picture '{Name}' cannot be decoded");
        }
        int row = Width * 4;
        var swap = new byte[row];
        for (int low = 0, high = Height - 1; low < high; low++, high--)
        {
            var a = decoded.AsSpan(low * row, row);
            var b = decoded.AsSpan(high * row, row);
            a.CopyTo(swap);
            b.CopyTo(a);
            swap.CopyTo(b);
        }
        return decoded;
    }
}

/// <summary>A texture that a camera draws into.</summary>
public sealed class RenderTexture : Texture
{
    public RenderTexture(int width, int height) => (Width, Height, Repeats) = (width, height, false);

    /// <summary>What the picture keeps to draw into it.</summary>
    internal object? Canvas;
}
