namespace Rules;

public readonly record struct EnchantKey(int EnchantCategory, int Enchant);

public sealed partial class l_Enchant
{
    public static Dictionary<EnchantKey, l_Enchant>? DicTable { get; set; }

    /// <summary>A category has one row for each level, whatever its rank.</summary>
    public static void LoadDictionary()
    {
        var built = new Dictionary<EnchantKey, l_Enchant>(List.Count);
        foreach (var row in List)
            if (!built.TryAdd(new EnchantKey(row.EnchantCategory, row.Enchant), row))
                throw new TableException($"l_Enchant: category {row.EnchantCategory} has level {row.Enchant} in two rows");
        DicTable = built;
    }

    /// <summary>A stat at an enchant level. The server counts in single precision too, so the order of the steps matters.</summary>
    public static int CalcEnchantPercent(int BaseStatValue, int BaseOptionValuePercent1) =>
        (int)((float)BaseStatValue * BaseOptionValuePercent1 / 100f);

    public static int GetEnchantId(int mainCategory, int subCategory, int plv, int rank, int enchant) =>
        (mainCategory << 27) | (subCategory << 19) | (plv << 12) | (rank << 7) | enchant;
}
