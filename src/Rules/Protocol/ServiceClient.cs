using Thrift;
using Thrift.Protocol;
using Thrift.Protocol.Entities;

namespace Rules;

/// <summary>
/// What the clients of all services share. A call ends exactly once in its callback, whatever happens on the way;
/// served in process, it ends before the calling method returns.
/// </summary>
public abstract class ServiceClient(TProtocol protocol, IPacketRecorder? a_hooker, IPacketReplayServer? a_handler) : IDisposable
{
    /// <summary>Answers are matched by the transport's transaction number, so the one in the message never changes.</summary>
    private const int SequenceId = 0;

    public TProtocol InputProtocol => protocol;
    public TProtocol OutputProtocol => protocol;

    private CallTransport Transport => (CallTransport)protocol.Transport;

    public void Dispose()
    {
        protocol.Dispose();
        GC.SuppressFinalize(this);
    }

    /// <summary>Writes a message and hands it to the transport. Without a callback nobody awaits an answer, and null is returned.</summary>
    protected IAsyncResult? Send(string method, TMessageType type, ICallRecord arguments, AsyncCallback? callback, object? state)
    {
        protocol.WriteWhole(new TMessage(method, type, SequenceId), arguments.Write);
        return Transport.BeginFlush(callback, state);
    }

    /// <summary>The result of a call that has ended. Nothing is read for a call that nobody awaited.</summary>
    protected TResult? End<TResult>(IAsyncResult? asyncResult, Func<TResult> receive) where TResult : CallResult
    {
        Transport.EndFlush(asyncResult);
        return asyncResult is null ? null : receive();
    }

    /// <summary>Reads an answer. Every answer but a success is raised.</summary>
    protected TResult Receive<TResult>(string method) where TResult : CallResult, new()
    {
        if (protocol.ReadMessageBeginAsync().Now().Type == TMessageType.Exception)
        {
            var failure = TApplicationException.ReadAsync(protocol, default).Now();
            protocol.ReadMessageEndAsync().Now();
            throw failure;
        }

        var result = new TResult();
        protocol.ReadToEnd(result);
        return result.HasSuccess
            ? result
            : throw (Exception?)result.Ex
                ?? new TApplicationException(TApplicationException.ExceptionType.MissingResult, $"{method} failed: unknown result");
    }

    protected void Call<TResult, T>(Action<T?, Exception?> resultCallback, Action<AsyncCallback> begin, Func<IAsyncResult, TResult> end)
        where TResult : CallResult<T> =>
        Call(resultCallback, false, begin, end, (result, failure) => resultCallback(result is null ? default : result.Success, failure));

    protected void Call<TResult>(Action<Exception?> resultCallback, Action<AsyncCallback> begin, Func<IAsyncResult, TResult> end)
        where TResult : CallResult =>
        Call(resultCallback, true, begin, end, (_, failure) => resultCallback(failure));

    private void Call<TResult>(
        Delegate resultCallback, bool isVoid, Action<AsyncCallback> begin, Func<IAsyncResult, TResult> end,
        Action<TResult?, Exception?> deliver)
        where TResult : CallResult
    {
        var name = typeof(TResult).Name;
        var hasEnded = false;
        try
        {
            a_handler?.RegisterReplayHandler(resultCallback, typeof(TResult));
            begin(Complete);
        }
        catch (Exception failure) when (hasEnded)
        {
            EngineLog.Write(failure, name);
        }
        catch (Exception failure)
        {
            hasEnded = true;
            Guard(name, () => deliver(null, failure));
        }

        void Complete(IAsyncResult asyncResult)
        {
            if (hasEnded) return;
            hasEnded = true;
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

            if (a_hooker is not null) Guard(name, () => a_hooker.OnRecvResponseHooked(typeof(TResult), result, isVoid, failure));
            Guard(name, () => deliver(result, failure));
        }
    }

    /// <summary>For hooks and callbacks: what fails in them is logged, and neither stops the call nor ends it a second time.</summary>
    public static void Guard(string method, Action action)
    {
        try
        {
            action();
        }
        catch (Exception exception)
        {
            EngineLog.Write(exception, method);
        }
    }
}
