namespace Game.Net;

/// <summary>The time limits of all calls, in real time, since a game that stands still still waits for its server.</summary>
public sealed class CallTimers
{
    private readonly SortedDictionary<int, (DateTime Due, Action Action)> timers = [];
    private int lastId;

    public int Count => timers.Count;

    public int Add(float seconds, Action action)
    {
        timers.Add(++lastId, (Clock.Utc.AddSeconds(seconds), action));
        return lastId;
    }

    public void Remove(int id) => timers.Remove(id);

    /// <summary>Runs what is due, once. An action that fails is logged and holds up no other.</summary>
    public void Run()
    {
        if (timers.Count == 0) return;
        var now = Clock.Utc;
        foreach (var (_, timer) in timers)
        {
            if (timer.Due >= now) continue;
            RunDue(now);
            return;
        }
    }

    private void RunDue(DateTime now)
    {
        foreach (var (id, timer) in timers.Where(entry => entry.Value.Due < now).ToArray())
            if (timers.Remove(id)) ServiceClient.Guard("a call's time limit", timer.Action);
    }
}
