/*
 * Keeps a test guild in memory: its seats, applicants, invitations and board. The constructor
 * lists the guild in the world and seats its master through Admit; Member.Guild searches the seats
 * of the listed guilds, so Seats alone decide who belongs. Tell and Say build a line with LineOf
 * and pass it to Post, which stores it and notifies the seated members.
 */
namespace Game.Tests.Server;

/// <summary>A guild of the <see cref="TestWorld"/>.</summary>
public sealed class Guild
{
    public const int Ordinary = 1, Deputy = 2, Master = 3;
    public const int Closed = 0, Open = 1, OnRequest = 2;

    private readonly TestWorld world;
    private readonly vt_Guild record;

    public Guild(Member master, string name, int flagId, int joinType)
    {
        world = master.World;
        record = new()
        {
            GuildId = (int)world.NextId(), Name = name, FlagId = flagId, JoinType = joinType, Level = 1, AttendanceLevel = 1,
            Notice = "", Introduce = "",
        };
        // Listed before Admit, so that the master's profile, read there for the first board line,
        // already finds this guild.
        world.Guilds.Add(this);
        Admit(master, Master);
    }

    /// <summary>What the board can tell, by the number of its system message.</summary>
    public enum News
    {
        /// <summary>
        /// Names without a number count on from the one before: NewMaster is 131, BuffLearned 136.
        /// A name put in between shifts those behind it.
        /// </summary>
        Joined = 128, Left, Banished, NewMaster, NewDeputy, Level, BuffEnchanted, AttendanceLevel, BuffLearned, CoinsGiven = 193,
    }

    /// <summary>The members' records, without their profiles: see <see cref="Show"/>.</summary>
    public Dictionary<Member, vt_GuildMember> Seats { get; } = [];
    public List<Member> Applicants { get; } = [];
    public List<Member> Invited { get; } = [];
    /// <summary>The oldest line first.</summary>
    public List<GuildMessage> Board { get; } = [];
    public int AttendedYesterday { get; set; }

    /// <summary>
    /// Divided after summing: 250 and 260 points give 5, not 2 + 2.
    /// </summary>
    public int Points => Seats.Keys.Sum(member => member.Rider.ArenaPoint) / 100;

    /// <summary>To be read and changed; what follows from the members is filled in.</summary>
    public vt_Guild Record
    {
        get
        {
            // The highest grade names the master. Without a seat MaxBy throws, so Record needs at
            // least one.
            var master = Seats.MaxBy(seat => seat.Value.Grade).Key.Rider.Player;
            (record.MasterName, record.MasterLevel) = (master.PlayerName, master.Level);
            (record.MemberCount, record.AttendanceCount) = (Seats.Count, Seats.Values.Count(seat => seat.IsAttendance));
            record.MemberMaxCount = l_Guild.List.Find(row => row.Level == record.Level)!.GuildMember;
            return record;
        }
    }

    public vt_GuildMember Show(Member member)
    {
        Seats[member].Profile = member.Profile;
        return Seats[member];
    }

    public void Admit(Member member, int grade = Ordinary)
    {
        Refusal.Require(member.Guild is null, ContentsErrorCode.GuildMemberAlready);
        // The first seat skips the limit, because Record cannot be read while the guild is empty.
        Refusal.Require(Seats.Count == 0 || Seats.Count < Record.MemberMaxCount, ContentsErrorCode.GuildMemberCountLimit);
        // Whoever is admitted stops applying everywhere, but only this guild's invitation is
        // withdrawn.
        world.Guilds.ForEach(guild => guild.Applicants.Remove(member));
        Invited.Remove(member);
        Seats[member] = new() { Grade = grade };
        member.Rider.Player.GuildCoin = 0;
        Tell(News.Joined, member);
    }

    /// <param name="number">Where the news has one, it travels in the place of the player's id.</param>
    public void Tell(News news, Member about, long? number = null)
    {
        // The text is the bare number, "128" for Joined, and the type GuildLog sets it apart from
        // chat.
        var line = LineOf(about, $"{news:D}");
        (line.Type, line.PlayerId) = (GuildChat.GuildLog, number ?? line.PlayerId);
        Post(line);
    }

    public void Say(Member member, string text) => Post(LineOf(member, text));

    private void Post(GuildMessage line)
    {
        Board.Add(line);
        foreach (var member in Seats.Keys.Where(member => member.Line is not null))
            member.Notify<ChatNotiRpc.Client>().OnReceiveGuildMessage(line);
    }

    private GuildMessage LineOf(Member member, string text)
    {
        var who = member.Profile;
        return new()
        {
            Type = GuildChat.GuildChat, Message = text, BoardID = world.NextId(), DateTime = Clock.Local, GuildId = record.GuildId,
            GuildName = record.Name, AccountId = who.AccountId, PlayerId = who.PlayerId, PlayerName = who.PlayerName, Level = who.Level,
            ArenaLevel = who.ArenaRank, ProfileImage = who.ProfileImage, ProfileFrame = who.ProfileFrame, MyRank = who.MyRank,
        };
    }
}
