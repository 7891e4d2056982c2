namespace Game.Tests.Server;

/// <summary>What the riders of a <see cref="TestServer"/> share. What is kept of each stands in his services.</summary>
public sealed class TestWorld
{
    private long lastId;

    public List<Member> Members { get; } = [];
    public List<Guild> Guilds { get; } = [];
    public List<Team> Teams { get; } = [];
    public List<PrivateRoom> PrivateRooms { get; } = [];
    /// <summary>Every battle that was ever made, the oldest first.</summary>
    public List<TestRoom> Rooms { get; } = [];
    /// <summary>Who waits for an opponent in the arena, with the items that he takes along.</summary>
    public List<Entrant> Seekers { get; } = [];
    /// <summary>What was said in the channels, the oldest first.</summary>
    public List<(int Channel, ChatMessage Line)> Chat { get; } = [];
    public List<RunningEvent> Events { get; } = [];
    public List<vv_EventElement> HotTimes { get; } = [];
    /// <summary>Set where its tables are newer than the game's.</summary>
    public Novelties? Novelties { get; set; }
    public DateTime SeasonEnd { get; set; } = Clock.Local.Date.AddDays(19);

    /// <summary>The members that have a character.</summary>
    public IEnumerable<Member> Riders => Members.Where(member => member.PlayerId != 0);

    public Member this[string name] =>
        Riders.FirstOrDefault(rider => rider.Name == name) ?? throw Refusal.Of(ContentsErrorCode.NotFindUser);

    public Member this[long playerId] =>
        Riders.FirstOrDefault(rider => rider.PlayerId == playerId) ?? throw Refusal.Of(ContentsErrorCode.UnknownUser);

    public IEnumerable<Member> Search(string? part) =>
        Riders.Where(rider => rider.Name.Contains(part ?? "", StringComparison.OrdinalIgnoreCase));

    public Member NewMember()
    {
        Members.Add(new(this, Members.Count + 1));
        return Members[^1];
    }

    /// <summary>For a guild, a team, a room or a line on a board.</summary>
    public long NextId() => ++lastId;
}
