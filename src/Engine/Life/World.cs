namespace Engine;

/// <summary>
/// Everything that lives in one run of the engine: scenes, clock, routines. A host makes one and runs its frames;
/// the static faces (<see cref="Clock"/>, <see cref="Scenes"/>, ...) speak to <see cref="Current"/>.
/// </summary>
internal sealed partial class World
{
    public static World Current { get; set; } = null!;

    public readonly InputWork Input = new();
    public readonly InterfaceWork Interface = new();
    public readonly SoundWork Sound = new();
    /// <summary>None in the headless host.</summary>
    public IPicture? Picture;

    /// <summary>The order of a frame, the same in a window and headless.</summary>
    public void RunFrame()
    {
        throw new NotImplementedException();
    }
}
