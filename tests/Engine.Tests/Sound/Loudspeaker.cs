namespace Engine.Tests;

/// <summary>A sound device that takes samples when the test says so.</summary>
internal sealed class Loudspeaker : ISoundOutput
{
    private Action<float[]> fill = null!;

    public bool Begin(Action<float[]> take)
    {
        fill = take;
        return true;
    }

    public float[] Take(float seconds)
    {
        var samples = new float[(int)(seconds * SoundWork.Rate) * 2];
        fill(samples);
        return samples;
    }

    public void Dispose() { }
}
