namespace Game.Tests;

public class ItemDetailTests : InLobbyTest
{
    private const int Wren = 21001, LastHill = 21042, Cuirass = 301;

    private static UserCache Me => Cache.Me;

    private ItemDetailInfoPopup Popup => Root.GetActiveForm<ItemDetailInfoPopup>()!;

    /// <summary>The one that is in view.</summary>
    private ItemDetailInfoPopup_RightItem Page => Popup._RightInventory.Rows<ItemDetailInfoPopup_RightItem>()
        .MinBy(row => Math.Abs(row.Transform.Position.X - Popup.RightSide.Transform.Position.X))!;

    [Fact]
    public void A_weapon_is_measured_against_the_other_one()
    {
        var host = SceneObjectAllocator.AllocatePool("ItemDetail", "commonui.assetbundle", Root.Transform)!.Require<ItemDetailHost>();
        var (quick, strong) = (vt_PlayerItem.CreateTutorialItem(0, Wren, 1)!, vt_PlayerItem.CreateTutorialItem(0, LastHill, 1)!);
        quick.BaseStatValue = 33;
        host.Show(strong, quick);
        var bow = host.Below<BowDetailInfo>()!;
        Assert.Equal("29~36", bow._Attack.Text);
        Assert.Equal(UIHelper.GetLocalSwitchUI(UI_MESSAGE.NumDown, AsRead(quick) - AsRead(strong)), bow._DPSCompare.Text);
        Assert.Equal((true, false), (bow._LoadGraph._LessGraph!.Owner.IsActive, bow._LoadGraph._MoreGraph!.Owner.IsActive));
        Assert.Equal((0.25f, 0.8125f), (bow._LoadGraph._EqualGraph.Value, bow._LoadGraph._LessGraph.Value));
        Assert.False(bow._specials.Owner.IsActive);

        host.Show(strong, strong);
        Assert.False(bow._DPSCompare.Owner.IsActive || bow._LoadGraph._LessGraph.Owner.IsActive);
        Assert.True(bow._specials.Owner.IsActive);

        static float AsRead(vt_PlayerItem weapon) => float.Parse($"{EquipHelper.DpsWith(weapon):0.0}");
    }

    [Fact]
    public void Offers_and_the_item_book_promise_no_more_of_an_option_than_one_gets()
    {
        var popup = Open<ItemDetailInfoPopup_Itembook>(EFormType.ItemDetailInfoPopup_Itembook);
        var heroic = vt_PlayerItem.CreateTutorialItem(0, 7401, 1)!;
        popup.SetInfo(heroic, null, 1, l_Exchange.List[0], null);
        Assert.Equal(1, Promised());
        // The smith can make it Legendary.
        popup.SetInfo(heroic, null);
        Assert.Equal(2, Promised());
        // What it lacks now it gets on the way.
        popup.SetInfo(vt_PlayerItem.CreateTutorialItem(0, 21000, 1)!, null);
        Assert.Equal(2, Promised());

        int Promised() => l_SpecialOption.Find(popup.rightInfo.Card.Card!.PlayerItem!.SpecialOption01)!.Level;
    }

    [Fact]
    public void Paging_brings_what_is_worn_in_each_place_to_the_left()
    {
        var armour = l_Item.List.Where(row => row.MainCategory == ItemMainCategory.Armor).DistinctBy(row => row.SubCategory);
        var items = OpenOn([.. armour.Select(row => row.Id)], first: 0).LISTITEMS;
        Assert.False(Popup._LeftArrow.IsActive);

        foreach (var item in items.Skip(1))
        {
            if (items.IndexOf(item) % 2 == 0) Host.Press("RightArrow");
            else Host.Drag("RightSide", new(-300, 0));
            Pass(1.5f);
            Assert.Same(item, Page.PlayerItem);
            Assert.Same(EquipHelper.WornInPlaceOf(item), Popup.NothingWorn.IsActive ? null : Popup.LeftDetail.Card.Card!.PlayerItem);
        }
        Assert.Equal((true, false), (Popup._LeftArrow.IsActive, Popup._RightArrow.IsActive));
    }

