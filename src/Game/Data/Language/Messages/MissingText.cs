namespace Game.Data;

/// <summary>Where a text is missing, its number stands.</summary>
public static class MissingText
{
    /// <summary>Tells the number, which nobody could tell from a real one on the screen.</summary>
    public static event Action<int>? Asked;

    public static string Lacking(int id)
    {
        Asked?.Invoke(id);
        return $"{id}";
    }
}
