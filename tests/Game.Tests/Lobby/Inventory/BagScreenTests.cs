namespace Game.Tests;

using static ItemMainCategory;

public class BagScreenTests : WorldTest
{
    private const int Bow = 21001, Crossbow = 21058, Hood = 2201, Coat = 1202, Wolf = 1061;

    public BagScreenTests() => Preferences.Set(GuestLoginChecker.GUEST_LOGIN_KEY, Clock.Utc.Day);

    private static InventoryForm Bag => Scenes.First<InventoryForm>()!;
    private static vt_PlayerItem Worn => Cache.Me.SelectedPlayerEquipItem.Find(item => item.Item.MainCategory == Weapon)!;
    private static float Strength => UIHelper.getDPS(Worn, Cache.Me.PlayerStatus);
    private static SceneObject Figure => ModelManager.I.MyCharacter!.SkeletalSceneObject;

    [Theory]
    [InlineData(1, "new S level10 level3 paged")]
    [InlineData(-1, "new S level3 level10 paged")]
    public void New_things_lead_and_those_of_a_page_trail(int byLevel, string expected)
    {
        var things = new Dictionary<vt_PlayerItem, string>(ReferenceEqualityComparer.Instance)
        {
            [Thing(Cache.Me.SelectedPlayerEquipItem[0].ItemUiid, 7, 1)] = "paged", [Thing(-1, 2, 3)] = "level3",
            [Thing(-2, 2, 10)] = "level10", [Thing(-3, 6, 1)] = "S", [Thing(-4, 1, 1)] = "new",
        };
        var sorted = ItemOrder.Sorted(things.Keys, new() { sortLevel = byLevel }, item => item.ItemUiid == -4, presetsFirst: false);
        Assert.Equal(expected, string.Join(' ', sorted.Select(item => things[item])));

        static vt_PlayerItem Thing(long uiid, int quality, int level) =>
            new() { ItemId = Bow, ItemUiid = uiid, Quality = quality, Elv = level };
    }

    [Fact]
    public void New_things_are_reported_once_and_stay_marked_until_their_tab_is_left()
    {
        Give(Bow, Hood);
        OpenBag();
        Bag.RefreshSeverList();
        Pass(0.5f);
        Assert.Single(Server.CallsOf("HideNewMark"));
        Assert.True(CardOf(Bow).Infos.NewObj.IsActive);
        Bag.SelectTab(1);
        Assert.True(CardOf(Hood).Infos.NewObj.IsActive);
        Bag.SelectTab(0);
        Assert.False(CardOf(Bow).Infos.NewObj.IsActive);
    }

    [Fact]
    public void An_open_bag_shows_what_was_fetched_anew()
    {
        OpenBag();
        var me = Cache.Me;
        Assert.Equal(($"{me.Attack:N0}", $"{me.Shield:N0}", $"{me.HP:N0}"),
            (Bag._CharAttack.Text, Bag._CharDefense.Text, Bag._CharHealth.Text));
        var bow = Give(Bow)[0];
        Do(InventoryRpcHelper.GetInventoryItem);
        Assert.Contains(Bag.LISTITEMS, item => item.ItemUiid == bow.ItemUiid);
    }

    [Fact]
    public void A_weapon_that_is_put_on_reaches_the_rider_also_when_the_bag_has_closed()
    {
        Give(Crossbow);
        OpenBag();
        Press(CardOf(Crossbow));
        Pass(1);
        Root.OnBack();
        Pass(1);
        Bag.ClickRefresh();
        Pass(1);
        Server.Next("Equip").Late(2);
        Scenes.First<ItemDetailInfoPopup_RightItem>()!.OnEquip();
        Root.AllClearGoLobby();
        Pass(4);
        Assert.Equal((true, Crossbow), (Live<LobbyMainForm>.IsAlive, ModelManager.I.MyCharacter!.Costume.weapon));
    }

    /// <summary>What the rider of a newer server wears may lack in the tables.</summary>
    [Theory, InlineData(0), InlineData(900_000_000)]
    public void After_a_fight_a_find_goes_on_where_nothing_is_worn(long worn)
    {
        Player.Rider.Costume.Helmet = worn;
        var hood = Give(Hood)[0].ItemUiid;
        Server.Next("GetInventoryItem").Refuse();
        BaseResultForm.SyncInventoryItem();
        Pass(0.5f);
        Assert.True(Root.IsAsking());
        Assert.Equal(worn, Player.Rider.Costume.Helmet);

        BaseResultForm.SyncInventoryItem();
        Pass(0.5f);
        Assert.Equal(worn == 0 ? hood : worn, Player.Rider.Costume.Helmet);
    }

