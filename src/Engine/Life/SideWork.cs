namespace Engine;

/// <summary>
/// Work on other threads. Its results are handed over at the beginning of a frame, in the order of asking. Headless the frame waits for them,
/// so that every run has the same frames.
/// </summary>
internal sealed class SideWork(World world)
{
    private static readonly TimeSpan DesignFrame = TimeSpan.FromSeconds(1 / 30d);

    private readonly Queue<(Task Work, Action Done)> running = new();
    private readonly ConcurrentQueue<Action> results = new();
    private readonly AutoResetEvent hasCome = new(false);
    private int awaited;

    private bool IsHeadless => world.Clock.Source is SteppedTime;

    /// <summary>Runs <paramref name="work"/> beside the frames, and <paramref name="done"/> on the main thread with its result or what it raised.</summary>
    public void Run<T>(Func<T> work, Action<T?, Exception?> done)
    {
        var task = Task.Run(work);
        running.Enqueue((task, () => Tell(task, done)));
    }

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
        for (var count = running.Count; count > 0 && (IsHeadless || running.Peek().Work.IsCompleted); count--)
        {
            var (work, done) = running.Dequeue();
            Task.WaitAny(work);
            Call(done);
        }
        // Headless frames take no time, so an answer from outside would come after thousands of them: they slow down to their real length.
        if (IsHeadless && Volatile.Read(ref awaited) > 0 && results.IsEmpty)
            hasCome.WaitOne(DesignFrame);
        for (var count = results.Count; count > 0 && results.TryDequeue(out var result); count--)
            Call(result);
    }

    private static void Tell<T>(Task<T> task, Action<T?, Exception?> done)
    {
        if (task.IsCompletedSuccessfully)
            done(task.Result, null);
        else
            done(default, task.Exception?.InnerException ?? new OperationCanceledException());
    }

    private static void Call(Action done)
    {
        try
        {
            done();
        }
        catch (Exception e)
        {
            EngineLog.Write(e, "the result of other work");
        }
    }
}
