using Game.Tests.Ui;

namespace Game.Tests;

public class LobbyDialogTests : ScreenTest
{
    private Popup_LabelOnlyPopup Box => Root.Below<Popup_LabelOnlyPopup>()!;

    [Fact]
    public void Toasts_pass_over_what_has_no_title_and_end_in_the_popup_of_the_quest()
    {
        l_Achievement.List = [Row(1, AchievementType.Daily), Row(2, AchievementType.PassWeek), Row(4, AchievementType.Accrue)];
        AchievementUtil.completedAchievement.AddRange(1, 2, 3, 4);
        Cache.Me.vQuestList = [new() { QuestId = 100 }];
        QuestHelper.SetCurrentQuestState(QUEST_STATE.NOTICE);
        var (begin, isEnded) = (Clock.RealNow, false);

        AchievementUtil.ShowAchievementSimpleToastPopup(() => isEnded = true, null);
        Host.Until(() => QuestHelper.GetCurrentQuestState() == QUEST_STATE.FINISH, "the quest's popup");
        Assert.InRange(Clock.RealNow - begin, 4.6f, 4.9f);
        Assert.False(isEnded);
        Box.Click_CloseButton();
        Assert.True(isEnded);

        static l_Achievement Row(int id, AchievementType type) => new() { Id = id, Type = type };
    }

    [Theory, InlineData("agrees"), InlineData("declines"), InlineData("goes back"), InlineData("gets another message")]
    public void A_purchase_for_real_money_is_released_once_when_the_guest(string does)
    {
        TestStore.Open();
        var (first, second) = (0, 0);
        ShopDataHelper.CheckGuestBilling("bars", null, _ => first++);
        ShopDataHelper.CheckGuestBilling("gold", null, _ => second++);
        Host.Run(3);
        Assert.Equal((0, 1, false), (first, second, ShopDataHelper.IsMarketCodeEmpty()));

        if (does == "agrees") Box.Click_ButtonOK();
        else if (does == "declines") Box.Click_CloseButton();
        else if (does == "goes back") Root.BackDialog();
        else UIManager.I.ShowLabelOnlyPopup("", "The line is lost", E_BUTTONSTYLE.BUTTON_OKONLY, E_LABELSTYLE.LABEL_ONLY);
        Host.Run(3);
        Assert.Equal((1, true), (first, ShopDataHelper.IsMarketCodeEmpty()));
    }

    [Fact]
    public void A_product_that_no_store_knows_does_not_lock_the_shop()
    {
        TestStore.Open();
        l_ProductStore.List = [];
        var releases = 0;
        ShopDataHelper.BuyByIapAndOther(new() { MoneyType = ItemSubCategory.IAP }, null, null, null, _ => releases++);
        Assert.Equal((1, true), (releases, ShopDataHelper.IsMarketCodeEmpty()));
    }
}
