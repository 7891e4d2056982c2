namespace Game.Battle;

/// <summary>
/// Pairs two events of one shot, whichever comes first: the second one is handed what the first one left. It remembers the last hundred
/// shots, so that nothing is paired twice.
/// </summary>
/// <param name="event1Twice">What a second event 1 of the same shot fails with; so the other one.</param>
public class TwoEventSync<T1, T2>(string event1Twice, string event2Twice) where T1 : class where T2 : class
{
    private const int maxSyncNodes = 100;

    /// <summary>Oldest first.</summary>
    private readonly List<SyncNode> syncNodes = [];

    private sealed class SyncNode(long key)
    {
        public readonly long key = key;
        public T1? eventInfo1;
        public T2? eventInfo2;
    }

    /// <returns>What the other event left; none when it has not come yet.</returns>
    /// <exception cref="EventAlreadyDoneExeption">This event came before.</exception>
    public T2? SetEvent1Done(long key, T1 info)
    {
        var node = FindOrAdd(key);
        if (node.eventInfo1 is not null) throw new EventAlreadyDoneExeption(event1Twice);
        node.eventInfo1 = info;
        return node.eventInfo2;
    }

    /// <inheritdoc cref="SetEvent1Done"/>
    public T1? SetEvent2Done(long key, T2 info)
    {
        var node = FindOrAdd(key);
        if (node.eventInfo2 is not null) throw new EventAlreadyDoneExeption(event2Twice);
        node.eventInfo2 = info;
        return node.eventInfo1;
    }

    public T1? FindEvent1Info(long key) => Find(key)?.eventInfo1;

    public T2? FindEvent2Info(long key) => Find(key)?.eventInfo2;

    public void Clear() => syncNodes.Clear();

    private SyncNode? Find(long key) => syncNodes.Last(key, static (node, wanted) => node.key == wanted);

    private SyncNode FindOrAdd(long key)
    {
        if (Find(key) is { } known) return known;
        if (syncNodes.Count == maxSyncNodes) syncNodes.RemoveAt(0);
        var node = new SyncNode(key);
        syncNodes.Add(node);
        return node;
    }
}

public sealed class EventAlreadyDoneExeption(string message) : Orin2ClientException(message);
