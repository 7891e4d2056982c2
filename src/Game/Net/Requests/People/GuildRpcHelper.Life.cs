/*
 * Collects the attendance reward, pays for contributions, buffs and levels, and changes a guild's
 * settings and members. What goes out with Paying shares one kind, so a second such call is
 * dropped while the first is under way; calls sent with Marking are not held back. A whole guild
 * or member in the answer is stored by TakeGuild or TakeMember from the other half of the class.
 * Where the server merely confirms a setting, the cache takes the value that was sent.
 */
namespace Game.Net;

using static LobbyRequest;

/// <summary>Living in a guild, and leading it.</summary>
public static partial class GuildRpcHelper
{
    /// <summary>
    /// When another guild payment is under way, or TRYRECONNECT is set, this is dropped and the
    /// callback is not called, so a screen that waits for it alone would go on waiting. The same
    /// holds for the other calls sent with Paying.
    /// </summary>
    public static void GetAttedanceReward(Action<GuildAttendanceRewardState, Exception?>? callback = null) =>
        Paying.Send(end => Client.GetAttedanceReward(end), callback, state => Me.CachedGuildEnterance?.State = state);

    public static void GetAttendanceRewardInfo(Action<GuildAttendanceReward?, Exception?>? callback = null) =>
        Plain.Send(end => Client.GetAttendanceRewardInfo(end), callback);

    /// <param name="callback">Hears the guild's new fund.</param>
    public static void GuildContribution(int gold, Action<int, Exception?>? callback = null) =>
        Marking.Send(end => Client.GuildContribution(gold, end), callback, fund => Me.GetSelectedGuildInfo()?.Fund = fund);

    /// <summary>
    /// The answer carries no figures, so both are worked out here, unlike GuildContribution, which
    /// stores the fund the server names. With 1000 coins, a fund of 5000 and a gift of 300, the
    /// cache ends at 700 and 5300.
    /// </summary>
    public static void GuildContributionCoin(int gold, Action<Exception?>? callback = null) =>
        Paying.Send(end => Client.GuildContributionCoin(gold, end), callback, () =>
        {
            // Without a selected player nothing is subtracted, and the fund below is still raised
            // if a guild is cached.
            Me.SelectedPlayer?.GuildCoin -= gold;
            Me.GetSelectedGuildInfo()?.Fund += gold;
        });

    /// <summary>
    /// The answer is the player's own membership, not the guild, hence TakeMember.
    /// </summary>
    public static void SelectGuildBuff(int buffType, int buffLevel, Action<vt_GuildMember?, Exception?>? callback = null) =>
        Marking.Send(end => Client.SelectGuildBuff(buffType, buffLevel, end), callback, TakeMember);

    /// <summary>
    /// The answer is the whole guild and replaces the cached one, so neither the cost nor the new
    /// level is worked out here.
    /// </summary>
    public static void EnableGuildBuff(int buffType, int buffNextLevel, Action<vt_Guild?, Exception?>? callback = null) =>
        Paying.Send(end => Client.EnableGuildBuff(buffType, buffNextLevel, end), callback, TakeGuild);

    public static void EnchantGuildBuff(int buffType, int buffLevel, Action<vt_Guild?, Exception?>? callback = null) =>
        Paying.Send(end => Client.EnchantGuildBuff(buffType, buffLevel, end), callback, TakeGuild);

    public static void LevelUpGuildAttendance(int nextLevel, Action<vt_Guild?, Exception?>? callback = null) =>
        Paying.Send(end => Client.LevelUpGuildAttendance(nextLevel, end), callback, TakeGuild);

    public static void LevelUpGuild(int nextLevel, Action<vt_Guild?, Exception?>? callback = null) =>
        Paying.Send(end => Client.LevelUpGuild(nextLevel, end), callback, TakeGuild);

