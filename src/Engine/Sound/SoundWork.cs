namespace Engine;

/// <summary>The mixer's part of a frame: sounds follow their objects, times move on.</summary>
internal sealed partial class SoundWork
{
    public void Frame() { }
}
