namespace Engine;

/// <summary>A clip as one player holds it.</summary>
public sealed class PlayedClip
{
    internal PlayedClip(Clip clip, string name)
    {
        Clip = clip;
        Name = name;
        Wrap = clip.Wrap;
    }

    public string Name { get; }
    public Clip Clip { get; }
    public float Length => Clip.Length;
    public float Speed { get; set; } = 1;
    public WrapMode Wrap { get; set; }
    /// <summary>Seconds since it began; where the next play begins when set before it.</summary>
    public double Time { get; set; }
    /// <summary>The clip's own events until others are set for this player.</summary>
    public IReadOnlyList<ClipEvent> Events { get => field ?? Clip.Events; set; }

    internal bool HasEnded => Wrap == WrapMode.Once && (Speed < 0 ? Time <= 0 : Time >= Length);
}
