namespace Game.Net;

/// <summary>The values of weapons, clothes and mounts. A piece keeps its place in its row's ranges through every rank and level.</summary>
public static class Gear
{
    private const int BestRoll = 100;

    public static bool Is(l_Item row) =>
        row.MainCategory is ItemMainCategory.Weapon or ItemMainCategory.Armor or ItemMainCategory.Costume or ItemMainCategory.Vehicle;

    /// <summary>Mounts have only two builds: the lighter one carries women, the other all men.</summary>
    public static bool Fits(int itemId, BodyType body)
    {
        if (l_Item.Find(itemId) is not { } row) return false;
        if (row.MainCategory == ItemMainCategory.Vehicle && body == BodyType.Big) body = BodyType.Normal;
        return row.BodyType == BodyType.None || row.BodyType.HasFlag(body);
    }

    public static void Roll(vt_PlayerItem piece) => Place(piece, EngineRandom.Range(0, BestRoll + 1) / (float)BestRoll);

    /// <param name="share">From 0 for the least values of its row to 1 for the greatest. It decides the class, too.</param>
    public static void Place(vt_PlayerItem piece, float share)
    {
        piece.BaseStatQuality = piece.NormalOptionQuality = share;
        piece.Quality = l_ItemClass.List.FindLast(row => row.ClassPoint <= MathF.Round(share * BestRoll))?.Id ?? (int)ItemQuality.Rank_E;
        piece.NormalOptionValue = vt_PlayerItemCalc.GetNormalOption(piece, piece.Item);
        piece.OrigBaseStatValue = vt_PlayerItemCalc.GetBaseOptionValue(piece, piece.Item);
        SetLevel(piece, piece.Elv);
    }

    public static void SetLevel(vt_PlayerItem piece, int level)
    {
        piece.Elv = level;
        piece.BaseStatValue = LevelRow(piece) is { } row ? vt_PlayerItemCalc.GetEnchantItemOriginal(piece, row) : piece.OrigBaseStatValue;
    }

    /// <summary>What the item's enchant level needs, costs and gives; null for one that has nothing to do with enchanting.</summary>
    public static l_Enchant? LevelRow(vt_PlayerItem item) =>
        l_Enchant.List.Find(row => row.EnchantCategory == item.Item.EnchantCategory && row.Enchant == item.Elv);
}
