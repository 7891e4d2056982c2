namespace Game.Tests;

public class MaterialScreenTests : InLobbyTest
{
    private const int Rough = 501, Ram = 502, Black = 503, Wax = 531;

    private readonly long goldBefore;

    public MaterialScreenTests()
    {
        Player.Rider.Give(Ram, 10, Player.Account);
        Do(InventoryRpcHelper.GetInventoryItem);
        goldBefore = Cache.Me.SelectedPlayer!.Gold;
    }

    private long Spent => goldBefore - Cache.Me.SelectedPlayer!.Gold;

    [Theory]
    [InlineData(22)]
    [InlineData(999)]
    [InlineData(1500)]
    public void Every_step_of_the_slider_gives_its_own_count(int most) =>
        Assert.All(Enumerable.Range(0, most + 1), count => Assert.Equal(count, MaterialEditPopup.CountAt((float)count / most, most)));

    [Fact]
    public void Reworking_yields_and_costs_what_it_promised_and_then_offers_only_what_is_left()
    {
        var (rough, black) = (Held(Rough), Held(Black));
        var dialog = Rework();
        dialog.ClickSendFusion();
        Root.BackDialog();
        Assert.Empty(Server.CallsOf("Mix"));

        Host.Press("Plus");
        var mixing = Promise(dialog._Fusion_ButtonGroup);
        Host.Press("Fusion_ButtonGroup");
        Pass(0.3f);
        Assert.Equal((7, black + 1, mixing), (Held(Ram), Held(Black), Spent));

        Host.Press("Split");
        dialog._sliderObject.Value = 1;
        Assert.Equal("14", dialog._itemAfterCount.Text);
        var breaking = Promise(dialog._Break_ButtonGroup);
        Host.Press("Break_ButtonGroup");
        Pass(0.3f);
        Assert.Equal((0, rough + 14, mixing + breaking), (Held(Ram), Held(Rough), Spent));

        Host.Press("Plus");
        Assert.Equal(("0", false), (dialog._itemAfterCount.Text, dialog._Break_ButtonGroup.IsOn));

        static long Promise(Button button) => long.Parse(button.Below<PriceView>()!.Sum.Text.Replace(",", ""));
    }

    /// <summary>Beeswax is needed for gear of all three kinds, what is newer than the game for none.</summary>
    [Fact]
    public void Each_page_lists_all_that_its_gear_needs()
    {
        Player.Rider.Give(Wax, 2, Player.Account);
        Do(InventoryRpcHelper.GetInventoryItem);
        Cache.Me.ListPlayerItem.Add(new() { ItemUiid = 1, ItemId = 900_000_000, Count = 1 });
        var screen = Open<MaterialEditForm>(EFormType.MaterialEditForm);
        foreach (var turn in new[] { screen.ClickWeaponMaterial, screen.ClickArmorMaterial, screen.ClickVehicleMaterial })
        {
            turn();
            var listed = screen._bigScrollView.Rows<ItemCard>().Select(card => card.PlayerItem!.ItemId).ToList();
            Assert.Equal((true, turn == screen.ClickWeaponMaterial, false),
                (listed.Contains(Wax), listed.Contains(Ram), listed.Exists(id => l_Item.Find(id) is null)));
        }
    }

    [Fact]
    public void A_stack_is_sold_whole()
    {
        var gain = Held(Ram) * l_Item.Find(Ram)!.SellCoinCount;
        var screen = Choose();
        screen.ClickSellItem();
        Scenes.First<Popup_SellBigPopup>()!.ClickConfirm();
        Pass(0.3f);
        Assert.Equal((0, -gain), (Held(Ram), Spent));
        Assert.False(screen._leftItemInfo.IsActive);
    }

    [Fact]
    public void The_opener_hears_of_a_mix_that_is_answered_after_closing()
    {
        var (before, seen) = (Held(Black), 0);
        var chain = Open<MaterialDetailPopup>(EFormType.MaterialDetailPopup);
        chain.SelectItem(vt_PlayerItem.CreateItem(0, Black, 0, true)!, () => seen = Held(Black));
        chain.ClickCompose();
        Root.OnBack();
        Pass(1);
        Assert.Equal(before + 1, seen);
    }

    [Fact]
    public void A_material_that_is_not_there_cannot_be_broken_down()
    {
        Cache.Me.ListPlayerItem.RemoveAll(item => item.ItemId == Black);
        var chain = Open<MaterialDetailPopup>(EFormType.MaterialDetailPopup);
        chain.SelectItem2(Ram);
        Assert.False(chain.Disassemble.Work.IsOn);
        chain.SelectItem2(Rough);
        Assert.True(chain.Disassemble.Work.IsOn);
    }

    [Fact]
    public void What_lies_in_several_stacks_is_mixed_as_one()
    {
        Cache.Me.ListPlayerItem.Find(item => item.ItemId == Ram)!.Count = 2;
        Cache.Me.ListPlayerItem.Add(new() { ItemUiid = 1, ItemId = Ram, Count = 1 });
        var chain = Open<MaterialDetailPopup>(EFormType.MaterialDetailPopup);
        chain.SelectItem2(Black);
        Assert.True(chain.Compose.Work.IsOn);
    }

    [Fact]
    public void The_list_shows_a_mix_that_is_answered_after_the_dialog_closed()
    {
        var dialog = Rework();
        Server.Next("Mix").Late(1);
        dialog.ClickPlusButton();
        dialog.ClickSendFusion();
        dialog.OnClose();
        Pass(2);
        var cards = Scenes.First<MaterialEditForm>()!._bigScrollView.Rows<ItemCard>();
        Assert.Equal(7, cards.Single(card => card.PlayerItem!.ItemId == Ram).PlayerItem!.Count);
    }

    private static int Held(int itemId) => vt_PlayerItem.GetItemCount(itemId, Cache.Me.ListPlayerItem);

    private MaterialEditForm Choose()
    {
        var screen = Open<MaterialEditForm>(EFormType.MaterialEditForm);
        screen.OnClickInven(Cache.Me.ListPlayerItem.Find(item => item.ItemId == Ram), null);
        return screen;
    }

    private MaterialEditPopup Rework()
    {
        Choose().ClickDissambleItem();
        Pass(0.5f);
        return Scenes.First<MaterialEditPopup>()!;
    }
}
