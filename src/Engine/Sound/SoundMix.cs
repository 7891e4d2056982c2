namespace Engine;

/// <summary>Adds up all that is heard, on the thread of the sound device.</summary>
internal sealed class SoundMix
{
    private const int MostVoices = 48;
    private const float Loudest = 0.95f;

    private readonly List<Voice> voices = new(MostVoices);
    /// <summary>The device's thread waits for nobody: who holds a lock on a busy computer may himself be waiting for his turn.</summary>
    private readonly ConcurrentQueue<Voice> coming = new();
    private readonly Room hall = new();
    private float[] left = [], right = [], room = [];
    private float held = 1;

    public volatile bool IsSuspended;
    public float Held => held;

    public void Add(Voice voice) => coming.Enqueue(voice);

    /// <param name="buffer">Left and right in turn.</param>
    public void Fill(Span<float> buffer)
    {
        int count = buffer.Length / 2;
        buffer.Clear();
        if (IsSuspended) return;
        while (coming.TryDequeue(out var voice))
        {
            // So many at once are no longer told apart: the oldest goes, but not the music.
            if (voices.Count == MostVoices) voices.RemoveAt(Math.Max(0, voices.FindIndex(static v => !v.IsEndless)));
            voices.Add(voice);
        }
        if (left.Length < count) (left, right, room) = (new float[count], new float[count], new float[count]);
        Span<float> l = left.AsSpan(0, count), r = right.AsSpan(0, count), echo = room.AsSpan(0, count);
        l.Clear();
        r.Clear();
        echo.Clear();
        for (int i = voices.Count - 1; i >= 0; i--)
            if (!voices[i].Mix(l, r, echo)) voices.RemoveAt(i);
        for (int i = 0; i < count; i++)
        {
            var (hallLeft, hallRight) = hall.Next(echo[i]);
            float a = l[i] + hallLeft, b = r[i] + hallRight;
            // Holds back what is too loud at once, and lets go slowly.
            held = Math.Min(held + (1 - held) * 0.00005f, Loudest / Math.Max(Loudest, Math.Max(MathF.Abs(a), MathF.Abs(b))));
            (buffer[i * 2], buffer[i * 2 + 1]) = (a * held, b * held);
        }
    }
}
