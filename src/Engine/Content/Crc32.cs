/*
 * Computes a CRC-32 byte by byte, through a table of 256 remainders that is filled once;
 * ContentBundle compares the result with the one stored in the zip.
 */
namespace Engine;

/// <summary>The checksum of zip files.</summary>
internal static class Crc32
{
    private static readonly uint[] Table = [.. Enumerable.Range(0, 256).Select(Entry)];

    public static uint Of(ReadOnlySpan<byte> bytes)
    {
        var sum = uint.MaxValue;
        foreach (var b in bytes) sum = Table[(byte)(sum ^ b)] ^ sum >> 8;
        return ~sum;
    }

    private static uint Entry(int number)
    {
        var bits = (uint)number;
        for (var i = 0; i < 8; i++) bits = (bits & 1) != 0 ? 0xEDB88320 ^ bits >> 1 : bits >> 1;
        return bits;
    }
}
