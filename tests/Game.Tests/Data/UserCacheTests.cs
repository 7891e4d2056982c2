namespace Game.Tests;

public class UserCacheTests : GameTest
{
    private static UserCache Me => Cache.Me;

    public UserCacheTests()
    {
        l_Item.List =
        [
            Item(1, ItemMainCategory.Weapon), Item(2, ItemMainCategory.Armor), Item(3, ItemMainCategory.Vehicle),
            Item(4, ItemMainCategory.Etc), Item(9, ItemMainCategory.Weapon),
        ];
        l_Weapon.List = [new() { Id = 1 }, new() { Id = 9 }];
        l_Equip.List = [new() { BodyType = BodyType.Small, ItemId = 9 }];
        l_Buff.List = [new() { Id = 10022, Value1 = 3 },
            new() { Id = 7, SkillFuncion1 = 51, Value1 = 10, SkillFuncion2 = 5, Value2 = 99, SkillFuncion3 = 51, Value3 = 1 }];
        Me.ListPlayer = [new() { PlayerId = 10, Gold = 70 }, new() { PlayerId = 11, BodyType = BodyType.Small, GuildCoin = 8 }];
        Me.ListPlayerItem = [Owned(1), Owned(2), Owned(3), Owned(4)];

        static l_Item Item(int id, ItemMainCategory category) => new() { Id = id, MainCategory = category };
        static vt_PlayerItem Owned(int id) => new() { ItemId = id, ItemUiid = id * 100, IsNew = true, PlayerId = 11 };
    }

    [Fact]
    public void AccountChoosesItsCharacter()
    {
        Assert.Equal((null, null, null, 0),
            (Me.SelectedPlayer, Me.SelectedPlayerCostume, Me.GetSelectedGuildInfo(), Cache.SelectedPlayerid));
        Me.Account.LastPlayerId = 11;
        Me.Account.Cash = 5;
        Assert.Equal(11, Cache.SelectedPlayerid);
        ItemSubCategory[] money =
            [ItemSubCategory.Goldbar, ItemSubCategory.Gold, ItemSubCategory.Honor, ItemSubCategory.GuildCoin, ItemSubCategory.ArenaToken1];
        Assert.Equal([5, 0, 8, 8, 0], money.Select(Me.GetCostToType));
    }

    [Fact]
    public void EmptyHandsHoldTheBasicWeapon()
    {
        Me.Account.LastPlayerId = 11;
        Assert.Equal(9, Me.WeaponLookup?.Id);
        Me.ListPlayerCostume = [new() { PlayerId = 11, PageId = 0, Weapon = 100 }, new() { PlayerId = 11, PageId = 1, Weapon = 900 }];
        Assert.Equal(1, Me.WeaponLookup?.Id);
        Me.SelectPresetPage = 1;
        Assert.Equal(9, Me.WeaponLookup?.Id);
    }

    [Fact]
    public void BagHoldsWhatNobodyWears()
    {
        Me.ListPlayerEquipItem = [Me.ListPlayerItem[1]];
        Assert.Equal([1, 3], Me.GetInvenEquipItems().Select(item => item.ItemId));
    }

    [Fact]
    public void MarksOfNewItemsGoByKind()
    {
        var cleared = new List<long>();
        Me.ClearNewItem(ItemMainCategory.None, cleared);
        Me.ClearNewItem(ItemMainCategory.Armor, cleared);
        Assert.Equal([200], cleared);
        Assert.Equal((true, false, true),
            (Me.HasNewItem(ItemMainCategory.None), Me.HasNewItem(ItemMainCategory.Armor), Me.HasNewItem(ItemMainCategory.Weapon)));
        Me.AddNewItem(Me.ListPlayerItem[3]);
        Assert.False(Me.bNewItemUpdate);
        Me.AddNewItem(Me.ListPlayerItem[0]);
        Assert.True(Me.bNewItemUpdate);
    }