    [Fact]
    public void An_empty_slot_leads_to_what_would_fill_it()
    {
        OpenBag();
        Assert.Equal(Weapon, Bag.Shelf.Tab);
        Host.Press("_Accessory/NoEquip");
        Assert.Equal(Armor, Bag.Shelf.Tab);
    }

    [Fact]
    public void Each_tab_keeps_its_filter_and_its_line()
    {
        Give([Crossbow, Hood, Coat, .. Enumerable.Repeat(Bow, 60)]);
        OpenBag();
        var kinds = Bag.Shelf.CategorySortPopupList;
        Bag.Shelf.List.StartSetPosition(7);
        Bag.SelectTab(1);
        kinds.Value = kinds.Items[2];
        Assert.Equal([ItemSubCategory.Chest], Bag.LISTITEMS.Select(item => item.Item.SubCategory).Distinct());
        Bag.SelectTab(0);
        Assert.Equal((7, kinds.Items[0]), (Bag.Shelf.List.OffsetToIndex(), kinds.Value));
        kinds.Value = kinds.Items[1];
        Assert.Equal(0, Bag.Shelf.List.OffsetToIndex());
        Assert.DoesNotContain(Bag.LISTITEMS, item => item.ItemId == Crossbow);
        kinds.Value = kinds.Items[0];
        Bag.SelectTab(1);
        Assert.Equal(kinds.Items[2], kinds.Value);
        kinds.Value = kinds.Items[0];
    }

    [Fact]
    public void The_quick_sale_pays_what_it_shows_and_spares_what_is_locked_or_strengthened()
    {
        var given = Give(Bow, Bow, Bow, Hood);
        (given[0].IsLocked, given[1].Elv) = (true, 2);
        OpenBag();
        var gold = Cache.Me.SelectedPlayer!.Gold;
        Bag.ClickSimpleSell();
        foreach (var card in Bag.Shelf.List.Rows<ItemCard>().Where(card => card.PlayerItem!.ItemId == Bow)) Press(card);
        Bag.SelectTab(1);
        Press(CardOf(Hood));
        var promised = Bag.Sale._SimpleSellCoinLabel.Text;

        Server.Next("SellItemList").Refuse();
        Bag.Sale.SimpleSellItemList();
        Pass(0.5f);
        Root.ClearDialog();
        Assert.Equal(promised, Bag.Sale._SimpleSellCoinLabel.Text);

        Bag.Sale.SimpleSellItemList();
        Bag.Sale.SimpleSellItemList();
        Pass(0.5f);
        Assert.Equal(2, Server.CallsOf("SellItemList").Count);
        Assert.Equal(promised, $"{Cache.Me.SelectedPlayer!.Gold - gold:#,0}");
        Assert.Equal([true, true, false, false], given.Select(IsOwned));
        Assert.DoesNotContain(Bag.LISTITEMS, item => item.ItemId == Hood);
    }

    [Fact]
    public void A_sale_that_is_answered_after_the_bag_has_closed_still_leaves_the_cache_true()
    {
        var bow = Give(Bow)[0];
        OpenBag();
        Bag.ClickSimpleSell();
        Press(CardOf(Bow));
        Server.Next("SellItemList").Late(1);
        Bag.Sale.SimpleSellItemList();
        Root.OnBack();
        Pass(3);
        Assert.False(IsOwned(bow));
    }

    [Fact]
    public void The_sale_by_ranks_spares_what_is_locked_or_on_a_page()
    {
        var given = Give(Bow, Bow);
        given[0].IsLocked = true;
        OpenBag();
        var dialog = Root.ShowPopUpType<InvenItemSimpleSellPopup>(EPopUpType.InvenItemSimpleSellPopup)!;
        dialog.SetParentFormTab(Weapon);
        Assert.DoesNotContain(dialog.Ranks.SelectMany(rank => rank.Items), EquipHelper.IsOnPage);
        dialog.Ranks[given[1].Rank].Tick.OnClick();
        dialog.SellItemList();
        Pass(0.5f);
        Assert.Equal([true, false], given.Select(IsOwned));
        Assert.False(dialog.Ranks[given[1].Rank].Tick.Value);
    }

