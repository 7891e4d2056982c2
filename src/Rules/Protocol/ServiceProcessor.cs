using Thrift;
using Thrift.Processor;
using Thrift.Protocol;
using Thrift.Protocol.Entities;

namespace Rules;

/// <summary>Reads the messages of one service, calls its handler and answers. A handler that fails leaves no caller waiting.</summary>
public abstract class ServiceProcessor(IPacketRecorder? a_hook) : ITAsyncProcessor
{
    protected readonly Dictionary<string, ProcessFunction> processMap_ = [];
    private readonly Dictionary<Type, Action<ICallRecord>> replayEntries = [];

    public delegate void ProcessFunction(int seqid, TProtocol iprot, TProtocol oprot);

    /// <summary>Runs the handler's part of every call that is answered, and sees its refusal before the caller does.</summary>
    public Action<Action>? AroundCalls { get; set; }

    public Task<bool> ProcessAsync(TProtocol iprot, TProtocol oprot, CancellationToken cancellationToken = default) =>
        Task.FromResult(Process(iprot, oprot));

    /// <summary>Serves one message. False after an input or output failure; a damaged message raises an exception.</summary>
    public bool Process(TProtocol iprot, TProtocol oprot)
    {
        try
        {
            var message = iprot.ReadMessageBeginAsync().Now();
            if (processMap_.TryGetValue(message.Name, out var process))
            {
                process(message.SeqID, iprot, oprot);
            }
            else
            {
                // Its arguments stay unread: only their own method knows which of them are serialised values.
                Refuse(message.Name, message.SeqID, oprot, TApplicationException.ExceptionType.UnknownMethod,
                    $"Invalid method name: '{message.Name}'");
            }

            return true;
        }
        catch (IOException failure)
        {
            EngineLog.Write(failure, GetType().DeclaringType!.Name);
            return false;
        }
    }

    /// <summary>Gives a recorded notice to the handler, without recording it again. False when the service has no such notice.</summary>
    public bool InvokeBack(ICallRecord arguments)
    {
        if (!replayEntries.TryGetValue(arguments.GetType(), out var invoke)) return false;
        invoke(arguments);
        return true;
    }

    /// <summary>Adds a method that nobody answers, with the entry that its recordings go through as well.</summary>
    protected void AddOneway<TArguments>(string method, ProcessFunction process, Action<TArguments> invokeBack)
        where TArguments : ICallRecord
    {
        processMap_.Add(method, process);
        replayEntries.Add(typeof(TArguments), arguments => invokeBack((TArguments)arguments));
    }

    protected TArguments ReadArguments<TArguments>(TProtocol iprot) where TArguments : ICallRecord, new()
    {
        var arguments = new TArguments();
        iprot.ReadToEnd(arguments);
        if (a_hook is not null) ServiceClient.Guard(typeof(TArguments).Name, () => a_hook.OnRecvOnewayHooked(arguments));
        return arguments;
    }

    /// <summary>
    /// Answers a call. The refusal of a call that declares no exception has no field to travel in: it is raised,
    /// and whoever brought the message ends the call with it.
    /// </summary>
    protected void Serve<TArguments, TResult>(
        string method, int seqid, TProtocol iprot, TProtocol oprot, Action<TArguments, TResult> invoke)
        where TArguments : ICallRecord, new()
        where TResult : CallResult, new()
    {
        var arguments = ReadArguments<TArguments>(iprot);
        var result = new TResult();
        try
        {
            try
            {
                if (AroundCalls is null) invoke(arguments, result);
                else AroundCalls(() => invoke(arguments, result));
            }
            catch (Orin2Exception refusal) when (result.DeclaresException)
            {
                result.Ex = refusal;
            }

            oprot.WriteWhole(new TMessage(method, TMessageType.Reply, seqid), result.Write);
        }
        catch (Exception failure) when (failure is not Orin2Exception)
        {
            EngineLog.Write(failure, method);
            Refuse(method, seqid, oprot, TApplicationException.ExceptionType.InternalError, $"{method} failed in its handler");
            return;
        }

        oprot.Transport.FlushAsync(default).Now();
    }

    private static void Refuse(string method, int seqid, TProtocol oprot, TApplicationException.ExceptionType type, string text)
    {
        oprot.WriteWhole(new TMessage(method, TMessageType.Exception, seqid),
            to => new TApplicationException(type, text).WriteAsync(to, default).Now());
        oprot.Transport.FlushAsync(default).Now();
    }
}
