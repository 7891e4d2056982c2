namespace Rules;

/// <summary>The server's time, as far as this machine knows it.</summary>
public static class ServerClock
{
    /// <summary>How far the game's clock is ahead of the server's.</summary>
    public static TimeSpan Interval { get; set; }

    /// <summary>Of the dates that it tells. One that gives the hour of its own zone wants to hear that, too.</summary>
    public static DateTimeKind Kind { get; set; } = DateTimeKind.Local;

    public static DateTime Now => DateTime.SpecifyKind(Clock.Local - Interval, Kind);
}