    [Fact]
    public void The_single_sale_is_sent_once_for_a_double_click_and_again_after_a_refusal()
    {
        var (bow, sales) = (Give(Bow)[0], 0);
        OpenBag();
        var dialog = Root.ShowPopUpType<ItemSellPopup>(EPopUpType.SellPopup)!;
        dialog.RegistSellInfo(bow, () => sales++, 1);
        Server.Next("SellItem").Refuse();
        for (var attempt = 0; attempt < 2; attempt++)
        {
            dialog.OnOkButtonClicked();
            dialog.OnOkButtonClicked();
            Pass(0.5f);
        }
        Assert.Equal((2, 1), (Server.CallsOf("SellItem").Count, sales));
    }

    [Fact]
    public void A_costume_switch_changes_its_own_piece_alone_and_room_is_bought_up_to_the_limit()
    {
        Player.Account.Account.Cash = Cache.Me.Account.Cash = 100_000;
        OpenBag();
        ItemSubCategory[] pieces = [ItemSubCategory.Hair, ItemSubCategory.Top, ItemSubCategory.Arm, ItemSubCategory.Bottom];
        var before = pieces.Select(Cache.Me.SelectedPlayer!.ShowsCostume).ToArray();
        Bag.ChangeCostumeLook(ItemSubCategory.Arm);
        Pass(0.5f);
        Assert.Equal([before[0], before[1], !before[2], before[3]], pieces.Select(Cache.Me.SelectedPlayer!.ShowsCostume));

        for (var i = 0; i < 20 && Bag._InvenLimitBtn.IsOn; i++)
        {
            Bag.ClickInvenBuy();
            Scenes.First<Popup_LabelOnlyPopup>()!.Click_ButtonOK();
            Pass(0.5f);
        }
        Assert.Equal(l_SystemVariable.GetData<int>(SystemVariable.InventoryAddLimited), Server.CallsOf("BuyInventory").Count);
        Assert.EndsWith($"/{Player.Rider.Player.Inventory}", Bag._InvenLimt.Text);
    }

    [Fact]
    public void A_page_is_bought_and_each_page_brings_back_its_own_gear()
    {
        Player.Account.Account.Cash = Cache.Me.Account.Cash = 100_000;
        var crossbow = Give(Crossbow)[0];
        OpenBag();
        var (first, attack) = (Cache.Me.SelectedPlayerEquipItem.Single(item => item.Item.MainCategory == Weapon), Bag._CharAttack.Text);
        Assert.Equal("[1] +", Pages());
        Bag.PageInfoList[1].Require<Button>().OnClick();
        Scenes.First<SkillPointBuyPopup>()!.OnBuy();
        Pass(0.5f);
        Assert.Equal("1 [2] +", Pages());
        InventoryRpcHelper.Equip(crossbow.ItemUiid, _ => Bag.RefreshModel(Weapon, crossbow.Item.SubCategory, true));
        Pass(0.5f);

        Server.Next("SelectSkillStatPage").Refuse();
        Bag.ClickPageButton(0);
        Pass(0.5f);
        Root.ClearDialog();
        Assert.Equal(("1 [2] +", Crossbow), (Pages(), ModelManager.I.MyCharacter!.Costume.weapon));

        Bag.ClickPageButton(0);
        Pass(0.5f);
        Assert.Equal(("[1] 2 +", first.ItemId, attack), (Pages(), ModelManager.I.MyCharacter.Costume.weapon, Bag._CharAttack.Text));
        Assert.DoesNotContain(Bag.LISTITEMS, item => item.ItemUiid == first.ItemUiid);
        Assert.Equal((true, "2"), (CardOf(Crossbow).Infos.PresetObj.IsActive, CardOf(Crossbow).Infos.PresetLabel.Text));
        Assert.False(QuickSale.IsForSale(crossbow));

        static string Pages() => string.Join(' ', Bag.PageInfoList.Where(page => page.Owner.IsActive)
            .Select(page => page.SelectObj.IsActive ? $"[{page.Number.Text}]" : page.Number.Text));
    }

    /// <summary>Also when something else is just being opened as he arrives.</summary>
    [Theory, InlineData(false), InlineData(true)]
    public void After_a_battle_the_bag_has_a_rider_and_gives_him_back(bool isBusy)
    {
        Cache.Me.LOBBY_RESULT = UserCache.ToBag;
        GameManager.I.SetGotoLobby();
        Host.Until(() => Live<LobbyMainForm>.IsAlive && !Root.IsLoadingUI, "the camp");
        Root.IsLoadingUI = isBusy;
        Host.Run(5);
        if (isBusy) Root.IsLoadingUI = false;
        Host.Until(() => Scenes.First<InventoryForm>() != null, "the bag");
        Pass(1);
        Assert.True(Figure.InScene && Figure.Transform.IsBelow(Bag.modelGo!.Transform));
        Assert.NotEqual(LobbyPopupController.Layer_Ignore, Root.topHud!.Owner.Layer);
        Root.OnBack();
        Pass(2);
        Assert.True(Figure.InScene && Figure.Transform.Position.X < 10 && Camera.Main!.Transform.Position.X < 10);
    }

