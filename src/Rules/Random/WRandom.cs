namespace Rules;

/// <summary>
/// The random stream of one battle player (WELL512). The server draws from the same seeds, so a draw that differs by one
/// bit gives another battle.
/// </summary>
public sealed class WRandom
{
    private readonly uint[] state = new uint[16];
    private readonly Lock drawing = new();
    private uint index;
    private uint seed;

    /// <summary>A stream that cannot be repeated; the battle rules never use it.</summary>
    public WRandom()
    {
        var source = new BRRandom();
        for (var i = 0; i < state.Length; i++) state[i] = (uint)source.Next();
    }

    public WRandom(uint seed) => SRand(seed);

    public uint GetSeed() => seed;

    public void SRand(uint seed)
    {
        this.seed = seed;
        for (var i = 0; i < state.Length; i++)
        {
            var low = RandomNext();
            state[i] = (RandomNext() << 16) | low;
        }
        index = 0;
        this.seed = seed;
    }

    public uint Next()
    {
        var a = state[index];
        var c = state[(index + 13) & 15];
        var b = a ^ c ^ (a << 16) ^ (c << 15);
        c = state[(index + 9) & 15];
        c ^= c >> 11;
        a = state[index] = b ^ c;
        var d = a ^ ((a << 5) & 0xDA442D24);
        index = (index + 15) & 15;
        a = state[index];
        return state[index] = a ^ b ^ d ^ (a << 2) ^ (b << 18) ^ (c << 28);
    }

    /// <summary>From the lower bound up to, but without, the upper one; the remainder of a draw, made also for an empty range.</summary>
    public uint Next(int minValue, int maxValue)
    {
        var drawn = Next();
        var range = unchecked(maxValue - minValue);
        return range == 0 ? (uint)maxValue : unchecked((uint)minValue + drawn % (uint)(range < 0 ? -range : range));
    }

    public uint Next(uint maxValue)
    {
        var drawn = Next();
        return maxValue == 0 ? drawn : drawn % maxValue;
    }

    public uint tsNext()
    {
        lock (drawing) return Next();
    }

    public uint tsNext(int minValue, int maxValue)
    {
        lock (drawing) return Next(minValue, maxValue);
    }

    public uint tsNext(uint maxValue)
    {
        lock (drawing) return Next(maxValue);
    }

    private uint RandomNext() => (seed = unchecked(seed * 214013 + 2531011)) >> 16;
}
