namespace Game.Tests;

/// <summary>What tables answer beyond their rows.</summary>
public class TableRuleTests
{
    [Fact]
    public void WeaponsAndMountsBecomeItemsOnce()
    {
        l_Item.List = [new l_Item { Id = 1, MainCategory = ItemMainCategory.Money }];
        l_Vehicle.List =
        [
            new l_Vehicle { Id = 500, MainCategory = ItemMainCategory.Vehicle, CoolTime = 9, RewardGroup = 9, MainCateName = "x" },
        ];
        l_Weapon.List =
        [
            new l_Weapon { Id = 5001, MainCategory = ItemMainCategory.Weapon, Rank = 3, AssetName = "Bow", SpecialOption = [7, 8] },
        ];
        l_Item.IntegrateData();
        l_Item.IntegrateData();
        l_Item.LoadDictionary();

        Assert.Equal([1, 500, 5001], l_Item.List.Select(item => item.Id));
        var (mount, bow) = (l_Item.find(500), l_Item.find(5001));
        Assert.Equal((0, 0, ""), (mount.CoolTime, mount.RewardGroup, mount.MainCateName));
        Assert.Equal((3, "Bow", 8, ""), (bow.Rank, bow.AssetName, bow.SpecialOption2, bow.ChooseItemID));
        bow.SpecialOption1 = 70;
        Assert.Equal(70, l_Weapon.List[0].SpecialOption1);
        Assert.Null(l_Item.tryFind(2));
        Assert.Equal(ContentsErrorCode.ItemDoesNotExist, Assert.Throws<Orin2Exception>(() => l_Item.find(2)).ErrorCode);
    }

    [Theory]
    [InlineData(ItemMainCategory.Money, ItemSubCategory.Gold, EquipSlotType.Weapon)]
    [InlineData(ItemMainCategory.Armor, ItemSubCategory.Vambrace, EquipSlotType.Arms)]
    [InlineData(ItemMainCategory.Armor, ItemSubCategory.Face, EquipSlotType.None)]
    [InlineData(ItemMainCategory.Costume, ItemSubCategory.Hair, EquipSlotType.CostumeHelmet)]
    [InlineData(ItemMainCategory.Costume, ItemSubCategory.Vambrace, EquipSlotType.None)]
    [InlineData(ItemMainCategory.Costume, ItemSubCategory.Accessory, EquipSlotType.Accessory)]
    [InlineData(ItemMainCategory.Etc, ItemSubCategory.Buff, EquipSlotType.ActionItem1)]
    [InlineData(ItemMainCategory.ItemFrame, ItemSubCategory.None, EquipSlotType.None)]
    public void ItemsHaveTheirSlot(ItemMainCategory main, ItemSubCategory sub, EquipSlotType slot)
    {
        Assert.Equal(slot, l_Item.GetEquipSlotType(new l_Item { MainCategory = main, SubCategory = sub }));
        Assert.Equal(EquipSlotType.None, l_Item.GetEquipSlotType(null));
    }

    [Fact]
    public void BuildWithoutEquipmentHasItsLook()
    {
        l_Item.List =
        [
            new() { Id = 1001, MainCategory = ItemMainCategory.Weapon },
            new() { Id = 2001, MainCategory = ItemMainCategory.Armor, SubCategory = ItemSubCategory.Helmet },
        ];
        l_Equip.List =
        [
            new() { BodyType = BodyType.All, ItemId = 3001 }, new() { BodyType = BodyType.Normal, ItemId = 1001 },
            new() { BodyType = BodyType.Normal, ItemId = 2001 },
        ];
        Assert.Equal((1001, 2001, 0), (Look(EquipSlotType.Weapon), Look(EquipSlotType.Helmet), Look(EquipSlotType.Boots)));

        static int Look(EquipSlotType slot) => l_Equip.GetBaseLookItemId(BodyType.Normal, slot);
    }

    [Fact]
    public void GroupsJoinTheirRowsAcrossTheTable()
    {
        l_Item.DicTable =
            new() { [2] = new() { MainCategory = ItemMainCategory.Money }, [30] = new() { MainCategory = ItemMainCategory.Armor } };
        l_ItemGroup.List = [Row(1, 7, 0, 2), Row(2, 7, 1, 30), Row(3, 7, 0, 99)];
        l_ItemGroup.LoadDictionary();
        Assert.Equal([1, 3], l_ItemGroup.DicTable![new(7, 0)].Select(row => row.Id));
        Assert.Equal((true, false, false),
            (l_ItemGroup.IsMoneyTypeBox(new(7, 0)), l_ItemGroup.IsMoneyTypeBox(new(7, 1)), l_ItemGroup.IsMoneyTypeBox(new(0, 7))));
        l_ItemGroup.TryCache();
        Assert.Equal((3, 0), (l_ItemGroup.GetGroup(7).Count, l_ItemGroup.GetGroup(8).Count));

        static l_ItemGroup Row(int id, int group, int arena, int item) =>
            new() { Id = id, RewardGroup = group, Arena = arena, ItemID = item };
    }

    [Theory]
    [InlineData(1234, 150, 1851), InlineData(999, 33, 329), InlineData(-150, 1, -1), InlineData((1 << 24) + 1, 100, 1 << 24)]
    public void EnchantCountsInSinglePrecision(int stat, int percent, int enchanted) =>
        Assert.Equal(enchanted, l_Enchant.CalcEnchantPercent(stat, percent));

