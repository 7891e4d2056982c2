using System.Reflection;

namespace Game.Tests.Server;

/// <summary>
/// The server of one battle, on a port of its own. It keeps its own state and runs the rules itself. A call is answered by the public
/// method of its name. A kind of battle derives from it, says how it ends, and adds the calls that it has besides. Riders without a client
/// are played through their <see cref="Seat"/>.
/// </summary>
public abstract partial class TestRoom : ScriptedServer
{
    private readonly BattleMode mode;
    private readonly List<Action> heldBack = [];
    private BattleJoinResult start;
    private float waited;

    /// <param name="setup">With the riders, and whoever fights beside or against them.</param>
    protected TestRoom(BattleMode mode, BattleSetup setup, params Member[] riders) : base(RpcServices.AllOfBattle)
    {
        (World, this.mode) = (riders[0].World, mode);
        Prepare(setup, riders);
        World.Rooms.Add(this);
    }

    /// <summary>What is changed here before a rider joins, he finds so.</summary>
    public RoomCache State { get; private set; }
    public IReadOnlyList<Seat> Seats { get; private set; }
    public GameRoomConnectionInfo Address => new() { Ip = "127.0.0.1", Port = Port, Gsk = 4711, RoomNo = State.roomNo };

    public Lag Inward { get; } = new(1);
    public Lag Outward { get; } = new(2);

    /// <summary>Seconds after which a battle that has not begun is no contest.</summary>
    public float Patience { get; set; } = 45;
    /// <summary>Seconds that the fight may take.</summary>
    public required float TimeLimit { get; set; }
    public float Fought { get; private set; }
    public bool HasBegun { get; private set; }
    public bool HasEnded { get; protected set; }

    /// <summary>What each rider without a client does from the beginning of the fight on; none where a test plays them.</summary>
    public Action<Seat>? Playing { get; set; }

    protected TestWorld World { get; }

    protected override Novelties? Novelties => World.Novelties;

    public Seat this[Member member] => Seats.Single(seat => seat.Member == member);

    /// <summary>Sends notices to all who have a line.</summary>
    public T Notify<T>() where T : ServiceClient => (T)Connection.Notices(Connection.ServiceOf<T>(), message =>
    {
        foreach (var seat in Seats) seat.Tell(message);
    });

    public override void Pass(float seconds)
    {
        Outward.Pass(seconds);
        Inward.Pass(seconds);
        base.Pass(seconds);
        foreach (var seat in Seats.Where(seat => seat.Line is { IsOpen: false })) Inward.Carry(seat.Leave);
        if (IsFighting) FightTime.Run(seconds);
        if (HasEnded) return;
        if (HasBegun && (Fought += seconds) > TimeLimit) OnTimeOut();
        if (!HasBegun && (waited += seconds) > Patience) CallNoContest();
    }

    /// <summary>The line is his from now on. Who comes here waits for no other match, even when this one is off.</summary>
    public BattleJoinResult Join(long playerId, long roomNo)
    {
        var seat = SeatOf(playerId);
        World.Seekers.RemoveAll(seeker => seeker.Member == seat.Member);
        Refusal.Require(roomNo == State.roomNo && !HasEnded && !seat.HasLeft, ContentsErrorCode.CantFindBattleRoom);
        seat.Line = CurrentLine;
        return start;
    }

    public void Ready(long playerId)
    {
        SeatOf(playerId).IsReady = true;
        if (HasBegun || HasEnded || !Seats.All(seat => seat.IsReady || seat.HasLeft)) return;
        HasBegun = true;
        TellAllReady();
        heldBack.ForEach(tell => tell());
        Rules.BattleStart();
        RunSpecialOptions();
        if (Playing is not { } play) return;
        foreach (var seat in Seats.Where(seat => seat.Line is null)) FightTime.AddSchedule(1, () => play(seat));
    }

    public DateTime Ping(DateTime time) => time;

    public void LoadingKeepAlive() { }

    public List<c_InGameMission> GetMissions(long playerId) => SeatOf(playerId).Missions.Draw(playerId);

    public c_InGameMission Action(long playerId, int missionId, BattleMissionCode code, int count) =>
        SeatOf(playerId).Missions.Count(playerId, missionId, code, count);

    public void BattleEmoticonBroadcast(long playerId, int emoticonId) =>
        Notify<BattleEmoticonNotiRPC.Client>().BattleEmoticonBroadcast(playerId, emoticonId);

    /// <summary>Once for a rider, and only before the end.</summary>
    protected internal virtual void OnLeft(Seat seat) => Notify<BattleNotiRpc.Client>().OnBattlePlayerDisconnected(seat.PlayerId);

    /// <param name="skillInstanceId">The shot that did it.</param>
    protected abstract void OnKilled(long playerId, long skillInstanceId);

    protected abstract void OnTimeOut();

    protected virtual void TellAllReady() => Notify<BattleRoomNotiRpc.Client>().OnAllReady();

    /// <summary>Nobody has got ready in time.</summary>
    protected virtual void CallNoContest()
    {
        HasEnded = true;
        Notify<BattleRoomNotiRpc.Client>().OnNoContest();
    }

    protected Seat SeatOf(long playerId) =>
        Seats.FirstOrDefault(seat => seat.PlayerId == playerId) ?? throw Refusal.Of(ContentsErrorCode.UnknownUser);

    protected override void Hear(Connection connection, Packet packet) => Inward.Carry(() => base.Hear(connection, packet));

    protected override void Reply(Connection connection, Packet answer) => Outward.Carry(() => base.Reply(connection, answer));

    protected override Member? Caller(Call call, Connection line) => Seats.FirstOrDefault(seat => seat.Line == line)?.Member;

    protected override object? AnswerAsUsual(Call call) => GetType().GetMethod(call.Name) is { } answer
        ? answer.Invoke(this, BindingFlags.DoNotWrapExceptions, null, call.Values, null)
        : throw Orin2Exception.NotServed();
}
