namespace Game.Net;

/// <summary>One message to read, and what is written in answer.</summary>
public sealed class TInstanceStreamTransport : CallTransport
{
    public TInstanceStreamTransport(MemoryStream message, MemoryStream answer) => (Input, Output, Answer) = (message, answer, answer);

    public MemoryStream Answer { get; }
}
