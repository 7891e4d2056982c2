namespace Engine;

/// <summary>Holds one edge of a widget at a share between the edges of a target, and at an offset from there.</summary>
[Filled]
public sealed class Anchor
{
    /// <summary>A widget, a panel or the interface root; anything else counts as a point.</summary>
    public Transform? Target;
    /// <summary>In place of a target that would have to be named: the whole window, or the object around this one.</summary>
    public bool ToScreen, ToParent;
    /// <summary>0 is the target's left or lower edge, 1 the right or upper one.</summary>
    public float Share;
    public float Offset;

    internal bool IsSet => ToScreen || ToParent || Target;
}
