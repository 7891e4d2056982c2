using Thrift;
using Thrift.Processor;
using Thrift.Protocol;
using Thrift.Protocol.Entities;

/// <summary>Reads the messages of one service, calls its handler and answers. Every call gets an answer, also when its handler fails.</summary>
public abstract class ServiceProcessor(IPacketRecorder? a_hook) : ITAsyncProcessor
{
    private readonly Dictionary<string, ProcessFunction> processMap_ = [];
    private readonly Dictionary<Type, Action<ICallRecord>> replayEntries = [];

    public delegate void ProcessFunction(int seqid, TProtocol iprot, TProtocol oprot);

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
                Refuse(message.Name, message.SeqID, oprot, TApplicationException.ExceptionType.UnknownMethod, $"Invalid method name: '{message.Name}'");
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

    /// <summary>Adds a method that nobody answers.</summary>
    protected void Hear<TArguments>(string method, Action<TArguments> invoke) where TArguments : ICallRecord, new()
    {
        processMap_.Add(method, (_, iprot, _) => invoke(ReadArguments<TArguments>(iprot)));
        replayEntries.Add(typeof(TArguments), arguments => invoke((TArguments)arguments));
    }

    /// <summary>Adds a call. It is answered also when its handler fails, so that no caller waits for ever.</summary>
    protected void Answer<TArguments, TResult>(string method, Action<TArguments, TResult> invoke)
        where TArguments : ICallRecord, new()
        where TResult : CallResult, new() =>
        processMap_.Add(method, (seqid, iprot, oprot) =>
        {
            var arguments = ReadArguments<TArguments>(iprot);
            var result = new TResult();
            try
            {
                try
                {
                    invoke(arguments, result);
                }
                catch (Orin2Exception refusal) when (result.DeclaresException)
                {
                    result.Ex = refusal;
                }

                Reply(method, TMessageType.Reply, seqid, oprot, () => CallFields.Write(result, oprot));
            }
            catch (Exception failure)
            {
                EngineLog.Write(failure, method);
                Refuse(method, seqid, oprot, TApplicationException.ExceptionType.InternalError, $"{method} failed in its handler");
            }
        });

    private TArguments ReadArguments<TArguments>(TProtocol iprot) where TArguments : ICallRecord, new()
    {
        var arguments = new TArguments();
        iprot.ReadToEnd(arguments);
        if (a_hook is not null) ServiceClient.Guard(typeof(TArguments).Name, () => a_hook.OnRecvOnewayHooked(arguments));
        return arguments;
    }

    private static void Refuse(string method, int seqid, TProtocol oprot, TApplicationException.ExceptionType type, string text) =>
        Reply(method, TMessageType.Exception, seqid, oprot, () => new TApplicationException(type, text).WriteAsync(oprot, default).Now());

    private static void Reply(string method, TMessageType type, int seqid, TProtocol oprot, Action writeBody)
    {
        try
        {
            oprot.WriteMessageBeginAsync(new TMessage(method, type, seqid)).Now();
            writeBody();
            oprot.WriteMessageEndAsync().Now();
        }
        catch
        {
            (oprot.Transport as CallTransport)?.Discard();
            throw;
        }

        oprot.Transport.FlushAsync(default).Now();
    }
}
