namespace Engine;

/// <summary>The mixer's part of a frame: sounds follow their objects, times move on.</summary>
internal sealed partial class SoundWork
{
    /// <summary>For the window host, before the first frame. Without an output everything keeps its times and states and makes no sound.</summary>
    public void Open(ISoundOutput output) { }

    public void Frame() { }
}
