namespace Engine;

/// <summary>
/// The queue of what comes from other threads. It is handed over at the beginning of a frame, in the order of its coming.
/// </summary>
internal sealed class SideWork(World world)
{
    private static readonly TimeSpan DesignFrame = TimeSpan.FromSeconds(1 / 30d);

    private readonly ConcurrentQueue<Action> results = new();
    private readonly AutoResetEvent hasCome = new(false);
    private int awaited;

    /// <summary>An answer from outside is still to come.</summary>
    public bool IsAwaiting => Volatile.Read(ref awaited) > 0;

    /// <summary>Hands over the answer of something outside, like a web server. Who is late holds up nobody.</summary>
    public void Await<T>(Task<T> answer, Action<T?, Exception?> done)
    {
        Interlocked.Increment(ref awaited);
        answer.ContinueWith(_ =>
        {
            results.Enqueue(() => Tell(answer, done));
            Interlocked.Decrement(ref awaited);
            hasCome.Set();
        }, TaskScheduler.Default);
    }

    /// <summary>From any thread, for the beginning of the next frame.</summary>
    public void HandOver(Action result) => results.Enqueue(result);

    public void HandOver()
    {
        // Headless frames take no time, so an answer from outside would come after thousands of them: they slow down to their real length.
        if (world.Clock.Source is SteppedTime && IsAwaiting && results.IsEmpty)
            hasCome.WaitOne(DesignFrame);
        for (var count = results.Count; count > 0 && results.TryDequeue(out var result); count--)
            EngineLog.Guard(result, "the result of other work");
    }

    private static void Tell<T>(Task<T> task, Action<T?, Exception?> done)
    {
        if (task.IsCompletedSuccessfully)
            done(task.Result, null);
        else
            done(default, task.Exception?.InnerException ?? new OperationCanceledException());
    }
}
