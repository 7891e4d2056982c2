using System.Text;

namespace Rules;

/// <summary>A packet that reports a failure carries its text.</summary>
public static class ExceptionPacketWriter
{
    public static Packet FromException(Exception exception, int tid = 0) =>
        new(PacketType.Exception, tid, 0, false, false, GetBytes(exception));

    public static byte[] GetBytes(Exception exception) => Encoding.UTF8.GetBytes(exception.Message);
}

public static class ExceptionPacketReader
{
    public static Exception FromPayload(byte[] payload) => Encoding.UTF8.GetString(payload) is { Length: > 0 } text
        ? new Exception(text)
        : throw new PacketException("ExceptionPacketReader can't recognize the payload. message length is 0.");
}
