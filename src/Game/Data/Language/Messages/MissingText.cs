namespace Game.Data;

/// <summary>Where a text is missing, its number stands.</summary>
public static class MissingText
{
    /// <summary>Tells the number, which nobody could tell from a real one on the screen.</summary>
    public static event Action<int>? Asked;

    /// <summary>
    /// A server may speak of things that are newer than this program's tables. Old tables lack this text, too: its number would be the
    /// name of everything.
    /// </summary>
    public static string NewThing => IUiMessage.Get((int)UI_MESSAGE.NewThing)?.Text ?? "?";
    public static string NewThingHint => IUiMessage.Get((int)UI_MESSAGE.NewThingHint)?.Text ?? "";

    public static string Lacking(int id)
    {
        Asked?.Invoke(id);
        return $"{id}";
    }
}
