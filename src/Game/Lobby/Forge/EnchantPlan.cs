namespace Game.Lobby;

/// <summary>Where a piece would stand after it was fed these materials, and what that costs. The highest level swallows the rest.</summary>
public sealed class EnchantPlan
{
    public EnchantPlan(vt_PlayerItem piece, List<vt_PlayerItem> materials)
    {
        var worth = materials.ConvertAll(material => RowOf(material) ?? new());
        Cost = worth.Sum(row => (long)row.CoinCount);
        Result = piece.CloneItem();
        Result.Exp = piece.Exp + worth.Sum(row => row.MaterialExp);
        while (NextLevelOf(Result) is { } level && Result.Exp >= level.NeedExp)
        {
            Result.Exp -= level.NeedExp;
            Result.Elv++;
            if (RowOf(Result) is { } reached) Result.BaseStatValue = vt_PlayerItemCalc.GetEnchantItemOriginal(piece, reached);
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

    /// <summary>The row that tells what the next level takes; none at the highest.</summary>
    public static l_Enchant? NextLevelOf(vt_PlayerItem piece) =>
        piece.Elv < l_SystemVariable.GetData<int>(SystemVariable.EnchantMaxLevel) && RowOf(piece) is { NeedExp: > 0 } row ? row : null;

    private static l_Enchant? RowOf(vt_PlayerItem item) => l_Enchant.DicTable?.GetValueOrDefault(new(item.Item.EnchantCategory, item.Elv));
}
