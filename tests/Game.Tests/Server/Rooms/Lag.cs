namespace Game.Tests.Server;

/// <summary>One direction of a slow line. As on a real one, nothing overtakes: a late packet holds up those behind it.</summary>
public sealed class Lag(int seed)
{
    private readonly Random random = new(seed);
    private readonly Queue<(double Due, Action Arrive)> underWay = [];
    private double now;

    public float Seconds { get; set; }

    /// <summary>So many seconds more or less.</summary>
    public float Jitter { get; set; }

    public void Carry(Action arrive)
    {
        underWay.Enqueue((now + Seconds + Jitter * (2 * random.NextDouble() - 1), arrive));
        Pass(0);
    }

    public void Pass(float seconds)
    {
        now += seconds;
        while (underWay.TryPeek(out var next) && next.Due <= now) underWay.Dequeue().Arrive();
    }
}
