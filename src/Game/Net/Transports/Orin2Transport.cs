namespace Game.Net;

/// <summary>Hands messages to a server inside the program: every call has ended, callback included, before its sender goes on.</summary>
public sealed class Orin2Transport : CallTransport
{
    private readonly Func<MemoryStream, MemoryStream> serve;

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
        Output = new MemoryStream();
        message.Position = 0;
        if (callback is null)
        {
            ServiceClient.Guard("a message without an answer", () => serve(message));
            return null;
        }

        var result = new AsyncResult(callback, state);
        try
        {
            Input = serve(message);
        }
        catch (Exception failure)
        {
            if (failure is not Orin2Exception) EngineLog.Write(failure, "a server inside the program");
            result.Complete(failure);
            return result;
        }

        result.Complete();
        return result;
    }

    public override void EndFlush(IAsyncResult? asyncResult)
    {
        if (asyncResult is AsyncResult { AsyncException: { } failure }) throw failure;
    }
}
