namespace Game.Developer;

/// <summary>Ways to find a player's entry in a list, to be compared with each other.</summary>
public static class ListLookups
{
    public static T? FirstByID<T>(this List<T> list, Predicate<T> isWanted) where T : class => list.Find(isWanted);

    /// <summary>By the place that <see cref="TestBackup"/> has noted; none for a stranger.</summary>
    public static T? FirstByIndex<T>(this List<T> list, long playerId) where T : class =>
        TestBackup.Instance.GetIndex(playerId) is var index and >= 0 ? list[index] : null;

    /// <inheritdoc cref="FirstByIndex"/>
    public static T? FirstByIndex2<T>(this List<T> list, long playerId) where T : class => list.FirstByIndex(playerId);
}
