/*
 * Finds, founds, joins and leaves guilds, and keeps the player's guild, membership, member list
 * and rankings in Cache.Me. Answers are stored by the Take methods, which run before the callback;
 * data about a guild that is only visited goes to the callback alone. SyncMyGuildInfo is a
 * coroutine that chains GetGuildMember and GetGuild, since the guild's id is known only from the
 * membership. Paying, Client, Me and the Take methods also serve the other half of the class.
 */
namespace Game.Net;

using static LobbyRequest;

/// <summary>Finding a guild, and getting in and out of it.</summary>
public static partial class GuildRpcHelper
{
    /// <summary>
    /// How many guilds GetGuildList asks for, from the first on.
    /// </summary>
    private const int Recommended = 10;

    /// <summary>A second press must not pay twice.</summary>
    private static readonly LobbyRequest Paying = Marking.Repeatable(PacketHolder._PACKET_TYPE_.GUILD_PAYMENT);

    private static GuildRpc.Client Client => Rpc.I.GuildRpc;
    private static UserCache Me => Cache.Me;

    public static void EnterGuild(Action<GuildEntrance?, Exception?>? callback = null)
    {
        // Goes out with the asking and stays out if the request fails. SubmitGuildMember and
        // AcceptInvitedGuild light it again.
        Me.HasGuildNews = false;
        Plain.Send(end => Client.EnterGuild(end), callback, TakeEntrance);
    }

    public static void GetGuildList(Action<List<vt_Guild>?, Exception?>? callback = null) =>
        Plain.Send(end => Client.GetGuildList(0, Recommended, end), callback, guilds => Me.RecommendGuildList = guilds);

    /// <summary>
    /// The finds are not cached, so a search does not displace RecommendGuildList.
    /// </summary>
    public static void FindGuildList(string keyword, Action<List<vt_Guild>?, Exception?>? callback = null) =>
        Plain.Send(end => Client.FindGuildList(keyword, end), callback);

    /// <param name="callback">Hears false when the guild has yet to agree.</param>
    public static void SubmitGuildMember(int guildId, Action<bool, Exception?>? callback = null) =>
        Marking.Send(end => Client.SubmitGuildMember(guildId, end), callback, hasJoined =>
        {
            // False is no failure: the request waits for the guild, and coins and news stay as
            // they are.
            if (!hasJoined) return;
            Me.SelectedPlayer?.GuildCoin = 0;
            Me.HasGuildNews = true;
        });

    /// <summary>The guilds that have yet to agree.</summary>
    public static void SubmitGuildList(Action<List<vt_Guild>?, Exception?>? callback = null) =>
        Marking.Send(end => Client.SubmitGuildList(end), callback);

    public static void CancelGuildMember(int guildId, Action<Exception?>? callback = null) =>
        Marking.Send(end => Client.CancelGuildMember(guildId, end), callback);

    public static void AcceptInvitedGuild(int guildId, Action<Exception?>? callback = null) =>
        Marking.Send(end => Client.AcceptInvitedGuild(guildId, end), callback, () => Me.HasGuildNews = true);

    public static void RejectInvitedGuild(int guildId, Action<Exception?>? callback = null) =>
        Marking.Send(end => Client.RejectInvitedGuild(guildId, end), callback);

    /// <summary>
    /// Sent as Paying, so a second press cannot found or pay for another guild while the first is
    /// under way.
    /// </summary>
    public static void BuildGuild(string guildName, int flagId, int joinType, Action<vt_Guild?, Exception?>? callback = null) =>
        Paying.Send(end => Client.BuildGuild(guildName, flagId, joinType, end), callback, guild =>
        {
            Me.SelectedPlayer?.GuildCoin = 0;
            TakeGuild(guild);
        });

    /// <summary>
    /// The cached guild data goes only once the server has agreed, and before the callback, which
    /// therefore finds the player without a guild.
    /// </summary>
    public static void DropOutGuild(Action<Exception?>? callback = null) =>
        Marking.Send(end => Client.DropOutGuild(end), callback, () => Me.RemoveGuildAllInfo(Cache.SelectedPlayerid));

    public static void DeactivateGuild(Action<Exception?>? callback = null) =>
        Marking.Send(end => Client.DeactivateGuild(end), callback, () => Me.RemoveGuildAllInfo(Cache.SelectedPlayerid));

    public static void GuildinPastLife(Action<string?, Exception?>? callback = null) =>
        Plain.Send(end => Client.GuildinPastLife(end), callback);

    /// <param name="isVisitor">It is not the player's own, and is not kept.</param>
    public static void GetGuild(int guildId, bool isVisitor, Action<vt_Guild?, Exception?>? callback = null) =>
        Plain.Send(end => Client.GetGuild(guildId, end), callback, isVisitor ? null : TakeGuild);

