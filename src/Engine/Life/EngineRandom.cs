namespace Engine;

/// <summary>Random numbers for effects, interface and movement that no replay needs to repeat.</summary>
public static class EngineRandom
{
    private const int Steps = 1 << 24;

    /// <summary>Whole number from <paramref name="from"/> up to, but without, <paramref name="to"/>.</summary>
    public static int Range(int from, int to) => to <= from ? from : World.Current.Random.Next(from, to);
    /// <summary>Both ends included.</summary>
    public static float Range(float from, float to) => Maths.Lerp(from, to, World.Current.Random.Next(Steps + 1) / (float)Steps);

    /// <summary>A point in the ball of radius 1, each place as likely as any other.</summary>
    public static Vec3 InBall
    {
        get
        {
            Vec3 p;
            do
                p = new(Range(-1f, 1f), Range(-1f, 1f), Range(-1f, 1f));
            while (p.LengthSquared > 1);
            return p;
        }
    }
}