    /// <summary>
    /// His own strength goes into each arrow: a slow bow that is better by itself can make him weaker. Each kind of crossbow is a craft
    /// of its own.
    /// </summary>
    [Fact]
    public void The_arrow_on_a_weapon_tells_whether_the_rider_becomes_stronger()
    {
        var given = Give(First(ItemSubCategory.ShortBow), First(ItemSubCategory.LongBow), Crossbow, First(ItemSubCategory.HandCrossbow));
        for (given[1].calcWeaponAtk(), given[0].calcWeaponAtk(); given[1].WEAPON_DPS <= given[0].WEAPON_DPS; given[1].calcWeaponAtk())
            given[1].BaseStatValue++;
        Do(end => InventoryRpcHelper.Equip(given[0].ItemUiid, end));
        OpenBag();
        Assert.Equal((false, true), ArrowOn(given[1]));
        Assert.Equal((false, false), ArrowOn(given[2]));
        var before = Strength;
        Do(end => InventoryRpcHelper.Equip(given[1].ItemUiid, end));
        Assert.True(Strength < before);
        Do(end => InventoryRpcHelper.Equip(given[2].ItemUiid, end));
        Assert.Equal(0, EquipHelper.IsUpDownType(given[3]));

        static int First(ItemSubCategory kind) => l_Weapon.List.Find(row => row.SubCategory == kind)!.Id;
        static (bool IsUp, bool IsDown) ArrowOn(vt_PlayerItem weapon)
        {
            var marks = CardOf(weapon.ItemId).Infos;
            return (marks.UpMarkObj.IsActive, marks.DownMarkObj.IsActive);
        }
    }

    [Fact]
    public void What_was_tried_on_in_the_book_is_taken_off_again()
    {
        OpenBag();
        var own = ModelManager.I.MyCharacter!.Costume.weapon;
        var book = (ItemBookForm)Root.ShowFormType(EFormType.ItemBookForm, false)!;
        Pass(0.5f);
        Press(book.dragPanel.Rows<ItemCard>().Single(card => card.PlayerItem?.ItemId == Crossbow));
        Assert.Equal(Crossbow, ModelManager.I.MyCharacter.Costume.weapon);
        book.VehicleTab();
        Press(book.dragPanel.Rows<ItemCard>().Single(card => card.PlayerItem?.ItemId == Wolf));
        var wolf = ModelManager.I.MyVechicle!;
        Assert.True(wolf.VehicleItemid == Wolf && wolf.SkeletalSceneObject.Transform.IsBelow(book.modelGo!.Transform));
        Root.OnBack();
        Pass(1);
        Assert.Equal(own, ModelManager.I.MyCharacter.Costume.weapon);
        Assert.NotEqual(Wolf, ModelManager.I.MyVechicle!.VehicleItemid);
        Assert.True(Figure.InScene);
    }

    [Theory]
    [InlineData(new[] { 4, 2 }, "0001002000")]
    [InlineData(new[] { 0, 0, 0, 0, 0, 0, 0 }, "1234567000")]
    [InlineData(new[] { 5, 1, 1 }, "000012000030000")]
    [InlineData(new int[0], "")]
    public void The_book_places_its_rows_by_column(int[] positions, string cells) => Assert.Equal(cells,
        string.Concat(ItemBookForm.makeGuideList(positions.Select((at, i) => new l_ItemBook { ItemId = i + 1, Position = at }))));

    private static ItemCard CardOf(int itemId) => Bag.Shelf.List.Rows<ItemCard>().First(card => card.PlayerItem!.ItemId == itemId);
    private static void Press(ItemCard card) => card.Require<ClickController>().OnClick();
    private static bool IsOwned(vt_PlayerItem item) => Cache.Me.ListPlayerItem.Exists(owned => owned.ItemUiid == item.ItemUiid);

    private vt_PlayerItem[] Give(params int[] itemIds) => [.. itemIds.Select(id => Player.Rider.Give(id, 1, Player.Account))];

    private void OpenBag()
    {
        Do(InventoryRpcHelper.GetInventoryItem);
        GoToMainScreen();
        Root.ClearDialog();
        Live<LobbyMainForm>.Instance!.OnShowBag();
        Pass(0.5f);
    }
}
