namespace Game.Lobby;

/// <summary>The times of private rooms come as the 64 bits of <see cref="DateTime.ToBinary"/>, of any kind.</summary>
public static class PackedTime
{
    /// <summary>Zero once it has passed, and for bits that are no time.</summary>
    public static TimeSpan Left(long packed)
    {
        try
        {
            var time = DateTime.FromBinary(packed);
            // What the clocks differ by is more than their error where the server tells the hour of its own zone.
            var error = ServerClock.Kind == DateTimeKind.Local ? ServerClock.Interval : TimeSpan.Zero;
            var now = time.Kind == DateTimeKind.Utc ? Clock.Utc - error : ServerClock.Now;
            return time > now ? time - now : TimeSpan.Zero;
        }
        catch (ArgumentException)
        {
            return TimeSpan.Zero;
        }
    }
}
