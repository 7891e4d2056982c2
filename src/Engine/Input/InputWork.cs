namespace Engine;

/// <summary>Turns the events of window and keys into the state that <see cref="Input"/> shows.</summary>
internal sealed partial class InputWork
{
    /// <summary>Step 1 of the frame, before the interface hears of it.</summary>
    public void Take(InputEvents events) { }
}
