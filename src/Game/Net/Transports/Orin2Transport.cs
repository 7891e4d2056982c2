namespace Game.Net;

/// <summary>Hands messages to a server inside the program: every call has ended, callback included, before its sender goes on.</summary>
public sealed class Orin2Transport : CallTransport
{
    private readonly Func<MemoryStream, MemoryStream> serve;
    /// <summary>Of a message that has been served: a fight sends dozens in a frame.</summary>
    private MemoryStream? spare;

    /// <param name="serve">Answers a written message; with an empty stream when nothing is to be said.</param>
    public Orin2Transport(Func<MemoryStream, MemoryStream> serve)
    {
        this.serve = serve;
        Output = new MemoryStream();
    }

    public override IAsyncResult? BeginFlush(AsyncCallback? callback, object? state)
    {
        // The handler may call through this transport itself.
        var message = (MemoryStream)Output!;
        (Output, spare) = (spare ?? new MemoryStream(), null);
        message.Position = 0;
        var result = callback is null ? null : new AsyncResult(callback, state);
        Exception? failure = null;
        try
        {
            var answer = serve(message);
            if (result is not null) Input = answer;
            message.SetLength(0);
            spare = message;
        }
        catch (Exception caught)
        {
            failure = caught;
            if (result is null || caught is not Orin2Exception) EngineLog.Write(caught, "a server inside the program");
        }

        result?.Complete(failure);
        return result;
    }

    public override void EndFlush(IAsyncResult? asyncResult)
    {
        if (asyncResult is AsyncResult { AsyncException: { } failure }) throw failure;
    }
}
