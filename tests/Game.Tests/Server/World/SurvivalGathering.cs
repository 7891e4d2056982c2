namespace Game.Tests.Server;

/// <summary>
/// A rider who waits for a survival to begin, among strangers who come one after the other. With enough of them the count-down begins,
/// and in its last seconds nobody leaves any more.
/// </summary>
public sealed class SurvivalGathering
{
    private const int FirstStrangers = 3;
    private const float SecondsBetween = 1;

    private readonly Member rider;
    private readonly Queue<Member> strangers;
    private TimeScheduleData? next;

    internal SurvivalGathering(Entrant entrant)
    {
        rider = entrant.Member;
        strangers = new(rider.World.Riders.Where(other => other != rider && other.Line is null));
        Riders = [rider, .. Enumerable.Range(0, FirstStrangers).Select(_ => strangers.Dequeue())];
        Room = new(entrant);
        After(SecondsBetween, () =>
        {
            Lobby.SurviveMatchComplete(Riders.ConvertAll(one => one.Profile), Room.Entrance);
            After(SecondsBetween, Fill);
        });
    }

    public List<Member> Riders { get; }
    public SurvivalRoom Room { get; }
    public bool IsOver { get; private set; }
    public bool IsClosed { get; private set; }

    private SurvivalNotiRPC.Client Lobby => rider.Notify<SurvivalNotiRPC.Client>();

    public void Join(Member stranger)
    {
        Riders.Add(stranger);
        Lobby.SurviveUserMatchJoin(stranger.Profile);
    }

    public void Leave(Member leaver)
    {
        Riders.Remove(leaver);
        if (leaver == rider) End();
        else Lobby.SurviveUserMatchOut(leaver.PlayerId);
    }

    /// <summary>Nothing comes of it.</summary>
    public void Expire()
    {
        End();
        Lobby.SurviveUserMatchExpired();
    }

    /// <summary>Begins the count-down, with whoever is there.</summary>
    public void CountDown(float seconds)
    {
        var last = l_SystemVariable.GetData<int>(SystemVariable.SurvivalCountDownLast);
        Lobby.SurviveUserMatchCountDownFirst(Clock.Local.AddSeconds(seconds));
        After(seconds - last, () =>
        {
            IsClosed = true;
            Room.Open(Riders);
            Lobby.SurviveUserMatchCountDownSecond();
            After(last, () => IsOver = true);
        });
    }

    private void Fill()
    {
        if (Riders.Count < l_SystemVariable.GetData<int>(SystemVariable.SurvivalStartUserCount) && strangers.TryDequeue(out var next))
        {
            Join(next);
            After(SecondsBetween, Fill);
        }
        else CountDown(l_SystemVariable.GetData<int>(SystemVariable.SurvivalCountDownTotal));
    }

    private void End()
    {
        IsOver = true;
        Room.Dispose();
        rider.Scheduler.RemoveSchedule(next!);
    }

    /// <summary>In place of what was to come next.</summary>
    private void After(float seconds, Action step)
    {
        if (next is not null) rider.Scheduler.RemoveSchedule(next);
        next = rider.Scheduler.AddSchedule(seconds, step);
    }
}
