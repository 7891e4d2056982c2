namespace Engine;

public enum WrapMode { Once, Loop, PingPong, Hold }

/// <summary>Calls a public method of the playing object's components, with at most one value.</summary>
public readonly record struct ClipEvent(float Time, string Method, object? Argument = null);

/// <summary>An animation clip: key poses over time for children found by path, and events that call methods.</summary>
public sealed class Clip : Asset
{
    private readonly List<ClipTrack> tracks = [];
    private readonly List<ClipEvent> events = [];

    /// <summary>As written, or up to the last key of a clip that is built in code.</summary>
    public float Length { get; private set; }
    public WrapMode Wrap { get; set; }
    /// <summary>A speed: 60 is normal, 120 plays twice as fast.</summary>
    public float FrameRate { get; set; } = 60;
    public IReadOnlyList<ClipEvent> Events => events;
    internal IReadOnlyList<ClipTrack> Tracks => tracks;
    internal override unsafe long MemoryUse =>
        tracks.Sum(track => track.Curves.Sum(curve => curve?.Keys.Count ?? 0)) * (long)sizeof(Curve.Key);

    public static Clip Make(string name, WrapMode wrap = WrapMode.Once) => new() { Name = name, Wrap = wrap };
    internal static Clip Make(string name, float length, WrapMode wrap) => new() { Name = name, Wrap = wrap, Length = length };

    /// <summary>
    /// Moves "localPosition.x", "localEuler.x", "localScale.x" and so on, "m_IsActive", "alpha", "colour.r", a blend shape as
    /// "blendShape.NAME", or a public number, switch or colour share ("Tint.a") of a component. An empty path is the playing object itself.
    /// </summary>
    public void SetCurve(string path, Type component, string property, Curve curve)
    {
        var (part, name, index) = ClipTrack.Read(property);
        var track = tracks.Find(t => t.Path == path && t.Part == part && t.Name == name
            && (part != ClipPart.Member || t.Component == component));
        if (track is null) tracks.Add(track = new ClipTrack(path, part, name, component));
        track.Curves[index] = curve;
        Length = Math.Max(Length, curve.Duration);
    }

    public void AddEvent(float time, string method, object? argument = null)
    {
        events.Add(new ClipEvent(time, method, argument));
        events.Sort((a, b) => a.Time.CompareTo(b.Time));
    }

    internal void Add(ClipTrack track) => tracks.Add(track);

    /// <summary>The place in the clip after <paramref name="time"/> seconds of playing.</summary>
    internal static float Place(double time, float length, WrapMode wrap) => length <= 0 ? 0 : wrap switch
    {
        WrapMode.Loop => Maths.Repeat(time, length),
        WrapMode.PingPong => Maths.PingPong(time, length),
        _ => (float)Math.Clamp(time, 0, length),
    };
}
