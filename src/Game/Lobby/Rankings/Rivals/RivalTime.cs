namespace Game.Lobby;

/// <summary>The time that a race among rivals has left, or until the next one.</summary>
public static class RivalTime
{
    /// <summary>The largest unit of the text takes all that is above it, so that no day or hour is lost.</summary>
    public static string Text(UI_MESSAGE id, TimeSpan left)
    {
        var pattern = LocalSwitch.GetLocalUIString(id);
        var minutes = pattern.Contains("{HH}") ? left.Minutes : (int)left.TotalMinutes;
        return StringUtilEx.Replace(pattern, new { HH = $"{(int)left.TotalHours}", MM = $"{minutes:00}", SS = $"{left.Seconds:00}" });
    }
}
