namespace Game.Data;

/// <summary>Where a text is missing, its number stands.</summary>
public static class MissingText
{
    /// <summary>Tells the number, which nobody could tell from a real one on the screen.</summary>
    public static event Action<int>? Asked;

    /// <summary>A server may speak of things that are newer than this program's tables.</summary>
    public static string NewThing => LocalSwitch.GetLocalUIString(UI_MESSAGE.NewThing);
    public static string NewThingHint => LocalSwitch.GetLocalUIString(UI_MESSAGE.NewThingHint);

    public static string Lacking(int id)
    {
        Asked?.Invoke(id);
        return $"{id}";
    }
}
