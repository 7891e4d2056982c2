using Game.Tests.Battle;

namespace Game.Tests.Account;

/// <summary>After each request, and what its screen asks for next, the player sees what the saved account has.</summary>
public sealed class CacheAgreementTests : WholeContent
{
    private const int ShortBow = 21000, Horn = 501, Wax = 531, Dumpling = 20007;

    public CacheAgreementTests()
    {
        PlayerEntry.SignIn();
        MakeRoot();
        Lobby.Change(() =>
        {
            (Rider.Player.Level, Rider.Player.Gold, Rider.Player.FragmentCount, Lobby.Me.Account.Cash) = (5, 50_000, 100, 2000);
            Rider.Receive(ShortBow, 5, Lobby.Me);
            Rider.Receive(Horn, 20, Lobby.Me);
            Rider.Deeds.Count(AchievementCode.SuccessHeadShot, 20);
        });
        PlayerEntry.SignIn();
    }

    private static LobbyOfflineProxy Lobby => Rpc.I.LobbyOfflineProxy!;
    private static OfflineCharacter Rider => Lobby.Me.Selected;

    [Fact]
    public void In_the_bag_and_the_workshop()
    {
        var bows = Rider.Items.FindAll(item => item.ItemId == ShortBow).ConvertAll(item => item.ItemUiid);
        Agree(() => InventoryRpcHelper.Equip(bows[0]));
        Agree(() => InventoryRpcHelper.Equip(Rider.Items.Find(item => item.ItemId == Dumpling)!.ItemUiid));
        Agree(() => InventoryRpcHelper.LockItem(bows[4], true));
        Agree(() => ItemRpcHelper.Enchant(bows[0], [bows[1]]), AskForBag);
        Agree(() => ItemRpcHelper.EnchantImmediately(bows[0]), AskForBag);
        Agree(() => ItemRpcHelper.Evolution(bows[0], [bows[2]]), AskForBag);
        Agree(() => ItemRpcHelper.Mix(Horn + 1, 2), AskForBag);
        Agree(() => ItemRpcHelper.Break(Horn + 1, 2), AskForBag);
        Agree(() => InventoryRpcHelper.SellItemList([bows[3]]), AskForBag);
        Agree(() => InventoryRpcHelper.SellMaterialItem(Wax));
        Agree(() => InventoryRpcHelper.BuyInventorySlot(), AskForPurse);
        Agree(() => InventoryRpcHelper.BuyExchangeItem(1), AskForBag, AskForPurse);
        Agree(() => ShopRpcHelper.Buy(101), AskForBag);
    }

    [Fact]
    public void On_the_pages_of_skills()
    {
        Agree(() => SkillStatRpcRpcHelper.BuySkillStatPage(1));
        Agree(() => InventoryRpcHelper.Equip(Rider.Items.Find(item => item.ItemId == ShortBow)!.ItemUiid));
        Agree(() => SkillStatRpcRpcHelper.SelectSkillStatPage(0));
    }

    [Fact]
    public void With_rewards_and_the_mail_that_brings_them()
    {
        Agree(() => AttendanceRpcHelper.GetAttendanceReward());
        Agree(() => AchievementRpcHelper.RequestCompensate(1020));
        Agree(() => PassBattelRpcHelper.BuyBattlePassLevel(2), AskForPurse);
        Agree(() => PassBattelRpcHelper.GetBattlePassBonus(2));
        Agree(() => PatrolHuntRpcHelper.GetPatrolHuntDayReward(1));
        Agree(() => MailRpcHelper.ReceiveAllGifts(), AskForBag, AskForPurse);
        MailRpcHelper.GetGifts();
        Agree(() => MailRpcHelper.ReceveGift(Assert.Single(Cache.Me.ListGift!).GiftId), AskForBag, AskForPurse);
        Assert.Empty(Rider.Gifts);
    }

    private static void AskForBag() => InventoryRpcHelper.GetInventoryItem();

    private static void AskForPurse() => InventoryRpcHelper.GetStartChargeTime();

    private static void Agree(Action request, params Action[] next)
    {
        var before = SavedRecords.Write(Lobby.Me);
        request();
        Assert.NotEqual(before, SavedRecords.Write(Lobby.Me));
        foreach (var ask in next) ask();

        var me = Cache.Me;
        Assert.NotSame(Rider.Player, me.SelectedPlayer);
        Assert.Equivalent(Lobby.Me.Account, me.Account, strict: true);
        Assert.Equivalent(Rider.Player, me.SelectedPlayer, strict: true);
        Assert.Equivalent(Rider.Costume, me.SelectedPlayerCostume, strict: true);
        Assert.Equivalent(Rider.Skills, me.GetSkillToStatOption(), strict: true);
        Assert.Equal(Rider.Items.Select(Seen), me.ListPlayerItem.Select(Seen));
        Assert.Equal(vt_PlayerItem.GetEquippedItemList(Rider.Costume, Rider.Items).Select(Seen), me.ListPlayerEquipItem.Select(Seen));

        static object Seen(vt_PlayerItem item) =>
            new { item.ItemUiid, item.ItemId, item.Count, item.Elv, item.Exp, item.BaseStatValue, item.IsLocked };
    }
}
