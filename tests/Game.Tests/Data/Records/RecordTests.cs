namespace Game.Tests;

public class RecordTests
{
    public RecordTests()
    {
        l_SystemVariable.List =
        [
            Setting(SystemVariable.GiveGold, "500"), Setting(SystemVariable.StandardBasicFace, "101"),
            Setting(SystemVariable.StandardBasicHair, "202"),
        ];
        l_SystemVariable.TryCache(true);
        l_Equip.List = [];
        l_Item.List = [Item(1, ItemMainCategory.Weapon, ItemSubCategory.LongBow), Item(2, ItemMainCategory.Armor, ItemSubCategory.Chest),
            Item(3, ItemMainCategory.Costume, ItemSubCategory.Top), Item(4, ItemMainCategory.Etc, ItemSubCategory.None),
            Item(5, ItemMainCategory.Armor, ItemSubCategory.Helmet), Item(6, ItemMainCategory.Etc, ItemSubCategory.None)];
    }

    private static l_SystemVariable Setting(SystemVariable id, string data) =>
        new() { Id = (int)id, Code = id.ToString(), Data = data, Type = "int" };

    private static l_Item Item(int id, ItemMainCategory main, ItemSubCategory sub) =>
        new() { Id = id, MainCategory = main, SubCategory = sub };

    private static vt_PlayerItem Owned(int id) => new() { ItemId = id, ItemUiid = id + 1000 };

    [Theory]
    [InlineData(1, 0, 99, "1/99")]
    [InlineData(1, 0, 100, "2/0")]
    [InlineData(1, 50, 300, "3/50")]
    [InlineData(3, 0, 1000, "Can't Find l_Character Data by level : 4")]
    [InlineData(9, 0, 1, "Can't Find l_Character Data by level : 9")]
    public void Experience_pays_for_levels(int level, int exp, int gained, string expected)
    {
        l_Character.List = [new() { Level = 1, NeedExp = 100 }, new() { Level = 2, NeedExp = 200 }, new() { Level = 3, NeedExp = 900 }];
        var player = new vt_Player { Level = level, Exp = exp };
        string result;
        try
        {
            result = vt_Player.ProcessForExp(player, gained) is var after ? $"{after.Level}/{after.Exp}" : "";
        }
        catch (Orin2Exception refusal)
        {
            result = refusal.Why;
        }
        Assert.Equal(expected, result);
    }

    [Theory]
    [InlineData(ItemSubCategory.LongBow, 8, true)]
    [InlineData(ItemSubCategory.LongBow, 1, false)]
    [InlineData(ItemSubCategory.HandCrossbow, 64, true)]
    [InlineData(ItemSubCategory.Helmet, -1, false)]
    public void National_athletes_have_a_bit_for_each_weapon(ItemSubCategory weapon, int titles, bool expected) =>
        Assert.Equal(expected, vt_Player.checkNationalAthlete(weapon, titles));

    [Fact]
    public void Worn_items_make_the_look()
    {
        var player = new vt_Player { PlayerId = 7, BodyType = BodyType.Normal, ShowChestCostume = true };
        var items = new[] { 1, 2, 3, 4, 5, 6 }.Select(Owned).ToList();
        var costume = vt_PlayerCostume.CreatePlayerCostume(7, items.GetRange(0, 4));
        Assert.Equal(0, costume.ActionItem1);
        vt_PlayerCostume.Equip(costume, items[3]);
        costume.ActionItem2 = 6;
        var look = vt_PlayerCostume.GetPlayerLook(costume, items, player);
        Assert.Equal((7L, 101, 202, 3, 1), (look.PlayerIdx, look.FaceLook, look.HelmetLook, look.ChestLook, look.WeaponLook));

        // Equipped by its unique id and prepared by its table id: both are found.
        Assert.Equal((4, 6), (look.ActionItem1, look.ActionItem2));

        player.ShowChestCostume = false;
        items.RemoveAt(2);
        Assert.Equal(2, vt_PlayerCostume.GetPlayerLook(costume, items, player).ChestLook);

        costume.Chest = 77;
        Assert.Equal(2, vt_PlayerCostume.GetPlayerLook_Manual(player, costume, items).ChestLook);
        Assert.Equal("Can't Find t_PlayerItem by Chest : 77",
            Assert.Throws<Orin2Exception>(() => vt_PlayerCostume.GetPlayerLook(costume, items, player)).Why);
    }

    [Fact]
    public void Taking_off_leaves_other_items_on()
    {
        var costume = vt_PlayerCostume.CreatePlayerCostume(7, [Owned(1)]);
        vt_PlayerCostume.Equip(costume, Owned(4));
        vt_PlayerCostume.Equip(costume, Owned(6), EquipSlotType.ActionItem2);
        vt_PlayerCostume.UnEquip(costume, Owned(6));
        vt_PlayerCostume.UnEquip(costume, Owned(6));
        Assert.Equal((1004, 0), (costume.ActionItem1, costume.ActionItem2));
        vt_PlayerCostume.UnEquip(costume, Owned(4));
        Assert.Equal([0, 0, 0, 0, 1001, 0, 0, 0, 0, 0, 0, 0, 0, 0], costume.AllItemUiids);
    }

