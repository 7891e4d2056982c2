using static Rules.ContentsErrorCode;

namespace Game.Tests.Account;

/// <summary>Shop, bag, exchange and mail.</summary>
public sealed class TradeTests : AccountTest
{
    private const int TravellersBox = 101, FreeBox = 103, Dumplings = 201, Arrows = 801, Today = 3, OffersOfADay = 4,
        MakersPouch = 13003, BallMask = 1361;

    [Fact]
    public void Everything_on_show_can_be_bought_for_its_price()
    {
        Prepare(rider => (rider.Player.Gold, Lobby.Me.Account.Cash, rider.Player.EventCoin, rider.Player.GoldenArrow) =
            (30_000_000, 9000, 9000, 0));
        Prepare(rider => rider.Player.Inventory = 200);
        var offers = Ask((ShopAnswers shop) => shop.ProductDisplays()).Tables.SelectMany(table => table.Products).ToList();
        Assert.Equal(l_TabView.List.Count(row => row.BuyCount == 0) + OffersOfADay, offers.Count);
        foreach (var product in offers.Select(offer => l_Product.Find(offer.ProductId)!))
        {
            if (product.MoneyType == ItemSubCategory.IAP)
            {
                Refused<ShopAnswers>(ErrorWithMessage, shop => shop.Buy(product.ProductId));
                continue;
            }

            var before = Balance(product.MoneyType);
            var bought = Ask((ShopAnswers shop) => shop.Buy(product.ProductId));
            Assert.NotEmpty(bought.ItemList);
            Assert.Equal(before - product.MoneyAmount, Balance(product.MoneyType));
            Assert.Equal(1, bought.Table.Products.Find(offer => offer.ProductId == product.ProductId)!.Sales);
        }

        Restart();
        Assert.Equal(5 + 3 + 5, Owned(Dumpling));
        Assert.DoesNotContain(Rider.Items, item => Rewards.IsBox(item.Item));

        long Balance(ItemSubCategory money) =>
            money == ItemSubCategory.Gold ? Rider.Player.Gold : money == ItemSubCategory.Goldbar ? Lobby.Me.Account.Cash
                : Rider.Player.EventCoin;
    }

    [Fact]
    public void Each_day_has_other_offers_and_others_still_for_gold_bars_while_simple_material_stays()
    {
        Give(Gold, 90_000);
        var first = Offers();
        var product = first.First(id => l_Product.Find(id)!.MoneyAmount < 9000);
        Ask<ShopAnswers>(shop => shop.Buy(product));
        Refused<ShopAnswers>(ShopProductInvalidCondition, shop => shop.Buy(product));
        Refused<ShopAnswers>(InvalidRequest, shop => shop.TableRefresh(1));
        Restart();
        Assert.Equal(first, Offers());

        var cash = Lobby.Me.Account.Cash;
        Assert.Equal([1, 2], Enumerable.Range(0, 2).Select(_ => Ask((ShopAnswers shop) => shop.TableRefresh(Today)).RefreshCount));
        Assert.Equal(cash - 10 - 20, Lobby.Me.Account.Cash);
        var second = Offers();
        Restart(Monday.AddDays(1));
        Assert.Empty(Offers().Intersect(second));
        Refused<ShopAnswers>(ShopProductInvalidCondition, shop => shop.Buy(second[0]));
        Give(GoldBars, 100);
        Assert.Equal(1, Ask((ShopAnswers shop) => shop.TableRefresh(Today)).RefreshCount);

        List<int> Offers()
        {
            var table = Ask((ShopAnswers shop) => shop.ProductDisplays()).Tables.Find(tab => tab.TabId == Today)!;
            Assert.Equal(Enumerable.Range(301, 8), table.Products.Where(offer => offer.Stock < 0).Select(offer => offer.ProductId));
            return [.. table.Products.Where(offer => offer.Stock == 1).Select(offer => offer.ProductId)];
        }
    }

    [Fact]
    public void A_costume_is_bought_once_and_again_only_when_it_was_sold()
    {
        Give(Gold, 2 * l_Product.Find(BallMask)!.MoneyAmount);
        var bought = Ask((ShopAnswers shop) => shop.Buy(BallMask));
        Assert.Equal(ProductStatus.Empty, bought.Table.Products.Find(offer => offer.ProductId == BallMask)!.Status);
        Refused<ShopAnswers>(ShopProductInvalidCondition, shop => shop.Buy(BallMask));
        Ask<InventoryAnswers>(bag => bag.SellItem(bought.ItemList[0].ItemUiid));
        Ask<ShopAnswers>(shop => shop.Buy(BallMask));
    }

    [Fact]
    public void The_free_box_comes_once_a_day_though_the_clock_is_set_back()
    {
        Ask<ShopAnswers>(shop => shop.Buy(FreeBox));
        foreach (var hours in new[] { 23, -50, 1 })
        {
            Restart(Monday.AddHours(hours));
            Refused<ShopAnswers>(CantBuyFreeGacha, shop => shop.Buy(FreeBox));
        }

        Restart(Monday.AddDays(3));
        Assert.Equal(ProductStatus.SoldOut, Ask((ShopAnswers shop) => shop.Buy(FreeBox)).Table.Products[0].Status);
    }