    [Fact]
    public void BuffLetsMoreBoxesOpen()
    {
        Me.ListTimeBox = [new() { State = TimeBox.cnst_iBoxStateOpening }, new() { State = TimeBox.cnst_iBoxVacancy }];
        Assert.Equal((true, true, null), (Me.IsAnyOpeningTimeBox(), Me.IsBlankTimeBox(), Me.GetStarChestBox()));
        Me.Buffers = [new() { BuffId = 10022 }];
        Assert.False(Me.IsAnyOpeningTimeBox());
    }

    [Fact]
    public void FatigueIsToldOnce()
    {
        Me.Buffers = [new() { BuffId = 90001 }];
        Assert.Equal([true, false], [Me.GetTiredBuff(), Me.GetTiredBuff()]);
        Me.Buffers = [];
        Assert.False(Me.GetTiredBuff());
        Me.Buffers = [new() { BuffId = 90001 }];
        Assert.True(Me.GetTiredBuff());
    }

    [Theory]
    [InlineData(-1, 60, 11)]
    [InlineData(0, 60, 0)]
    [InlineData(2, -60, 0)]
    public void RunningBuffsLowerThePriceOfARevival(int uses, int minutesLeft, int saved)
    {
        Me.ServerTimeInterval = TimeSpan.FromHours(9);
        Me.Buffers =
        [
            new() { BuffId = 7, RemainCount = uses, BuffUntil = UIHelper.GetNowServerTime().AddMinutes(minutesLeft) },
            new() { BuffId = 404, RemainCount = 1, BuffUntil = DateTime.MaxValue },
        ];
        Assert.Equal(saved, Me.GetRaidBuff_ReduceRevivalCost());
    }

    [Fact]
    public void GuildIsForgottenWithItsLastKnownMember()
    {
        foreach (var (player, guild) in new[] { (1, 1), (2, 1), (3, 2) })
        {
            Me.AddOrUpdateMyGuildMemberInfo(player, new() { Profile = new() { GuildId = guild } });
            Me.AddOrUpdateMyGuildInfo(guild, new() { GuildId = guild });
        }
        Me.RemoveGuildAllInfo(1);
        Assert.Equal((2, 2), (Me.GuildMemberInfos.Count, Me.GuildInfos.Count));
        Me.RemoveGuildAllInfo(2);
        Assert.Equal(2, Assert.Single(Me.GuildInfos).Key);
    }

    [Theory]
    [InlineData(0.9, false)]
    [InlineData(1.1, true)]
    public void EnchantOfAGuildRunsInWholeSeconds(double seconds, bool isRunning)
    {
        Me.Account.LastPlayerId = 11;
        Me.AddOrUpdateMyGuildMemberInfo(11, new() { Profile = new() { GuildId = 1 } });
        Me.AddOrUpdateMyGuildInfo(1, new()
        {
            EnchantBuffType = 2, EnchantBuffLevel = 3,
            EnchantBuffExpirationTime = UIHelper.GetNowServerTime().AddSeconds(seconds)
        });
        Assert.Equal((isRunning, false), (Me.IsGuildEnchantBuff(2, 3), Me.IsGuildEnchantBuff(2, 4)));
    }

    [Fact]
    public void FixedMatchKeepsItsExactStyle()
    {
        Me.alreadyFixedMatching = true;
        Assert.Equal(EMatchingStyle.Fixed, Me.MatchingStyle);
        Me.MatchingStyle = EMatchingStyle.Practice;
        Me.alreadyFixedMatching = true;
        Assert.Equal(EMatchingStyle.Practice, Me.MatchingStyle);
        Me.alreadyFixedMatching = false;
        Assert.Equal(EMatchingStyle.Arena, Me.MatchingStyle);
    }

    [Theory]
    [InlineData(0, false, true)]
    [InlineData(1, true, true)]
    [InlineData(2, false, false)]
    public void FirstRechargeIsShownUntilItIsUsed(int state, bool isNew, bool isShown)
    {
        Me.TakeMarks(new() { RechargeActive = state, EventAchievement = 2 });
        Assert.Equal((isNew, isShown, false), (Me.newFirstRecharge, Me.showFirstRecharge, Me.newAchievementEvent));
    }
}
