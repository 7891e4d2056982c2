using Thrift.Processor;
using Thrift.Protocol;
using Thrift.Protocol.Entities;

namespace Rules;

/// <summary>The library is asynchronous, the game is not: messages stand in memory, where every task is complete when it returns.</summary>
public static class SynchronousCalls
{
    public static void Now(this Task task)
    {
        if (!task.IsCompleted) throw new InvalidOperationException("Call messages must be read and written in memory.");
        task.GetAwaiter().GetResult();
    }

    public static T Now<T>(this ValueTask<T> task) =>
        task.IsCompleted
            ? task.GetAwaiter().GetResult()
            : throw new InvalidOperationException("Call messages must be read and written in memory.");

    /// <summary>The library's own processors, served like the game's.</summary>
    public static bool Process(this ITAsyncProcessor processor, TProtocol iprot, TProtocol oprot) =>
        new ValueTask<bool>(processor.ProcessAsync(iprot, oprot)).Now();

    public static void Read(this ICallRecord record, TProtocol iprot) => CallFields.Read(record, iprot);

    public static void Write(this ICallRecord record, TProtocol oprot) => CallFields.Write(record, oprot);

    /// <summary>Writes a message, or nothing of it: half a message would spoil the next one.</summary>
    public static void WriteWhole(this TProtocol oprot, TMessage message, Action<TProtocol> writeBody)
    {
        try
        {
            oprot.WriteMessageBeginAsync(message).Now();
            writeBody(oprot);
            oprot.WriteMessageEndAsync().Now();
        }
        catch
        {
            (oprot.Transport as CallTransport)?.Discard();
            throw;
        }
    }

    /// <summary>
    /// Reads the record of a message and the message's end. Bytes behind it mean that a field was taken for something else
    /// (a serialised value that this side does not know looks like a struct), so nothing of the message can be trusted.
    /// </summary>
    public static void ReadToEnd(this TProtocol iprot, ICallRecord record)
    {
        record.Read(iprot);
        iprot.ReadMessageEndAsync().Now();
        if (iprot.Transport is CallTransport { Left: > 0 and var left })
            throw new TProtocolException(TProtocolException.INVALID_DATA, $"{left} bytes behind the end of {record.GetType().Name}");
    }
}
