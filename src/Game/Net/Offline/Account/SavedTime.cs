namespace Game.Net;

/// <summary>
/// The player's clock is the only one there is. Set back by a few days, it brings nothing twice: what was saved waits for it. Set back
/// further, it was wrong before and has been put right, and nobody should wait months for his next day.
/// </summary>
internal static class SavedTime
{
    private static readonly TimeSpan LongestWait = TimeSpan.FromDays(7);

    /// <summary>A saved time of the past; now, if only a wrong clock can have given it.</summary>
    public static DateTime Believe(DateTime saved) => saved - Clock.Local > LongestWait ? Clock.Local : saved;
}
