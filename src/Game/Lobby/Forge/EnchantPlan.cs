namespace Game.Lobby;

using static ItemGrowth;

/// <summary>Where a piece would stand after it was fed these materials, and what that costs. The highest level swallows the rest.</summary>
public sealed class EnchantPlan
{
    public EnchantPlan(vt_PlayerItem piece, List<vt_PlayerItem> materials)
    {
        var worth = materials.ConvertAll(material => LevelOf(material) ?? new());
        Cost = worth.Sum(row => (long)row.CoinCount);
        Result = piece.CloneItem();
        Result.Exp = piece.Exp + worth.Sum(row => row.MaterialExp);
        while (NextLevelOf(Result) is { } level && Result.Exp >= level.NeedExp)
        {
            Result.Exp -= level.NeedExp;
            Result.Elv++;
            if (LevelOf(Result) is { } reached) Result.BaseStatValue = vt_PlayerItemCalc.GetEnchantItemOriginal(piece, reached);
        }
    }

    /// <summary>A copy of the piece.</summary>
    public vt_PlayerItem Result { get; }

    /// <summary>In gold.</summary>
    public long Cost { get; }

    /// <summary>More materials would be wasted.</summary>
    public bool IsAtTop => NextLevelOf(Result) is null;

    /// <summary>The level, and behind the point the way to the next.</summary>
    public float Progress => Result.Elv + (NextLevelOf(Result) is { } level ? (float)Result.Exp / level.NeedExp : 0);
}
