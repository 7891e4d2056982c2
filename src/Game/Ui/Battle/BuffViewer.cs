namespace Game.Ui;

/// <summary>One icon of a buff or special option beside an HP bar.</summary>
public class BuffViewer : Component
{
    public GameUITexture sprite;
    /// <summary>Blinks before the end; rests at its start.</summary>
    public AlphaTween alphaTween;

    /// <summary>Of what it shows; 0 while it is free.</summary>
    public long instanceID { get; set; }
}
