/*
 * Computes the checksum byte by byte, using a table that holds eight bit steps for each byte
 * value.
 */
namespace ContentBuild;

/// <summary>CRC-32 as zip and PNG use it.</summary>
internal static class Checksum
{
    private static readonly uint[] Table = [.. Enumerable.Range(0, 256).Select(n =>
    {
        var c = (uint)n;
        for (var bit = 0; bit < 8; bit++) c = (c & 1) != 0 ? c >> 1 ^ 0xEDB88320 : c >> 1;
        return c;
    })];

    public static uint Of(byte[] bytes)
    {
        // An empty array gives 0, because the final inversion undoes this start value.
        var crc = uint.MaxValue;
        foreach (var b in bytes) crc = Table[(byte)(crc ^ b)] ^ crc >> 8;
        return ~crc;
    }
}
