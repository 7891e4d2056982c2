namespace Game.Tests;

using static ItemMainCategory;

public class BagTests : GameTest
{
    private const int ShortBow = 1, LongBow = 2, Hat = 3, Blessing = 4, UnsoldBlessing = 5;

    private static UserCache Me => Cache.Me;

    public BagTests()
    {
        l_Item.List =
        [
            Row(ShortBow, Weapon, ItemSubCategory.ShortBow), Row(LongBow, Weapon, ItemSubCategory.LongBow),
            Row(Hat, Costume, ItemSubCategory.Hair),
            Row(Blessing, Etc, ItemSubCategory.Buff), Row(UnsoldBlessing, Etc, ItemSubCategory.Buff),
        ];
        l_Item.DicTable = l_Item.List.ToDictionary(row => row.Id);
        l_Product.List = [new() { ItemId = Blessing, ProductType = ProductType.Buff, MoneyAmount = 50 }];
        Me.ListPlayer = [new() { PlayerId = 1, BodyType = BodyType.Normal }, new() { PlayerId = 2, BodyType = BodyType.Big }];
        Me.Account = new() { AccountId = 1234, LastPlayerId = 1 };

        static l_Item Row(int id, ItemMainCategory main, ItemSubCategory sub) => new() { Id = id, MainCategory = main, SubCategory = sub };
    }

    [Fact]
    public void Only_what_nobody_would_miss_is_offered_as_material()
    {
        var (target, worn, locked) = (Item(1, ShortBow), Item(2, ShortBow), Item(3, ShortBow));
        locked.IsLocked = true;
        Me.ListPlayerItem =
            [target, worn, locked, Item(4, ShortBow), Item(5, ShortBow, 2, 3), Item(6, LongBow), Item(7, ShortBow), Item(8, Hat, 0)];
        Me.ListPlayerEquipItem = [worn];
        Me.ListPlayerCostume = [new() { PlayerId = 2, Weapon = 4 }];
        PresetDataHelper.RefreshPresetDic();

        Assert.Equal("6 7", Ids(EquipHelper.GetAdvancementEquipList(target)));
        Assert.Equal("", Ids(EquipHelper.GetPlayerItemByClass(target, 3)));
        Assert.Equal("5 7", Ids(EquipHelper.GetEnchantEquipList(target)));
        Assert.Equal("5", Ids(EquipHelper.GetPlayerItemByClassAndRank(target, 0, 2)));
        Assert.Equal("1 3 4 7", Ids(EquipHelper.GetInventoryEquipItems(Weapon, ItemSubCategory.ShortBow, 1, 0, false)));
        Assert.Equal("1 2 3 4 6 7", Ids(EquipHelper.GetInventoryEquipItems(Weapon, 0, 0, 1, true)));
        Assert.Equal("8", Ids(EquipHelper.GetInventoryEquipItems(Costume, 0, 0, 5, true)));

        static string Ids(List<vt_PlayerItem> items) => string.Join(' ', items.Select(item => item.ItemUiid));
    }

    [Fact]
    public void Each_character_keeps_the_blessings_that_he_chose()
    {
        ActionItemHelper.SetUseItem(1, Blessing);
        ActionItemHelper.SetSelectItem(1, true);
        Assert.Equal([Blessing], ActionItemHelper.GetUseItemList());
        ActionItemHelper.SetUseItem(0, UnsoldBlessing);
        ActionItemHelper.SetSelectItem(0, true);
        Assert.Equal([0, Blessing], ActionItemHelper.GetUseItemList());

        Assert.Equal(50, ActionItemHelper.GetUseItemPrice(1));
        Me.ListPlayerItem = [Item(1, Blessing)];
        Assert.Equal(0, ActionItemHelper.GetUseItemPrice(1));

        Me.Account.LastPlayerId = 2;
        Assert.Empty(ActionItemHelper.GetUseItemList());
    }

    private static vt_PlayerItem Item(long uiid, int itemId, int rank = 1, int quality = 1) =>
        new() { ItemUiid = uiid, ItemId = itemId, PlayerId = 1, Count = 1, Rank = rank, Quality = quality };
}
