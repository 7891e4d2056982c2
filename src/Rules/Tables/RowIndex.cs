namespace Rules;

/// <summary>Finds the rows of a table by their key.</summary>
internal static class RowIndex<TRow> where TRow : class
{
    private static List<TRow>? indexed;
    private static int count;
    private static Dictionary<int, TRow> rows = [];

    /// <summary>The first row with the key, or null, also before the table is loaded. Follows a list that was replaced or grew.</summary>
    public static TRow? Find(List<TRow>? list, int key, Func<TRow, int> keyOf)
    {
        if (list is null) return null;
        if (list != indexed || list.Count != count)
        {
            rows = new Dictionary<int, TRow>(list.Count);
            foreach (var row in list) rows.TryAdd(keyOf(row), row);
            (indexed, count) = (list, list.Count);
        }
        return rows.GetValueOrDefault(key);
    }

    /// <summary>A dictionary over all rows, or null when there are none. No key may stand in two rows.</summary>
    public static Dictionary<int, TRow>? Build(List<TRow>? list, Func<TRow, int> keyOf)
    {
        if (list is not { Count: > 0 }) return null;
        var built = new Dictionary<int, TRow>(list.Count);
        foreach (var row in list)
            if (!built.TryAdd(keyOf(row), row)) throw new TableException($"{typeof(TRow).Name}: {keyOf(row)} stands in two rows");
        return built;
    }
}
