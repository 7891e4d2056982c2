using System.Buffers.Binary;

namespace Rules;

/// <summary>A sign of life carries the sender's tick.</summary>
public static class KeepAlivePacketWriter
{
    public static Packet FromTick(long tick) => new(PacketType.KeepAlive, 0, 0, false, false, NumberPayload.Write(tick));
}

public static class KeepAlivePacketReader
{
    public static long FromPayload(byte[] payload) => NumberPayload.Read(payload, "KeepAlive");
}

/// <summary>A server may name the session; the id is written without a sign and read with one.</summary>
public static class SessionIdPacketWriter
{
    public static Packet FromSessionId(ulong id) => new(PacketType.SessionId, 0, 0, false, false, GetBytes(id));

    public static byte[] GetBytes(ulong id) => NumberPayload.Write((long)id);
}

public static class SessionIdPacketReader
{
    public static long FromPayload(byte[] payload) => NumberPayload.Read(payload, "sessionId");
}

file static class NumberPayload
{
    public static byte[] Write(long number)
    {
        var payload = new byte[sizeof(long)];
        BinaryPrimitives.WriteInt64LittleEndian(payload, number);
        return payload;
    }

    public static long Read(byte[] payload, string kind) =>
        payload.Length >= sizeof(long)
            ? BinaryPrimitives.ReadInt64LittleEndian(payload)
            : throw new PacketException($"{kind} packet length is too small");
}
