namespace Game.Tests;

public sealed class PassScreenTests : InLobbyTest
{
    private const int HeadShots = 3003, BarsForALevel = 30;

    private static PassForm Form => Scenes.First<PassForm>()!;
    private static PassRewardTab Rewards => (PassRewardTab)Form.TabControls[PassForm.RewardTab]!;
    private int Gifts => Player.Rider.Gifts.Count;

    [Fact]
    public void A_double_press_claims_once_and_a_late_premium_pass_pays_the_levels_behind()
    {
        TestStore.Open();
        Enter(points: 350);
        var before = Gifts;
        Assert.Equal((3, before + 3), (ClaimTwice(), Gifts));
        Form.GoToTab(PassForm.CollectionTab);
        BuyFirstPass();
        Form.GoToTab(PassForm.RewardTab);
        Assert.Equal((6, before + 9), (ClaimTwice(), Gifts));
        Assert.Equal((2, false), (Server.CallsOf("GetBattlePassBonus").Count, Form.Track.CanClaim));
    }

    [Fact]
    public void A_claim_that_failed_can_be_tried_again()
    {
        Enter(points: 350);
        Server.Next("GetBattlePassBonus").Refuse();
        Server.Next("GetBattlePassInfo").Refuse();
        Rewards.OneClick();
        Pass(0.5f);
        Root.ClearDialog();
        Assert.Equal(3, ClaimTwice());
    }

    [Theory, InlineData(PassForm.DailyTab), InlineData(PassForm.WeeklyTab), InlineData(PassForm.SeasonTab)]
    public void Each_page_of_missions_is_marked_until_it_is_opened(int page)
    {
        Enter(points: 0);
        (Cache.Me.newPassDaily, Cache.Me.newPassWeek, Cache.Me.newPassCurrent) =
            (page == PassForm.DailyTab, page == PassForm.WeeklyTab, page == PassForm.SeasonTab);
        Form.RefreshNewMark();
        SceneObject[] marks = [Form.DailyNewMark, Form.WeekNewMark, Form.CurrentNewMark];
        Assert.Same(marks[page - PassForm.DailyTab], Assert.Single(marks, mark => mark.IsActive));
        Form.GoToTab(page);
        Assert.DoesNotContain(marks, mark => mark.IsActive);
    }

    [Theory, InlineData(false), InlineData(true)]
    public void The_full_pass_brings_ten_levels_and_its_track_what_its_page_shows(bool byUpgrade)
    {
        TestStore.Open();
        Enter(points: 2000, PassForm.CollectionTab);
        var page = PassCollectionTab.Instance!;
        if (byUpgrade) BuyFirstPass();
        Pay(byUpgrade ? page.Buy60 : page.Buy128);
        Assert.Equal((PassTrack.FullPass, 30), (Form.Track.Bought, Form.Track.Level));
        Assert.DoesNotContain(page.ButtonPossible.Append(page.PriceDifferenceInfo), offer => offer.IsActive);

        Form.GoToTab(PassForm.RewardTab);
        ClaimTwice();
        Assert.Contains(Player.Rider.Gifts, gift => gift.ItemId == Form.Track.Season!.Boxitemid);
        Assert.Contains(Player.Rider.Gifts, gift => gift.ItemId == Form.Track.Season!.Frameitemid);
    }

    [Fact]
    public void A_pass_that_was_delivered_while_the_screen_was_closed_is_not_sold_again()
    {
        TestStore.Open();
        Ask<BattlePassInfo>(PassBattelRpcHelper.GetBattlePassInfo);
        Player.Rider.Sales[PassCollectionTab.S128ProductId] = 1;
        Open<PassForm>(EFormType.PassForm).GoToTab(PassForm.CollectionTab);
        Pass(0.5f);
        Assert.DoesNotContain(PassCollectionTab.Instance!.ButtonPossible, offer => offer.IsActive);
    }

    [Fact]
    public void Levels_are_bought_within_the_track_once_and_for_the_price_shown()
    {
        Enter(points: 2750);
        Rewards.BuyExp();
        Rewards.BuyLevelDown();
        Assert.Equal("28", Rewards.TargetLevelLabel_1.Text);
        for (var i = 0; i < 9; i++) Rewards.BuyLevelUp();
        Assert.Equal(("30", "90"), (Rewards.TargetLevelLabel_1.Text, Rewards.BuyLevelPrice.Sum.Text));
        Rewards.BuyLevelSlider.Value = 0.6f;
        Rewards.BuyExpRpc();
        Rewards.BuyExpRpc();
        Pass(0.5f);
        Assert.Equal((29, 1000 - 2 * BarsForALevel), (Form.Track.Level, Cache.Me.Account!.Cash));
        Rewards.BuyExp();
        Rewards.BuyLevelUp();
        Assert.Equal("30", Rewards.TargetLevelLabel_1.Text);
    }

