namespace Engine;

/// <summary>What is heard of one instance. The main thread writes the wishes, the sound thread reads them while it mixes.</summary>
internal abstract class Voice(int parts)
{
    /// <summary>Loudness at which a difference is no longer heard.</summary>
    private const float Still = 1e-4f;

    public volatile float Left, Right, Pitch = 1, Wanted;
    public volatile bool IsPaused;
    /// <summary>Seconds in which it fades away, once it is to stop.</summary>
    public volatile float FadeOut = -1;
    public readonly float[] PartGains = new float[parts];

    private float left, right, fade = 1;
    private bool hasBegun;

    /// <summary>Sounds until it is stopped.</summary>
    public abstract bool IsEndless { get; }

    /// <summary>Adds its next samples; false when nothing will follow.</summary>
    /// <param name="room">What the room is to echo.</param>
    public bool Mix(Span<float> toLeft, Span<float> toRight, Span<float> room)
    {
        // A pause fades too, in a hundredth of a second.
        if (IsPaused && (!hasBegun || left + right < Still)) return FadeOut < 0;
        var (wantedLeft, wantedRight, pace) = IsPaused ? (0, 0, 0.02f) : (Left, Right, 0.001f);
        if (!hasBegun) (left, right, hasBegun) = (Left, Right, true);
        float fadeStep = FadeOut < 0 ? 0 : 1 / Math.Max(1, FadeOut * SoundWork.Rate);
        bool goesOn = Begin(toLeft.Length);
        for (int i = 0; i < toLeft.Length; i++)
        {
            left += (wantedLeft - left) * pace;
            right += (wantedRight - right) * pace;
            fade = Math.Max(0, fade - fadeStep);
            var (l, r, echo) = Next();
            toLeft[i] += l * left * fade;
            toRight[i] += r * right * fade;
            room[i] += echo * (left + right) / 2 * fade;
        }
        return goesOn && fade > Still;
    }

    /// <summary>Before a run of samples; false when the last one has been given.</summary>
    protected abstract bool Begin(int samples);
    protected abstract (float Left, float Right, float Room) Next();
}

/// <summary>One rendered sound, once or round and round.</summary>
internal sealed class SampleVoice(short[] samples, bool loops, float room) : Voice(0)
{
    private double at;
    private float step;

    public override bool IsEndless => loops;

    protected override bool Begin(int count)
    {
        step = Pitch;
        return loops || at < samples.Length;
    }

    protected override (float Left, float Right, float Room) Next()
    {
        if (at >= samples.Length)
        {
            if (!loops) return default;
            at -= samples.Length;
        }
        int whole = (int)at;
        float next = whole + 1 < samples.Length ? samples[whole + 1] : loops ? samples[0] : 0;
        float s = (samples[whole] + (next - samples[whole]) * (float)(at - whole)) / short.MaxValue;
        at += step;
        return (s, s, s * room);
    }
}
