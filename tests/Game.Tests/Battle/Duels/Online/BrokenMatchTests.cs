namespace Game.Tests.Battle.Duels;

using GameState = GameStateManager.GameState;

/// <summary>Whatever the player, his opponent, the line or the room does, he comes home, and no match is booked twice.</summary>
public sealed class BrokenMatchTests : OnlineDuelTest
{
    public static TheoryData<Step> Steps => [.. Enum.GetValues<Step>().Where(step => step > Step.Lobby)];
    public static TheoryData<Step> StepsWithALine => [.. Enum.GetValues<Step>().Where(step => step >= Step.CountDown)];

    [Fact]
    public void A_cancelled_search_finds_nobody_and_the_next_one_does()
    {
        GoOnTo(Step.Searching);
        Host.Press("CancleButton");
        ComeHome(booked: 0);
        WinTheNext(booked: 1);
    }

    [Fact]
    public void A_cancel_that_crosses_the_match_comes_too_late()
    {
        GoOnTo(Step.Searching);
        MainStorage.PVPMatchingRoomForm!.CancleButton.Require<Button>().Clicked.Call();
        WinTheNext(booked: 1);
    }

    [Theory, InlineData(Step.Matched), InlineData(Step.CountDown)]
    public void Neither_button_nor_Back_cancels_a_match_that_is_made(Step step)
    {
        GoOnTo(step);
        Assert.False(MainStorage.PVPMatchingRoomForm!.CancleButton.IsActive);
        Host.Key(Key.Escape);
        WinTheNext(booked: 1);
    }

    [Theory, InlineData(Step.Matched), InlineData(Step.CountDown)]
    public void A_matching_that_the_game_gives_up_leaves_nothing_for_the_next(Step step)
    {
        GoOnTo(step);
        AnteroomAndMatchingLogic.MatchCancelRpcCall();
        ComeHome(booked: 0);
        WinTheNext(booked: 1);
    }

    [Theory, InlineData("PvPMatchRequest"), InlineData("PvPMatchRequestCancel")]
    public void A_line_that_is_lost_under_a_call_of_the_matching_leads_home(string call)
    {
        Server.Next(call).DropLine();
        AnteroomAndMatchingLogic.StartArenaMatching();
        Pass(1);
        if (call.EndsWith("Cancel")) Host.Press("CancleButton");
        ComeHome(booked: 0, 150);
        WinTheNext(booked: 1);
    }

    [Theory, InlineData(Step.Matched), InlineData(Step.CountDown)]
    public void An_opponent_who_leaves_the_matching_is_followed_by_another(Step step)
    {
        GoOnTo(step);
        His.Leave();
        Host.Until(() => Scenes.First<SimpleToastPopup>(), "a word about it", 1);
        Pass(10);
        BackAt(Step.Searching);
        WinTheNext(booked: 1);
    }

    [Fact]
    public void An_opponent_who_leaves_before_the_player_has_joined_leaves_no_match()
    {
        GoOnTo(Step.Loading);
        His.Leave();
        ReadInTheCamp();
        ComeHome(booked: 0);
    }

    [Theory, InlineData(Step.Joined), InlineData(Step.Waiting), InlineData(Step.Fighting)]
    public void An_opponent_who_leaves_the_room_gives_the_win(Step step)
    {
        GoOnTo(step);
        His.Leave();
        AwaitResult();
        Assert.True(Room.isWin);
        ComeHome(booked: 1);
    }

    [Fact]
    public void Who_reads_the_tips_on_the_shield_for_long_keeps_nobody_from_the_fight()
    {
        TutorialManager.I.SkipsLessons = false;
        Cache.Me.Account.FinishedTutorial = (int)~(TutorialCode.Battle | TutorialCode.ArenaBox);
        GoOnTo(Step.Joined);
        His.Ready();
        Host.Until(() => Scenes.First<Tutorial_Popup_UseShield>(), "the tips", 20);
        Host.Until(() => BattleUIManager.BaseScene.BattleTimer.IsTimerStarted, "the fight", 40);
        Assert.True(Tutorial_Popup_UseShield.IsDue);
    }

    [Theory, InlineData(true), InlineData(false)]
    public void An_opponent_who_never_gets_ready_is_given_up_by_the_room_or_by_the_player(bool isTold)
    {
        GoOnTo(Step.Waiting);
        if (!isTold) Duel.Patience = 1000;
        ComeHome(booked: isTold ? 0 : 1, 80);
    }

    [Theory, MemberData(nameof(StepsWithALine))]
    public void A_lost_line_to_the_room_leads_home(Step step)
    {
        GoOnTo(step);
        Duel.Drop();
        ComeHome(booked: step >= Step.Joined ? 1 : 0);
        WinTheNext(booked: step >= Step.Joined ? 2 : 1);
    }

