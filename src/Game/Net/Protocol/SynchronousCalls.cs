using Thrift.Processor;
using Thrift.Protocol;

/// <summary>The library is asynchronous, the game is not: messages stand in memory, where every task is complete when it returns.</summary>
public static class SynchronousCalls
{
    public static void Now(this Task task)
    {
        if (!task.IsCompleted) throw new InvalidOperationException("Call messages must be read and written in memory.");
        task.GetAwaiter().GetResult();
    }

    public static T Now<T>(this ValueTask<T> task) =>
        task.IsCompleted ? task.GetAwaiter().GetResult() : throw new InvalidOperationException("Call messages must be read and written in memory.");

    /// <summary>Serves one message. False after an input or output failure.</summary>
    public static bool Process(this ITAsyncProcessor processor, TProtocol iprot, TProtocol oprot) =>
        new ValueTask<bool>(processor.ProcessAsync(iprot, oprot)).Now();
}
