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
    /// <summary>
    /// Grows whenever an object or component in a loaded scene comes, goes, is switched, moves to another parent or place: as long as it stands,
    /// whoever keeps a list made from the tree may go on using it.
    /// </summary>
    public int TreeVersion;
    /// <summary>None in the headless host.</summary>
    public IPicture? Picture;

    /// <summary>The order of a frame, the same in a window and headless.</summary>
    public void RunFrame()
    {
        throw new NotImplementedException();
    }
}
