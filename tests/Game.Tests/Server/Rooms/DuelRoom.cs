namespace Game.Tests.Server;

/// <summary>Rider against rider. Who falls or leaves has lost, and both have when the time is up.</summary>
public sealed class DuelRoom : TestRoom
{
    /// <summary>Seconds from the notice of the opponent to that of the room.</summary>
    public const float Introduction = 3;

    private readonly EMatchingStyle style;

    private DuelRoom(BattleSetup setup, Entrant first, Entrant second, EMatchingStyle style)
        : base(BattleMode.PvP, setup, first.Member, second.Member) => this.style = style;

    /// <summary>What the lobbies have booked.</summary>
    public Dictionary<Member, BattleArenaResult> Results { get; } = [];

    /// <summary>Is given the sending of each rider's result, to put it off, repeat it or leave it out.</summary>
    public Action<Action> Telling { get; set; } = static tell => tell();

    /// <summary>Makes the room, and lets the lobby lead both there.</summary>
    /// <param name="style">Only the arena's pays.</param>
    public static DuelRoom Announce(Entrant first, Entrant second, EMatchingStyle style = EMatchingStyle.Arena)
    {
        var setup = new BattleSetup();
        setup.Add(first.Member.Rider, 1, first.Items, true);
        setup.Add(second.Member.Rider, 2, second.Items, true);
        var room = new DuelRoom(setup, first, second, style) { TimeLimit = l_SystemVariable.GetData<int>("LeaguePlayTime") };
        var (map, riders) = (MatchAnswers.MapOf(first.Member.Rider.Player.ArenaRank), room.Seats.Select(seat => seat.Member).ToList());
        foreach (var rider in riders)
        {
            var lobby = rider.Notify<PvPMatchNotiRpc.Client>();
            lobby.PvPMatchCompleteNoti(riders.ConvertAll(one => one.MatchInfo), map.Id, 1, 0, [], (int)room.State.roomNo);
            room.Scheduler.AddSchedule(Introduction, () =>
            {
                if (!room.HasEnded) lobby.PvPMatchStartNoti(room.Address);
            });
        }
        return room;
    }

    /// <summary>Until both have joined there is no match to lose.</summary>
    protected internal override void OnLeft(Seat seat)
    {
        var other = OpponentOf(seat);
        if (!other.HasJoined) SendBackToLobby(other.Member, seat.Member);
        else if (!seat.HasJoined) CallNoContest();
        else
        {
            base.OnLeft(seat);
            End(other, 0);
        }
    }

    protected override void OnKilled(long playerId, long skillInstanceId) => End(OpponentOf(SeatOf(playerId)), skillInstanceId);

    protected override void OnTimeOut() => End(null, 0);

    private Seat OpponentOf(Seat seat) => Seats.Single(other => other != seat);

    private void SendBackToLobby(Member rider, Member leaver)
    {
        HasEnded = true;
        rider.Notify<PvPMatchNotiRpc.Client>().PvPMatchCancelNoti(leaver.AccountId);
        if (style == EMatchingStyle.Arena) World.Seekers.Add(new(rider, []));
    }

    private void End(Seat? winner, long skillInstanceId)
    {
        if (HasEnded) return;
        HasEnded = true;
        foreach (var seat in Seats)
        {
            var done = seat == winner ? seat.Missions.Done : [];
            var outcome = new BattleOutcome(seat == winner, winner is null, (long)Fought, skillInstanceId)
            {
                UsedItems = State.UsedItems(seat.PlayerId), Missions = done.ConvertAll(mission => mission.MissionId),
                Fired = State.BattleFiredSkillList,
            };
            var result = Results[seat.Member] = Book(seat, outcome);
            Telling(() =>
            {
                var notices = seat.Notify<BattleRoomNotiRpc.Client>();
                notices.OnPvPBattleEndEx01(result.IsWin, State.roomNo);
                if (style == EMatchingStyle.Practice) notices.OnPracticeBattleResult(result, new() { Logs = outcome.Log });
                else notices.OnBattleArenaResult(result);
                seat.Notify<InGameMissionNotiRpc.Client>().OnAchieveInGameMission(done);
            });
        }
    }

    private BattleArenaResult Book(Seat seat, BattleOutcome outcome)
    {
        var (arena, opponent) = (seat.Member.Lobby.Answers<ArenaAnswers>(), OpponentOf(seat).Member);
        var result = style == EMatchingStyle.Arena
            ? arena.FinishMatch(opponent.Rider, outcome)
            : arena.FinishPractice(opponent.Rider, outcome);
        (result.MatchStyle, result.Enemy) = (style, opponent.Profile);
        return result;
    }
}
