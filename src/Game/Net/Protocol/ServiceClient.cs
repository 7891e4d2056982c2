using Thrift;
using Thrift.Protocol;
using Thrift.Protocol.Entities;

/// <summary>
/// What the clients of all services share. A call ends exactly once in its callback, whatever happens on the way;
/// served in process, it ends before the calling method returns.
/// </summary>
public abstract class ServiceClient(TProtocol iprot, TProtocol oprot, IPacketRecorder? a_hooker, IPacketReplayServer? a_handler) : IDisposable
{
    /// <summary>Answers are matched by the transport's transaction number, so the one in the message never changes.</summary>
    private const int SequenceId = 0;

    private bool isDisposed;

    public TProtocol InputProtocol => iprot;
    public TProtocol OutputProtocol => oprot;

    public void Dispose()
    {
        Dispose(true);
        GC.SuppressFinalize(this);
    }

    protected virtual void Dispose(bool disposing)
    {
        if (disposing && !isDisposed)
        {
            iprot.Dispose();
            oprot.Dispose();
        }

        isDisposed = true;
    }

    protected IAsyncResult? Send(string method, TMessageType type, ICallRecord arguments, AsyncCallback? callback, object? state)
    {
        var transport = (CallTransport)oprot.Transport;
        try
        {
            oprot.WriteMessageBeginAsync(new TMessage(method, type, SequenceId)).Now();
            arguments.Write(oprot);
            oprot.WriteMessageEndAsync().Now();
        }
        catch
        {
            transport.Discard();
            throw;
        }

        return transport.BeginFlush(callback, state);
    }

    /// <summary>Raises the transport's failure of the call, or reads the answer. A message that nobody answers has none.</summary>
    protected TResult? End<TResult>(IAsyncResult? asyncResult, Func<TResult> receive) where TResult : CallResult
    {
        ((CallTransport)oprot.Transport).EndFlush(asyncResult);
        return asyncResult is null ? null : receive();
    }

    protected TResult Receive<TResult>(string method) where TResult : CallResult, new()
    {
        if (iprot.ReadMessageBeginAsync().Now().Type == TMessageType.Exception)
        {
            var failure = TApplicationException.ReadAsync(iprot, default).Now();
            iprot.ReadMessageEndAsync().Now();
            throw failure;
        }

        var result = new TResult();
        result.ReadToEnd(iprot);
        if (result.__isset.success) return result;
        if (result is { __isset.ex: true, Ex: { } refusal }) throw refusal;
        return result.IsVoid ? result : throw MissingResult(method);
    }

    protected static T Value<T>(string method, CallResult<T>? result) => result is null ? throw MissingResult(method) : result.Success!;

    protected void Call<TResult, T>(
        Action<T?, Exception?> resultCallback, Func<AsyncCallback, IAsyncResult?> begin, Func<IAsyncResult?, TResult?> end)
        where TResult : CallResult<T> =>
        Call(resultCallback, begin, end, false, (result, failure) => resultCallback(result is null ? default : result.Success, failure));

    protected void Call<TResult>(Action<Exception?> resultCallback, Func<AsyncCallback, IAsyncResult?> begin, Func<IAsyncResult?, TResult?> end)
        where TResult : CallResult =>
        Call(resultCallback, begin, end, true, (_, failure) => resultCallback(failure));

    private void Call<TResult>(
        Delegate resultCallback, Func<AsyncCallback, IAsyncResult?> begin, Func<IAsyncResult?, TResult?> end, bool isVoid, Action<TResult?, Exception?> deliver)
        where TResult : CallResult
    {
        var ended = false;
        try
        {
            a_handler?.RegisterReplayHandler(resultCallback, typeof(TResult));
            begin(Complete);
        }
        catch (Exception failure)
        {
            Deliver(null, failure);
        }

        void Complete(IAsyncResult asyncResult)
        {
            TResult? result = null;
            Exception? failure = null;
            try
            {
                result = end(asyncResult);
            }
            catch (Exception caught)
            {
                failure = caught;
            }

            if (!ended) Guard(() => a_hooker?.OnRecvResponseHooked(typeof(TResult), result, isVoid, failure));
            Deliver(result, failure);
        }

        void Deliver(TResult? result, Exception? failure)
        {
            if (ended) return;
            ended = true;
            Guard(() => deliver(result, failure));
        }
    }

    /// <summary>For hooks and callbacks: what fails in them is logged, and neither stops the call nor ends it a second time.</summary>
    internal static void Guard(Action action)
    {
        try
        {
            action();
        }
        catch (Exception exception)
        {
            EngineLog.Write(exception, "Remote call");
        }
    }

    private static TApplicationException MissingResult(string method) =>
        new(TApplicationException.ExceptionType.MissingResult, $"{method} failed: unknown result");
}
