using System.Buffers.Binary;

namespace Rules;

/// <summary>Reads what <see cref="PacketWriter"/> wrote.</summary>
public static class PacketReader
{
    public const int HeaderLength = 19;

    /// <summary>The longest payload that is believed; the largest answers, whole inventories, stay far below.</summary>
    public const int LongestPayload = 8 << 20;

    /// <summary>Told once: what has come, or why nothing will. Type and number are there as soon as the header is.</summary>
    public delegate void ReadCompleteFunction(PacketType type, int tid, byte[]? payload, Exception? failure);

    public static bool ValidateType(byte type) => type is >= (byte)PacketType.Request and <= (byte)PacketType.KeepAlive;

    /// <summary>
    /// The steps of reading one packet without ever waiting: each gives the empty packet until the last one gives the whole. A malformed
    /// packet or a closed connection raises an exception from the step that finds it.
    /// </summary>
    public static IEnumerator<Packet> ReceiveSteps(Stream stream)
    {
        var header = new byte[HeaderLength];
        for (var reading = AsyncStreamHelper.BeginReadBlock(stream, header); !IsOver(reading);) yield return default;
        var packet = Decode(header, out var length) with { payload = new byte[length] };
        for (var reading = AsyncStreamHelper.BeginReadBlock(stream, packet.payload); !IsOver(reading);) yield return default;
        yield return packet;
    }

    /// <summary>The same for who wants to be told: a failure, too, comes by the call and out of no step.</summary>
    public static IEnumerator ReceiveSteps(Stream stream, ReadCompleteFunction completed)
    {
        var packet = default(Packet);
        var reading = ReadParts();
        while (!reading.IsCompleted) yield return null;
        completed(packet.type, packet.tid, reading.IsFaulted ? null : packet.payload, reading.Exception?.InnerException);

        async Task ReadParts()
        {
            var header = new byte[HeaderLength];
            await AsyncStreamHelper.BeginReadBlock(stream, header).ConfigureAwait(false);
            packet = Decode(header, out var length) with { payload = new byte[length] };
            await AsyncStreamHelper.BeginReadBlock(stream, packet.payload).ConfigureAwait(false);
        }
    }

    /// <summary>Reads one packet and waits for it.</summary>
    public static Packet Read(Stream stream)
    {
        var header = new byte[HeaderLength];
        stream.ReadExactly(header);
        if (!ValidateType(header[0])) throw new PacketException($"PacketType is invalid ({(PacketType)header[0]})");
        var packet = Decode(header, out var length) with { payload = new byte[length] };
        stream.ReadExactly(packet.payload);
        return packet;
    }

    private static bool IsOver(Task reading)
    {
        if (reading.IsFaulted) reading.GetAwaiter().GetResult();
        return reading.IsCompleted;
    }

    private static Packet Decode(ReadOnlySpan<byte> header, out int length)
    {
        if (!ValidateType(header[0])) throw new PacketException($"PacketType is invalid ({header[0]})");
        length = BinaryPrimitives.ReadInt32LittleEndian(header[15..]);
        if (length is < 0 or > LongestPayload) throw new PacketException($"Payload length is invalid ({length})");
        return new(
            (PacketType)header[0], BinaryPrimitives.ReadInt32LittleEndian(header[1..]), BinaryPrimitives.ReadInt64LittleEndian(header[5..]),
            header[13] != 0, header[14] != 0, []);
    }
}
