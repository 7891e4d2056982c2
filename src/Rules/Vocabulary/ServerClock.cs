namespace Rules;

/// <summary>The server's time, as far as this machine knows it.</summary>
public static class ServerClock
{
    /// <summary>How far the game's clock is ahead of the server's.</summary>
    public static TimeSpan Interval { get; set; }

    public static DateTime Now => Clock.Local - Interval;
}
