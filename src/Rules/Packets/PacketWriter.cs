using System.Buffers.Binary;

namespace Rules;

/// <summary>
/// Packets as bytes, all numbers little-endian: type (1), tid (4), dest (8), encrypt (1), compress (1), length of the payload (4), payload.
/// </summary>
public static class PacketWriter
{
    public static byte[] ToBytes(in Packet packet)
    {
        var bytes = new byte[PacketReader.HeaderLength + packet.payload.Length];
        bytes[0] = (byte)packet.type;
        BinaryPrimitives.WriteInt32LittleEndian(bytes.AsSpan(1), packet.tid);
        BinaryPrimitives.WriteInt64LittleEndian(bytes.AsSpan(5), packet.dest);
        bytes[13] = packet.encrypt ? (byte)1 : (byte)0;
        bytes[14] = packet.compress ? (byte)1 : (byte)0;
        BinaryPrimitives.WriteInt32LittleEndian(bytes.AsSpan(15), packet.payload.Length);
        packet.payload.CopyTo(bytes, PacketReader.HeaderLength);
        return bytes;
    }

    /// <summary>Returns at once; packets leave in the order of the calls.</summary>
    public static void WriteAsync(Stream stream, in Packet packet) => AsyncStreamHelper.WriteBlockAsync(stream, ToBytes(packet));
}
