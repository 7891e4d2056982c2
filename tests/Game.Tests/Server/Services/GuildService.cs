/*
 * Lets a player look up guilds and rankings, found a guild, apply to one, answer invitations and
 * leave. Own and Seat lead from the caller to his guild and his place in it, and Own refuses when
 * he has none, so code that also serves outsiders tests Caller.Guild first. A player gets in by
 * founding, by an open guild admitting him at once, by a leader accepting his application, or by
 * his accepting an invitation. Popups gather between visits, and EnterGuild hands them over and
 * empties them.
 */
namespace Game.Tests.Server;

/// <summary>Finding a guild, and getting in and out of it.</summary>
public sealed partial class GuildService(Member caller) : WorldService(caller), GuildRpc.Iface
{
    /// <summary>What he is told when he next enters: the name of a text, and its value.</summary>
    public List<(string Text, string Value)> Popups { get; } = [];

    /// <summary>
    /// The guild is tested first because HasApplicants reads Seat, which throws for a player
    /// without one.
    /// </summary>
    public bool HasNews => Caller.Guild is not null && (Attendance == GuildAttendanceRewardState.Ready || HasApplicants);

    private Guild Own => Caller.Guild ?? throw Refuse(ContentsErrorCode.GuildNotFound);
    private vt_GuildMember Seat => Own.Seats[Caller];
    private bool HasApplicants => Seat.Grade >= Guild.Deputy && Own.Applicants.Count > 0;
    private List<Guild> Ranking => [.. World.Guilds.OrderByDescending(guild => guild.Points)];

    /// <summary>Entering checks him in for the day.</summary>
    public GuildEntrance EnterGuild()
    {
        // Grade -1 stands for no guild and is overwritten below for members. Popups are handed
        // over in either case, so a banished player still learns of it.
        var entrance = new GuildEntrance { Grade = -1, State = Attendance };
        if (Caller.Guild is { } guild)
        {
            // Queued only on the first entry while IsAttendance is unset; the next line sets it,
            // so entering again does not repeat the popup.
            if (!Seat.IsAttendance) Popups.Add(("GuildAttendenceCheck", ""));
            Seat.IsAttendance = true;
            (entrance.GuildId, entrance.Grade, entrance.ExistRequestJoin) = (guild.Record.GuildId, Seat.Grade, HasApplicants);
        }
        (entrance.PopupMsgs, entrance.PopupParams) = (Popups.ConvertAll(popup => popup.Text), Popups.ConvertAll(popup => popup.Value));
        // ConvertAll has already made new lists, so clearing here does not empty the answer.
        Popups.Clear();
        return entrance;
    }

    public List<vt_Guild> GetGuildList(int offset, int count) => Page(Records(guild => !guild.Record.IsPrivateGuild), offset, count);

    public List<vt_Guild> FindGuildList(string keyword) =>
        Records(guild => guild.Record.Name.Contains(keyword, StringComparison.OrdinalIgnoreCase));

    public List<vt_Guild> SubmitGuildList() => Records(guild => guild.Applicants.Contains(Caller));

    public vt_Guild GetGuild(int guildId) => Find(guildId).Record;

    public List<vt_GuildMember> GetGuildMembers(int guildId, int offset, int count) =>
        Page(Find(guildId).Seats.Keys.Select(Find(guildId).Show).OrderByDescending(seat => seat.Grade), offset, count);

    public vt_GuildMember GetGuildMember(long playerId) =>
        World[playerId].Guild?.Show(World[playerId]) ?? throw Refuse(ContentsErrorCode.GuildMemberNotFound);

    /// <summary>
    /// Places are numbered before the page is cut, so they count through all guilds and not from
    /// the top of each page.
    /// </summary>
    public List<vGuildRanking> GetGuildRankings(int offset, int count, bool passed) =>
        Page(Ranking.Select((guild, i) => new vGuildRanking { Guild = guild.Record, Ranking = i + 1, Point = guild.Points }),
            offset, count);

