namespace Game.Tutorial;

/// <summary>Something that a <see cref="TutorialMask"/> lifts out of the dark.</summary>
[Filled]
public sealed class MaskObject
{
    public SceneObject Obj = null!;
    /// <summary>The object is a list, which is lifted whole; or only its row at this place among those that exist.</summary>
    public bool IsScrollPanel, IsScrollItem;
    public int ScrollItemIndex;
    /// <summary>A press on it ends the mask; with a name, on the button of that name in it.</summary>
    public bool IsButtonBlock;
    public string ButtonName = "";
}

[Filled]
public sealed class MaskObjectList
{
    public List<MaskObject> objs = [];
    /// <summary>A touch anywhere ends the mask.</summary>
    public bool TouchNext;
}