    [Fact]
    public void Selling_pays_gold_and_fragments_and_fragments_buy_gear()
    {
        Ask<InventoryAnswers>(bag => bag.SellMaterialItem(Wax));
        List<long> bows = [Give(ShortBow + 2), Give(ShortBow + 2)];
        var player = Ask((InventoryAnswers bag) => bag.SellItemList(bows)).Player;
        Assert.Equal((1500 + 5 * 15 + 2 * 2400, 40, 0), (player.Gold, player.FragmentCount, Owned(Wax)));
        Assert.Equal(ShortBow + 1, Assert.Single(Ask((InventoryAnswers bag) => bag.BuyExchangeItem(1))).ItemId);
        Refused<InventoryAnswers>(NotEnoughItemCount, bag => bag.BuyExchangeItem(1));
        Refused<InventoryAnswers>(ShopProductInvalidCondition, bag => bag.BuyExchangeItem(13));
    }

    [Fact]
    public void A_full_bag_refuses_gear_until_it_is_extended()
    {
        FillBag();
        Refused<ShopAnswers>(InventoryIsFull, shop => shop.Buy(TravellersBox));
        Refused<ShopAnswers>(InventoryIsFull, shop => shop.Buy(FreeBox));
        var gift = Assert.Single(Rider.Gifts).GiftId;
        Refused<MailAnswers>(InventoryIsFull, mail => mail.ReceiveGift(gift));
        Prepare(rider => rider.Post(Gold, 100, Lobby.Me, UI_MESSAGE.GiftOfTheDay));
        Assert.Equal(Gold, Assert.Single(Ask((MailAnswers mail) => mail.ReceiveAllGifts())).ItemId);
        Ask<ShopAnswers>(shop => shop.Buy(Dumplings));

        Assert.Equal(70, Ask((InventoryAnswers bag) => bag.BuyInventory()).Inventory);
        Refused<InventoryAnswers>(NotEnoughCash, bag => bag.BuyInventory());
        Assert.True(Assert.Single(Ask((MailAnswers mail) => mail.ReceiveGift(gift))).IsEquipment);
        Refused<MailAnswers>(NotFindGiftMail, mail => mail.ReceiveGift(gift));
    }

    [Fact]
    public void The_cards_of_many_boxes_add_up_to_what_has_come()
    {
        Ask<InventoryAnswers>(bag => bag.SellMaterialItem(Wax));
        Prepare(rider => rider.Post(MakersPouch, 25, Lobby.Me, UI_MESSAGE.MailTitle_Achievement));
        var cards = Ask((MailAnswers mail) => mail.ReceiveGift(Rider.Gifts[^1].GiftId));
        Assert.All(cards.ToLookup(card => card.ItemId), heap => Assert.Equal(Owned(heap.Key), heap.Sum(card => card.Count)));
    }

    [Fact]
    public void A_bought_page_has_skills_and_gear_of_its_own()
    {
        Refused<SkillAnswers>(NotEnoughCash, skills => skills.BuySkillStatPage());
        Give(GoldBars, 400);
        var (first, second) = (Rider.Costume.Weapon, Give(ShortBow));
        Assert.Equal(300, Ask((SkillAnswers skills) => skills.BuySkillStatPage()).MoneyDiff.MoneyAmount);
        Assert.Equal(1, Ask((InventoryAnswers bag) => bag.Equip(second)).PlayerCostume.PageId);
        Restart();
        Assert.Equal([first, second], Rider.Costumes.Select(page => page.Weapon));
        Assert.Empty(Rider.Skills);
        Refused<InventoryAnswers>(InvalidRequest, bag => bag.SellItem(first));
        Ask<SkillAnswers>(skills => skills.BuySkillStatPage());
        Refused<SkillAnswers>(OverEatingSkillPage, skills => skills.BuySkillStatPage());
    }

    [Fact]
    public void Bad_wishes_are_refused_whole()
    {
        var (spare, locked, wolf) = (Give(ShortBow), Give(ShortBow), Give(1061));
        Ask<InventoryAnswers>(bag => bag.SetItemLock(locked, true));
        foreach (var other in new[] { spare, locked, Rider.Costume.Vehicle })
            Refused<InventoryAnswers>(InvalidRequest, bag => bag.SellItemList([spare, other]));
        Refused<InventoryAnswers>(ItemDoesNotExist, bag => bag.SellMaterialItem(ShortBow));
        Refused<InventoryAnswers>(BodyTypesDoNotMach, bag => bag.Equip(wolf));
        Refused<InventoryAnswers>(UnhandledEquipSlot, bag => bag.Equip(Rider.Items.Find(item => item.ItemId == Wax)!.ItemUiid));
        Refused<ShopAnswers>(NotEnoughCash, shop => shop.Buy(102));
        Refused<ShopAnswers>(GoldArrowExceedingLimitCount, shop => shop.Buy(Arrows));
        Refused<ShopAnswers>(ShopProductInvalidCondition, shop => shop.Buy(-1));
        Refused<SkillAnswers>(SkillDoesNotExist, skills =>
            skills.SaveSkillStat(0, new() { StatType = StatOption.HealthPer, StatOptionLevel = -3 }));
        Refused<SkillAnswers>(SkillNotForEquip, skills =>
            skills.SetUsableSkillStat(0, new() { StatType = StatOption.SkillUseCountIce, Equipped = 3 }));
        Refused<CharacterAnswers>(ItemDoesNotExist, character => character.SetPlayerProfileFrame(18002));
        Refused<AuthAnswers>(NotEnoughCash, auth => auth.Rename("Tova"));
        Give(GoldBars, 50);
        Refused<AuthAnswers>(PlayerNameHasProhibitWord, auth => auth.Rename("Admin"));
        Ask<AuthAnswers>(auth => auth.Rename("Badminton"));
    }
}
