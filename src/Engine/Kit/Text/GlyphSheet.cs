namespace Engine;

/// <summary>
/// The glyph atlas: glyphs as they are drawn for the first time, one byte of coverage for each pixel, read by shaders as white with that
/// alpha. Row r of <c>Coverage</c> stands at v = r / Side, whatever other textures do. The picture uploads the rows that changed since it
/// last asked.
/// </summary>
internal sealed class GlyphSheet(int size) : Texture
{
    private int changedFrom = int.MaxValue, changedTo;

    public int Side => size;
    /// <summary>Pinned: native code draws into it.</summary>
    public readonly byte[] Coverage = GC.AllocateArray<byte>(size * size, pinned: true);

    public void MarkChanged(int fromRow, int toRow)
    {
        changedFrom = Math.Min(changedFrom, fromRow);
        changedTo = Math.Max(changedTo, toRow);
    }

    /// <summary>False when nothing changed.</summary>
    public bool TakeChangedRows(out int from, out int to)
    {
        (from, to) = (changedFrom, changedTo);
        (changedFrom, changedTo) = (int.MaxValue, 0);
        return from < to;
    }
}
