namespace Game.Tests;

/// <summary>What the arena pays, taken in the lobby: chests, the day's rewards, and those of a season.</summary>
public class ArenaLobbyTests : WorldTest
{
    private const int Locked = TimeBox.cnst_iBoxStateLocked, Opening = TimeBox.cnst_iBoxStateOpening, Wooden = 14001;

    private static ArenaChestOpenPopup Dialog => Scenes.First<ArenaChestOpenPopup>()!;
    private List<TimeBox> Chests => Player.Rider.Chests.Boxes;

    [Fact]
    public void A_chest_ripens_in_its_slot_makes_way_for_the_next_and_opens_by_one_press()
    {
        Enter(Chest(1, Opening, 6), Chest(2, Locked));
        Slot(1).ClickTimeBox();
        Assert.Equal((true, false), (Dialog._openCash.IsActive, Dialog._openNow.IsActive));
        Dialog.OnBack();
        Host.Until(() => Slot(0).Ready.Owner.IsActive, "the end of the wait");

        Slot(1).ClickTimeBox();
        Dialog.ClickOpenNow();
        Pass(1);
        Assert.True(Slot(1).OnTime.IsRunning);
        Slot(0).ClickTimeBox();
        TakeContents();
        Assert.Equal((2, Opening), (Assert.Single(Chests).Itemuiid, Chests[0].State));
        Assert.Equal((true, true), (Slot(0).OnTime.IsRunning, Slot(1).Empty.IsActive));
    }

    [Fact]
    public void A_chest_that_waits_for_its_turn_costs_what_its_button_says_however_long_he_thinks()
    {
        Enter(Chest(1, Opening, 9000), Chest(2, Locked));
        Slot(1).ClickTimeBox();
        Pass(20);
        var (price, bars) = (int.Parse(Dialog.Cost.Sum.Text), Player.Account.Account.Cash);
        Dialog.ClickOpenCash();
        Root.Below<Popup_LabelOnlyPopup>()!.Click_ButtonOK();
        TakeContents();
        Assert.Equal((6, bars - price, 1), (price, Player.Account.Account.Cash, Assert.Single(Chests).Itemuiid));
    }

    [Fact]
    public void A_wait_that_ends_under_the_question_is_not_paid_for()
    {
        Enter(Chest(1, Opening, 6));
        Slot(0).ClickTimeBox();
        Dialog.ClickOpenCash();
        Pass(6);
        Root.Below<Popup_LabelOnlyPopup>()!.Click_ButtonOK();
        TakeContents();
        Assert.Empty(Server.CallsOf("ChangeTimeBox"));
        Assert.Empty(Chests);
    }

    [Fact]
    public void The_key_opens_a_chest_after_a_question()
    {
        Enter(Chest(1, Opening, 9000));
        Cache.Me.IsBuyOpenBoxBuff = true;
        Server.Next("ChangeTimeBox").Answer(new List<vt_PlayerItem> { vt_PlayerItem.CreateItem(Player.PlayerId, 531, 2, false)! });
        Slot(0).ClickTimeBox();
        Dialog.ClickOpenBuff();
        Assert.Empty(Server.CallsOf("ChangeTimeBox"));
        Root.Below<Popup_LabelOnlyPopup>()!.Click_ButtonOK();
        TakeContents();
        Assert.Single(Server.CallsOf("ChangeTimeBox"));
        Assert.Single(Server.CallsOf("GetTimeBoxes"));
    }

    [Fact]
    public void The_chest_of_the_lesson_opens_by_the_key_for_nothing_and_unasked()
    {
        var (chest, bars) = (Chest(1, Locked), Player.Account.Account.Cash);
        chest.ItemId = UIHelper.GetSystemVariable(SystemVariable.ArenaBoxTutorialItemId);
        Enter(chest, Chest(2, Opening, 9000));
        Slot(0).ClickTimeBox();
        Dialog.ClickOpenBuff();
        TakeContents();
        Assert.Equal((2, bars), (Assert.Single(Chests).Itemuiid, Player.Account.Account.Cash));
    }

    [Fact]
    public void A_free_chest_only_waits_and_then_opens_by_one_press()
    {
        Enter();
        var free = Chest(1, TimeBox.cnst_iBoxStateFreeOpening, 3);
        free.ItemId = l_Item.List.First(item => item.SubCategory == ItemSubCategory.FreeBox).Id;
        Slot(0).SetTimeBoxInfo(Live<LobbyMainForm>.Instance!, free);
        Slot(0).ClickTimeBox();
        Assert.True(Slot(0).FreeMark.IsActive && Dialog == null);
        Host.Until(() => Slot(0).Ready.Owner.IsActive, "the end of the wait");
        Slot(0).ClickTimeBox();
        Pass(1);
        Assert.Single(Server.CallsOf("OpenTimeBox"));
    }

    [Fact]
    public void All_that_an_arena_offers_has_a_tooltip()
    {
        Enter();
        Root.ShowFormType(EFormType.ArenaInfoForm, false);
        Pass(2);
        var offers = Root.currentForm!.AllBelow<ClickController>().ToList();
        Assert.True(offers.Count > 6);
        Assert.All(offers, offer =>
        {
            offer.OnHover(true);
            Pass(0.6f);
            Assert.True(ToolTipController.Instance.OrNull()?.Owner.IsActive, offer.Owner.Name);
            offer.OnHover(false);
            Assert.False(ToolTipController.Instance!.Owner.IsActive);
        });
    }

