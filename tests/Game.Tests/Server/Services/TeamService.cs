/*
 * Runs raid teams from their founding to the ride into the raid. Riders come in by application,
 * which Decide settles, or by invitation, and the owner then starts a search that ends in RideOut
 * after a short wait. The state lies in the Team objects of the world, which the services of all
 * riders share. Own and Led guard the calls: the first refuses a rider without a team, the second
 * also one who does not own it.
 */
namespace Game.Tests.Server;

/// <summary>Team rooms. No strangers fill the free places: a team rides out as it is.</summary>
public sealed partial class TeamService(Member caller) : WorldService(caller), BattleBossRaidRPC.Iface
{
    // The codes of the calls and notices, one line for each kind.
    public const int Yes = 0, No = 1;
    private const int Removed = 1, MadeOwner = 2;
    private const int SearchBegun = 1, SearchEnded = 2, GetReady = 3;
    private const float SecondsWhenFull = 3, SecondsOfSearch = 10;

    private Team Own => Caller.Team ?? throw Refuse(ContentsErrorCode.TeamNotExist);
    private Team Led => Own.Owner == Caller ? Own : throw Refuse(ContentsErrorCode.NotHaveEnoughPermissions);

    public vEnterBossRaidEx BattleBossRaidEnterEx() => new()
    {
        Monsters = l_Raid.List.ConvertAll(raid => new vBossRaidMonster { RaidId = raid.Id, Count = 1, RemainTime = 3 * 3600 }),
        CodeRaidOn = true,
    };

    public List<vNewPrivateRaidRoom> GetRaidRoomListRequest(int roomType) => World.Teams.ConvertAll(team => team.Record);

    /// <summary>Nothing at all for a rider without a team.</summary>
    public vNewPrivateRaidRoom GetMyTeamInfoRequest() => Caller.Team?.Record!;

    public long GetPlayerTeamId() => Caller.Team?.Id ?? 0;

    public List<vPrivateRaidUser> GetApplyEnterRoomPlayerList() => Own.Record.ApplyUsers;

    public vNewPrivateRaidRoom CreateRaidRoomRequest(int raidId) => new Team(Caller, raidId).Record;

    public bool ApplyEnterRoomRequest(long teamId, int raidId)
    {
        var team = Find(teamId);
        if (Caller.Team is not null || team.Members.Count == Team.Places || team.Applicants.Contains(Caller)) return false;
        team.Applicants.Add(Caller);
        // Decide accepts only someone on the list of applicants, so he had to be added first even
        // when approval is automatic.
        if (team.IsAutoApprove) return Decide(team, Caller, Yes);
        Notices(team.Owner).NotifySomeoneApplyMyTeam();
        return true;
    }

    public bool ApprovePlayerEnterRoom(long playerId, int operation) => Decide(Led, World[playerId], operation);

    /// <summary>
    /// Works on a copy, because Decide takes each applicant off the list that is being walked. An
    /// empty list also gives true.
    /// </summary>
    public bool ClearApplyPlayerList() => Led.Applicants.ToList().TrueForAll(applicant => Decide(Led, applicant, No));

    public bool SetRaidRoomConfigRequest(bool isAutoApprove)
    {
        Led.IsAutoApprove = isAutoApprove;
        Own.Tell(notices => notices.NotifyTeamConfigChange(isAutoApprove));
        return true;
    }

    public bool InviteFriendJoinMyTeam(long teamId, long playerId)
    {
        Own.Invited.Add(World[playerId]);
        Notices(World[playerId]).NotifyInviteFriendJoinTeam(Own.RaidId, Own.Id, Rider.Player);
        return true;
    }

    public vNewPrivateRaidRoom FriendReplyInviteJoinTeam(long teamId, int operation)
    {
        var team = Find(teamId);
        // Checks the invitation and uses it up in one step, so a second answer to it is refused.
        Require(team.Invited.Remove(Caller));
        if (operation == Yes) team.Admit(Caller);
        else Notices(team.Owner).NotifyFromTeamMessage(team.RaidId, team.Id, Rider.Player, No);
        return GetMyTeamInfoRequest();
    }

