namespace Game.Battle;

/// <summary>Carries what hangs on it along the map's way, round and round. On a map without one it stands still.</summary>
public sealed class SplineController : Component
{
    /// <summary>The marks of the way, in the order of their names; the last leads back to the first.</summary>
    private Vec3[] nodes = [];
    /// <summary>When each mark is passed, and the first one again: more time for a longer stretch.</summary>
    private float[] times = [];
    private float mCurrentTime;

    protected override void OnStarted()
    {
        if (!MapEngine.ExistInstance() || MapEngine.I.Path is var path && !path || l_Map.Find(Cache.Room.mapId) is not { } map) return;
        nodes = [.. path.Children.OrderBy(node => node.Owner.Name, StringComparer.Ordinal).Select(node => node.Position)];
        var isMatch = Cache.Room.MyMatchType is MatchType.PvPLeague or MatchType.Survival;
        SetTimes(isMatch ? map.PVPDuration : map.PVEDuration);
        mCurrentTime = times[nodes.Length / (map.StartPointCount + 1) * Cache.Room.BattleStartPositionIndex % nodes.Length];
        Follow();
    }

    protected override void OnFrame()
    {
        if (nodes.Length == 0) return;
        mCurrentTime = (mCurrentTime + Clock.FrameTime) % times[^1];
        Follow();
    }

    private void SetTimes(float duration)
    {
        var lengths = nodes.Select((node, i) => (Node(i + 1) - node).Length).ToArray();
        var share = duration / lengths.Sum();
        times = new float[nodes.Length + 1];
        for (var i = 0; i < nodes.Length; i++) times[i + 1] = times[i] + lengths[i] * share;
    }

    /// <summary>A smooth curve through the marks; whoever rides it looks ahead.</summary>
    private void Follow()
    {
        var i = Array.FindLastIndex(times, nodes.Length - 1, time => time <= mCurrentTime);
        var t = (mCurrentTime - times[i]) / (times[i + 1] - times[i]);
        var (from, to) = (Node(i), Node(i + 1));
        var (leave, arrive) = ((to - Node(i - 1)) / 2, (Node(i + 2) - from) / 2);
        float t2 = t * t, t3 = t2 * t;
        Transform.Position = (2 * t3 - 3 * t2 + 1) * from + (3 * t2 - 2 * t3) * to + (t3 - 2 * t2 + t) * leave + (t3 - t2) * arrive;
        var ahead = 6 * (t2 - t) * (from - to) + (3 * t2 - 4 * t + 1) * leave + (3 * t2 - 2 * t) * arrive;
        Transform.Rotation = Quat.Look(ahead with { Y = 0 });
    }

    private Vec3 Node(int index) => nodes[(index + nodes.Length) % nodes.Length];
}
