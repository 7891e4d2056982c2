namespace Engine.Tests;

/// <summary>A sound device that takes samples when the test says so.</summary>
internal sealed class Loudspeaker : ISoundOutput
{
    private Action<Span<float>> fill = null!;

    public bool IsHeard { get; set; } = true;

    public void Begin(Action<Span<float>> take) => fill = take;

    public float[] Take(float seconds)
    {
        var samples = new float[(int)(seconds * SoundWork.Rate) * 2];
        fill(samples);
        return samples;
    }

    public void Dispose() { }
}