    [Fact]
    public void A_full_star_chest_is_announced_and_opens_from_there()
    {
        (Player.Rider.Chests.Stars, Player.Rider.Chests.StarStepsTaken) = (9, 2);
        Enter();
        Cache.Me.newStarBox = true;
        BeginPopups();
        Dialog.ClickOpenNow();
        Pass(2);
        TakeContents();
        Assert.Equal(0, Player.Rider.Chests.Stars);
    }

    [Theory, InlineData(0, true, 1), InlineData(0, false, 0), InlineData(60, true, 0)]
    public void An_advert_opens_a_chest_when_it_is_due_and_watched_to_the_end(int wait, bool toTheEnd, int calls)
    {
        Enter(Chest(1, Opening, 600));
        var network = new ScriptedAdverts();
        (Cache.Me.advertiseEnabled, AdsManager.I.RemainSecs) = (true, wait);
        AdsManager.I.m_advertiseModuels[network.Kind] = network;
        Slot(0).ClickTimeBox();
        ((ArenaChestOpenPopupAds)Dialog).ClickOpenAd();
        network.End?.Invoke(toTheEnd);
        Pass(1);
        Assert.Equal(calls, Server.CallsOf("ShowAdTimeBox").Count);
    }

    [Fact]
    public void The_rewards_of_a_day_are_claimed_in_order_and_only_today_in_the_own_arena()
    {
        (Player.Rider.Player.ArenaRank, Player.Rider.MatchesToday) = (13, 4);
        Enter();
        Live<LobbyMainForm>.Instance!.OnShowArenaDaily();
        Pass(1);
        var popup = (ArenaDailyPopup)Root.currentForm!;
        popup.SelectTab(ArenaDailyPopup.Today % 7);
        Assert.Empty(Claims());
        popup.SelectTab(ArenaDailyPopup.Today - 1);
        for (var claim = 0; claim < 2; claim++)
        {
            Assert.Single(Claims()).Claim.Require<Button>().OnClick();
            Pass(1);
        }
        Assert.Empty(Claims());
        var taken = Player.Rider.ArenaRewardsToday.Select(id => l_ArenaDailyReward.Find(id)!);
        Assert.Equal([(2, 1), (2, 3)], taken.Select(row => (row.Arena, row.NeedJoinCount)));

        static List<ArenaDailySlot> Claims() => [.. Root.AllBelow<ArenaDailySlot>().Where(slot => slot.Claim.IsActive)];
    }

    [Theory, InlineData(3, true), InlineData(2, false)]
    public void The_longest_run_of_wins_has_its_mark_before_a_duel(int wins, bool isBest)
    {
        (Player.Rider.WinningStreak, Player.Rider.LongestStreak) = (wins, 3);
        Enter();
        Live<LobbyMainForm>.Instance!.OnMultiBattle();
        Pass(1);
        Assert.Equal(isBest, BattleSettingPopup.Instance!.VictoryBestObj.InScene);
    }

    [Theory]
    [InlineData(10, 1, 0), InlineData(25, 1, 30), InlineData(61, 0, 310), InlineData(61, 1, 610), InlineData(61, 5, 510)]
    [InlineData(61, 6, 460), InlineData(61, 11, 310)]
    public void A_season_pays_every_arena_reached_and_one_group_of_places(int rank, int place, int bars) =>
        Assert.Equal(bars, SeasonRewards.Earned(rank, place).Where(entry => entry.Item.Id == 1).Sum(entry => entry.Count));

    [Theory, InlineData(25_001, true), InlineData(10_002, false)]
    public void The_lobby_goes_on_after_the_rewards_of_a_season(int points, bool isRewarded)
    {
        Enter();
        Server.Next("RequestRankReward").Answer(new vRewardArenaRanking { ArenaPoint = points });
        Cache.Me.newArenaSeasonFinish = true;
        var chain = BeginPopups();
        Assert.IsType<ArenaSeasonFinishPopup>(Root.currentForm);
        Root.OnBack();
        Pass(1);
        Assert.Equal((isRewarded, isRewarded), (Scenes.First<ArenaRewardPopup>() != null, chain.popupState is ArenaSeasonState));
        Scenes.First<ArenaRewardPopup>().OrNull()?.OnBack();
        Assert.False(chain.popupState is ArenaSeasonState);
    }

    private static TimeBox Chest(long uiid, int state, int seconds = 0) =>
        new() { ItemId = Wooden, Itemuiid = uiid, State = state, OpenTime = Clock.Local.AddSeconds(seconds) };

    private static ArenaChestTime Slot(int index) => Live<LobbyMainForm>.Instance!._timeBoxesPosition[index].Below<ArenaChestTime>()!;

    private LobbyPopupController BeginPopups()
    {
        var chain = new LobbyPopupController();
        Root.StartRoutine(chain.ReadyToShowLobbyPopup(() => { }, null));
        chain.BeginToShowLobbyPopup();
        Pass(2);
        return chain;
    }

    private void TakeContents()
    {
        Pass(1);
        Host.PassBox();
        Pass(2);
    }

    private void Enter(params TimeBox[] chests)
    {
        Chests.AddRange(chests);
        Preferences.Set(GuestLoginChecker.GUEST_LOGIN_KEY, Clock.Utc.Day);
        GoToMainScreen();
        Server.Calls.Clear();
    }
}
