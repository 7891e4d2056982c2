namespace Game.Lobby;

/// <summary>One step up or down the ranks of a material: so many of it, and gold, become so many of another.</summary>
public sealed record MaterialRecipe(int UsedId, int UsedCount, int MadeId, int MadeCount, int Gold)
{
    /// <summary>Whether gear of this kind needs it to evolve: beside its own material that is beeswax, which serves all three.</summary>
    public static bool Serves(l_Item material, ItemMainCategory family) => material.MainCategory == family
        || l_Evolution.List.Exists(row => row.MaterialId2 == material.Id && l_Item.Find(row.MaterialId1)?.MainCategory == family);

    /// <summary>None for the finest of a family.</summary>
    public static MaterialRecipe? Mixing(l_Item material) =>
        material.EvolutionItemId != 0
        && l_Evolution.List.Find(row => row.SubCategory == material.SubCategory && row.Rank == material.Rank) is { MaterialCount1: > 0 } mix
            ? new(material.Id, mix.MaterialCount1, material.EvolutionItemId, 1, mix.CoinCount)
            : null;

    /// <summary>None for the simplest of a family.</summary>
    public static MaterialRecipe? Breaking(l_Item material) => Of(l_Disassemble.List.Find(row => row.ItemId == material.Id));

    /// <summary>How this material is made of the one below it.</summary>
    public static MaterialRecipe? MixingInto(int itemId) =>
        l_Item.List.Find(row => row.EvolutionItemId == itemId) is { } lower ? Mixing(lower) : null;

    /// <summary>How this material is won from the one above it.</summary>
    public static MaterialRecipe? BreakingInto(int itemId) => Of(l_Disassemble.List.Find(row => row.ResultItemId == itemId));

    private static MaterialRecipe? Of(l_Disassemble? row) =>
        row is { ResultItemId: not 0 } ? new(row.ItemId, 1, row.ResultItemId, row.ResultItemCount, row.CoinCount) : null;
}
