using SkiaSharp;

namespace Engine;

/// <summary>
/// A picture for surfaces and widgets. (0, 0) is its lower left corner. Colours are kept multiplied by their alpha, so that edges stay
/// clean and one way of blending serves solid, transparent and glowing things.
/// </summary>
public class Texture : Asset
{
    private SKData? encoded;
    private byte[]? pixels;

    public int Width { get; protected init; }
    public int Height { get; protected init; }
    /// <summary>Repeats beyond its edges, as scrolling surfaces need it; pictures of widgets do not.</summary>
    public bool Repeats { get; set; } = true;

    internal override long MemoryUse => 4L * Width * Height;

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
        var packed = MemoryMarshal.Cast<byte, uint>(pixels.AsSpan());
        for (int i = 0; i < colours.Length; i++) packed[i] = (colours[i] * colours[i].A).WithAlpha(colours[i].A).Packed();
        return new Texture { Width = width, Height = height, pixels = pixels };
    }

    /// <summary>Four bytes a pixel, rows from below. Pictures are decoded only when they are first drawn.</summary>
    internal void CopyPixels(Span<byte> decoded)
    {
        decoded.Clear();
        pixels?.CopyTo(decoded);
        if (encoded == null) return;
        using var codec = SKCodec.Create(encoded);
        var info = new SKImageInfo(Width, Height, SKColorType.Rgba8888, SKAlphaType.Premul);
        unsafe
        {
            fixed (byte* first = decoded)
                if (codec.GetPixels(info, (nint)first) is not (SKCodecResult.Success or SKCodecResult.IncompleteInput))
                    EngineLog.Write(LogKind.Warning, $"Picture '{Name}' cannot be decoded");
        }
        int row = Width * 4;
        Span<byte> swap = stackalloc byte[Math.Min(row, 4096)];
        for (int low = 0, high = Height - 1; low < high; low++, high--)
            for (int from = 0; from < row; from += swap.Length)
            {
                var a = decoded.Slice(low * row + from, Math.Min(swap.Length, row - from));
                var b = decoded.Slice(high * row + from, a.Length);
                a.CopyTo(swap);
                b.CopyTo(a);
                swap[..a.Length].CopyTo(b);
            }
    }
}

/// <summary>A texture that a camera draws into.</summary>
public sealed class RenderTexture : Texture
{
    public RenderTexture(int width, int height) => (Width, Height, Repeats) = (Math.Max(width, 1), Math.Max(height, 1), false);

    /// <summary>What the picture keeps to draw into it.</summary>
    internal object? Canvas;
}