    public vGuildRankingInfo GetGuildRankingInfo(int guildId)
    {
        var place = Ranking.FindIndex(guild => guild.Record.GuildId == guildId);
        // An unknown guild gets an empty answer instead of a refusal. The previous place is given
        // as the present one, so no rise or fall shows.
        return place < 0 ? new() : new() { Point = Ranking[place].Points, GlobalRanking = place + 1, GlobalPrevRanking = place + 1 };
    }

    public vt_Guild BuildGuild(string guildName, int flagId, int joinType)
    {
        // Comes before Spend, so a player who has a guild or too low a level is refused without
        // paying.
        RequireFree();
        Spend(ItemSubCategory.Gold, Setting(SystemVariable.CreateGuildGoldCount));
        return new Guild(Caller, FreeName(guildName), flagId, joinType).Record;
    }

    public bool SubmitGuildMember(int guildId)
    {
        var guild = Find(guildId);
        RequireFree();
        Require(guild.Record.JoinType != Guild.Closed, ContentsErrorCode.GuildJoinClosed);
        // Keeps an applicant on the list only once, so that a single Remove is enough to cancel or
        // reject him.
        Require(!guild.Applicants.Contains(Caller), ContentsErrorCode.GuildSubmittedAlready);
        if (guild.Record.JoinType == Guild.Open)
        {
            guild.Admit(Caller);
            return true;
        }
        guild.Applicants.Add(Caller);
        // Marks everyone who may accept him, which is each seat from deputy upwards.
        foreach (var (leader, _) in guild.Seats.Where(seat => seat.Value.Grade >= Guild.Deputy)) leader.Mark(EUINewBasic.Guild);
        return false;
    }

    public void CancelGuildMember(int guildId) => Require(Find(guildId).Applicants.Remove(Caller), ContentsErrorCode.GuildNotSubmitted);

    public void AcceptInvitedGuild(int guildId)
    {
        Require(Find(guildId).Invited.Contains(Caller), ContentsErrorCode.GuildNotInvited);
        Find(guildId).Admit(Caller);
    }

    public void RejectInvitedGuild(int guildId) => Require(Find(guildId).Invited.Remove(Caller), ContentsErrorCode.GuildNotInvited);

    public void DropOutGuild()
    {
        // Held in a local so that the news can go to the guild he has left, without asking Own
        // after his seat is gone.
        var guild = Own;
        // A master has to name another through ChangeMemberGrade first, or dissolve the guild once
        // he is alone in it.
        Require(Seat.Grade != Guild.Master, ContentsErrorCode.GuildRankUnauthorized);
        guild.Seats.Remove(Caller);
        guild.Tell(Guild.News.Left, Caller);
    }

    public void DeactivateGuild()
    {
        // The one seat left is the master's own, so no other member loses his guild by this.
        Require(Led(Guild.Master).Seats.Count == 1, ContentsErrorCode.GuildCannotDeactivate);
        World.Guilds.Remove(Own);
    }

    private Guild Find(int guildId) =>
        World.Guilds.Find(guild => guild.Record.GuildId == guildId) ?? throw Refuse(ContentsErrorCode.GuildNotFound);

    private List<vt_Guild> Records(Func<Guild, bool> which) => [.. World.Guilds.Where(which).Select(guild => guild.Record)];

    private void RequireFree()
    {
        Require(Caller.Guild is null, ContentsErrorCode.GuildMemberAlready);
        Require(Rider.Player.Level >= Setting(SystemVariable.GuildJoinNeedLevel), ContentsErrorCode.GuildMemberLevelLimit);
    }

    private string FreeName(string name)
    {
        // Both limits are inclusive: with 2 and 8, names of 2 and of 8 characters pass.
        Require(name.Length >= Setting(SystemVariable.GuildNameStringMin) && name.Length <= Setting(SystemVariable.GuildNameStringMax),
            ContentsErrorCode.GuildNameTooShortOrTooLong);
        // Compares exactly, unlike the search by keyword: "Wolves" and "wolves" count as two
        // different names.
        Require(!World.Guilds.Exists(guild => guild.Record.Name == name), ContentsErrorCode.GuildNameUsedAlready);
        return name;
    }
}
