using Game.Tests.Battle;

namespace Game.Tests;

/// <summary>Tasks, hunt, mail and shop from the main screen without a server, where every answer comes inside its call.</summary>
public sealed class LoneRewardTests : WholeContent
{
    private const int Boxes = 1, TravellersBox = 101, FreeBox = 103;

    private static LobbyMainForm Main => Live<LobbyMainForm>.Instance!;
    private static OfflineCharacter Rider => Rpc.I.LobbyOfflineProxy!.Me.Selected;
    private static ShopNewForm Shop => ShopNewForm.Instance!;

    public LoneRewardTests()
    {
        PlayerEntry.SignIn();
        Rider.Gifts.Clear();
        Rider.Deeds.Count(AchievementCode.SuccessHeadShot, 20);
        GoToMainScreen();
        Root.ClearDialog();
    }

    [Fact]
    public void What_is_claimed_marks_the_mail_and_arrives_through_it_once()
    {
        var gold = Rider.Player.Gold;
        BaseTabForm.currentType = ChallengeForm.AchievementTab;
        Main.OnShowChallenge();
        Pass(1);
        var tasks = Scenes.First<ChallengeForm>()!;
        PressTwice(tasks.Below<ChallengeAchievementTab>()!.scrollContent.Rows<MissionRow>().First().receiveButton.Require<Button>());
        Assert.False(tasks.ClaimAll.IsOn);
        Root.OnBack();
        Pass(1);
        Assert.Equal((true, gold), (Cache.Me.newPostFlag, Rider.Player.Gold));

        Main.OnPatrolHunt();
        Pass(1);
        var hunt = Scenes.First<PatrolHuntForm>()!;
        var first = hunt.scroll_Content.Rows<PatrolHuntItem>().First();
        Assert.Equal(("A Steady Hand", "Land 5 head shots"), (first.titleLabel.Text, first.tipLabel.Text));
        PressTwice(hunt.ClaimAll);
        Assert.Equal("10", hunt.PointCountLabel.Text);
        Root.OnBack();
        Pass(1);

        Root.topHud!.OnShowMail();
        Pass(1);
        var mail = Scenes.First<PostForm>()!;
        Assert.Equal(2, Rider.Gifts.Count);
        PressTwice(mail.Below<PostPresentTab>()!.ReceiveAll);
        Assert.Equal((gold + 500, 0), (Cache.Me.SelectedPlayer!.Gold, Rider.Gifts.Count));
        Root.OnBack();
        Pass(1);
        Assert.Equal((false, false), (Main.PatrolHuntNewMark.IsActive, Cache.Me.newAchievement));
    }

    [Fact]
    public void A_full_bag_is_offered_more_room_and_pays_for_nothing()
    {
        var gold = Rider.Player.Gold;
        Rider.Receive(21001, Rider.Player.Inventory, Rpc.I.LobbyOfflineProxy!.Me);
        InventoryRpcHelper.GetInventoryItem();
        Buy(TravellersBox);
        Assert.Equal((gold, false), (Rider.Player.Gold, Scenes.First<ShopGatchyaPopup>().Alive()));
        Assert.True(Root.IsDialog());
        Assert.DoesNotContain(Scenes.All<ShopItemBuyPopup>(), dialog => dialog.IsShow);
    }

    [Fact]
    public void The_free_box_is_back_on_the_next_day_for_a_player_who_stayed()
    {
        Buy(FreeBox);
        Host.PassBox();
        Assert.Equal(ProductStatus.SoldOut, Shop.ShopData!.Status);
        Root.OnBack();
        Host.SkipTo(Clock.Local.AddHours(25));
        Pass(1);
        ShopDataHelper.OpenShop(Boxes, FreeBox);
        Pass(1);
        Assert.Equal(ProductStatus.Normal, Shop.ShopData!.Status);
    }

    private void Buy(int productId)
    {
        ShopDataHelper.OpenShop(Boxes, productId);
        Pass(1);
        Shop.OnBuy();
        Scenes.All<ShopItemBuyPopup>().FirstOrDefault(dialog => dialog.IsShow)?.OnBuy();
        Pass(1);
    }

    /// <summary>And waits until the toast has gone.</summary>
    private void PressTwice(Button button)
    {
        button.OnClick();
        button.OnClick();
        Pass(5);
    }
}
