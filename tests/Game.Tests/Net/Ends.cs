namespace Game.Tests.Net;

/// <summary>One message to read, and what is written in answer.</summary>
internal sealed class Ends : CallTransport
{
    public Ends(byte[] message) => (Input, Output) = (new MemoryStream(message), new MemoryStream());

    public byte[] Answer => Output!.ToArray();
}
