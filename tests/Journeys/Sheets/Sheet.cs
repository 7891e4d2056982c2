namespace Journeys;

/// <summary>
/// One picture that <c>./test show NAME</c> writes to artifacts/NAME.png. Found by itself: make a class, and its name without
/// "Sheet" is the NAME. The <see cref="Walk"/> opens every one without a window and looks it over.
/// </summary>
public abstract class Sheet
{
    /// <summary>The scene to start from; empty: an empty one.</summary>
    public virtual string Scene => "";

    /// <summary>Size of the window.</summary>
    public virtual (int Width, int Height) Size => (1280, 720);

    /// <summary>Each frame lasts a thirtieth of a second, however long the machine takes for it.</summary>
    public virtual bool IsStepped => false;

    /// <summary>The screens, dialogs and tabs that stand in the picture. Each of the game's must stand in some sheet.</summary>
    public virtual Type[] Shows => [];

    /// <summary>False for a long one that has nothing to look over which others do not have.</summary>
    public virtual bool IsWalked => true;

    /// <summary>Parts of the walk's complaints that are right here, as a long line of chat is meant to be cut off.</summary>
    public virtual string[] Meant => [];

    /// <summary>Writes a picture on the way, at the end of a frame: artifacts/NAME.1.png, NAME.2.png and so on.</summary>
    public Action Snap { get; set; } = () => { };

    /// <summary>
    /// Puts on show what the picture is of, as a routine of a surviving object. The picture is taken in the frame after its end.
    /// </summary>
    public abstract IEnumerator Show();
}