    /// <inheritdoc cref="GetGuild"/>
    public static void GetGuildMembers(int guildId, bool isVisitor, int offset, int count,
        Action<List<vt_GuildMember>?, Exception?>? callback = null) =>
        Plain.Send(end => Client.GetGuildMembers(guildId, offset, count, end), callback, isVisitor ? null : TakeMembers);

    /// <summary>Forgets the cached membership; <see cref="SyncMyGuildInfo"/> is the way to have it renewed.</summary>
    public static void GetGuildMember(long playerId, Action<vt_GuildMember?, Exception?>? callback = null) =>
        Plain.Send(end => Client.GetGuildMember(playerId, end), callback, _ => Me.RemoveGuildAllInfo(playerId));

    public static void GetGuildRankings(int offset, int count, bool passed, Action<List<vGuildRanking>?, Exception?>? callback = null) =>
        Plain.Send(end => Client.GetGuildRankings(offset, count, passed, end), callback, ranking =>
        {
            // Keeps only a first page that was asked for in full. A page from offset 20 goes to
            // the callback alone; a short ranking is still kept, since count is what was asked,
            // not what came.
            if (offset == 0 && count >= Ranking_BaseTab.Rows) Me.GuildRankingList = ranking;
        });

    /// <summary>Only that of the player's own guild is kept.</summary>
    public static void GetGuildRankingInfo(int guildId, Action<vGuildRankingInfo?, Exception?>? callback = null) =>
        Plain.Send(end => Client.GetGuildRankingInfo(guildId, end), callback, ranking =>
        {
            // Without a cached guild the left side is null, which equals no id, so nothing is
            // kept.
            if (Me.GetSelectedGuildInfo()?.GuildId == guildId) Me.GuildRankingInfo = ranking;
        });

    /// <summary>Renews the cached membership and guild of one of the account's characters. What cannot be had stays as it was.</summary>
    public static IEnumerator SyncMyGuildInfo(long playerId)
    {
        // Must be set before the call, as the answer may come before the call returns. The loop
        // ends only through the callback, which Plain ensures by having no kind: a dropped request
        // would leave it waiting for ever.
        var isWaiting = true;
        GetGuildMember(playerId, (member, _) =>
        {
            isWaiting = false;
            // GetGuildMember has by now forgotten the old membership, so this puts the new one in.
            // After a failure nothing was forgotten, member is null, and the old one stays.
            TakeMember(member);
        });
        while (isWaiting) yield return null;

        // Without a membership, or with one that has no profile, there is no guild to ask for.
        if (Me.GetSelectedGuildMemberInfo(playerId) is not { Profile.GuildId: var guildId }) yield break;
        isWaiting = true;
        GetGuild(guildId, false, (_, _) => isWaiting = false);
        while (isWaiting) yield return null;
    }

    /// <summary>The server tells each message once, so those that the player has not seen yet stay, after the new ones.</summary>
    private static void TakeEntrance(GuildEntrance entrance)
    {
        // With no earlier entrance the left side is null and differs too, so the first entrance
        // also clears the guild chat.
        if (Me.CachedGuildEnterance?.GuildId != entrance.GuildId) ChattingManager.I.ForgetGuild();
        if (Me.CachedGuildEnterance is { } old)
        {
            // Pairs each key with its parameter before joining. New keys A and B with one
            // parameter x, and an old key C with y, give A, B, C and x, "", y; joining the raw
            // lists would hand y to B.
            var messages = Messages(entrance).Concat(Messages(old)).ToList();
            (entrance.PopupMsgs, entrance.PopupParams) = (messages.ConvertAll(one => one.Key), messages.ConvertAll(one => one.Value));
            // The members' grades, or the whole guild, may be others by now.
            Me.GuildMemberList = null;
        }
        // Comes last, because the steps above still need the old entrance.
        Me.CachedGuildEnterance = entrance;

        static IEnumerable<(string Key, string Value)> Messages(GuildEntrance of) =>
            (of.PopupMsgs ?? []).Select((key, i) => (key, of.PopupParams?.ElementAtOrDefault(i) ?? ""));
    }

    private static void TakeGuild(vt_Guild guild) => Me.AddOrUpdateMyGuildInfo(guild.GuildId, guild);

    private static void TakeMember(vt_GuildMember? member)
    {
        // A missing member or profile is passed over, so callers may hand in null.
        if (member?.Profile is { } profile) Me.AddOrUpdateMyGuildMemberInfo(profile.PlayerId, member);
    }

    private static void TakeMembers(List<vt_GuildMember> members)
    {
        Me.GuildMemberList = members;
        // The page may lack the player; Find then gives null and the cached membership stays.
        TakeMember(members.Find(member => member.Profile?.PlayerId == Cache.SelectedPlayerid));
    }
}