    /// <summary>The others did not wait for him, and their servers have given him up.</summary>
    [Fact]
    public void Who_has_slept_through_a_duel_is_told_and_comes_home()
    {
        GoOnTo(Step.Fighting);
        Duel.Drop();
        Server.Drop();
        Host.Sleep(600);
        Host.Until(() => Scenes.First<SimpleToastPopup>(), "a word about it", 5);
        ComeHome(booked: 1, 150);
        WinTheNext(booked: 2);
    }

    /// <summary>The lobby's line did not outlive the sleep.</summary>
    [Fact]
    public void A_sleep_holds_no_duel_up_for_the_lobby()
    {
        GoOnTo(Step.Fighting);
        Server.Drop();
        Host.Sleep(20);
        Host.Run(2);
        Assert.False(UIManager.I.IsLoadingView());
    }

    /// <summary>The line outlives a short sleep, and the clock shows what the room's does.</summary>
    [Fact]
    public void A_short_sleep_in_a_duel_takes_its_time_from_the_clock()
    {
        GoOnTo(Step.Fighting);
        var clock = BattleUIManager.BaseScene.BattleTimer;
        var passed = clock.mResultTime;
        Host.Sleep(20);
        Host.Run(2);
        Assert.InRange(clock.mResultTime - passed, 20, 21);
    }

    [Theory, InlineData(Step.Searching), InlineData(Step.Matched)]
    public void A_line_to_the_lobby_that_is_lost_before_the_room_has_one_leads_home(Step step)
    {
        GoOnTo(step);
        Server.Drop();
        ComeHome(booked: 0, 150);
    }

    [Theory, MemberData(nameof(StepsWithALine))]
    public void A_duel_is_fought_to_its_end_without_the_lobby_which_is_asked_for_then(Step step)
    {
        GoOnTo(step);
        Server.Drop();
        MeetAndWin();
        Host.Until(() => Scenes.All<Popup_ReconnectPopup>().Any(question => question.IsShow), "the question", 2);
        Server.Next("Restore").Refuse();
        ComeHome(booked: 1);
    }

    [Theory, InlineData(true), InlineData(false)]
    public void What_is_done_in_a_duel_counts_once_though_the_lobby_is_lost_in_it(bool isBackAtOnce)
    {
        GoOnTo(Step.Fighting);
        Server.Drop();
        MeetAndWin();
        if (!isBackAtOnce) Server.Next("Restore").Refuse();
        ComeHome(booked: 1);
        Assert.Equal(1, Player.Rider.Deeds.Ever.Counts.GetValueOrDefault(AchievementCode.JoinArena));
    }

    [Fact]
    public void A_duel_is_kept_among_the_last_ones_when_the_lobby_is_back()
    {
        GoOnTo(Step.Fighting);
        Server.Drop();
        MeetAndWin();
        Host.Until(() => Scenes.All<Popup_ReconnectPopup>().Any(question => question.IsShow), "the question", 3);
        Assert.False(Scenes.First<PVPResultForm>()!.IsSucessSaveBattleInfo);
        Scenes.First<Popup_ReconnectPopup>()!.ReconnectButton.Clicked.Call();
        Host.Until(() => Scenes.First<PVPResultForm>()!.IsSucessSaveBattleInfo, "the record");
    }

    /// <summary>The message once went with the lost duel, or with the next one, and the lobby signed in again.</summary>
    /// <param name="isDirectory">It has no place for him; else he has signed in elsewhere.</param>
    [Theory, InlineData(false), InlineData(true)]
    public void Who_is_kept_out_reads_why_in_his_duel_until_he_quits(bool isDirectory)
    {
        GoOnTo(Step.Fighting);
        if (isDirectory) GameManager.I.ZarnSystem.SetServerInfo(-1);
        else RpcExceptionHandling.ShowCommonPopup(new Orin2Exception { ErrorCode = ContentsErrorCode.DuplicationAccess });
        Pass(10);
        UIManager.I.Tell("Good evening");
        BattleSceneManager.Manager!.GotoLobby(true);
        AwaitLobby();
        // He was on his way to the bag.
        UIManager.BaseScene!.ShowFormTypeToAsync(EFormType.InventoryForm, null);
        Pass(5);
        Assert.IsType<InventoryForm>(UIManager.BaseScene.currentForm);
        Assert.Empty(Server.CallsOf("Restore"));
        Assert.False(Host.HasQuit);
        Host.Key(Key.Return);
        Assert.True(Host.HasQuit);
    }

    [Fact]
    public void A_lobby_that_answers_no_more_ends_no_duel()
    {
        GoOnTo(Step.Fighting);
        Server.IsMute = true;
        MailRpcHelper.GetGifts(static failure => RpcExceptionHandling.ShowCommonPopup(failure));
        Pass(20);
        Assert.Equal((false, GameState.BATTLE, false), (NetOrin2.NevlinController.LobbyConnected, State, UIManager.BaseScene!.IsAsking()));
        Server.IsMute = false;
        MeetAndWin();
        ComeHome(booked: 1);
    }

