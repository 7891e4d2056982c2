namespace Game.Net;

internal static class NoticeListeners
{
    /// <summary>A notice that has come without its record has nothing to tell: listeners never get null.</summary>
    public static void Tell<T>(this Action<T>? listeners, T? record) where T : class
    {
        if (record is not null) listeners?.Invoke(record);
    }
}
