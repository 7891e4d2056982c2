namespace Engine;

/// <summary>
/// Work on other threads. Its results are handed over at the beginning of a frame, in the order of asking. Headless the frame waits for them,
/// so that every run has the same frames.
/// </summary>
internal sealed class SideWork(World world)
{
    private readonly Queue<(Task Work, Action Done)> running = new();
    private readonly ConcurrentQueue<Action> results = new();

    /// <summary>Runs <paramref name="work"/> beside the frames, and <paramref name="done"/> on the main thread with its result or what it raised.</summary>
    public void Run<T>(Func<T> work, Action<T?, Exception?> done)
    {
        var task = Task.Run(work);
        running.Enqueue((task, () => done(task.IsFaulted ? default : task.Result, task.Exception?.InnerException)));
    }

    /// <summary>For work that waits for something outside, like a web request; from any thread.</summary>
    public void HandOver(Action result) => results.Enqueue(result);

    public void HandOver()
    {
        for (var count = running.Count; count > 0 && (world.Clock.Source is SteppedTime || running.Peek().Work.IsCompleted); count--)
        {
            var (work, done) = running.Dequeue();
            ((IAsyncResult)work).AsyncWaitHandle.WaitOne();
            Call(done);
        }
        for (var count = results.Count; count > 0 && results.TryDequeue(out var result); count--)
            Call(result);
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
