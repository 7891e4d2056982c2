namespace Rules;

/// <summary>Writes the game's records as bytes without tags: the layout follows from the type alone.</summary>
public static class PacketWriteFormatter
{
    public static void Serialize(BinaryWriter writer, object value) => ValueInfo.Of(value.GetType()).Write(writer, value);

    /// <summary>The value in a new stream that stands at its start.</summary>
    public static MemoryStream SerializeBin(object value)
    {
        var stream = new MemoryStream();
        using (var writer = new BinaryWriter(stream, System.Text.Encoding.UTF8, leaveOpen: true)) Serialize(writer, value);
        stream.Position = 0;
        return stream;
    }
}
