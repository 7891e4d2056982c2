namespace Game.Net;

/// <summary>One message to read, and what is written in answer.</summary>
public sealed class TInstanceStreamTransport : CallTransport
{
    public MemoryStream? Answer => Output;

    public void Begin(MemoryStream message) => (Input, Output) = (message, new());
}
