namespace Game.Lobby;

/// <summary>What a player who has come back gets on one day.</summary>
/// <param name="IsUpdate">The count is not the table's own.</param>
public sealed record OldPlayerItem(int Count, string AssetName, bool IsUpdate = false)
{
    /// <summary>From each of these counts on, the heap of gold bars is one size larger.</summary>
    private static readonly int[] Heaps = [500, 1000, 2000, 2500, 5000];

    public string Picture => IsUpdate ? $"shop_icon_goldbar{1 + Heaps.Count(least => Count >= least):00}" : AssetName;

    /// <summary>Reads lines of values below a line of column names. Lines without a count are left out.</summary>
    public static List<OldPlayerItem> Parse(string table)
    {
        var lines = table.Split(['\r', '\n'], StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries)
            .Select(line => line.Split(',', StringSplitOptions.TrimEntries)).ToList();
        List<OldPlayerItem> days = [];
        foreach (var values in lines.Skip(1))
        {
            if (int.TryParse(Value(nameof(Count)), out var count)) days.Add(new(count, Value(nameof(AssetName))));

            string Value(string column) => values.ElementAtOrDefault(Array.IndexOf(lines[0], column)) ?? "";
        }
        return days;
    }

    /// <summary>The days that add up to exactly this total: the one that passes it is shortened, or else the last one raised.</summary>
    public static List<OldPlayerItem> CutTo(List<OldPlayerItem> table, int total)
    {
        List<OldPlayerItem> days = [];
        var left = Math.Max(0, total);
        foreach (var day in table)
        {
            var isLast = day.Count >= left || days.Count == table.Count - 1;
            days.Add(isLast && day.Count != left ? day with { Count = left, IsUpdate = true } : day);
            if (isLast) break;
            left -= day.Count;
        }
        return days;
    }
}
