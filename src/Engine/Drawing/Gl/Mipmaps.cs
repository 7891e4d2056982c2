using System.Runtime.CompilerServices;

namespace Engine;

/// <summary>The smaller copies of a picture. A driver without a graphics card takes many times as long to make them itself.</summary>
internal static class Mipmaps
{
    /// <summary>Every second channel of a pixel, which leaves each room for a sum of four.</summary>
    private const uint Channels = 0x00FF00FF, Rounding = 0x00020002;

    /// <summary>Overwrites the first pixels with the picture at half its size, and gives that size.</summary>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    public static (int Width, int Height) Halve(Span<byte> picture, int width, int height)
    {
        var pixels = MemoryMarshal.Cast<byte, uint>(picture);
        var (columns, rows) = (Math.Max(width / 2, 1), Math.Max(height / 2, 1));
        var (right, up) = (width > 1 ? 1 : 0, height > 1 ? width : 0);
        for (int y = 0, to = 0; y < rows; y++)
        {
            int row = Source(y, rows, height) * width;
            for (int x = 0; x < columns; x++)
            {
                int from = row + Source(x, columns, width);
                var (a, b, c, d) = (pixels[from], pixels[from + right], pixels[from + up], pixels[from + up + right]);
                pixels[to++] = Mean(a, b, c, d) | Mean(a >> 8, b >> 8, c >> 8, d >> 8) << 8;
            }
        }
        return (columns, rows);
    }

    /// <summary>Of an odd number the middle one is left out, so that both edges keep their places.</summary>
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    private static int Source(int index, int half, int whole) => 2 * index + (2 * index >= half ? whole & 1 : 0);

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    private static uint Mean(uint a, uint b, uint c, uint d) =>
        ((a & Channels) + (b & Channels) + (c & Channels) + (d & Channels) + Rounding) >> 2 & Channels;
}