    [Fact]
    public void DoubledEnchantLevelIsNamedAndKeepsTheOldRows()
    {
        l_Enchant.List = [new() { EnchantCategory = 1, Enchant = 2 }];
        l_Enchant.LoadDictionary();
        l_Enchant.List = [new() { EnchantCategory = 1, Enchant = 2, Rank = 1 }, new() { EnchantCategory = 1, Enchant = 2, Rank = 2 }];
        Assert.Equal("l_Enchant: category 1 has level 2 in two rows", Assert.Throws<TableException>(l_Enchant.LoadDictionary).Message);
        Assert.Equal(0, l_Enchant.DicTable![new(1, 2)].Rank);
        Assert.Equal((200, int.MinValue), (l_Enchant.GetEnchantId(0, 0, 0, 1, 200), l_Enchant.GetEnchantId(16, 0, 0, 0, 0)));
    }

    [Fact]
    public void SettingsAreConvertedOnceAndKeptOverAReload()
    {
        l_SystemVariable.List =
        [
            Setting(1, "A", "int", "5"), Setting(1, "A", "int", "6"),
            Setting(2, "B", "System.String", "x"), Setting(3, "C", "System.IO.File", "x"),
        ];
        Assert.Equal((5, 5, "x"),
            (l_SystemVariable.GetData<int>("A"), l_SystemVariable.GetData<int>((SystemVariable)1), l_SystemVariable.GetData<string>("B")));
        l_SystemVariable.List[0].Data = "7";
        Assert.Equal((5, 9, 9), (l_SystemVariable.GetData<int>("A"), l_SystemVariable.GetData("a", 9), l_SystemVariable.GetData("C", 9)));
        Assert.Throws<InvalidOperationException>(() => l_SystemVariable.GetData<int>("none"));
        l_SystemVariable.List.RemoveAt(3);
        l_SystemVariable.TryCache(true);
        Assert.Equal(7, l_SystemVariable.GetData<int>("A"));
    }

    [Theory]
    [InlineData(3, "1 2 3 9")]
    [InlineData(5, "1 2 3 9 4")]
    [InlineData(50, "1 2 3 9 4")]
    public void DailyTasksComeFromEachCategoryThenFromAny(int wanted, string ids)
    {
        l_SystemVariable.List = [Setting((int)SystemVariable.DailyAchievementCount, "DailyAchievementCount", "int", $"{wanted}")];
        l_SystemVariable.TryCache(true);
        l_Achievement.List =
        [
            Task(4, 0), Task(3, 3), Task(1, 1), Task(2, 2),
            new() { Id = 9, Type = AchievementType.Daily, Code = AchievementCode.ClearDailyMission },
            new() { Id = 10 },
        ];
        Assert.Equal(ids, string.Join(' ', l_Achievement.GetRandomDailyAchievement().Select(row => row.Id)));

        static l_Achievement Task(int id, int category) => new() { Id = id, Type = AchievementType.Daily, Category = category };
    }

    [Fact]
    public void LevelsEndAtTheHighest()
    {
        l_Character.List = [new() { Level = 50 }, new() { Level = 3, NeedExp = 1000, StandardAttack = 1, HeavyAttack = 2, SlimAttack = 4 }];
        Assert.Equal((true, false, false),
            (l_Character.IsLevelUp(3, 600, 400), l_Character.IsLevelUp(3, 600, 399), l_Character.IsLevelUp(50, 9, int.MaxValue - 9)));
        Assert.Equal(ContentsErrorCode.UndefinedException, Assert.Throws<Orin2Exception>(() => l_Character.IsLevelUp(51, 0, 0)).ErrorCode);
        Assert.Equal((0, 4), (l_Character.GetNeedExp(51), l_Character.Find(3)!.GetAttack(BodyType.Small)));
        Assert.Equal("Invaild BodyType:All", Assert.Throws<ArgumentException>(() => l_Character.Find(3)!.GetShield(BodyType.All)).Message);
    }

    [Fact]
    public void MonsterKeepsItsPartsAndSkillsInLists()
    {
        var monster = new l_Monster { PartsHP2 = 5, CancelCount4 = 3, PartWeakInUse2 = 1, PartWeakInUse3 = 2, PartWeakInUse5 = 1 };
        Assert.Equal((5, 3), (monster.NormalParts[1].partsHP, monster.CancelParts[3].cancelCount));
        Assert.Equal([HitPoint.DestroyParts2, HitPoint.DestroyParts5], monster.PartsWeakInUse);
    }

    [Fact]
    public void InventoryGrowsByItsSteps()
    {
        l_SystemVariable.List = [Setting((int)SystemVariable.InventoryCount, "InventoryCount", "int", "100")];
        l_InvenTabSize.List = [new() { Order = 3, TabSize = 20 }, new() { Order = 1, TabSize = 10 }, new() { Order = 2, TabSize = 10 }];
        Assert.Equal([100, 120, 140], new[] { 0, 2, 9 }.Select(l_InvenTabSize.GetInventorySize));
    }

    [Fact]
    public void ItemBreaksByItsId()
    {
        l_Disassemble.List = [new() { Id = 7, ItemId = 1 }, new() { Id = 8, ItemId = 1 }];
        var items = new List<vt_PlayerItem> { new() { ItemId = 1 }, new() { ItemId = 7 } };
        Assert.Equal([7, null], l_Disassemble.GetDisassembleDataList(items).Select(row => row?.Id));
        Assert.Equal([true, false], items.Select(l_Disassemble.Disassembleable));
    }

    private static l_SystemVariable Setting(int id, string code, string type, string data) =>
        new() { Id = id, Code = code, Type = type, Data = data };
}
