namespace Game.Tests;

public class StartPopupTests : WorldTest
{
    private readonly LobbyPopupController chain = new();
    private int endings;

    [Fact]
    public void The_end_of_a_season_is_told_before_the_start_of_the_next()
    {
        Enter();
        Cache.Me.newArenaSeasonFinish = Cache.Me.newArenaSeasonStart = true;
        chain.BeginToShowLobbyPopup();
        CloseAll();
        Assert.Equal((false, true, 1), (Cache.Me.newArenaSeasonFinish, Cache.Me.newArenaSeasonStart, endings));
    }

    [Fact]
    public void A_refused_ranking_does_not_hold_up_the_chain()
    {
        Enter();
        Cache.ControlTower!.LobbyFullRefresh();
        Server.Next("GetRivalRankingInfo").Refuse(ContentsErrorCode.ErrorWithMessage);
        chain.BeginToShowLobbyPopup();
        Assert.True(LobbyPopupController.isPlaying);
        CloseAll();
        Assert.Equal(1, endings);
    }

    [Theory]
    [InlineData(false), InlineData(true)]
    public void The_chain_breaks_off_when_the_player_leaves_and_keeps_its_news(bool isOnHisWay)
    {
        Enter();
        Cache.ControlTower!.LobbyFullRefresh();
        Cache.Me.newArenaSeasonFinish = isOnHisWay;
        if (isOnHisWay) Root.StartRoutine(Root.FadeShowForm(EFormType.AdventureForm, false, null));
        Cache.Me.OpenGuild = true;
        chain.BeginToShowLobbyPopup();
        if (!isOnHisWay) Root.ShowFormType(EFormType.AdventureForm, false);
        Pass(1);
        Assert.Equal((false, true, 1), (LobbyPopupController.isPlaying, Cache.Me.OpenGuild, endings));
        Assert.Equal(isOnHisWay, Cache.Me.newArenaSeasonFinish);
    }

    [Theory]
    [InlineData("""{"showPopup":"GiftBagPopup"}""", EPopUpType.GiftBagPopup)]
    [InlineData("""{"showPopup":"GameClosePopup"}""", null), InlineData("""{"showPopup":97}""", null)]
    [InlineData("""{"showPopup":null}""", null), InlineData("[]", null), InlineData("{", null), InlineData(null, null)]
    public void The_server_opens_only_offers(string? answer, EPopUpType? opened) => Assert.Equal(opened, EventPopupState.OfferIn(answer));

    [Theory]
    [InlineData(false), InlineData(true)]
    public void The_named_offer_opens_at_the_start_unless_all_are_off_for_today(bool areOff)
    {
        Preferences.Set(GuestLoginChecker.GUEST_LOGIN_KEY, Clock.Utc.Day);
        EventPopupBase.SetNotOpenPopup(EPopUpType.GiftBagPopup, areOff);
        EventPopupBase.SetNotOpenPopup(EPopUpType.SuperBoxPopup, areOff);
        Server.Next("GetLobbyEventControl").Answer("""{"showPopup":"GiftBagPopup"}""");
        GameManager.I.SetGotoLobby();
        Host.Until(() => Server.CallsOf("GetLobbyEventControl").Count > 0, "the last step of the chain");
        Pass(1);
        Assert.Equal((!areOff, !areOff), (EventModulePopup.IsAlive, LobbyPopupController.isPlaying));
        EventModulePopup.Instance.OrNull()?.OnBack();
        Assert.False(LobbyPopupController.isPlaying);
    }

    [Theory]
    [InlineData(0, true, false), InlineData(1, true, true), InlineData(1, false, false)]
    public void Gifts_are_offered_once_after_the_first_duel_of_the_day_if_there_are_any(int duels, bool areThere, bool areOffered)
    {
        if (!areThere) Server.Every("GetEventList").Answer(new List<vv_EventElement>());
        Preferences.Set(GuestLoginChecker.GUEST_LOGIN_KEY, Clock.Utc.Day);
        Enter();
        Preferences.Set(AchievementUtil.DayArenaCountKey, duels);
        chain.BeginToShowLobbyPopup();
        Pass(1);
        Assert.Equal(areOffered, EventModulePopup.IsAlive);
        Root.ClearDialog();
        chain.BeginToShowLobbyPopup();
        Pass(1);
        Assert.False(EventModulePopup.IsAlive);
    }

    private void Enter()
    {
        GameManager.I.SetGotoLobby();
        Host.Until(() => Live<LobbyMainForm>.IsAlive, "the main screen");
        CloseAll();
        Root.StartRoutine(chain.ReadyToShowLobbyPopup(() => endings++, null));
    }

    private void CloseAll()
    {
        Pass(2);
        Host.Until(() =>
        {
            Root.ClearDialog();
            LobbyPopupController.CloseCurrentPopup();
            return !LobbyPopupController.isPlaying;
        }, "the end of the chain");
    }
}