    [Theory, InlineData("Join", true), InlineData("Join", false), InlineData("Ready", true), InlineData("Ready", false)]
    public void A_room_that_refuses_or_keeps_silent_is_left(string call, bool isRefused)
    {
        GoOnTo(Step.Matched);
        Duel.Patience = 1000;
        _ = isRefused ? Duel.Next(call).Refuse() : Duel.Next(call).StaySilent();
        GoOnTo(Step.Loading);
        if (call == "Join") ReadInTheCamp();
        ComeHome(booked: call == "Ready" ? 1 : 0, 80);
    }

    [Fact]
    public void A_room_that_is_being_looked_after_says_so()
    {
        GoOnTo(Step.Matched);
        Duel.Next("Join").Refuse(ContentsErrorCode.UnderMaintenance);
        GoOnTo(Step.Loading);
        ReadInTheCamp();
        Assert.Contains("maintenance", OpenBox()!.Label1Basic.Text);
        ComeHome(booked: 0);
    }

    [Fact]
    public void A_room_that_closes_right_behind_its_result_takes_nothing_from_it()
    {
        GoOnTo(Step.Fighting);
        His.Status.health = His.Status.shield = 1;
        Play(() => Duel.HasEnded, "the deciding shot");
        Duel.Drop();
        AwaitResult();
        Pass(10);
        Assert.True(Room.isWin && Scenes.First<PVPResultForm>() && !Scenes.First<Popup_ReconnectPopup>());
        ComeHome(booked: 1);
    }

    [Theory, InlineData(true), InlineData(false)]
    public void A_lobby_that_is_lost_around_the_result_takes_nothing_from_it(bool isShown)
    {
        GoOnTo(Step.Fighting);
        His.Status.health = His.Status.shield = 1;
        Play(() => isShown ? Scenes.First<PVPResultForm>() : MainStorage.ClientBattleController!.HasResult, "the deciding shot");
        Server.Drop();
        AwaitResult();
        Assert.True(Room.isWin);
        ComeHome(booked: 1);
        WinTheNext(booked: 2);
    }

    [Fact]
    public void A_result_before_its_arrow_waits_for_the_landing()
    {
        GoOnTo(Step.Fighting);
        Mine.SetStrength(1);
        Duel.CastSkill(His.PlayerId, Mine.PlayerId, WorkaroundUtil.GetDefaultSkillId(), Clock.Local, 1);
        var arrow = Duel.State.BattleCastedSkillList[^1];
        Mine.Notify<BattleRoomNotiRpc.Client>().OnBattleArenaResult(new() { SkillInstanceId = arrow.skillInstanceId });
        Pass(1);
        Duel.FireSkill(His.PlayerId, Mine.PlayerId, arrow.skillId, Clock.Local, 0, HitPoint.Body, 0, 0, false);
        Host.Until(() => Room.Me!.Status!.isDead, "the arrow");
        Assert.Equal(GameState.BATTLE, State);
        Host.Until(() => State != GameState.BATTLE, "its landing", 1.5f);
        AwaitResult();
        ComeHome(booked: 1);
    }

    [Theory, InlineData(0), InlineData(2), InlineData(8)]
    public void A_result_that_comes_twice_counts_once(float secondsBetween)
    {
        GoOnTo(Step.Matched);
        Duel.Telling = tell =>
        {
            tell();
            Duel.Scheduler.AddSchedule(secondsBetween, tell);
        };
        MeetAndWin();
        Pass(10);
        Assert.Single(Scenes.All<PVPResultForm>());
        ComeHome(booked: 1);
    }

    [Fact]
    public void A_result_that_never_comes_is_not_awaited_for_ever()
    {
        GoOnTo(Step.Matched);
        Duel.Telling = static _ => { };
        His.SetStrength(1);
        GoOnTo(Step.Fighting);
        Play(() => Duel.HasEnded, "the deciding shot");
        ComeHome(booked: 1, Duel.TimeLimit + 30);
    }

    [Fact]
    public void A_match_between_friends_is_not_booked()
    {
        Cache.Me.MatchingStyle = EMatchingStyle.Friend;
        DuelRoom.Announce(new(Player, []), new(Rival, []), EMatchingStyle.Friend);
        Pass(0.5f);
        AnteroomAndMatchingLogic.OpenMatchingRoom();
        BackAt(Step.Matched);
        WinTheNext(booked: 0);
    }

    private void ReadInTheCamp() =>
        Host.Until(() => MainSceneManager.Instance.OrNull()?.IsStanding == true && OpenBox(), "a word about it", 40);

    private void MeetAndWin()
    {
        GoOnTo(Step.Matched);
        His.SetStrength(1);
        GoOnTo(Step.Fighting);
        Play(() => Scenes.First<PVPResultForm>(), "the result", 30);
        Assert.True(Room.isWin);
    }

    private void WinTheNext(int booked)
    {
        MeetAndWin();
        ComeHome(booked);
    }
}
