namespace Game.Lobby;

/// <summary>
/// Evolving all at once: tells from the bag as it is now what must happen next on a piece's way to the highest rank. Lacking pieces
/// are evolved from lower ones, lacking materials broken from the grade above or mixed from the grade below.
/// </summary>
public static class EvolutionChain
{
    public abstract record Step;
    public sealed record Evolve(vt_PlayerItem Piece, List<long> Others) : Step;
    public sealed record Disassemble(int ItemId) : Step;
    public sealed record Compose(int WantedId) : Step;

    /// <summary>The chain ends, and this text says why.</summary>
    /// <param name="MaterialId">If it is a material that lacks.</param>
    public sealed record Lack(UI_MESSAGE Tip, int? MaterialId = null) : Step;

    public static Step UpRank(vt_PlayerItem piece)
    {
        var missing = GetCount(piece.Rank) - GetAllRank(piece, piece.Rank).Count;
        return missing > 0 ? UpToDown(piece, piece.Rank, missing) : CheckMaterials(piece);
    }

    public static int Owned(int itemId) => vt_PlayerItem.GetItemCount(itemId, Cache.Me.ListPlayerItem);

    /// <summary>The rarer of the two, if both are.</summary>
    public static int? MissingMaterial(l_Evolution row) =>
        Owned(row.MaterialId2) < row.MaterialCount2 ? row.MaterialId2
        : Owned(row.MaterialId1) < row.MaterialCount1 ? row.MaterialId1
        : null;

    /// <summary>A piece of this rank is made of as many of the rank below as the rank says; what lacks there is made first.</summary>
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
        if (ItemGrowth.NextRankOf(piece) is not { } row) return new Lack(UI_MESSAGE.ForgeCannotEvolve);
        if (MissingMaterial(row) is { } missing) return Obtain(missing);
        var others = GetAllRank(piece, piece.Rank).Take(GetCount(piece.Rank));
        return Paying(row.CoinCount, new Evolve(piece, [.. others.Select(other => other.ItemUiid)]));
    }

    private static Step Obtain(int materialId)
    {
        if (MaterialRecipe.BreakingInto(materialId) is { } split && Owned(split.UsedId) >= split.UsedCount)
            return Paying(split.Gold, new Disassemble(split.UsedId));
        if (MaterialRecipe.MixingInto(materialId) is { } mix && Owned(mix.UsedId) >= mix.UsedCount)
            return Paying(mix.Gold, new Compose(materialId));
        return new Lack(UI_MESSAGE.AdvanceMaterialNotEnough, materialId);
    }

    private static Step Paying(int gold, Step step) =>
        UIHelper.IsEnoughGoods(ItemSubCategory.Gold, gold) ? step : new Lack(UI_MESSAGE.AdvanceGoldNotEnough);

    /// <summary>Never what is worn, locked, on a page, or of the best classes.</summary>
    private static List<vt_PlayerItem> GetAllRank(vt_PlayerItem piece, int rank) =>
        EquipHelper.GetSpareOfRank(piece, rank).FindAll(item => item.Quality < (int)ItemQuality.Rank_S);

    /// <summary>How many others an evolution from this rank uses up.</summary>
    private static int GetCount(int rank) => rank < (int)ItemRank.Legend ? rank : 0;
}
