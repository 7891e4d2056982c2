namespace Game.Tests;

using static EventModulePopup;

/// <summary>These change rows of the tables, which the tests of one class share.</summary>
public sealed class EventCentreOtherTablesTests : EventCentreTest
{
    private static Popup_LabelOnlyPopup Question => Scenes.All<Popup_LabelOnlyPopup>().Single(box => box.IsShow);

    [Fact]
    public void A_package_for_real_money_names_the_stores_price_and_is_paid_once()
    {
        var (page, store) = AskForPurseInStore();
        Assert.Equal(("2 USD", "2 USD"), (page.label_Price.Sum.Text, Question.PriceLabel.Text));
        Question.Click_ButtonOK();
        Pass(0.5f);
        Question.Click_ButtonOK();
        Pass(2);
        Assert.Equal((1, 1, 1000 + 50, true), (store.Orders.Count, Actions, Bars, page.obj_OffState!.IsActive));
    }

    [Fact]
    public void A_notice_during_a_purchase_changes_only_the_event_that_it_names()
    {
        var (page, _) = AskForPurseInStore();
        Tell("OneGift");
        Assert.True(page.obj_BeforeState!.IsActive);
        Assert.Equal(EEventJoinStatus.Achieved, Centre.GetEventElement(Running("OneGift").Id)!.State);
        Tell("AttProduct");
        Assert.True(page.obj_OnState!.IsActive);

        void Tell(string kind)
        {
            var element = Running(kind).Show(new(Player));
            element.State = EEventJoinStatus.Achieved;
            Player.Notify<EventAchievementNoti.Client>().EventReflesh(new() { EventElement = element, RewardItems = [] });
            Pass(0.5f);
        }
    }

    [Fact]
    public void A_calendar_that_is_not_running_says_so_and_pays_nothing()
    {
        Cache.Me.newAttendance_Accrue = true;
        AttendanceUtil.GetAttendanceMasterInfo(AttendanceType.Accrue)!.StartDate = Clock.Local.AddDays(1);
        var page = Open<EventModule_NewAtt>();
        Assert.Equal((true, false), (page.NoCalendar.IsActive, page.MonthObj.Owner.IsActive));
        Centre.OnClose();
        AttendanceUtil.ShowAttendancePopup(isButton: true);
        Pass(0.5f);
        Assert.Equal((true, false), (Question.IsShow, AttendancePopup_Month.IsAlive));
        Assert.Empty(Server.CallsOf("GetAttendanceReward"));
    }

    /// <summary>The daily purse takes the place of the store's first product.</summary>
    private (EventModule_AttProduct, TestStore) AskForPurseInStore()
    {
        const int DailyPurse = 605;
        (l_Product.Find(DailyPurse)!.MoneyType, l_ProductStore.List[0].ProductId) = (ItemSubCategory.IAP, DailyPurse);
        var store = TestStore.Open();
        ShopDataHelper.OnRequestIapInfo(null);
        var page = Open<EventModule_AttProduct>(EventTypeEnum.GiftBag);
        page.Click_Buy();
        return (page, store);
    }
}
