using System.Globalization;

namespace Game.Tests;

/// <summary>The rankings, the race among rivals and the season's rewards, among the riders of the server.</summary>
public class RankingTests : WorldLobbyTest
{
    private static RankingBoard Board => Root.currentForm!.Below<RankingBoard>()!;
    private static List<PVPRankingListItem> Rows => [.. Board.RankingScroll.Rows<PVPRankingListItem>()];

    [Theory]
    [InlineData(0.5, 0)]
    [InlineData(1.1, 1)]
    [InlineData(24.5, 1)]
    public void The_list_of_the_region_is_fetched_again_after_an_hour(double hours, int calls)
    {
        EnterLobby();
        Preferences.Set("RankingRefreshTime", Clock.Local.AddHours(-hours).ToString(CultureInfo.InvariantCulture));
        Server.Calls.Clear();
        Press("Ranking");
        Assert.Equal((calls, 6), (Server.CallsOf("GetRankings").Count, Server.CallsOf("GetWeaponRankings").Count));
        Assert.NotEmpty(Rows);
    }

    [Fact]
    public void A_weapon_that_fails_stays_empty_and_a_late_one_shows_when_it_comes()
    {
        EnterLobby();
        Server.Next("GetWeaponRankings").Refuse();
        Server.Next("GetWeaponRankings").Late(5).Answer(new vWeaponRankingInfo { Rankings = Riders(3, "[FF0000]Red\nHood") });
        Press("Ranking");
        Root.ClearDialog();
        Press("TopTabList1");
        Assert.True(Board.ListOffObj.IsActive);
        Press("TopTabList2");
        Assert.Equal((true, false), (Root.currentForm!.RequestWaitObj!.IsActive, Board.ListOffObj.IsActive));
        Pass(5);
        Assert.Equal((false, 3), (Root.currentForm.RequestWaitObj.IsActive, Rows.Count));
        Assert.Equal(Markup.Neutral("[FF0000]Red Hood"), Rows[0].NameLabel.Text);
    }

    [Fact]
    public void Rows_lead_to_riders_and_to_guilds_that_are_not_private()
    {
        EnterLobby();
        Server.Next("GetGuildRankings").Answer(new List<vGuildRanking> { new() { Guild = new() { Name = "Shy", IsPrivateGuild = true } } });
        Press("Ranking");
        Press("LeftGlobalTabList1");
        Press("item index:0/DetailInfoObj");
        Assert.Equal((true, 0), (Root.Below<Popup_LabelOnlyPopup>() != null, Cache.Me.VisitorGuildId));
        Root.ClearDialog();
        Press("LeftGlobalTabList0");
        Rows.First(row => row.DetailInfoObj.IsActive).DetailInfoObj.Require<Button>().OnClick();
        Pass(2);
        Assert.IsType<CharDetailInfo>(Root.currentForm);
    }

    [Fact]
    public void A_failed_survival_ranking_ends_the_wait_and_is_asked_for_again()
    {
        EnterLobby();
        Server.Next("GetSurviveRanking").Refuse();
        RankingForm.CreateRankingForm((int)RankingForm.TAB_ID.SurvivalRanking);
        Pass(2);
        Root.ClearDialog();
        Assert.Equal((false, true), (Root.currentForm!.RequestWaitObj!.IsActive, Board.ListOffObj.IsActive));
        Press("LeftGlobalTabList2");
        Assert.NotEmpty(Rows);
    }

    [Theory]
    [InlineData(typeof(Ranking_GlobalTab), "GetRankings(0, 100, False, False, False)",
        "GetWeaponRankings(0, 100, False, False, HandCrossbow)", 7)]
    [InlineData(typeof(Ranking_PreGlobalTab), "GetRankings(0, 100, True, False, False)",
        "GetWeaponRankings(0, 100, True, False, HandCrossbow)", 7)]
    [InlineData(typeof(Ranking_AccuGlobalTab), "GetRankings(0, 100, False, True, False)", "GetRankings(0, 100, False, True, False)", 1)]
    [InlineData(typeof(Ranking_NationalAthleteTab), "GetNationalRankings(0, 100)", "GetNationalWeaponRankings(0, 100, HandCrossbow)", 7)]
    public void The_other_rankings_ask_for_their_own_lists(Type kind, string first, string last, int lists)
    {
        EnterLobby();
        Server.Calls.Clear();
        var (tab, arrived) = ((Ranking_ArenaTab)Activator.CreateInstance(kind)!, new List<int>());
        tab.Initialize(Root, arrived.Add);
        Pass(1);
        Assert.Equal((first, last), ($"{Server.Calls[0]}", $"{Server.Calls[^1]}"));
        Assert.Equal(Enumerable.Range(0, lists), arrived);
        Assert.NotEmpty(tab.GetRankingList(0));
    }

    [Fact]
    public void Pages_follow_the_scrolling_up_to_the_limit_and_a_late_one_stays_out_of_the_next_tab()
    {
        EnterLobby();
        Server.Next("GetRankings").Late(2).Answer(Riders(2, "Late"));
        Server.Every("GetRankings").AnswerBy(call => Riders((int)call.Values[1]!, "Rider"));
        Root.ShowFormType(EFormType.PVPRankingViewPopup, false);
        Pass(0.5f);
        Press("m_RankingTab1");
        Pass(2);
        Assert.Equal(20, Board.RankingScroll.ItemCount);
        Server.Calls.Clear();
        for (var i = 0; i < 7; i++)
        {
            Board.RankingScroll.SetDragAmount(1, 1);
            Pass(0.3f);
        }
        Assert.Equal([20, 40, 60, 80], Server.CallsOf("GetRankings").Select(call => (int)call.Values[0]!));
    }

