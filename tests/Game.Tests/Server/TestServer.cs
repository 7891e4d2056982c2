namespace Game.Tests.Server;

/// <summary>
/// The lobby of the tests, behind real connections. Each rider's own affairs are answered by a lobby like the program's, and what needs
/// other people by the classes in Services, from the <see cref="World"/>. <see cref="Next"/> and <see cref="Every"/> make it do otherwise.
/// </summary>
public sealed partial class TestServer : LoopbackServer
{
    private readonly List<Order> orders = [];
    private readonly TimeScheduler lateAnswers = new();
    private readonly TFreeLoadingServer handlers;

    /// <summary>The line whose call is being answered, and the order that holds for it.</summary>
    private (Connection Line, Order? Order) current;

    /// <summary>Its world is empty but for the player's account: see <see cref="Population"/>.</summary>
    public TestServer()
    {
        Player = World.NewMember();
        handlers = AnyHandler.Serving(RpcServices.Lobby, Answer);
    }

    public TestWorld World { get; } = new();

    /// <summary>The account of the first device that signs in, and of whoever calls without signing in.</summary>
    public Member Player { get; }

    /// <summary>Every call, in the order in which they came.</summary>
    public List<Call> Calls { get; } = [];

    public List<Call> CallsOf(string name) => Calls.FindAll(IsNamed(name));

    /// <summary>An order for the next call of this name; several are used up one after the other.</summary>
    /// <inheritdoc cref="Call.Is" path="/param"/>
    public Order Next(string name) => Give(name, false);

    /// <summary>An order for all calls of this name for which no <see cref="Next"/> waits; the latest holds.</summary>
    public Order Every(string name) => Give(name, true);

    public void ForgetOrders() => orders.Clear();

    /// <summary>Lets the server's time pass, for late answers and for notices that follow their call.</summary>
    public void Pass(float seconds)
    {
        lateAnswers.Run(seconds);
        foreach (var member in World.Members) member.Scheduler.Run(seconds);
    }

    protected override void Hear(Connection connection, Packet packet)
    {
        current = (connection, null);
        var answer = AnswerTo(packet, handlers);
        var order = current.Order;
        if (order?.Delay > 0) lateAnswers.AddSchedule(order.Delay, End);
        else End();

        void End()
        {
            if (order?.Drops == true) connection.Dispose();
            if (answer is { } reply && order?.IsSilent != true) connection.Send(reply, Answering);
            order?.Afterwards?.Invoke();
        }
    }

    private object? Answer(Call call)
    {
        var member = Caller(call, current.Line);
        Calls.Add(call = call with { From = member });
        var order = current.Order = orders.Find(one => !one.IsStanding && one.Fits(call)) ?? orders.FindLast(one => one.Fits(call));
        if (order is { IsStanding: false }) orders.Remove(order);
        return order?.Answering is { } answering ? answering(call) : member.Answer(call);
    }

    /// <summary>A line belongs to whom its sign-in names. An account has one line: the earlier is told so and closed.</summary>
    private Member Caller(Call call, Connection line)
    {
        var known = World.Members.Find(member => member.Line == line);
        var caller = call switch
        {
            { Name: nameof(AuthRPC.Iface.GuestAuthenticate), Values: [string device, ..] } => OwnerOf(device),
            { Name: nameof(AuthRPC.Iface.Join) or nameof(AuthRPC.Iface.Restore), Values: [long id, ..] } =>
                World.Members.Find(member => member.AccountId == id),
            _ => null,
        } ?? known ?? Player;
        if (caller == known) return caller;
        known?.Line = null;
        caller.Notify<AuthNotiRPC.Client>().Disconnect(ContentsErrorCode.DuplicationAccess);
        caller.Line?.Dispose();
        caller.Line = line;
        return caller;
    }

    private Member OwnerOf(string device)
    {
        var owner = World.Members.Find(member => member.Device == device) ?? (Player.Device is null ? Player : World.NewMember());
        owner.Device = device;
        return owner;
    }

    private Order Give(string name, bool isStanding)
    {
        IsNamed(name);
        orders.Add(new(name, isStanding));
        return orders[^1];
    }

    /// <summary>A misspelt name must not pass as a call that never came.</summary>
    private static Predicate<Call> IsNamed(string name)
    {
        var all = RpcServices.Lobby.SelectMany(
            service => service.Type.GetNestedType("Iface")!.GetMethods(), (service, method) => new Call(service, method, []));
        return all.Any(call => call.Is(name)) ? call => call.Is(name) : throw new ArgumentException($"The lobby has no call {name}");
    }
}
