namespace Game.Net;

/// <summary>A call whose answer is awaited, by its callback and never by a waiting thread.</summary>
public sealed class AsyncResult(AsyncCallback callback, object? state) : IAsyncResult
{
    public bool IsCompleted { get; private set; }
    public Exception? AsyncException { get; private set; }
    public object? AsyncState => state;
    public bool CompletedSynchronously => false;
    public WaitHandle AsyncWaitHandle => throw new NotSupportedException();

    /// <summary>Ends the call and tells its caller. A second ending is ignored.</summary>
    public void Complete(Exception? failure = null)
    {
        if (IsCompleted) return;
        AsyncException = failure;
        IsCompleted = true;
        callback(this);
    }
}