    /// <summary>
    /// The server sends no text back; the cache keeps the notice as it was sent, and only once the
    /// server has confirmed it. With no guild cached, nothing is stored.
    /// </summary>
    public static void UpdateGuildNotice(string notice, Action<Exception?>? callback = null) =>
        Marking.Send(end => Client.UpdateGuildNotice(notice, end), callback, () => Me.GetSelectedGuildInfo()?.Notice = notice);

    public static void UpdateGuildIntroduce(string introduce, Action<Exception?>? callback = null) =>
        Marking.Send(end => Client.UpdateGuildIntroduce(introduce, end), callback, () => Me.GetSelectedGuildInfo()?.Introduce = introduce);

    public static void ChangeGuildJoinType(int joinType, Action<Exception?>? callback = null) =>
        Marking.Send(end => Client.ChangeGuildJoinType(joinType, end), callback, () => Me.GetSelectedGuildInfo()?.JoinType = joinType);

    /// <summary>
    /// The flag changes in the cache only on success, so a refused change needs no undoing.
    /// </summary>
    public static void ChangeGuildFlag(int flagId, Action<Exception?>? callback = null) =>
        Marking.Send(end => Client.ChangeGuildFlag(flagId, end), callback, () => Me.GetSelectedGuildInfo()?.FlagId = flagId);

    public static void SetPrivateGuild(bool isPrivateGuild, Action<bool, Exception?>? callback = null) =>
        Marking.Send(
            end => Client.SetPrivateGuild(isPrivateGuild, end), callback, _ => Me.GetSelectedGuildInfo()?.IsPrivateGuild = isPrivateGuild);

    /// <param name="price">What the player was shown; the server knows its own.</param>
    /// <param name="callback">Gets the new name; none when the player was told of a failure.</param>
    public static void GuildRename(string guildName, int price, Action<string?>? callback = null) =>
        (WithView.WithPopup() with { MarksNew = true }).Send<string>(
            end => Client.GuildRename(guildName, end), (name, _) => callback?.Invoke(name), name =>
            {
                // Takes the name from the answer, not guildName. After a failure this does not
                // run: the popup comes first, then the callback with null.
                Me.GetSelectedGuildInfo()?.Name = name;
                // Stands among the success steps so that only a rename the server accepted is
                // counted; price is used for nothing else.
                AnalyticsUtil.TrackEvent("Guild_Rename", 1, price);
            });

    public static void GetRequestedMembers(Action<List<vt_Profile>?, Exception?>? callback = null) =>
        Marking.Send(end => Client.GetRequestedMembers(end), callback);

    /// <summary>
    /// The cached GuildMemberList does not gain the new member here; GetGuildMembers has to be
    /// asked again.
    /// </summary>
    public static void AcceptGuildMember(long playerId, Action<Exception?>? callback = null) =>
        Marking.Send(end => Client.AcceptGuildMember(playerId, end), callback);

    public static void RejectGuildMember(long playerId, Action<Exception?>? callback = null) =>
        Marking.Send(end => Client.RejectGuildMember(playerId, end), callback);

    public static void SearchGuildMember(string name, Action<List<vt_Profile>?, Exception?>? callback = null) =>
        Marking.Send(end => Client.SearchGuildMember(name, end), callback);

    public static void InviteGuildMember(long playerId, Action<Exception?>? callback = null) =>
        Marking.Send(end => Client.InviteGuildMember(playerId, end), callback);

    /// <summary>
    /// Me.GuildMemberList still shows the old grade until GetGuildMembers replaces it or
    /// TakeEntrance drops it.
    /// </summary>
    public static void ChangeMemberGrade(long playerId, int grade, Action<Exception?>? callback = null) =>
        Marking.Send(end => Client.ChangeMemberGrade(playerId, grade, end), callback);

    public static void BanishGuildMember(long playerId, Action<Exception?>? callback = null) =>
        Marking.Send(end => Client.BanishGuildMember(playerId, end), callback);
}
