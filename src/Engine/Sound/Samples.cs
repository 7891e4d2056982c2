namespace Engine;

/// <summary>
/// A sound in the making. It stands outside the collector's memory, which would stay large for a whole fight when some hundred sounds
/// have been made.
/// </summary>
internal sealed unsafe class Samples(int length) : IDisposable
{
    private readonly float* first = (float*)NativeMemory.AllocZeroed((nuint)length + 1, sizeof(float));

    public Span<float> All => new(first, length);

    public void Dispose() => NativeMemory.Free(first);

    /// <summary>The loudest just below full scale.</summary>
    public Samples Level()
    {
        float most = 1e-6f;
        foreach (float s in All) most = Math.Max(most, MathF.Abs(s));
        foreach (ref float s in All) s *= 0.9f / most;
        return this;
    }

    /// <summary>
    /// As loud as every other note: by its loudest tenth of a second, for the peaks of strings and drums are much higher than those of
    /// a flute, and change from key to key.
    /// </summary>
    public Samples Even(int rate)
    {
        const float Loud = 0.15f;
        int window = Math.Min(rate / 10, length);
        double now = 0, most = 1e-9;
        float peak = 1e-6f;
        for (int i = 0; i < length; i++)
        {
            now += All[i] * All[i];
            if (i >= window) now -= All[i - window] * All[i - window];
            most = Math.Max(most, now);
            peak = Math.Max(peak, MathF.Abs(All[i]));
        }
        float gain = Math.Min(Loud / (float)Math.Sqrt(most / window), 0.95f / peak);
        foreach (ref float s in All) s *= gain;
        return this;
    }

    /// <summary>As they are kept: half the size, and no ear tells the difference.</summary>
    public short[] Finish()
    {
        using (this)
        {
            var all = All;
            var kept = new short[all.Length];
            for (int i = 0; i < kept.Length; i++) kept[i] = (short)(all[i] * short.MaxValue);
            return kept;
        }
    }
}
