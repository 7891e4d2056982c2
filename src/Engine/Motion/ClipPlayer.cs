namespace Engine;

public enum WrapMode { Once, Loop, PingPong, Hold }

/// <summary>Key poses over time for children found by path, and events that call methods.</summary>
public sealed partial class Clip : Asset
{
    public float Length => throw new NotImplementedException();
    public WrapMode Wrap { get; set; }
    public float FrameRate { get; set; } = 60;
    public static Clip Make(string name, WrapMode wrap = WrapMode.Once) => throw new NotImplementedException();
    /// <summary>Property names as in "localScale.x", "m_IsActive".</summary>
    public void SetCurve(string path, Type component, string property, Curve curve) => throw new NotImplementedException();
    public void AddEvent(float time, string method, object? argument = null) => throw new NotImplementedException();
}

/// <summary>A clip as one player holds it.</summary>
public sealed partial class PlayedClip
{
    public string Name => throw new NotImplementedException();
    public Clip Clip => throw new NotImplementedException();
    public float Length => throw new NotImplementedException();
    public float Speed { get; set; } = 1;
    public WrapMode Wrap { get; set; }
    public float Time { get; set; }
    public float Share { get => throw new NotImplementedException(); set => throw new NotImplementedException(); }
}

/// <summary>Plays named clips.</summary>
public partial class ClipPlayer : Component
{
    public bool PlayOnShow = true;
    public Clip? Default;
    public IReadOnlyList<PlayedClip> Clips => throw new NotImplementedException();
    public PlayedClip? this[string name] => throw new NotImplementedException();
    public void AddClip(Clip clip, string name) => throw new NotImplementedException();
    public bool Play() => throw new NotImplementedException();
    /// <summary>A clip that already plays is not rewound.</summary>
    public bool Play(string name) => throw new NotImplementedException();
    public void Blend(string name, float seconds = 0.3f) => throw new NotImplementedException();
    public void Queue(string name) => throw new NotImplementedException();
    public void Stop(string? name = null) => throw new NotImplementedException();
    public void Rewind(string? name = null) => throw new NotImplementedException();
    public void SampleAt(string name, float time) => throw new NotImplementedException();
    public bool IsPlaying(string? name = null) => throw new NotImplementedException();
}