    [Fact]
    public void Items_evolve_whole_or_not_at_all()
    {
        l_SpecialOption.List =
            [.. new[] { 1, 2, 2 }.Select((level, i) => new l_SpecialOption { Id = 31 + i, Category = 3, Level = level })];
        l_Item.List =
        [
            new() { Id = 1, EvolutionItemId = 2 },
            new()
            {
                Id = 2, Rank = 4, BaseOptionType = StatOption.Attack, BaseOptionValueMin = 100, BaseOptionValueMax = 201,
                NormalOptionValueMin = 10, NormalOptionValueMax = 30, NormalOptionType = StatOption.Shield,
            },
        ];
        var item = new vt_PlayerItem { ItemId = 1, BaseStatQuality = 0.5f, NormalOptionQuality = 0.25f, SpecialOption01 = 31 };
        Assert.Throws<InvalidOperationException>(item.evolute);
        Assert.Equal((1, 0), (item.ItemId, item.Rank));

        l_SpecialOption.List.RemoveAt(2);
        item.evolute();
        Assert.Equal((2, 4, 150, 0, 32), (item.ItemId, item.Rank, item.BaseStatValue, item.NormalOptionValue, item.SpecialOption01));
        Assert.Equal(15, vt_PlayerItemCalc.GetNormalOption(item, item.Item));
    }

    [Fact]
    public void Preview_shows_the_last_form_at_the_highest_level()
    {
        l_SpecialOption.List = [.. new[] { 3, 4, 9 }.Select(level => new l_SpecialOption { Id = level, Category = 1, Level = level })];
        l_Enchant.List =
        [
            new() { Enchant = 5, BaseOptionValuePercent = 150 }, new() { Enchant = 10, BaseOptionValuePercent = 200 },
            new() { Enchant = 10, BaseOptionValuePercent = 300 },
        ];
        l_Item.List =
        [
            new() { Id = 1, EvolutionItemId = 2 }, new() { Id = 2, EvolutionItemId = 3 },
            new() { Id = 3, BaseOptionValueMin = 50, BaseOptionValueMax = 50 },
        ];
        var item = new vt_PlayerItem { ItemId = 1, SpecialOption01 = 3, Elv = 1 };
        var best = item.CloneItem();
        vt_PlayerItemCalc.GetMaxItemInfo(best, item);
        Assert.Equal((3, 10, 150, 4), (best.ItemId, best.Elv, best.BaseStatValue, best.SpecialOption01));

        l_Item.List[2].EvolutionItemId = 1;
        Assert.Throws<InvalidOperationException>(() => vt_PlayerItemCalc.GetMaxItemInfo(best, item));
    }

    [Fact]
    public void Survival_lends_items_at_their_best()
    {
        l_SpecialOption.List = [.. new[] { 1, 10 }.Select(level => new l_SpecialOption { Id = 40 + level, Category = 4, Level = level })];
        l_Enchant.List = [new() { Enchant = 10, BaseOptionValuePercent = 200 }];
        l_Item.List = [new() { Id = 1, BaseOptionValueMin = 100, BaseOptionValueMax = 200, SpecialOption1 = 4, SpecialOption2 = 5 }];
        var best = SurvivalCostume.GetDumyItemFromItemId(7, 1, null)!;
        Assert.Equal((400, 10, 6, 50, 0), (best.BaseStatValue, best.Elv, best.Quality, best.SpecialOption01, best.SpecialOption02));

        var own = new vt_PlayerItem { ItemUiid = 9, ItemId = 1, BaseStatQuality = 0.5f, SpecialOption02 = 41 };
        var raised = SurvivalCostume.GetDumyItemFromItemId(7, 1, own)!;
        Assert.Equal((300, 41, 0L), (raised.BaseStatValue, raised.SpecialOption02, raised.ItemUiid));
    }

    /// <summary>A look is built without an inventory there, and would fail on an action item.</summary>
    [Fact]
    public void A_received_survival_costume_names_no_items()
    {
        var bytes = ThriftSerialization.Serializer.Serialize(new SurvivalCostume { ActionItem = [4, 6], Weapon = Owned(1) });
        var received = ThriftSerialization.Serializer.Deserialize<SurvivalCostume>(bytes);
        Assert.Equal([4, 6], received.ActionItem);
        Assert.All(received.ToVtPlayerCostume().AllItemUiids, slot => Assert.Equal(0, slot));
    }

