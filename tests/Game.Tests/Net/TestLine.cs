using Thrift.Processor;
using Thrift.Protocol;

namespace Game.Tests.Net;

/// <summary>
/// A line between clients and one server in memory. Answers come inside the call, or later through <see cref="Deliver"/>.
/// </summary>
internal sealed class TestLine : CallTransport
{
    private readonly Func<byte[], byte[]> serve;
    private readonly Queue<(byte[] Answer, Pending Call)> waiting = new();

    public TestLine(Func<byte[], byte[]> serve)
    {
        this.serve = serve;
        Output = new MemoryStream();
    }

    public bool IsRemote { get; init; }
    public Exception? SendFailure { get; set; }
    public byte[] Sent { get; private set; } = [];

    public static TestLine To(ITAsyncProcessor processor, bool isRemote = false) =>
        new(message => Serve(processor, message)) { IsRemote = isRemote };

    /// <summary>A client's protocol on this line.</summary>
    public TProtocol For(string service) => new TMultiplexedProtocol(new CallProtocol(this), service);

    public override IAsyncResult? BeginFlush(AsyncCallback? callback, object? state)
    {
        Sent = Output!.ToArray();
        Output.SetLength(0);
        if (SendFailure is not null) throw SendFailure;
        var answer = serve(Sent);
        if (callback is null) return null;
        var call = new Pending(callback, state);
        waiting.Enqueue((answer, call));
        if (!IsRemote) Deliver();
        return call;
    }

    public override void EndFlush(IAsyncResult? asyncResult)
    {
        if (asyncResult is Pending { Failure: { } failure }) throw failure;
    }

    public void Deliver(Exception? failure = null)
    {
        while (waiting.TryDequeue(out var next))
        {
            Input = new MemoryStream(next.Answer);
            next.Call.Failure = failure;
            next.Call.Callback(next.Call);
        }
    }

    public static byte[] Serve(ITAsyncProcessor processor, byte[] message)
    {
        var ends = new Ends(message);
        var protocol = new CallProtocol(ends);
        processor.Process(protocol, protocol);
        return ends.Answer;
    }

    private sealed record Pending(AsyncCallback Callback, object? AsyncState) : IAsyncResult
    {
        public Exception? Failure { get; set; }
        public WaitHandle AsyncWaitHandle => throw new NotSupportedException();
        public bool CompletedSynchronously => false;
        public bool IsCompleted => true;
    }
}
