namespace Rules;

/// <summary>What a packet is. Only <see cref="Request"/> to <see cref="KeepAlive"/> travel.</summary>
public enum PacketType : byte
{
    None, Request, Response, Oneway, Exception, SessionId, KeepAlive, Max,
}

/// <summary>
/// One message of a connection. A response carries the <paramref name="tid"/> of its request; <paramref name="dest"/> is the battle room
/// that it is for, or 0. The value without a type is no packet.
/// </summary>
public readonly record struct Packet(PacketType type, int tid, long dest, bool encrypt, bool compress, byte[] payload);
