namespace Game.Lobby;

/// <summary>
/// Evolving all at once: tells from the bag as it is now what must happen next on a piece's way to the highest rank. Lacking pieces
/// are evolved from lower ones, lacking materials broken from the grade above or mixed from the grade below.
/// </summary>
public static class EvolutionChain
{
    /// <summary>With fewer of the grade below, nothing is mixed.</summary>
    private const int LeastToMix = 4;

    public abstract record Step;
    public sealed record Evolve(vt_PlayerItem Piece, List<long> Others) : Step;
    public sealed record Disassemble(int ItemId) : Step;
    public sealed record Compose(int WantedId) : Step;

    /// <summary>The chain ends, and this text says why.</summary>
    public sealed record Lack(UI_MESSAGE Tip) : Step;

    public static Step UpRank(vt_PlayerItem piece)
    {
        var missing = GetCount(piece.Rank) - GetAllRank(piece, piece.Rank).Count;
        return missing > 0 ? UpToDown(piece, piece.Rank, missing) : CheckMaterials(piece);
    }

    /// <summary>None for a piece that cannot evolve.</summary>
    public static l_Evolution? RowOf(vt_PlayerItem piece) => piece.Item.EvolutionItemId == 0 ? null
        : l_Evolution.List.Find(row => row.SubCategory == piece.Item.SubCategory && row.Rank == piece.Rank);

    public static int Owned(int itemId) => Cache.Me.ListPlayerItem.Where(item => item.ItemId == itemId).Sum(item => item.Count);

    private static Step UpToDown(vt_PlayerItem piece, int rank, int missing)
    {
        var lower = Math.Max(1, rank - 1);
        var (available, required) = (GetAllRank(piece, lower), missing * GetCount(rank));
        if (available.Count < required)
            return lower == 1 ? new Lack(UI_MESSAGE.AdvanceEquipNotEnough) : UpToDown(piece, lower, required - available.Count);
        var evolvable = available.FindAll(item => item.Item.EvolutionItemId != 0);
        var bases = lower < (int)ItemRank.Rare ? missing : required;
        return evolvable.Count < bases ? new Lack(UI_MESSAGE.AdvanceEquipNotEnough) : CheckMaterials(evolvable[0]);
    }

    private static Step CheckMaterials(vt_PlayerItem piece)
    {
        if (RowOf(piece) is not { } row) return new Lack(UI_MESSAGE.ForgeCannotEvolve);
        if (Owned(row.MaterialId2) < row.MaterialCount2) return Obtain(row.MaterialId2);
        if (Owned(row.MaterialId1) < row.MaterialCount1) return Obtain(row.MaterialId1);
        if (!UIHelper.IsEnoughGoods(ItemSubCategory.Gold, row.CoinCount)) return new Lack(UI_MESSAGE.AdvanceGoldNotEnough);
        return new Evolve(piece, [.. GetAllRank(piece, piece.Rank).Take(GetCount(piece.Rank)).Select(other => other.ItemUiid)]);
    }

    /// <summary>The grades of a material have neighbouring ids.</summary>
    private static Step Obtain(int materialId)
    {
        if (Owned(materialId + 1) > 0 && l_Disassemble.List.Find(row => row.ResultItemId == materialId) is { } recipe)
            return new Disassemble(recipe.ItemId);
        return Owned(materialId - 1) >= LeastToMix && l_Item.List.Exists(row => row.EvolutionItemId == materialId)
            ? new Compose(materialId)
            : new Lack(UI_MESSAGE.AdvanceMaterialNotEnough);
    }

    /// <summary>Never what is worn, locked, on a page, or of the best classes.</summary>
    private static List<vt_PlayerItem> GetAllRank(vt_PlayerItem piece, int rank) =>
        EquipHelper.GetSpareOfRank(piece, rank).FindAll(item => item.Quality < (int)ItemQuality.Rank_S);

    /// <summary>How many others an evolution from this rank uses up.</summary>
    private static int GetCount(int rank) => rank < (int)ItemRank.Legend ? rank : 0;
}
