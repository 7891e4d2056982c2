namespace Game.Lobby;

/// <summary>The player's own rows, which no ranking brings along: they are made of what the cache knows.</summary>
public static class OwnRanking
{
    public static vArenaRankingInfo Places => Me.ArenaRankingInfo ?? new();

    /// <summary>None without a guild, or while its place is not known.</summary>
    public static vGuildRanking? Guild => Me.GetSelectedGuildInfo() is { } guild && Me.GuildRankingInfo is { } info
        ? new() { Guild = guild, Ranking = info.GlobalRanking, Point = info.Point }
        : null;

    private static UserCache Me => Cache.Me;

    /// <param name="points">None: those of this season.</param>
    public static vArenaRanking Rider(int place, int? points = null)
    {
        var (me, guild, current) = (Me.SelectedPlayer!, Me.GetSelectedGuildInfo(), Me.ArenaInfo?.ArenaPoint ?? 0);
        var profile = new vt_Profile
        {
            AccountId = me.AccountId, PlayerId = me.PlayerId, PlayerName = me.PlayerName, Level = me.Level, LastLoginDt = me.LastLoginDt,
            BodyType = me.BodyType, ArenaRank = me.ArenaRank, ProfileImage = me.ProfileImage, ProfileFrame = me.ProfileFrame,
            NationalAthlete = me.NationalAthlete, GuildId = guild?.GuildId ?? 0, GuildName = guild?.Name ?? "", FacebookId = "",
            Country = OptionInfo.I.Country, IsOnline = true, ArenaPoint = current,
        };
        return new() { Profile = profile, Level = me.Level, Ranking = place, Point = points ?? current };
    }
}
