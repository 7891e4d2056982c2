namespace Game.Net;

/// <summary>Dates as seconds since 1970.</summary>
public static class Timestamp
{
    public static DateTime Epoch => DateTime.UnixEpoch;

    public static long Now => ConvertToTimestamp(Clock.Utc);

    /// <summary>A local date is counted as if it were universal time.</summary>
    public static long ConvertToTimestamp(DateTime time) => (time - Epoch).Ticks / TimeSpan.TicksPerSecond;

    public static DateTime FromLong(long seconds) => Epoch.AddSeconds(seconds).ToLocalTime();
}
