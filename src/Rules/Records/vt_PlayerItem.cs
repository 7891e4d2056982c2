namespace Rules;

public sealed partial class vt_PlayerItem
{
    private float _weaponDPS;

    /// <summary>
    /// What a newer server knows and these tables do not: of no kind, so no list asks for it. In the tables 0 stands for no item.
    /// </summary>
    private static readonly l_Item Unknown =
        new() { Id = -1, MainCateName = "", SubCateName = "", AssetName = "New_Thing", BattlePrefab = "", ChooseItemID = "" };

    /// <summary>The item's table row.</summary>
    public l_Item Item => l_Item.Find(ItemId) ?? Unknown;

    /// <summary>Whether a character can wear, carry or ride it.</summary>
    public bool IsEquipment =>
        Item.MainCategory is ItemMainCategory.Weapon or ItemMainCategory.Armor or ItemMainCategory.Costume or ItemMainCategory.Vehicle;

    /// <summary>Damage per second once it was calculated; the main value of everything else.</summary>
    public float WEAPON_DPS => _weaponDPS != 0 ? _weaponDPS : BaseStatValue;

    /// <summary>An item to show or to give away, with its main value drawn. Item 0 is no item.</summary>
    public static vt_PlayerItem? CreateItem(long playerId, int itemId, int count, bool isFirst) =>
        CreateItem(playerId, itemId, count, new BRRandom(), isFirst);

    public static vt_PlayerItem? CreateItem(long playerId, int itemId, int count, BRRandom random, bool isFirst)
    {
        if (Create(playerId, itemId, count) is not { } item) return null;
        // The highest value is never drawn.
        item.BaseStatValue = random.Next(item.Item.BaseOptionValueMin, item.Item.BaseOptionValueMax);
        item.IsNew = !isFirst;
        return item;
    }

    /// <summary>An item of the first lessons: nothing in it is left to chance.</summary>
    public static vt_PlayerItem? CreateTutorialItem(long playerId, int itemId, int count)
    {
        if (Create(playerId, itemId, count) is not { } item) return null;
        var row = item.Item;
        item.BaseStatValue = row.BaseOptionValueMin;
        item.NormalOptionType = row.NormalOptionType;
        item.NormalOptionValue = row.NormalOptionValueMin;
        item.SpecialOption01 = row.SpecialOption1;
        item.SpecialOption02 = row.SpecialOption2;
        item.IsNew = true;
        item.Quality = 1;
        return item;
    }

    private static vt_PlayerItem? Create(long playerId, int itemId, int count)
    {
        if (itemId == 0) return null;
        var row = l_Item.Find(itemId) ?? throw new Orin2Exception { ErrorCode = ContentsErrorCode.ItemDoesNotExist };
        return new()
        {
            PlayerId = playerId,
            ItemId = row.Id,
            Rank = row.Rank,
            Count = count,
            Elv = 1,
            CreateDt = Clock.Local,
            BaseStatType = row.BaseOptionType,
        };
    }

    /// <summary>A copy for previews. It has no owner, no count and no second special option.</summary>
    public vt_PlayerItem CloneItem() => new()
    {
        ItemUiid = ItemUiid,
        ItemId = ItemId,
        Rank = Rank,
        Elv = Elv,
        Quality = Quality,
        IsLocked = IsLocked,
        BaseStatType = BaseStatType,
        BaseStatValue = BaseStatValue,
        BaseStatQuality = BaseStatQuality,
        NormalOptionType = NormalOptionType,
        NormalOptionValue = NormalOptionValue,
        NormalOptionQuality = NormalOptionQuality,
        SpecialOption01 = SpecialOption01,
    };

    /// <summary>Turns the item into its next form. Its rolls keep their place in the new ranges; broken tables change nothing.</summary>
    public void evolute()
    {
        var next = l_Item.Find(Item.EvolutionItemId) ?? throw new KeyNotFoundException($"No l_Item row {Item.EvolutionItemId}");
        var baseValue = vt_PlayerItemCalc.GetBaseOptionValue(this, next);
        var normalValue = vt_PlayerItemCalc.GetNormalOption(this, next);
        var first = NextLevel(SpecialOption01);
        var second = NextLevel(SpecialOption02);

        ItemId = next.Id;
        Rank = next.Rank;
        BaseStatType = next.BaseOptionType;
        BaseStatValue = baseValue;
        SpecialOption01 = first;
        SpecialOption02 = second;
        if (NormalOptionType == StatOption.None) return;
        NormalOptionType = next.NormalOptionType;
        NormalOptionValue = normalValue;
    }

    /// <summary>
    /// What its row has and it never had: evolving only carries options on, so a piece that began without one would stay so.
    /// </summary>
    public void TakeMissingOptions()
    {
        if (SpecialOption01 == 0) SpecialOption01 = Item.SpecialOption1;
        if (NormalOptionType != StatOption.None) return;
        NormalOptionType = Item.NormalOptionType;
        NormalOptionValue = vt_PlayerItemCalc.GetNormalOption(this, Item);
    }

    private static int NextLevel(int specialOption)
    {
        if (specialOption == 0) return 0;
        var current = l_SpecialOption.List.Single(row => row.Id == specialOption);
        return l_SpecialOption.List.SingleOrDefault(row => row.Category == current.Category && row.Level == current.Level + 1)?.Id
            ?? specialOption;
    }

    /// <summary>The damage of one magazine over the time until the next one.</summary>
    public void calcWeaponAtk()
    {
        _weaponDPS = 0;
        if (Item.MainCategory != ItemMainCategory.Weapon) return;
        var weapon = l_Weapon.Find(ItemId) ?? throw new KeyNotFoundException($"No l_Weapon row {ItemId}");
        var cycle = (float)(weapon.ReloadTime + weapon.PullingTime + weapon.RapidTime * (weapon.MaxMAG - 1)) / 1000;
        _weaponDPS = BaseStatValue * weapon.MaxMAG / cycle;
    }

    /// <summary>The owned items that are worn, in the order of the equipment's parts.</summary>
    public static List<vt_PlayerItem> GetEquippedItemList(vt_PlayerCostume? costume, List<vt_PlayerItem> inventory) =>
        (costume?.Parts ?? []).Select(uiid => inventory.Find(item => item.ItemUiid == uiid)).OfType<vt_PlayerItem>().ToList();

    /// <summary>The items that belong on an inventory tab.</summary>
    public static List<vt_PlayerItem> InvenFilter(List<vt_PlayerItem> items, int mainTabIdx, int subTabIdx)
    {
        var filters = l_InvenFilter.List.FindAll(row =>
            row.FilterType == "Inven" && row.FilterValue == 1 && row.Maintab == mainTabIdx && row.Subtab == subTabIdx);
        return items.FindAll(item => l_Item.Find(item.ItemId) is { } row && filters.Exists(filter =>
            filter.Maincategory == row.MainCategory
            && (filter.Subcategory == ItemSubCategory.None || filter.Subcategory == row.SubCategory)));
    }

    /// <summary>How many of an item are owned, over all its stacks.</summary>
    public static int GetItemCount(int itemID, List<vt_PlayerItem> items) =>
        items.Where(item => item.ItemId == itemID).Sum(item => item.Count);

    /// <summary>At most two: the first option, then the second.</summary>
    public List<l_SpecialOption> getSpecialOptions() =>
        new[] { l_SpecialOption.Find(SpecialOption01), l_SpecialOption.Find(SpecialOption02) }.OfType<l_SpecialOption>().ToList();
}
