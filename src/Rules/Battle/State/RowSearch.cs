namespace Rules;

/// <summary>Looks rows up by a key that the test gets handed, so that a battle's thousands of look-ups leave no garbage.</summary>
public static class RowSearch
{
    public static T? First<T, TKey>(this List<T>? rows, TKey key, Func<T, TKey, bool> isWanted) where T : class
    {
        if (rows is null) return null;
        foreach (var row in rows)
            if (isWanted(row, key)) return row;
        return null;
    }

    public static T? Last<T, TKey>(this List<T>? rows, TKey key, Func<T, TKey, bool> isWanted) where T : class
    {
        for (var i = (rows?.Count ?? 0) - 1; i >= 0; i--)
            if (isWanted(rows![i], key)) return rows[i];
        return null;
    }
}
