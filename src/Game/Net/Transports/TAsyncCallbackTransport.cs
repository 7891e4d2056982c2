using Thrift.Transport;

namespace Game.Net;

/// <summary>
/// Sends calls to a server elsewhere. A call waits under a number until its answer, a failure report or its time-out ends it; the last two
/// end all calls that wait here. A message that nobody awaits goes out as a one-way packet.
/// </summary>
public sealed class TAsyncCallbackTransport : CallTransport
{
    private readonly SendTransactionFunction sendTransactionFunction;
    private readonly SendOnewayFunction sendOnewayFunction;
    private readonly Dictionary<int, Pending> asyncResultQ = [];
    private int seq;

    public TAsyncCallbackTransport(SendTransactionFunction sendTransaction, SendOnewayFunction sendOneway)
    {
        (sendTransactionFunction, sendOnewayFunction) = (sendTransaction, sendOneway);
        Output = new MemoryStream();
    }

    /// <summary>Sends a call; false when its answer may come at any time, so that no time-out must end it.</summary>
    public delegate bool SendTransactionFunction(int tid, byte[] payload);

    public delegate void SendOnewayFunction(byte[] payload);

    /// <summary>Seconds until a call without an answer fails.</summary>
    public float TimeoutSec { get; set; } = 15;

    private static CallTimers Timers => NetOrin2.NevlinController.Timers;

    public int WaitingCalls => asyncResultQ.Count;

    public override IAsyncResult? BeginFlush(AsyncCallback? callback, object? state)
    {
        var tid = ++seq;
        var payload = ((MemoryStream)Output!).ToArray();
        Discard();
        if (callback is null)
        {
            sendOnewayFunction(payload);
            return null;
        }

        var result = new AsyncResult(callback, state);
        asyncResultQ.Add(tid, new(result));
        try
        {
            if (sendTransactionFunction(tid, payload) && asyncResultQ.TryGetValue(tid, out var sent))
                sent.Timer = Timers.Add(TimeoutSec, TimeOut);
        }
        catch
        {
            asyncResultQ.Remove(tid);
            throw;
        }

        return result;
    }

    public override void EndFlush(IAsyncResult? asyncResult)
    {
        if (asyncResult is AsyncResult { AsyncException: { } failure }) throw failure;
    }

    /// <summary>An answer that comes too late, or twice, is dropped.</summary>
    public void OnReceivedResponse(int tid, byte[] payload)
    {
        if (!asyncResultQ.Remove(tid, out var call)) return;
        Timers.Remove(call.Timer);
        Input = new MemoryStream(payload);
        call.Result.Complete();
    }

    /// <summary>Fails every call that waits now. Calls that their callbacks make are not among them.</summary>
    public void OnReceivedException(Exception exception) => SetAside()(exception);

    /// <summary>The calls that wait now get neither answer nor time-out any more. Answers the way to fail them.</summary>
    public Action<Exception> SetAside()
    {
        var failed = asyncResultQ.Values.ToArray();
        asyncResultQ.Clear();
        foreach (var call in failed) Timers.Remove(call.Timer);
        return exception => Array.ForEach(failed, call => call.Result.Complete(exception));
    }

    private void TimeOut() =>
        OnReceivedException(new TTransportException(TTransportException.ExceptionType.TimedOut, $"Transport Timeout = {TimeoutSec}sec"));

    private sealed class Pending(AsyncResult result)
    {
        public AsyncResult Result => result;
        public int Timer { get; set; }
    }
}
