namespace Game.Tests.Server;

/// <summary>Riders who gather for a raid.</summary>
public sealed class Team
{
    public const int Places = 4;
    private const int Ready = 0, NotReady = 1;

    public Team(Member owner, int raidId)
    {
        Refusal.Require(owner.Team is null && l_Raid.Find(raidId) is not null);
        (Id, RaidId, Members) = (owner.World.NextId(), raidId, [owner]);
        owner.World.Teams.Add(this);
    }

    public long Id { get; }
    public int RaidId { get; }
    /// <summary>The owner first.</summary>
    public List<Member> Members { get; }
    public List<Member> Applicants { get; } = [];
    public List<Member> Invited { get; } = [];
    public HashSet<Member> Unready { get; } = [];
    public bool IsAutoApprove { get; set; } = true;
    /// <summary>Tells the running search from those that were called off; 0 while there is none.</summary>
    public long Search { get; set; }
    public bool IsMatching => Search != 0;

    public Member Owner => Members[0];

    public vNewPrivateRaidRoom Record => new()
    {
        TeamId = Id, RaidId = RaidId, Users = Members.ConvertAll(Show), ApplyUsers = Applicants.ConvertAll(Show),
        IsAutoApprove = IsAutoApprove, ChannelNo = 100_000 + (int)Id, MinArenaLevel = 1, MaxArenaLevel = l_ArenaRank.List.Count,
        BeginGame = IsMatching ? 1 : 0,
    };

    /// <summary>Whom no client plays is ready at once.</summary>
    public void Admit(Member member)
    {
        Refusal.Require(member.Team is null && Members.Count < Places);
        Applicants.Remove(member);
        Invited.Remove(member);
        Members.Add(member);
        if (member.Line is not null) Unready.Add(member);
        TellMembers();
    }

    /// <summary>And he hears of it.</summary>
    public void TakeIn(Member member)
    {
        Admit(member);
        member.Notify<BattleBossRaidNotiRPC.Client>().NotifyFromTeamMessage(RaidId, Id, Owner.Rider.Player, TeamService.Yes);
    }

    public void Remove(Member member)
    {
        Members.Remove(member);
        Unready.Remove(member);
        if (Members.Count == 0) member.World.Teams.Remove(this);
        else TellMembers();
    }

    public void TellMembers() => Tell(notices => notices.NotifyMyTeamPlayerChange(Id, RaidId, Record.Users, IsAutoApprove));

    public void Tell(Action<BattleBossRaidNotiRPC.Client> notice) =>
        Members.ForEach(member => notice(member.Notify<BattleBossRaidNotiRPC.Client>()));

    public static vPrivateRaidUser Picture(Member member)
    {
        var who = member.Profile;
        return new()
        {
            PlayerId = who.PlayerId, AccountId = who.AccountId, Level = who.Level, PlayerName = who.PlayerName, GuildName = who.GuildName,
            ProfileImage = who.ProfileImage, ProfileFrame = who.ProfileFrame, Bodytype = who.BodyType, Arenarank = who.ArenaRank,
            MyRank = who.MyRank, PlayerLook = member.MatchInfo.playerLook,
        };
    }

    private vPrivateRaidUser Show(Member member)
    {
        var user = Picture(member);
        (user.Position, user.State) = member == Owner ? (1, Ready) : (0, Unready.Contains(member) ? NotReady : Ready);
        return user;
    }
}
