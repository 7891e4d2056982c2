namespace Game.Tests.Server;

/// <summary>Answers the calls of some services and keeps them. <see cref="Next"/> and <see cref="Every"/> make it do otherwise.</summary>
public abstract class ScriptedServer : LoopbackServer
{
    /// <summary>How far its clock is ahead of the game's: it stands in another time zone.</summary>
    public static readonly TimeSpan ZonesAhead = TimeSpan.FromHours(7);

    private readonly List<Order> orders = [];
    private readonly CallService[] services;
    private readonly TFreeLoadingServer handlers;

    /// <summary>The line whose call is being answered, and the order that holds for it.</summary>
    private (Connection Line, Order? Order) current;

    protected ScriptedServer(CallService[] services) => (this.services, handlers) = (services, AnyHandler.Serving(services, Answer));

    /// <summary>On the server's own time.</summary>
    public TimeScheduler Scheduler { get; } = new();

    /// <summary>Of the call that is being answered.</summary>
    protected Connection CurrentLine => current.Line;

    /// <summary>Every call, in the order in which they came.</summary>
    public List<Call> Calls { get; } = [];

    public List<Call> CallsOf(string name) => Calls.FindAll(IsNamed(name));

    /// <summary>An order for the next call of this name; several are used up one after the other.</summary>
    /// <inheritdoc cref="Call.Is" path="/param"/>
    public Order Next(string name) => Give(name, false);

    /// <summary>An order for all calls of this name for which no <see cref="Next"/> waits; the latest holds.</summary>
    public Order Every(string name) => Give(name, true);

    /// <summary>Asked for every call that no order is meant for.</summary>
    public Func<Call, Order?>? Trouble { get; set; }

    public void ForgetOrders() => orders.Clear();

    /// <summary>Lets the server's time pass, for late answers and for notices that follow their call.</summary>
    public virtual void Pass(float seconds) => Scheduler.Run(seconds);

    /// <summary>None while the server is as old as the game.</summary>
    protected virtual Novelties? Novelties => null;

    /// <summary>Whose line it is; none while that is not known.</summary>
    protected abstract Member? Caller(Call call, Connection line);

    protected abstract object? AnswerAsUsual(Call call);

    protected virtual void Reply(Connection connection, Packet answer) => connection.Send(answer, Answering);

    protected override void Hear(Connection connection, Packet packet)
    {
        current = (connection, null);
        var answer = AnswerTo(packet, handlers);
        var order = current.Order;
        if (order?.Delay > 0) Scheduler.AddSchedule(order.Delay, End);
        else End();

        void End()
        {
            if (order?.Drops == true) connection.Dispose();
            if (answer is { } reply && order?.IsSilent != true) Reply(connection, reply);
            order?.Afterwards?.Invoke();
        }
    }

    private object? Answer(Call call)
    {
        Calls.Add(call = call with { From = Caller(call, current.Line), Values = Leaves.Change(call.Values, Understand) });
        var order = current.Order = orders.Find(one => !one.IsStanding && one.Fits(call)) ?? orders.FindLast(one => one.Fits(call))
            ?? Trouble?.Invoke(call);
        if (order is { IsStanding: false }) orders.Remove(order);
        if (order?.Answering is { } answering) return answering(call);
        return Novelties is { } news ? news.Tell(AnswerAsUsual(news.Understand(call))) : AnswerAsUsual(call);
    }

    /// <summary>What names no time zone is meant by the server's own clock.</summary>
    private static object Understand(string name, object leaf) =>
        leaf is DateTime { Kind: DateTimeKind.Unspecified, Ticks: > 0 } date
            ? DateTime.SpecifyKind(date - ZonesAhead, DateTimeKind.Local)
            : leaf;

    private Order Give(string name, bool isStanding)
    {
        IsNamed(name);
        orders.Add(new(name, isStanding));
        return orders[^1];
    }

    /// <summary>A misspelt name must not pass as a call that never came.</summary>
    private Predicate<Call> IsNamed(string name)
    {
        var all = services.SelectMany(
            service => service.Type.GetNestedType("Iface")!.GetMethods(), (service, method) => new Call(service, method, []));
        return all.Any(call => call.Is(name)) ? call => call.Is(name) : throw new ArgumentException($"The server has no call {name}");
    }
}