    [Fact]
    public void Created_items_draw_only_their_main_value()
    {
        using var host = new HeadlessHost();
        var random = new BRRandom(1);
        l_Item.List = [new() { Id = 1, BaseOptionValueMin = 100, BaseOptionValueMax = 101 }];
        Assert.Null(vt_PlayerItem.CreateItem(7, 0, 1, random, true));
        Assert.Equal((100, 1), (vt_PlayerItem.CreateItem(7, 1, 1, random, false)!.BaseStatValue, random.Counter));
        Assert.Equal(ContentsErrorCode.ItemDoesNotExist,
            Assert.Throws<Orin2Exception>(() => vt_PlayerItem.CreateItem(7, 2, 1, true)).ErrorCode);
    }

    [Fact]
    public void Damage_per_second_counts_a_whole_magazine()
    {
        l_Item.List = [new() { Id = 1, MainCategory = ItemMainCategory.Weapon }];
        l_Weapon.List = [new() { Id = 1, MaxMAG = 3, ReloadTime = 1000, PullingTime = 500, RapidTime = 250 }];
        var bow = new vt_PlayerItem { ItemId = 1, BaseStatValue = 100 };
        Assert.Equal(100, bow.WEAPON_DPS);
        bow.calcWeaponAtk();
        Assert.Equal(150, bow.WEAPON_DPS);
    }

    /// <summary>The counter of gifts begins anew once after each daily reset hour, here 5.</summary>
    [Theory]
    [InlineData("1 22:00", "2 10:00", true)]
    [InlineData("2 06:00", "2 10:00", false)]
    [InlineData("2 05:00", "2 10:00", true)]
    [InlineData("2 03:00", "2 04:00", false)]
    [InlineData("1 04:00", "2 04:00", true)]
    public void Gifts_are_counted_by_day(string last, string now, bool isReset)
    {
        using var host = new HeadlessHost(localTime: Time(now));
        l_SystemVariable.List = [Setting(SystemVariable.InitializeFriendSystem, "5")];
        var state = new vt_FriendState { SendGiftCount = 3, LastGiftDateTime = Time(last) };
        Assert.Equal(isReset ? 0 : 3, vt_FriendState.SetGiftCount(state).SendGiftCount);

        static DateTime Time(string text) => DateTime.ParseExact("2026-06-0" + text, "yyyy-MM-dd HH:mm", null);
    }

    [Theory]
    [InlineData(4000, 2, 1400)]
    [InlineData(20000, 3, 1600)]
    public void Free_draws_are_charged_over_time(int seconds, int count, int left)
    {
        var now = new DateTime(2026, 6, 1, 12, 0, 0);
        using var host = new HeadlessHost(localTime: now);
        l_ProductFreeGacha.List = [new() { ProductId = 4, Delay = 30, RewardCount = 3 }];
        var draws = vt_PlayerFreeGacha.GetFreeGachaCount(new() { ProductId = 4, FreeGachaDt = now.AddSeconds(-seconds) });
        Assert.Equal((count, left), (draws.RewardCount, draws.StartTimeForChargeFreeGacha));
        Assert.Equal(now.AddSeconds(left - 1800), draws.FreeGachaDt);
    }

    [Theory]
    [InlineData(90, 90, 2)]
    [InlineData(59.9, 59, 1)]
    [InlineData(-90, 0, 0)]
    public void Boxes_open_for_gold_bars_by_the_time_left(double left, int seconds, int price)
    {
        l_SystemVariable.List = [Setting(SystemVariable.InstantCompletG, "1"), Setting(SystemVariable.InstantCompletK, "60")];
        l_SystemVariable.TryCache(true);
        using var host = new HeadlessHost();
        Cache.Me.ServerTimeInterval = TimeSpan.FromHours(3);
        var box = new TimeBox { OpenTime = Clock.Local.AddHours(-3).AddSeconds(left) };
        Assert.Equal((seconds, price), (box.RemainSecsToOpen(), box.calcChargeForChagne().MoneyAmount));
    }

    [Theory]
    [InlineData(6, "2026-05-31 23:59", null)]
    [InlineData(6, "2026-06-01 00:10", ContentsErrorCode.AlreadyRewardedForAttendance)]
    [InlineData(7, "2026-05-01 00:00", ContentsErrorCode.EndThisTimeAttendanceReward)]
    public void Attendance_is_rewarded_once_a_day(int day, string last, ContentsErrorCode? refusal)
    {
        var attendance = new vt_Attendance { Day = day, LastRewardTimeStamp = DateTime.Parse(last) };
        var reward = () => vt_Attendance.IsAccureAttendanceReward(attendance, new() { ResetValue = 7 }, new(2026, 6, 1, 23, 50, 0));
        Assert.Equal(refusal, (Record.Exception(() => reward()) as Orin2Exception)?.ErrorCode);
    }
}
