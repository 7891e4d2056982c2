namespace Journeys;

/// <summary>
/// One picture that <c>./test show NAME</c> writes to artifacts/NAME.png. Found by itself: make a class, and its name without "Sheet" is the NAME.
/// </summary>
public abstract class Sheet
{
    /// <summary>The scene to start from; empty: an empty one.</summary>
    public virtual string Scene => "";

    /// <summary>Size of the window.</summary>
    public virtual (int Width, int Height) Size => (1280, 720);

    /// <summary>Puts on show what the picture is of, as a routine of a surviving object. The picture is taken in the frame after its end.</summary>
    public abstract IEnumerator Show();
}
