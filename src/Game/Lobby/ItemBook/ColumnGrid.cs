namespace Game.Lobby;

/// <summary>The grid of the item book and of the exchange, whose entries may ask for a column.</summary>
public static class ColumnGrid
{
    public const int Columns = 5;

    /// <summary>Whole lines of cells; none where a column that was asked for leaves a gap.</summary>
    /// <param name="columnOf">From 1; anything that is no column takes the next free cell.</param>
    public static List<T?> Arrange<T>(IEnumerable<T> entries, Func<T, int> columnOf) where T : class
    {
        List<T?> cells = [];
        foreach (var entry in entries)
        {
            if (columnOf(entry) is >= 1 and <= Columns and var column) SkipTo(column - 1);
            cells.Add(entry);
        }
        SkipTo(0);
        return cells;

        void SkipTo(int column)
        {
            while (cells.Count % Columns != column) cells.Add(null);
        }
    }
}
