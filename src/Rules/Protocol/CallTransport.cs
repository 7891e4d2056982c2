using Thrift;
using Thrift.Transport;

namespace Rules;

/// <summary>
/// A transport whose messages stand in memory, so that the library's tasks are complete when they return.
/// A derived transport decides in <see cref="BeginFlush"/> where a written message goes, and sets <see cref="Input"/> to what comes back.
/// </summary>
public abstract class CallTransport : TTransport
{
    protected MemoryStream? Input { get; set; }
    protected MemoryStream? Output { get; set; }

    public override bool IsOpen => true;
    public override TConfiguration Configuration { get; } = new();

    /// <summary>How many bytes of the message being read are left.</summary>
    public long Left => Input is { } input ? input.Length - input.Position : 0;

    public virtual int Read(byte[] buffer, int offset, int count) =>
        (Input ?? throw Closed("Cannot read from null inputstream")).Read(buffer, offset, count);

    public virtual void Write(byte[] buffer, int offset, int count) =>
        (Output ?? throw Closed("Cannot write to null outputstream")).Write(buffer, offset, count);

    public virtual void Flush() => (Output ?? throw Closed("Cannot flush null outputstream")).Flush();

    /// <summary>Forgets what was written since the last flush, so that half a message never precedes the next one.</summary>
    public virtual void Discard() => Output?.SetLength(0);

    /// <summary>
    /// Sends the written message. With a callback it is a call: the callback runs once, possibly before this method returns.
    /// Without one nothing is awaited and null is returned; an answer that comes all the same must not stay to be read by the next call.
    /// </summary>
    public virtual IAsyncResult? BeginFlush(AsyncCallback? callback, object? state) =>
        throw new TTransportException("This transport sends no calls.");

    /// <summary>Raises what made the call fail on its way.</summary>
    public virtual void EndFlush(IAsyncResult? asyncResult)
    {
    }

    public override void Close()
    {
    }

    public override Task OpenAsync(CancellationToken cancellationToken = default) => Task.CompletedTask;

    public override ValueTask<int> ReadAsync(byte[] buffer, int offset, int length, CancellationToken cancellationToken) =>
        new(Read(buffer, offset, length));

    public override ValueTask<int> ReadAllAsync(byte[] buffer, int offset, int length, CancellationToken cancellationToken)
    {
        CheckReadBytesAvailable(length);
        return new(Read(buffer, offset, length));
    }

    public override Task WriteAsync(byte[] buffer, int offset, int length, CancellationToken cancellationToken)
    {
        Write(buffer, offset, length);
        return Task.CompletedTask;
    }

    public override Task FlushAsync(CancellationToken cancellationToken = default)
    {
        Flush();
        return Task.CompletedTask;
    }

    /// <summary>Lengths and counts come from the other side: none may exceed what is left.</summary>
    public override void CheckReadBytesAvailable(long numBytes)
    {
        if (numBytes < 0 || numBytes > Left)
            throw new TTransportException(TTransportException.ExceptionType.EndOfFile, $"{numBytes} bytes announced, {Left} left");
    }

    public override void UpdateKnownMessageSize(long size)
    {
    }

    public override void ResetMessageSizeAndConsumedBytes(long newSize = -1)
    {
    }

    protected override void Dispose(bool disposing)
    {
        if (!disposing) return;
        Input?.Dispose();
        Output?.Dispose();
    }

    private static TTransportException Closed(string text) => new(TTransportException.ExceptionType.NotOpen, text);
}
