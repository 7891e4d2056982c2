namespace Game.Tests.Server;

/// <summary>A party against a giant, which strikes only when a test says so. The fallen rise for nothing, a few times.</summary>
public sealed class RaidRoom : TestRoom
{
    public const int LastChance = 10;
    private const int Party = 1;

    private readonly l_Raid raid;
    private readonly Dictionary<long, int> revivals = [];
    private readonly HashSet<Seat> paid = [];
    private TimeScheduleData? lastChance;

    private RaidRoom(l_Raid raid, BattleSetup setup, Member[] riders) : base(BattleMode.DType, setup, riders) =>
        State.raidId = (this.raid = raid).Id;

    public HashSet<long> Watchers { get; } = [];

    public c_BattlePlayer Giant => State.BattlePlayerList!.Single(player => player.isMonster);

    /// <summary>Makes the room, and lets the lobby lead all there.</summary>
    public static RaidRoom Announce(l_Raid raid, params Entrant[] party)
    {
        var setup = new BattleSetup { ModeId = raid.Id };
        foreach (var entrant in party) setup.Add(entrant.Member.Rider, Party, entrant.Items, false);
        setup.AddGiant(l_Monster.Find(raid.MonsterId)!);
        var room = new RaidRoom(raid, setup, [.. party.Select(entrant => entrant.Member)]) { TimeLimit = raid.TotalTime };
        foreach (var entrant in party)
            entrant.Member.Notify<BattleBossRaidNotiRPC.Client>()
                .BattleBossRaidMatchComplete([.. party.Select(one => one.Member.MatchInfo)], room.Address, 1, 0);
        return room;
    }

    /// <summary>One blow of the giant, which none of these survives. It comes a second after its wind-up.</summary>
    public void Fell(params Seat[] riders)
    {
        var (targets, skill) = (riders.Select(seat => seat.PlayerId).ToList(), Giant.Monster!.CancelParts[0].skill);
        var notices = Notify<BattleNotiRpc.Client>();
        Rules.CastSkillTargetAll(skill, Giant.playerId, targets, Clock.Local);
        notices.OnCastSkillAll(Giant.playerId, targets, skill, Clock.Local, 1);
        Scheduler.AddSchedule(1, () =>
        {
            foreach (var seat in riders) (seat.Status.health, seat.Status.shield) = (1, 0);
            Rules.FireSkillTargetAll(skill, Giant.playerId, targets, Clock.Local, 0, HitPoint.Body, out var blows, out _);
            notices.OnFireSkillM2HTargetAll(
                Giant.playerId, targets, skill, Clock.Local, HitPoint.Body, HitType.Hit, [.. riders.Select(seat => seat.Status)], blows);
            foreach (var blow in blows) TellKilled(blow.targetId, blow.skillInstanceId);
            CheckAllDead(blows[^1].skillInstanceId);
        });
    }

    public void RequestRevival(long sourceId, RevivalType revivalType)
    {
        var seat = SeatOf(sourceId);
        Refusal.Require(!HasEnded && seat.Status.isDead && CanRise(sourceId), ContentsErrorCode.InvalidRequest);
        revivals[sourceId] = revivals.GetValueOrDefault(sourceId) + 1;
        if (lastChance is not null) Scheduler.RemoveSchedule(lastChance);
        TellRisen(seat);
    }

    public void TellRisen(Seat seat)
    {
        (seat.Status.health, seat.Status.shield) = (seat.Fighter.Ability!.CalcHealth, seat.Fighter.Ability.CalcShield);
        Notify<BattleRevivalNotiRpc.Client>().OnPlayerRevival(new() { SourceId = seat.PlayerId, Status = seat.Status, Skills = [] });
    }

    /// <summary>For him the raid is lost; the others fight on.</summary>
    public void RequestGiveUp(long sourceId)
    {
        Notify<BattleRevivalNotiRpc.Client>().OnPlayerGiveUp(sourceId);
        TellResult(SeatOf(sourceId), false, 0);
    }

    public void RequestObserver(long sourceId) => Watchers.Add(sourceId);

    public void SmartPing(long sourceId, int type, int partsIndex) =>
        Notify<BattleNotiRpc.Client>().OnSmartPing(sourceId, type, partsIndex);

    protected override void OnKilled(long playerId, long skillInstanceId)
    {
        if (playerId == Giant.playerId) End(true, skillInstanceId);
        else TellKilled(playerId, skillInstanceId);
    }

    protected override void OnTimeOut() => End(false, 0);

    private bool CanRise(long playerId) => revivals.GetValueOrDefault(playerId) < raid.RevivalCount;

    private void TellKilled(long playerId, long skillInstanceId) => Notify<BattleNotiRpc.Client>().OnBattlePlayerKilled(
        skillInstanceId, Giant.playerId, playerId, CanRise(playerId), revivals.GetValueOrDefault(playerId), 0);

    private void CheckAllDead(long skillInstanceId)
    {
        if (!Seats.All(seat => seat.HasLeft || seat.Status.isDead)) return;
        Notify<BattleRevivalNotiRpc.Client>().OnPlayerAllDead(skillInstanceId, LastChance);
        lastChance = Scheduler.AddSchedule(LastChance, () => End(false, 0));
    }

    private void End(bool isWin, long skillInstanceId)
    {
        if (HasEnded) return;
        HasEnded = true;
        foreach (var seat in Seats.Where(seat => !seat.HasLeft)) TellResult(seat, isWin, skillInstanceId);
    }

    private void TellResult(Seat seat, bool isWin, long skillInstanceId)
    {
        if (!paid.Add(seat)) return;
        foreach (var rider in Seats)
            rider.Fighter.totalDamage = State.BattleFiredSkillList
                .Where(shot => shot.sourceId == rider.PlayerId && shot.targetId == Giant.playerId).Sum(shot => shot.healthDamage);
        var outcome = new BattleOutcome(isWin, false, (long)Fought, skillInstanceId) { UsedItems = State.UsedItems(seat.PlayerId) };
        var notices = seat.Notify<BattleRoomNotiRpc.Client>();
        notices.OnPvEBattleEndEx01(isWin, State.roomNo);
        notices.OnPvEBattleResult(seat.Member.Lobby.Answers<MatchAnswers>().FinishHunt(raid, outcome, isWin ? Party : Giant.teamId, State));
    }
}
