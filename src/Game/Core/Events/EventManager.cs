namespace Events;

public delegate void EventDelegate<in T>(T evt) where T : IEvent;

/// <summary>Tells events to those who listen for exactly their type, in the order in which they began to.</summary>
public sealed class EventManager : Singleton<EventManager>
{
    private readonly Dictionary<Type, Action<IEvent>> delegates = [];
    /// <summary>The inner listener that was made for each of the callers'.</summary>
    private readonly Dictionary<Delegate, Action<IEvent>> delegateLookup = [];
    private readonly List<(double Since, float Delay, IEvent Event)> delayEvents = [];

    /// <summary>A listener that is there already is not added again.</summary>
    public static void AddListener<T>(EventDelegate<T> fuc) where T : IEvent
    {
        Action<IEvent> inner = evt => fuc((T)evt);
        if (I.delegateLookup.TryAdd(fuc, inner)) I.delegates[typeof(T)] = I.delegates.GetValueOrDefault(typeof(T)) + inner;
    }

    public static void RemoveListener<T>(EventDelegate<T> fuc) where T : IEvent
    {
        if (!I.delegateLookup.Remove(fuc, out var inner)) return;
        if (I.delegates.GetValueOrDefault(typeof(T)) - inner is { } rest) I.delegates[typeof(T)] = rest;
        else I.delegates.Remove(typeof(T));
    }

    public static void TriggerEvent(IEvent fuc) => I.delegates.GetValueOrDefault(fuc.GetType())?.Invoke(fuc);

    /// <summary>Tells it in the first frame in which so many seconds of game time have gone.</summary>
    public static void DelayEvent(float delay, IEvent fuc) => I.delayEvents.Add((Clock.Now, delay, fuc));

    /// <summary>In the order of asking. Each is taken out before it is told: one whose listener fails is not told again.</summary>
    public void Update()
    {
        for (var i = 0; i < delayEvents.Count;)
        {
            var (since, delay, evt) = delayEvents[i];
            if (Clock.Since(since) < delay)
            {
                i++;
                continue;
            }
            delayEvents.RemoveAt(i);
            TriggerEvent(evt);
        }
    }

    public static void Destory()
    {
        I.delayEvents.Clear();
        I.delegateLookup.Clear();
        I.delegates.Clear();
        ReleaseInstance();
    }
}
