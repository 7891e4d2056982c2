/// <summary>One icon of a buff or special option beside an HP bar.</summary>
public class BuffViewer : Component
{
    /// <summary>Of the buff that it shows.</summary>
    public long instanceID;
    public Sprite sprite;
    /// <summary>Blinks before the end; rests at its start.</summary>
    public AlphaTween alphaTween;
}
