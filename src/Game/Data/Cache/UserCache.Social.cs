namespace Game.Data;

public sealed partial class UserCache
{
    public vt_FriendState? FriendState;
    public List<vv_Friend> ListFriend = [];
    public List<FriendPresence>? ListFriendPresence;

    /// <summary>A request was sent: the friends are asked for anew.</summary>
    public bool isRefreshList;

    public List<vt_Mail> ListMail = [];
    public List<vt_Gift>? ListGift;

    /// <summary>The chat has messages that nobody saw yet.</summary>
    public bool IsHasChatInfo;

    /// <summary>1 while this player may not chat.</summary>
    public int IsProhibit;
    public DateTime ShutupEndTime;
    public List<long> BlockPlayerIds = [];

    /// <summary>Known guilds by their id, and known members by their player id.</summary>
    public Dictionary<int, vt_Guild> GuildInfos = [];
    public Dictionary<long, vt_GuildMember> GuildMemberInfos = [];

    /// <summary>The members of the guild that was opened last.</summary>
    public List<vt_GuildMember>? GuildMemberList;
    public List<vt_Guild>? RecommendGuildList;
    public GuildEntrance? CachedGuildEnterance;
    /// <summary>Something has happened in the guild since <see cref="CachedGuildEnterance"/> was asked for.</summary>
    public bool HasGuildNews;
    /// <summary>He looks at a guild from outside, or has none.</summary>
    public bool IsGuildVisitor;
    public int VisitorGuildId;

    /// <summary>The character has just become old enough for a guild.</summary>
    public bool OpenGuild;

    public vt_GuildMember? GetSelectedGuildMemberInfo(long playerId) => GuildMemberInfos.GetValueOrDefault(playerId);

    public vt_GuildMember? GetSelectedGuildMemberInfo() =>
        SelectedPlayer is { } player ? GetSelectedGuildMemberInfo(player.PlayerId) : null;

    public vt_Guild? GetGuildInfoWithPlayerId(long playerId) =>
        GetSelectedGuildMemberInfo(playerId) is { } member ? GuildInfos.GetValueOrDefault(member.Profile.GuildId) : null;

    public vt_Guild? GetSelectedGuildInfo() => SelectedPlayer is { } player ? GetGuildInfoWithPlayerId(player.PlayerId) : null;

    public void AddOrUpdateMyGuildMemberInfo(long playerId, vt_GuildMember member) => GuildMemberInfos[playerId] = member;

    public void AddOrUpdateMyGuildInfo(int guildId, vt_Guild guild) => GuildInfos[guildId] = guild;

    /// <summary>Forgets a player's membership, and the guild with it when every known member has a guild of their own.</summary>
    public void RemoveGuildAllInfo(long playerId)
    {
        if (GetGuildInfoWithPlayerId(playerId) is not { } guild) return;
        if (GuildInfos.Count == GuildMemberInfos.Count) GuildInfos.Remove(guild.GuildId);
        GuildMemberInfos.Remove(playerId);
    }

    public bool IsGuildEnchantBuff(int type, int level) =>
        Cache.Me.GetSelectedGuildInfo() is { } guild
        && guild.EnchantBuffType == type
        && guild.EnchantBuffLevel == level
        && (guild.EnchantBuffExpirationTime - ServerClock.Now).TotalSeconds >= 1;
}
