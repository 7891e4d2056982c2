namespace Game.Lobby;

/// <summary>A guild's way to its next level.</summary>
public static class GuildLevels
{
    public static l_Guild? Find(int level) => l_Guild.List.Find(row => row.Level == level);

    /// <summary>None at the top.</summary>
    public static l_Guild? Next(vt_Guild guild) => Find(guild.Level + 1);

    /// <summary>From 0 to 1; full at the top.</summary>
    public static float Progress(vt_Guild guild) => Next(guild) is { NeedExp: > 0 } next ? Math.Min(1, (float)guild.Exp / next.NeedExp) : 1;

    public static void ShowProgress(vt_Guild guild, Slider bar, Label label) =>
        (bar.Value, label.Text) = (Progress(guild), $"{Progress(guild) * 100:00.00}%");
}
