/*
 * Lets the leaders of a guild change its settings, decide on applicants and guests, and banish or
 * promote members. Led is the gate: it yields the caller's guild only from a given grade upwards,
 * a deputy's unless told otherwise. Actions against a member go through Below, which also demands
 * that he stand lower than the caller. Those concerned learn of it through Tell, which leaves a
 * popup in their own service until they next enter.
 */
namespace Game.Tests.Server;

/// <summary>What masters and deputies decide about the guild and its members.</summary>
public sealed partial class GuildService
{
    public void UpdateGuildNotice(string notice) => Led().Record.Notice = notice;

    public void UpdateGuildIntroduce(string introduce) => Led().Record.Introduce = introduce;

    public void ChangeGuildJoinType(int joinType) => Led().Record.JoinType = joinType;

    public void ChangeGuildFlag(int flagId) => Led(Guild.Master).Record.FlagId = flagId;

    public bool SetPrivateGuild(bool isPrivateGuild) => Led().Record.IsPrivateGuild = isPrivateGuild;

    public string GuildRename(string name)
    {
        Spend(ItemSubCategory.Goldbar, Setting(SystemVariable.ChangeGuildNameCashCount));
        return Led(Guild.Master).Record.Name = FreeName(name);
    }

    public List<vt_Profile> GetRequestedMembers() => Own.Applicants.ConvertAll(member => member.Profile);

    public List<vt_Profile> SearchGuildMember(string name) => [.. World.Search(name).Select(member => member.Profile)];

    public void AcceptGuildMember(long playerId)
    {
        Require(Led().Applicants.Contains(World[playerId]), ContentsErrorCode.GuildNotSubmitted);
        Own.Admit(World[playerId]);
        World[playerId].Mark(EUINewBasic.Guild);
    }

    /// <summary>
    /// Remove reports whether he was on the list, so one call both tests and takes him off.
    /// </summary>
    public void RejectGuildMember(long playerId) => Require(Led().Applicants.Remove(World[playerId]), ContentsErrorCode.GuildNotSubmitted);

    public void InviteGuildMember(long playerId)
    {
        var guest = World[playerId];
        Require(guest.Guild is null, ContentsErrorCode.GuildMemberAlready);
        Require(!Led().Invited.Contains(guest), ContentsErrorCode.GuildInvitedAlready);
        Own.Invited.Add(guest);
        // The letter carries only the guild's id as its contents. Having no sending member, it
        // keeps sender account 0 and so counts as a GM letter, although it shows the caller's
        // name.
        MailService.Deliver(null, guest, nameof(UI_MESSAGE.GuildInviteTitle), $"{Own.Record.GuildId}").SenderName = Caller.Name;
    }

    public void BanishGuildMember(long playerId)
    {
        var member = Below(playerId, Guild.Deputy);
        Own.Tell(Guild.News.Banished, member);
        Own.Seats.Remove(member);
        Tell(member, "GuildPopupExileExplain");
    }

    /// <summary>A master who names another becomes an ordinary member.</summary>
    public void ChangeMemberGrade(long playerId, int grade)
    {
        Require(grade is >= Guild.Ordinary and <= Guild.Master, ContentsErrorCode.GuildRequestInvalid);
        // A master cannot change his own grade this way, since his seat is not below itself.
        var member = Below(playerId, Guild.Master);
        Own.Seats[member].Grade = grade;
        if (grade == Guild.Ordinary) return;
        // Has to follow Below, which still needs the caller to be master.
        if (grade == Guild.Master) Seat.Grade = Guild.Ordinary;
        Own.Tell(grade == Guild.Master ? Guild.News.NewMaster : Guild.News.NewDeputy, member);
        Tell(member, grade == Guild.Master ? "GuildPopupDelegateExplain" : "GuildPopupViceDelegateExplain");
    }

    /// <summary>His guild, when he has at least this grade in it.</summary>
    private Guild Led(int grade = Guild.Deputy) => Seat.Grade >= grade ? Own : throw Refuse(ContentsErrorCode.GuildRankUnauthorized);

    private Member Below(long playerId, int ownGrade)
    {
        Require(Led(ownGrade).Seats.TryGetValue(World[playerId], out var seat), ContentsErrorCode.GuildMemberNotFound);
        // Equal grades are refused too: a deputy can banish an ordinary member but no other
        // deputy.
        Require(seat.Grade < Seat.Grade, ContentsErrorCode.GuildRankUnauthorized);
        return World[playerId];
    }

    private void Tell(Member member, string popup)
    {
        member.Service<GuildService>().Popups.Add((popup, Own.Record.Name));
        member.Mark(EUINewBasic.Guild);
    }
}
