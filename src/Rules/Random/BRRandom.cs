namespace Rules;

/// <summary>
/// The random source that battles share with the server and with recorded battles (Knuth's subtractive generator). Every
/// draw moves the one sequence on, so nothing that is only seen or heard may draw from <see cref="Random"/>.
/// </summary>
public sealed class BRRandom
{
    private const int MBIG = int.MaxValue;
    private const int MSEED = 161803398;

    // Slightly more than 1 / MBIG; whole-number ranges cut off the product, so no other factor gives the same draws.
    private const double ToFraction = 4.6566128752458e-10;

    // Unseeded sources begin elsewhere each time, also two that are made in the same moment.
    internal static int fresh = Environment.TickCount;

    private static readonly BRRandom Instance = new();

    private readonly int[] SeedArray = new int[56];
    private int m_counter;
    private int inext;
    private int inextp;
    private int m_seed;

    public BRRandom() => Srand();

    public BRRandom(int a_seed) => Srand(a_seed);

    public static BRRandom Random => Instance;

    /// <summary>How many samples were drawn since the last seeding.</summary>
    public int Counter => m_counter;

    public int Seed => m_seed;

    public float value => (float)Sample();

    /// <summary>Starts the sequence of a seed and returns the seed before it.</summary>
    public int Srand(int in_seed)
    {
        var before = m_seed;
        m_seed = in_seed;
        FillState();
        return before;
    }

    public int Srand() => Srand(unchecked(fresh += 0x61C88647));

    public int Next() => InternalSample();

    public int Next(int maxValue)
    {
        ArgumentOutOfRangeException.ThrowIfNegative(maxValue);
        return (int)(Sample() * maxValue);
    }

    /// <summary>From the lower bound up to, but without, the upper one.</summary>
    public int Next(int minValue, int maxValue)
    {
        ArgumentOutOfRangeException.ThrowIfGreaterThan(minValue, maxValue);
        var range = (long)maxValue - minValue;
        return range <= MBIG
            ? (int)(Sample() * range) + minValue
            : unchecked((int)((long)(SampleForLargeRange() * range) + minValue));
    }

    public int Range(int in_min, int in_max) => Next(in_min, in_max);

    public float Range(float in_min, float in_max) => Rangef(in_min, in_max);

    /// <summary>Both bounds included.</summary>
    public float Rangef(float in_min, float in_max)
    {
        ArgumentOutOfRangeException.ThrowIfGreaterThan(in_min, in_max, "minValue");
        return (float)(Sample() * (in_max - in_min)) + in_min;
    }

    public double NextDouble() => Sample();

    public void NextBytes(byte[] buffer)
    {
        ArgumentNullException.ThrowIfNull(buffer);
        for (var i = 0; i < buffer.Length; i++) buffer[i] = unchecked((byte)InternalSample());
    }

    private void FillState()
    {
        unchecked
        {
            var previous = MSEED - (m_seed == int.MinValue ? MBIG : Math.Abs(m_seed));
            SeedArray[55] = previous;
            var next = 1;
            for (var i = 1; i < 55; i++)
            {
                var place = 21 * i % 55;
                SeedArray[place] = next;
                next = Wrap(previous - next);
                previous = SeedArray[place];
            }
            for (var pass = 0; pass < 4; pass++)
                for (var i = 1; i < 56; i++)
                    SeedArray[i] = Wrap(SeedArray[i] - SeedArray[1 + (i + 30) % 55]);
        }
        inext = 0;
        inextp = 21;
        m_counter = 0;
    }

    private static int Wrap(int number) => number < 0 ? number + MBIG : number;

    private int InternalSample()
    {
        m_counter++;
        if (++inext == 56) inext = 1;
        if (++inextp == 56) inextp = 1;
        var sample = unchecked(SeedArray[inext] - SeedArray[inextp]);
        return SeedArray[inext] = sample == MBIG ? MBIG - 1 : Wrap(sample);
    }

    private double Sample() => InternalSample() * ToFraction;

    private double SampleForLargeRange()
    {
        var sample = InternalSample();
        if (InternalSample() % 2 == 0) sample = -sample;
        return (sample + (double)(MBIG - 1)) / (2 * (double)(MBIG - 1) + 1);
    }
}