    [Fact]
    public void The_last_form_is_only_shown_and_the_real_piece_is_put_on()
    {
        var piece = OpenOn([Wren, Wren, Wren, Wren], first: 3).LISTITEMS[3];
        Host.Press("Compare");
        Assert.NotEqual(Wren, Page.Detail.Card.Card!.PlayerItem!.ItemId);

        Page.OnEquip();
        Pass(1);
        Assert.Contains(Me.SelectedPlayerEquipItem, worn => (worn.ItemUiid, worn.ItemId, worn.Elv) == (piece.ItemUiid, Wren, 1));
        Assert.IsType<InventoryForm>(Root.currentForm);
    }

    [Fact]
    public void A_locked_piece_is_not_sold_and_a_refused_sale_costs_nothing()
    {
        var bag = OpenOn([Wren], first: 0);
        var (piece, gold) = (Page.PlayerItem!, Me.SelectedPlayer!.Gold);
        Page.ClickLock();
        Pass(0.2f);
        Page.OnSell();
        Assert.Null(Scenes.First<Popup_SellBigPopup>());
        Root.ClearDialog();

        Page.ClickLock();
        Server.Next("SellItem").Refuse();
        Sell();
        Assert.Equal(gold, Me.SelectedPlayer!.Gold);
        Root.ClearDialog();

        Sell();
        Assert.Equal(gold + piece.Item.SellCoinCount, Me.SelectedPlayer!.Gold);
        Assert.DoesNotContain(bag.LISTITEMS, item => item.ItemUiid == piece.ItemUiid);
        Assert.Same(bag, Root.currentForm);

        void Sell()
        {
            Pass(0.5f);
            Page.OnSell();
            Scenes.First<Popup_SellBigPopup>()!.ClickConfirm();
            Pass(0.5f);
        }
    }

    [Fact]
    public void An_answer_after_closing_reaches_the_bag_and_leaves_the_next_details_open()
    {
        var bag = OpenOn([Wren], first: 0);
        var piece = Page.PlayerItem!;
        Page.OnEquip();
        Root.OnBack();
        var next = Open<ItemDetailInfoPopup>(EFormType.ItemDetailInfoPopup);
        next.SetDetailItem(piece, null, false, bag, false, BodyType.None);
        Pass(1);
        Assert.DoesNotContain(bag.LISTITEMS, item => item.ItemUiid == piece.ItemUiid);
        Assert.Same(next, Root.currentForm);
    }

    [Fact]
    public void The_smith_gets_the_piece_in_view_and_the_way_back_leads_to_the_bag()
    {
        var piece = OpenOn([Wren, Wren], first: 1).LISTITEMS[1];
        Page.OnBuildUp();
        Pass(1);
        Assert.Equal(piece.ItemUiid, Assert.IsType<ItemEnchantForm>(Root.currentForm).Target.ItemUiid);
        Root.OnBack();
        Pass(1);
        Assert.IsType<InventoryForm>(Root.currentForm);
        Assert.False(EquipSelectLeft.IsAlive);
    }

    [Fact]
    public void A_costume_that_is_taken_off_goes_back_into_the_bag()
    {
        var bag = OpenOn([Cuirass], first: 0);
        var costume = Page.PlayerItem!;
        Page.OnEquip();
        Pass(1);
        Assert.DoesNotContain(bag.LISTITEMS, item => item.ItemUiid == costume.ItemUiid);

        Open<ItemDetailInfoPopup>(EFormType.ItemDetailInfoPopup).SetDetailItem(costume, null, false, bag, false, BodyType.None);
        Pass(0.5f);
        Host.Press("Compare");
        Pass(1);
        Assert.Null(EquipHelper.WornInPlaceOf(costume));
        Assert.Contains(bag.LISTITEMS, item => item.ItemUiid == costume.ItemUiid);
        Assert.Same(bag, Root.currentForm);
    }

    /// <summary>Gives the player these things, and opens the details of an entry of their tab.</summary>
    private InventoryForm OpenOn(int[] itemIds, int first)
    {
        foreach (var id in itemIds) Player.Rider.Give(id, 1, Player.Account);
        Do(InventoryRpcHelper.GetInventoryItem);
        var bag = Open<InventoryForm>(EFormType.InventoryForm);
        Pass(0.5f);
        bag.Shelf.ShowTab(l_Item.Find(itemIds[0])!.MainCategory);
        var item = bag.LISTITEMS[first];
        Open<ItemDetailInfoPopup>(EFormType.ItemDetailInfoPopup)
            .SetDetailItem(EquipHelper.WornInPlaceOf(item), item, true, bag, false, BodyType.None);
        Pass(0.5f);
        return bag;
    }
}
