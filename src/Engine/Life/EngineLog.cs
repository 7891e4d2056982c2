namespace Engine;

public enum LogKind { Error, Assertion, Warning, Message, Exception }

public static class EngineLog
{
    /// <summary>Text, stack and kind; always on the main thread, also for entries of other threads.</summary>
    public static event Action<string, string, LogKind>? Written
    {
        add => World.Current.Log.Written += value;
        remove
        {
            if (World.Existing is { } world)
                world.Log.Written -= value;
        }
    }

    public static void Write(LogKind kind, string text) =>
        Write(new(text, kind is LogKind.Error or LogKind.Assertion ? Environment.StackTrace : "", kind));
    public static void Write(Exception exception, string where = "") =>
        Write(new($"{exception.GetType().Name}: {exception.Message}{(where == "" ? "" : $" ({where})")}",
            exception.StackTrace ?? "", LogKind.Exception));

    /// <summary>For what is missed again in every frame.</summary>
    internal static void WarnOnce(string text)
    {
        if (World.Existing?.Log.IsNew(text) ?? true) Write(LogKind.Warning, text);
    }

    /// <summary>An exception ends only this call, and is logged.</summary>
    internal static void Guard(Action call, string where)
    {
        try
        {
            call();
        }
        catch (Exception e)
        {
            Write(e, where);
        }
    }

    private static void Write(LogEntry entry)
    {
        if (World.Existing is { } world)
            world.Log.Write(entry);
        else
            LogWork.ToConsole(entry);
    }
}

internal readonly record struct LogEntry(string Text, string Stack, LogKind Kind);

/// <summary>Brings entries of all threads to the handlers on the main thread.</summary>
internal sealed class LogWork
{
    private readonly ConcurrentQueue<LogEntry> others = new();
    private readonly int mainThread = Environment.CurrentManagedThreadId;
    private readonly ConcurrentDictionary<string, bool> said = [];
    private bool isTelling;

    public event Action<string, string, LogKind>? Written;
    /// <summary>Gets every entry at once, on any thread. Unless the host takes them, they go to the console.</summary>
    public Action<LogEntry> Record = ToConsole;

    public static void ToConsole(LogEntry entry)
    {
        if (entry.Kind != LogKind.Message)
            Console.Error.WriteLine($"{entry.Kind}: {entry.Text}{(entry.Kind == LogKind.Exception ? "\n" + entry.Stack : "")}");
    }

    public void Write(LogEntry entry)
    {
        Record(entry);
        if (Environment.CurrentManagedThreadId == mainThread)
            Tell(entry);
        else
            others.Enqueue(entry);
    }

    public bool IsNew(string text) => said.TryAdd(text, true);

    public void HandOver()
    {
        while (others.TryDequeue(out var entry))
            Tell(entry);
    }

    /// <summary>What a handler logs is recorded but not handed on, or it would never end.</summary>
    private void Tell(LogEntry entry)
    {
        if (isTelling || Written == null)
            return;
        isTelling = true;
        try
        {
            Written(entry.Text, entry.Stack, entry.Kind);
        }
        catch (Exception e)
        {
            EngineLog.Write(e, "a log handler");
        }
        finally
        {
            isTelling = false;
        }
    }
}
