namespace Game.Lobby;

using static ArenaShowUtil;

/// <summary>The stretches of arena points that a gauge runs through, in the order in which it meets them.</summary>
public sealed record ArenaBands(int[] MinArenaPoints, int[] MaxArenaPoints)
{
    /// <summary>A rank is one band, which ends with the star that promotes; the last rank has band after band of one width.</summary>
    public static (int Min, int Max) Around(int points)
    {
        var rank = GetArenaRank(points);
        var first = PointsOf(rank, 0);
        if (rank < TopRank) return (first, first + (l_ArenaRank.Find(rank)?.PromotionArenaStar ?? 0) + 1);
        var width = Math.Max(1, UIHelper.GetSystemVariable(SystemVariable.Arena8GraphRange));
        var min = points - (points - first) % width;
        return (min, min + width);
    }

    public static ArenaBands Between(int from, int to)
    {
        var (low, high) = (Around(Math.Min(from, to)), Around(Math.Max(from, to)));
        List<(int Min, int Max)> bands = [low];
        while (bands[^1] is var last && last != high)
            bands.Add(Around(GetArenaRank(last.Min) is < TopRank and var rank ? PointsOf(rank + 1, 0) : last.Max));
        if (to < from) bands.Reverse();
        return new([.. bands.Select(band => band.Min)], [.. bands.Select(band => band.Max)]);
    }

    public int RankAt(int step) => GetArenaRank(MinArenaPoints[step]);
}