    [Fact]
    public void Who_has_taken_the_last_reward_reads_how_it_goes_on()
    {
        LoadTexts();
        Enter(points: 3000);
        Assert.False(Rewards.resetTimeLabel.Owner.IsActive);
        ClaimTwice();
        Assert.Equal("Your next mark begins a new round.", Rewards.resetTimeLabel.Text);
    }

    [Fact]
    public void Too_few_gold_bars_buy_nothing_and_the_player_may_try_again()
    {
        Player.Account.Account.Cash = BarsForALevel;
        Enter(points: 0);
        Rewards.BuyExp();
        Rewards.BuyLevelUp();
        Rewards.BuyExpRpc();
        Pass(0.5f);
        Assert.Equal((0, true), (Form.Track.Level, Rewards.buyLevelPanel.IsActive));
        Rewards.BuyLevelDown();
        Rewards.BuyExpRpc();
        Pass(0.5f);
        Assert.Equal(1, Form.Track.Level);
    }

    [Fact]
    public void A_mission_raises_the_track_and_midnight_brings_new_ones()
    {
        // It has its turn on each day.
        l_Achievement.List = l_Achievement.List.FindAll(row => row.Type != AchievementType.PassDaily || row.Id == HeadShots);
        Player.Rider.Deeds.Count(AchievementCode.SuccessHeadShot, 3);
        Enter(points: 90, PassForm.DailyTab);
        var page = Scenes.First<PassDailyTab>()!;
        Form.OneClick();
        Form.OneClick();
        Pass(0.5f);
        Assert.Equal((1, 10, true), (Form.Track.Level, Form.Track.Exp, IsClaimed()));
        Host.SkipTo(Clock.Local.Date.AddDays(1).AddSeconds(1));
        Pass(1);
        Assert.False(IsClaimed());

        bool IsClaimed() => page.scrollContent.Rows<MissionRow>().Single(row => row.Shown!.Id == HeadShots).Shown!.IsClaimed;
    }

    [Fact]
    public void Finished_missions_are_reported_once_while_the_report_is_under_way()
    {
        List<vv_AchievementDaily> missions =
        [
            new() { AchievementId = 3001, Completed = true }, new() { AchievementId = 3002, Completed = true },
            new() { AchievementId = HeadShots, ActionCode = (int)AchievementCode.ClearDailyMission, CurrentCount = 1, GoalCount = 5 },
        ];
        Server.Next("GetPassDailyAchievements").Answer(missions);
        Server.Next("Action").Late(2);
        Enter(points: 0, PassForm.DailyTab);
        var page = Scenes.First<PassDailyTab>()!;
        Server.Next("GetPassDailyAchievements").Answer(missions);
        page.Reload();
        Pass(3);
        Assert.Equal([(int)AchievementCode.ClearDailyMission, 1], Assert.Single(Server.CallsOf("Action")).Values.Cast<int>());
        Assert.Equal("2 / 5", page.allClearMissionItem!.CountLabel.Text);
    }

    [Theory, InlineData(2), InlineData(7), InlineData(8)]
    public void The_week_ends_on_Sunday_night(int dayOfMarch) =>
        Assert.Equal(new(2026, 3, 8, 23, 15, 0), PassDailyTab.GetDayTime(new(2026, 3, dayOfMarch, 10, 15, 0)));

    [Fact]
    public void The_popup_turns_from_the_pressed_level_to_the_last()
    {
        Enter(points: 0);
        Rewards.SelectReward(l_BattlePass.List[^2]);
        Pass(0.5f);
        var popup = Scenes.First<PassRewardInfoPopup>()!;
        popup.OnRightArrow();
        popup.OnStartDrag();
        popup._childCenter.Centre();
        Pass(1);
        Assert.Equal((true, false), (popup._LeftArrow.IsActive, popup._RightArrow.IsActive));
    }

    private void Enter(int points, int tab = PassForm.RewardTab)
    {
        Player.Rider.PassPoints = points;
        Cache.Me.BattlePassInfo = null;
        Open<PassForm>(EFormType.PassForm).GoToTab(tab);
        Pass(0.5f);
    }

    private void BuyFirstPass()
    {
        Pass(0.5f);
        var page = PassCollectionTab.Instance!;
        Pay(page.Buy68);
        Assert.Equal((false, true), (page.ButtonPossible[1].IsActive, page.PriceDifferenceInfo.IsActive));
    }

    private void Pay(Action press)
    {
        press();
        Scenes.All<Popup_LabelOnlyPopup>().Single(warning => warning.IsShow).Click_ButtonOK();
        Pass(1);
    }

    /// <summary>Answers how many rewards the popup shows.</summary>
    private int ClaimTwice()
    {
        Rewards.OneClick();
        Rewards.OneClick();
        Pass(0.5f);
        var popup = Scenes.First<RewardReceivePopup>()!;
        var shown = popup.scrollContent.ItemCount;
        popup.ClickReceiveReward();
        Pass(1);
        return shown;
    }
}