    [Theory]
    [InlineData(61_549, true, "[F6F40B]Wins: 49[-]      Lantern Court")]
    [InlineData(61_550, true, "[F6F40B]Wins: 50[-]      Inner Court")]
    [InlineData(61_549, false, "Lantern Court")]
    public void The_last_arena_counts_wins_in_survival(int points, bool withWins, string text)
    {
        EnterLobby();
        Assert.Equal(text, PVPRankingListItem.Standing(points, withWins));
    }

    [Theory]
    [InlineData(RivalRankingState.Start, 2, 5, true, 2)]
    [InlineData(RivalRankingState.Start, 9, 10, false, 9)]
    [InlineData(RivalRankingState.Start, 2, 2, false, 2)]
    [InlineData(RivalRankingState.Result, 7, 7, true, 0)]
    public void Rivals_are_honoured_after_a_rise_to_the_podium_and_at_the_end_and_Back_closes_one_popup_at_a_time(
        RivalRankingState state, int place, int before, bool isHonoured, int remembered)
    {
        EnterLobby();
        var rivals = Riders(10, "Rival").ConvertAll(row => new vRivalRanking { Profile = row.Profile, Rank = row.Ranking });
        (rivals[place - 1].Profile, Cache.Me.BeforeRivalRank) = (Player.Profile, before);
        Server.Next("GetRivalRankingInfo").Answer(new vRivalRankingInfo
        {
            StateInfo = new() { State = state, CurMyRank = place, RemainTime = ServerClock.Now.AddHours(26.5) }, RivalRankings = rivals,
        });
        var view = (RivalRankingViewPopup)Root.ShowFormType(EFormType.RivalRankingViewPopup, false)!;
        Pass(3);
        Assert.Equal((isHonoured, remembered), (Root.currentForm is RivalRankingEventPopup, Cache.Me.BeforeRivalRank));
        Assert.Contains(view.RankingScroll.Rows<PVPRankingListItem>(), row => row.IsMe(Player.PlayerId) && row.Owner.IsActive);
        if (state == RivalRankingState.Start) Assert.StartsWith("26:29:", view.TopDescLabel.Text);
        if (isHonoured) Root.OnBack();
        Assert.Same(view, Root.currentForm);
        Root.OnBack();
        Assert.IsType<LobbyMainForm>(Root.currentForm);
    }

    [Fact]
    public void The_lobby_tells_how_the_last_race_ended_and_then_that_a_new_one_has_begun()
    {
        var race = Player.Service<RankingService>();
        (race.RivalState, race.IsRaceResultWaiting) = (RivalRankingState.Result, true);
        EnterLobby();
        Pass(2);
        Assert.IsType<RivalRankingEventPopup>(Root.currentForm);
        (race.RivalState, race.IsRaceResultWaiting) = (RivalRankingState.Start, false);
        Root.OnBack();
        Pass(1);
        Assert.IsType<RivalRankingViewPopup>(Root.currentForm);
        Root.OnBack();
        Pass(2);
        Assert.Contains("10", Assert.IsType<RivalRankingStartPopup>(Root.currentForm).PlayerCountLabel.Text);
        Root.OnBack();
        Pass(2);
        Assert.IsType<LobbyMainForm>(Root.currentForm);
        Assert.False(LobbyPopupController.isPlaying);
    }

    [Fact]
    public void A_line_of_rewards_fills_when_its_answer_comes()
    {
        EnterLobby();
        Server.Next("GetRewardArenaStreak").Late(4);
        Press("Ranking");
        Press("SeasonRewards");
        Press("toggles1");
        var list = Scenes.First<PVPSeasonRewardStreakTab>()!.rewardScroll;
        Assert.Equal(0, list.ItemCount);
        Pass(4);
        Assert.Equal([4, 1], list.Rows<PVPSeasonRewardItem>().Select(row => row.ItemCardObjs.Count(tile => tile.IsActive)));
    }

    [Fact]
    public void The_box_of_world_and_nation_forgets_its_entries_with_its_tab()
    {
        EnterLobby();
        var room = (PVPBattleReadyForm)Root.MakeForm(EFormType.PVPBattleReadyForm3)!;
        var box = SceneObjectAllocator.AllocatePool("PVPRankingBox", "newui.assetbundle", Root.Transform)!.Require<PVPRankingBox>();
        box.InitData(room);
        box.rankinfolist.AddRange(Riders(2, "Rider"));
        box.ChangeData();
        Assert.Equal(2, box.scrollContent.ItemCount);
        box.m_RankingTab[1].OnClick();
        Assert.Equal((PVPRankingBox.E_RankingTab.Nation, 0), (box.selectTab, box.rankinfolist.Count));
    }

    [Theory]
    [InlineData(2, null)]
    [InlineData(4, "4")]
    [InlineData(0, "Not ranked yet")]
    public void A_place_is_a_medal_or_a_text(int place, string? text)
    {
        EnterLobby();
        var row = SceneObjectAllocator.Allocate("NationalRankingListItem", "newui.assetbundle")!.Require<NationalRankingListItem>();
        row.OnSetData(new() { Ranking = place });
        Assert.Equal(text, row.Place.RankLabel.Owner.IsActive ? row.Place.RankLabel.Text : null);
        Assert.Equal(text is null ? place - 1 : -1, Array.FindIndex(row.Place.MedalSprite, medal => medal.Owner.IsActive));
    }

    private static List<vArenaRanking> Riders(int count, string name) =>
    [
        .. Enumerable.Range(1, count).Select(i => new vArenaRanking { Profile = new() { PlayerId = -i, PlayerName = name }, Ranking = i }),
    ];

    protected override void Settle() => Pass(1.2f);
}
