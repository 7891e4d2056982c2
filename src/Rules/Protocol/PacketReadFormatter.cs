namespace Rules;

/// <summary>Reads what <see cref="PacketWriteFormatter"/> wrote. Data that ends early or is malformed raises an exception.</summary>
public static class PacketReadFormatter
{
    public static T SerializeBin<T>(BinaryReader reader) => (T)Serialize(typeof(T), reader);

    public static object Serialize(Type type, BinaryReader reader) => ValueInfo.Of(type).Read(reader);
}
