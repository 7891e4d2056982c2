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
