namespace Rules;

/// <summary>What an item would be after an advance or enchant, before the player pays for it.</summary>
public static class vt_PlayerItemCalc
{
    /// <summary>The main value that the item's roll gives on another row.</summary>
    public static int GetBaseOptionValue(vt_PlayerItem targetItem, l_Item afterItem)
    {
        int least = afterItem.BaseOptionValueMin, most = afterItem.BaseOptionValueMax;
        return least >= most ? least : least + (int)(targetItem.BaseStatQuality * (most - least));
    }

    /// <summary>The secondary value likewise, but cut off after the least value was added.</summary>
    public static int GetNormalOption(vt_PlayerItem targetItem, l_Item afterItem)
    {
        int least = afterItem.NormalOptionValueMin, most = afterItem.NormalOptionValueMax;
        return least >= most ? least : (int)(targetItem.NormalOptionQuality * (most - least) + least);
    }

    public static int GetEnchantItem(vt_PlayerItem targetItem, l_Item itemTableInfo, l_Enchant enchantTableInfo) =>
        l_Enchant.CalcEnchantPercent(GetBaseOptionValue(targetItem, itemTableInfo), enchantTableInfo.BaseOptionValuePercent);

    public static int GetEnchantItemOriginal(vt_PlayerItem targetItem, l_Enchant enchantTableInfo) =>
        l_Enchant.CalcEnchantPercent(targetItem.OrigBaseStatValue, enchantTableInfo.BaseOptionValuePercent);

    /// <summary>The main value after one advance, at the enchant level of now.</summary>
    public static int GetAdvanceItem(vt_PlayerItem targetItem)
    {
        var row = targetItem.Item;
        var enchant = l_Enchant.List.First(level => level.Enchant == targetItem.Elv && level.EnchantCategory == row.EnchantCategory);
        return GetEnchantItem(targetItem, NextForm(row), enchant);
    }

    /// <summary>Raises a copy of an item to its last form and highest enchant level.</summary>
    public static void GetMaxItemInfo(vt_PlayerItem targetItem, vt_PlayerItem sourceItem)
    {
        var (last, advances) = LastForm(sourceItem.Item);
        var category = sourceItem.Item.EnchantCategory;
        l_Enchant? highest = null;
        foreach (var row in l_Enchant.List)
            if (row.EnchantCategory == category && row.Enchant >= (highest?.Enchant ?? 0)) highest = row;
        if (highest is not null)
        {
            targetItem.BaseStatValue = GetEnchantItem(targetItem, last, highest);
            targetItem.Elv = highest.Enchant;
        }
        targetItem.ItemId = last.Id;
        targetItem.NormalOptionType = sourceItem.NormalOptionType;
        targetItem.NormalOptionValue = GetNormalOption(targetItem, last);
        if (l_SpecialOption.Find(targetItem.SpecialOption01) is { } option)
            targetItem.SpecialOption01 = l_SpecialOption.List
                .Where(row => row.Category == option.Category && row.Level >= option.Level && row.Level <= option.Level + advances)
                .MaxBy(row => row.Level)!.Id;
        targetItem.calcWeaponAtk();
    }

    private static (l_Item Last, int Advances) LastForm(l_Item row)
    {
        var seen = new HashSet<int> { row.Id };
        for (; row.EvolutionItemId != 0; row = NextForm(row))
            if (!seen.Add(row.EvolutionItemId)) throw new InvalidOperationException($"l_Item {row.Id} evolves in a circle");
        return (row, seen.Count - 1);
    }

    private static l_Item NextForm(l_Item row) =>
        l_Item.Find(row.EvolutionItemId) ?? throw new KeyNotFoundException($"No l_Item row {row.EvolutionItemId}");
}