    public bool KickPlayerOutRaidRoomRequest(long teamId, long playerId)
    {
        // Led comes first, so one who is not the owner is refused before the mate is looked up.
        // Mate leaves out the caller: an owner cannot kick himself.
        Led.Remove(Mate(playerId));
        Notices(World[playerId]).NotifyTeamSendToPlayer(Removed);
        return true;
    }

    public bool ChangeRaidRoomMasterRequest(long teamId, long playerId)
    {
        var (team, heir) = (Led, Mate(playerId));
        // The lead passes by order alone: the heir moves to the head of the list and the others
        // keep their order. From A, B, C with heir C comes C, A, B.
        team.Members.Remove(heir);
        team.Members.Insert(0, heir);
        team.TellMembers();
        Notices(heir).NotifyTeamSendToPlayer(MadeOwner);
        return true;
    }

    public bool PlayerLeaveRaidRoom()
    {
        Caller.Team?.Remove(Caller);
        return true;
    }

    public void RaidMatchChangePlayerState(int readyFlag)
    {
        if (readyFlag == Yes) Own.Unready.Remove(Caller);
        else Own.Unready.Add(Caller);
        Own.Tell(notices => notices.NotifyTeamPlayerReadyStatus(Caller.PlayerId, readyFlag));
    }

    public void RaidMatchTeamStartRequest(int playerNum)
    {
        // The owner shows that he is ready by asking. If others are not, they are only reminded
        // and no search begins, so he has to ask again.
        var late = Led.Unready.Except([Caller]).ToList();
        late.ForEach(member => Notices(member).NotifyTeamInfoChangeToPlayer(GetReady));
        if (late.Count == 0) Search(true);
    }

    public bool BattleBossRaidMatchRequestCancel()
    {
        // Without a team search the call means the rider's own match, which his lobby answers.
        if (Caller.Team is not { IsMatching: true }) return Lobby.Answers<MatchAnswers>().BattleBossRaidMatchRequestCancel();
        Search(false);
        return true;
    }

    private static BattleBossRaidNotiRPC.Client Notices(Member member) => member.Notify<BattleBossRaidNotiRPC.Client>();

    private static bool Decide(Team team, Member applicant, int operation)
    {
        if (!team.Applicants.Remove(applicant)) return false;
        if (operation == Yes) team.Admit(applicant);
        Notices(applicant).NotifyFromTeamMessage(team.RaidId, team.Id, team.Owner.Rider.Player, operation);
        return true;
    }

    private void Search(bool isOn)
    {
        // The new id marks this search for its timer, and 0 means none. If search 41 is cancelled
        // and 42 begins, the timer of 41 finds 42 and does nothing, so the team does not ride out
        // early or twice.
        var (team, search) = (Own, Own.Search = isOn ? World.NextId() : 0);
        team.Tell(notices => notices.NotifyTeamInfoChangeToPlayer(isOn ? SearchBegun : SearchEnded));
        if (isOn) Caller.Scheduler.AddSchedule(team.Members.Count == Team.Places ? SecondsWhenFull : SecondsOfSearch, () =>
        {
            if (team.Search != search) return;
            team.Search = 0;
            RideOut(team.RaidId, team.Members);
        });
    }

    private static void RideOut(int raidId, List<Member> party)
    {
        // Also serves the private rooms. A party that has emptied during the wait rides nowhere.
        if (party.Count > 0) RaidRoom.Announce(l_Raid.Find(raidId)!, [.. party.Select(member => new Entrant(member, []))]);
    }

    private Team Find(long teamId) => World.Teams.Find(team => team.Id == teamId) ?? throw Refuse(ContentsErrorCode.TeamNotExist);

    private Member Mate(long playerId) =>
        Own.Members.Find(member => member != Caller && member.PlayerId == playerId) ?? throw Refuse(ContentsErrorCode.UnknownUser);
}
