using Thrift;
using Thrift.Protocol;
using Thrift.Protocol.Entities;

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

    /// <summary>Sends a message whose answer, if the service gives one, nobody awaits.</summary>
    protected void Tell(string method, TMessageType type, ICallRecord arguments) => Send(method, type, arguments, null);

    protected void Call<TResult, T>(string method, ICallRecord arguments, Action<T?, Exception?> resultCallback)
        where TResult : CallResult<T>, new() =>
        Call<TResult>(method, arguments, resultCallback, false, (result, failure) => resultCallback(result is null ? default : result.Success, failure));

    protected void Call<TResult>(string method, ICallRecord arguments, Action<Exception?> resultCallback) where TResult : CallResult, new() =>
        Call<TResult>(method, arguments, resultCallback, true, (_, failure) => resultCallback(failure));

    private void Call<TResult>(string method, ICallRecord arguments, Delegate resultCallback, bool isVoid, Action<TResult?, Exception?> deliver)
        where TResult : CallResult, new()
    {
        var hasEnded = false;
        try
        {
            a_handler?.RegisterReplayHandler(resultCallback, typeof(TResult));
            Send(method, TMessageType.Call, arguments, Complete);
        }
        catch (Exception failure)
        {
            End(null, failure);
        }

        void Complete(IAsyncResult asyncResult)
        {
            TResult? result = null;
            Exception? failure = null;
            try
            {
                Transport.EndFlush(asyncResult);
                result = Receive<TResult>(method);
            }
            catch (Exception caught)
            {
                failure = caught;
            }

            if (!hasEnded) Guard(method, () => a_hooker?.OnRecvResponseHooked(typeof(TResult), result, isVoid, failure));
            End(result, failure);
        }

        void End(TResult? result, Exception? failure)
        {
            if (hasEnded) return;
            hasEnded = true;
            Guard(method, () => deliver(result, failure));
        }
    }

    private void Send(string method, TMessageType type, ICallRecord arguments, AsyncCallback? callback)
    {
        try
        {
            protocol.WriteMessageBeginAsync(new TMessage(method, type, SequenceId)).Now();
            CallFields.Write(arguments, protocol);
            protocol.WriteMessageEndAsync().Now();
        }
        catch
        {
            Transport.Discard();
            throw;
        }

        Transport.BeginFlush(callback, null);
    }

    private TResult Receive<TResult>(string method) where TResult : CallResult, new()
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
            : throw (Exception?)result.Ex ?? new TApplicationException(TApplicationException.ExceptionType.MissingResult, $"{method} failed: unknown result");
    }

    /// <summary>For hooks and callbacks: what fails in them is logged, and neither stops the call nor ends it a second time.</summary>
    internal static void Guard(string method, Action action)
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
