namespace Game.Net;

/// <summary>
/// Sends calls to a server inside the program that answers later. Each answer ends the oldest call, whatever number it bears.
/// </summary>
public sealed class TAsyncSingleThreadTransport : CallTransport
{
    private readonly Action<int, MemoryStream> sendFunction;
    private readonly Queue<AsyncResult> resultQ = [];
    private int seq;

    /// <param name="sendFunction">Takes a message and its number. The next message is written into the same stream.</param>
    public TAsyncSingleThreadTransport(Action<int, MemoryStream> sendFunction)
    {
        this.sendFunction = sendFunction;
        Output = new MemoryStream();
    }

    public override IAsyncResult? BeginFlush(AsyncCallback? callback, object? state)
    {
        var result = callback is null ? null : new AsyncResult(callback, state);
        if (result is not null) resultQ.Enqueue(result);
        Output!.Position = 0;
        sendFunction(++seq, Output);
        Discard();
        return result;
    }

    /// <summary>Without a waiting call the answer is dropped.</summary>
    public void OnReceived(int tid, MemoryStream answer)
    {
        if (!resultQ.TryDequeue(out var oldest)) return;
        Input = answer;
        oldest.Complete();
    }
}
