namespace Engine;

public enum LogKind { Error, Assertion, Warning, Message, Exception }

public static class EngineLog
{
    /// <summary>Text, stack and kind; always on the main thread, also for entries of other threads.</summary>
    public static event Action<string, string, LogKind>? Written { add => throw new NotImplementedException(); remove => throw new NotImplementedException(); }
    public static void Write(LogKind kind, string text) => throw new NotImplementedException();
    public static void Write(Exception exception, string where = "") => throw new NotImplementedException();
}
