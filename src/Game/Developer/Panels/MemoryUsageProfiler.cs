namespace Game.Developer;

/// <summary>Which loaded content takes how much memory.</summary>
public static class MemoryUsageProfiler
{
    /// <summary>One look at all content of a kind.</summary>
    /// <param name="Largest">By name, the largest first; in bytes.</param>
    /// <param name="NewNames">Those that the look before did not find; none at the first look.</param>
    public sealed record UsageInfo(long Size, int Count, List<(string Name, long Size)> Largest, HashSet<string> NewNames);

    public static UsageInfo Profile<T>(UsageInfo? before) where T : Asset
    {
        var loaded = Assets.Loaded<T>().ConvertAll(one => (one.Asset.Name, one.Bytes));
        var known = (before?.Largest ?? loaded).Select(one => one.Item1).ToHashSet();
        var news = loaded.Select(one => one.Name).Where(name => !known.Contains(name));
        return new(loaded.Sum(one => one.Bytes), loaded.Count, loaded, [.. news]);
    }
}
