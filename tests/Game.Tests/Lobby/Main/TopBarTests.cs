namespace Game.Tests;

public class TopBarTests : InLobbyTest
{
    private LobbyTopHud Bar => Root.topHud!;
    private string Gold => Bar.lblValues[(int)LobbyTopHud.E_TYPE.GOLD]!.Text;

    [Fact]
    public void Gold_counts_to_its_new_sum_and_a_change_meanwhile_is_shown_at_the_end()
    {
        Player.Rider.Player.Gold = 200_000;
        Bar.UpdateEnergyInfo();
        Pass(0.4f);
        Assert.InRange(long.Parse(Gold.Replace(",", "")), 100_001, 199_999);

        Cache.Me.SelectedPlayer!.Gold = 7;
        Pass(0.7f);
        Assert.Equal("7", Gold);
    }

    [Fact]
    public void A_bar_that_was_hidden_while_counting_counts_again()
    {
        Player.Rider.Player.Gold = Cache.Me.SelectedPlayer!.Gold = 500;
        Pass(0.2f);
        Bar.Show(false);
        Bar.Show(true);
        Pass(0.2f);
        Assert.Equal("500", Gold);

        Cache.Me.SelectedPlayer!.Gold = 900;
        Pass(1);
        Assert.Equal("900", Gold);
    }

    [Fact]
    public void Gold_follows_the_cache_after_a_refusal_and_after_a_lock()
    {
        Bar.Show(false);
        Server.Next("GetStartChargeTime").Refuse();
        Bar.Show(true);
        Cache.Me.SelectedPlayer!.Gold = 500;
        Pass(0.2f);
        Assert.Equal("500", Gold);

        Bar.ActiveUpdateLock(LobbyTopHud.E_TYPE.GOLD, true);
        Cache.Me.SelectedPlayer!.Gold = 900;
        Pass(0.2f);
        Assert.Equal("500", Gold);
        Bar.ActiveUpdateLock(LobbyTopHud.E_TYPE.GOLD, false);
        Assert.Equal("900", Gold);
    }

    [Fact]
    public void An_arrow_that_comes_back_is_there_without_leaving_the_screen()
    {
        (Player.Rider.Player.GoldenArrow, Player.Rider.ArrowsSince) =
            (1, Clock.Utc.AddSeconds(1 - l_SystemVariable.GetData<int>(SystemVariable.ArrowRefillTime)));
        Bar.UpdateEnergyInfo();
        Pass(0.3f);
        Assert.Equal(1, Cache.Me.SelectedPlayer!.GoldenArrow);
        Pass(2);
        Assert.Equal(2, Cache.Me.SelectedPlayer!.GoldenArrow);
    }

    [Fact]
    public void The_plus_at_the_arrows_sells_arrows()
    {
        Player.Rider.Player.GoldenArrow = 0;
        Bar.HonorShopOpen();
        Pass(0.3f);
        var offer = GoldArrowOffer.Next()!;
        Root.Below<Popup_LabelOnlyPopup>()!.Click_ButtonOK();
        Pass(0.3f);
        Assert.Equal(1000 - offer.Price, Cache.Me.TotalCash);
        Assert.StartsWith($"{offer.Product.ItemCount}/", Bar.lblValues[(int)LobbyTopHud.E_TYPE.GOLDARROW]!.Text);
    }

    [Theory, InlineData(0, 501, false), InlineData(1, 502, false), InlineData(2, 502, true)]
    public void Offers_of_arrows_come_in_turn_and_the_last_one_stays(int bought, int product, bool isSoldOut)
    {
        Cache.Me.ShopDisplayResult = new() { Tables = [new() { TabId = GoldArrowOffer.GoldArrowTabid, Products = [Offer(0), Offer(1)] }] };
        var offer = GoldArrowOffer.Next()!;
        Assert.Equal((product, bought, isSoldOut), (offer.Product.ProductId, offer.Bought, offer.IsSoldOut));

        ShopProduct Offer(int i) => new() { ProductId = 501 + i, Status = i < bought ? ProductStatus.SoldOut : ProductStatus.Normal };
    }

    [Fact]
    public void An_owned_frame_is_put_on_and_taken_off_and_a_locked_one_neither()
    {
        const int Owned = 18002, Locked = 18003;
        Player.Rider.Give(Owned, 1, Player.Account);
        Do(InventoryRpcHelper.GetInventoryItem);
        Open<ChoosePictureForm>(EFormType.ChoosePictureForm).SelectTab(1);
        var tab = Root.Below<ChooseProfileFrameTab>()!;

        Assert.Equal([0, Owned, 0], [Apply(Locked), Apply(Owned), Apply(Owned)]);

        int Apply(int frame)
        {
            tab.SelecePicture(new(frame, l_Item.Find(frame)!.AssetName, frame == Locked));
            tab.UpdateProfilePicture();
            Pass(0.2f);
            tab.Show();
            Assert.Equal(Cache.Me.SelectedPlayer!.ProfileFrame == Owned, tab.AllBelow<PictureItem>().First().toggle.Value);
            return Cache.Me.SelectedPlayer!.ProfileFrame;
        }
    }
}
