/*
 * Plays duels to their end and works through the result form: the order of its popups, its
 * figures, and where its buttons lead. WinAndShow rides in, wins and waits for the form; Pass then
 * closes whatever covers it until the form has told everything, and returns the types it met. Most
 * tests call both before they press a button. Where Saved and Cache.Me both hold a value, a test
 * has to set both, or the two would start out different.
 */
namespace Game.Tests.Battle.Duels;

/// <summary>The result of a real duel: what it tells, in which order, and where it leads.</summary>
public sealed class DuelResultTests : DuelTest
{
    /// <summary>
    /// Looked up at each use. It is null before the form exists and after it has gone, despite the
    /// mark, and tests wait for both.
    /// </summary>
    private static PVPResultForm Result => Scenes.First<PVPResultForm>()!;

    [Fact]
    public void A_win_into_a_new_arena_is_told_in_order_and_the_next_match_keeps_its_chest()
    {
        (Saved.Player.ArenaRank, Cache.Me.SelectedPlayer!.ArenaRank, Saved.ArenaPoint, Saved.Chests.Wins) = (10, 10, 10002, 2);
        // A locked chest that he already holds. The one he wins must be added behind it and not
        // take its place.
        var waiting = new TimeBox { ItemId = 14001, Itemuiid = 999, State = TimeBox.cnst_iBoxStateLocked };
        Cache.Me.ListTimeBox.Add(waiting);
        Saved.Chests.Stars = Cache.Me.StarBoxRewardStarCount = 8;
        WinAndShow();
        // Stopped at this moment because the stars light up one after another; only the first may
        // be lit yet.
        Host.Until(() => Scenes.First<ArenaUpPopup>().OrNull()?.ArenaStarFires[0].IsActive == true, "the first star of the new rank", 10);
        var stars = Scenes.First<ArenaUpPopup>()!;
        Assert.Equal([(true, false), (false, true), (false, true)],
            stars.ArenaStarOns.Zip(stars.ArenaStarOffs, (lit, dark) => (lit.IsActive, dark.IsActive)));
        // First the new rank, then the chest, then the gauge. A level may rise as well, depending
        // on experience, so that popup is left out of the comparison.
        Assert.Equal([typeof(ArenaUpPopup), typeof(GetArenaBoxCutSceen), typeof(PVPGradeUpDownPopup)],
            Pass().Where(seen => seen != typeof(LevelUpPopup)));
        Assert.Equal([waiting.Itemuiid, Saved.Chests.Boxes[0].Itemuiid], Cache.Me.ListTimeBox.Select(box => box.Itemuiid));
        Assert.True(Cache.Me.newStarBox);
        Assert.Equal(LocalSwitch.GetLocalItemMessage(Saved.Chests.Boxes[0].ItemId).Name,
            ((WinResultInfoTabForPVP)Result.UserResultInfo!).ArenaBoxNameLabel.Text);

        Host.Press("bottomObj/Chests");
        Host.Until(() =>
        {
            // Looked at in each frame on the way to the chests: the gauge has been shown and must
            // not come back.
            Assert.Null(Scenes.First<PVPGradeUpDownPopup>());
            return Scenes.First<PVPRewardResultForm>().OrNull()?.BottomBtnsObj.IsActive == true;
        }, "the chests", 20);
        Host.Press("PVPRewardResultForm/Frame/Close");
        Host.Run(60);
        Host.Press("bottomObj/Rematch");
        // The old form must be gone first, or the wait for the next duel could begin while this
        // one is still on the screen.
        Host.Until(() => Result == null, "the way out");
        AwaitDuel();
        // One star took him from 10002 to 11001, and starting the next match books nothing more.
        Assert.Equal((11001, 1), (Saved.ArenaPoint, Saved.ArenaWins));
    }

    [Fact]
    public void No_hasty_press_leads_past_the_lesson_on_the_first_chest()
    {
        var account = Rpc.I.LobbyOfflineProxy!.Me.Account;
        TutorialManager.I.SkipsLessons = false;
        // All bits are set except the one for the chest lesson, so that lesson is the only one
        // left to start. The account and the client's copy get the same value.
        Cache.Me.Account.FinishedTutorial = account.FinishedTutorial = ~(int)TutorialCode.ArenaBox;
        WinAndShow();
        // Presses for the lobby in each frame in which the buttons are there and no lesson runs,
        // to hit the gap just before the lesson starts.
        Pass(() =>
        {
            if (Result.bottomObj.IsActive && !TutorialManager.I.IsPlaying) Result.OnLobbyButton();
        });
        // The lesson has won: it is running, and none of those presses made the form leave.
        Assert.Equal((true, false), (TutorialManager.I.IsPlaying, Result.IsLeaving));
    }

    [Fact]
    public void The_chest_that_a_win_brought_is_offered_in_the_camp()
    {
        EnterLobby();
        // Two wins are counted already, so this third one brings a chest.
        Saved.Chests.Wins = 2;
        WinAndShow();
        Pass();
        Host.Press("bottomObj/Lobby");
        AwaitLobby();
        Host.Until(() => Scenes.First<ArenaChestOpenPopup>().OrNull()?.IsShow == true, "the chest");
        Assert.Single(Saved.Chests.Boxes);
    }

    /// <summary>The star box is listed with them, but takes no room.</summary>
    [Theory, InlineData(2, false), InlineData(3, true), InlineData(4, true)]
    public void Who_has_no_room_for_a_chest_reads_so(int heldBefore, bool isFull)
    {
        // The coming win adds a chest to those held before. With two there is no warning, with
        // three there is.
        Saved.Chests.Wins = 2;
        Saved.Chests.Boxes.AddRange(Enumerable.Range(900, heldBefore).Select(
            uiid => new TimeBox { ItemId = 14001, Itemuiid = uiid, State = TimeBox.cnst_iBoxStateLocked }));
        // The star box is put into the client's list only. If it were counted as a chest, the case
        // with two would warn like the one with three.
        Cache.Me.ListTimeBox =
            [.. Saved.Chests.Boxes, new() { ItemId = 14011, Itemuiid = -1, State = TimeBox.cnst_iBoxStateStarBox }];
        WinAndShow();
        Pass();
        Host.Press("bottomObj/Chests");
        Host.Until(() => Scenes.First<PVPRewardResultForm>().OrNull()?.BottomBtnsObj.IsActive == true, "the chests", 20);
        Assert.Equal(isFull, Scenes.First<PVPRewardResultForm>()!.BoxAlertObj.IsActive);
    }

    [Fact]
    public void A_duel_is_kept_among_the_last_ten_and_damaged_records_are_cleared_away()
    {
        var records = RecentBattleRecord.I;
        WinAndShow();
        Pass();
        // The duel just played has to be kept without any call from the test.
        var duel = Assert.Single(records.GetListWithLoading());
        Assert.Equal((true, Result.battleResult.Enemy.PlayerName), (duel.BasicInfo.IsWin, duel.EnemyInfo.PlayerName));
        Assert.NotEmpty(duel.BasicInfo.LogInfoList);
        Assert.NotEmpty(duel.MyInfo.PlayerItemList);

        // An evening on which the clock was a year ahead.
        var year = TimeSpan.FromDays(365);
        // Taking from the interval moves the server's clock forward, so this record gets a later
        // time than the ten that follow.
        ServerClock.Interval -= year;
        records.Keep(duel);
        ServerClock.Interval += year;
        // Ten records, each a minute younger than the last. The same object is changed and kept
        // again, so Keep must have stored its state before it returns.
        for (var room = 1; room <= 10; room++)
        {
            ServerClock.Interval -= TimeSpan.FromMinutes(1);
            duel.BasicInfo.RoomNo = room;
            records.Keep(duel);
        }
        var folder = Path.Join(Files.Data, "RecentBattleInfo", $"{Cache.SelectedPlayerid}");
        // Two damaged records: a folder without files, and one whose file breaks off.
        Directory.CreateDirectory(Path.Join(folder, "empty"));
        File.WriteAllText(Path.Join(Directory.CreateDirectory(Path.Join(folder, "cut")).FullName, "recordresult.bin"), "cut short");
        // Drops the list in memory, so the next call has to read the folders again.
        records.ReleaseList();
        // The youngest come first. The real duel and the one from the year ahead have gone,
        // although the latter bears the latest time.
        Assert.Equal([10, 9, 8, 7, 6, 5, 4, 3, 2, 1], records.GetListWithLoading().Select(record => record.BasicInfo.RoomNo));
        // Counted on the disk: the damaged folders and the surplus records are deleted, not just
        // skipped.
        Assert.Equal(10, Directory.GetDirectories(folder).Length);
    }

    [Fact]
    public void Details_and_chests_open_over_the_result_as_often_as_wanted_and_count_the_star_once()
    {
        WinAndShow();
        Pass();
        // Hits are counted from the room's own shots, so the form is compared with an independent
        // sum.
        var hits = MyShots().FindAll(shot => !shot.hitPoint.IsMissed());
        Assert.Equal((hits.Count, MyShots().Count), (Result.battleResult.HitCount, Result.battleResult.TotalCount));
        Assert.Equal((Room.Me!.playerName, Room.Enemy!.playerName), (Result.myInfo.ID.Text, Result.enemyInfo.ID.Text));
        var won = (WinResultInfoTabForPVP)Result.UserResultInfo!;
        Assert.Equal(($"+{Result.battleResult.EarnedExperience}", Result.battleResult.EarnedMoney.SumOf(ItemSubCategory.Gold)),
            (won.earnedExpLabel.Text, won.earnedGoldLabel.ChangeValue));
        // Bonuses are put in by hand and the tab is filled a second time, which must show them
        // with a plus sign.
        Result.battleResult.BuffedCharacterExp = 6;
        Result.battleResult.BuffedMoney = [new() { MoneyCategory = ItemSubCategory.Gold, MoneyAmount = 48 }];
        won.PVPMyComboInfo(Result.battleResult);
        Assert.Equal(("+48", "+6"), (won.GoldBuff.PointLabel.Text, won.ExpBuff.PointLabel.Text));
        // Health and shield damage together, as the total in the details has it.
        var damage = hits.Sum(shot => shot.healthDamage + shot.shieldDamage);
        // The first round closes both windows by their buttons. The second uses Escape for the
        // details and leaves the chests for the lobby.
        for (var visit = 0; visit < 2; visit++)
        {
            Host.Press("bottomObj/Details");
            Host.Run(30);
            Assert.Contains(Scenes.All<PVPDetailResultListItem>(), row => row.Mine.TopLabel.Text == $"{damage}");
            var (details, other) = (Scenes.First<PVPDetailResult>()!, RecentBattleRecord.I.GetListWithLoading()[0].EnemyInfo);
            Assert.Equal((true, false), (details.MyInfo.WinObj.IsActive, details.EnemyInfo.WinObj.IsActive));
            // Switches the details to the opponent, whose figures must match those in the newest
            // kept record.
            details.OnClickEnemyInfo();
            Assert.Equal(($"{other.Dps:#,0.0}", $"{other.Viability:#,0.0}"),
                (details.ResultUserInfo.AttackPerSecLabel.Text, details.ResultUserInfo.ViabilityLabel.Text));
            if (visit == 0) Host.Press("PVPDetailResult/Frame/Close");
            else Host.Key(Key.Escape);
            Host.Run(60);
            // The result itself stays.
            Host.Key(Key.Escape);
            Host.Run(60);
            Host.Press("bottomObj/Chests");
            Host.Until(() => Scenes.First<PVPRewardResultForm>().OrNull()?.BottomBtnsObj.IsActive == true, "the buttons", 20);
            // Checked after each opening: the star is added when the chests are first shown, and a
            // second addition would put the client ahead of what is saved.
            Assert.Equal(Saved.Chests.Stars, Cache.Me.StarBoxRewardStarCount);
            Host.Press(visit == 0 ? "PVPRewardResultForm/Frame/Close" : "BottomBtnsObj/Lobby");
            Host.Run(60);
        }
        AwaitLobby();
    }

    [Theory, InlineData("Lobby"), InlineData("Arena")]
    public void A_defeat_leads_out_of_the_battle_without_a_new_match(string way)
    {
        // A streak for the defeat to break; the label about its end is expected below.
        Saved.WinningStreak = 3;
        RideIn();
        // With 1 health and 1 shield he only has to wait: the test shoots no arrow, and the rival
        // ends the duel.
        Room.Me!.Status!.health = Room.Me.Status.shield = 1;
        Host.Until(() => Result, "the result", 200);
        Assert.DoesNotContain(typeof(ArenaUpPopup), Pass());
        Assert.True(Result.LoseProposalObj!.IsActive);
        Assert.True(((LoseResultInfoTabForPVP)Result.UserResultInfo!).PvpWinningStreakFailLabel.Owner.IsActive);
        Host.Press($"bottomObj/{way}");
        AwaitLobby();
        // Long enough for an unwanted match to start by itself; the count of matches must still be
        // 1.
        Host.Run(600);
        Assert.Equal((1, false), (Saved.MatchesToday, UIManager.BaseScene!.currentForm is PVPMatchingRoomForm));
    }

    /// <summary>As a server may decide. The gauge has the banners of the ranks below and above.</summary>
    [Fact]
    public void Who_comes_into_a_lower_arena_reads_its_name_and_that_of_the_one_he_leaves()
    {
        WinAndShow();
        Pass();
        var fall = (PVPGradeUpDownPopup)Result.Root!.ShowFormType(EFormType.PVPGradeUpDownPopup, false)!;
        // From rank 41 down to 40 crosses a border: 41 belongs to arena 5 and 40 to arena 4.
        fall.Init(41, 40, false, false, null);
        Assert.Equal((ArenaShowUtil.NameOfArena(5), "Arena_05"), (fall.DownPrevArenaLabel.Text, fall.DownPrevEmblem.Texture!.Name));
        Assert.Equal((ArenaShowUtil.NameOfArena(4), "Arena_04"), (fall.DownArenaLabel.Text, fall.DownEmblem.Texture!.Name));
        fall.OnClose();

        // Changed on the result itself, from which the gauge takes his rank; the banners must then
        // name ranks 39 and 41.
        Result.battleResult.Me.ArenaRank = 40;
        var gauge = (PVPGradeUpDownGazeForm)Result.Root.ShowFormType(EFormType.PVPGradeUpDownGazeForm, false)!;
        gauge.Init(Result);
        string[] ranks = [.. new[] { 39, 40, 41 }.Select(ArenaShowUtil.GetArenaName)];
        // The labels are filled in the course of the gauge's show, so both are awaited before the
        // third is compared.
        Host.Until(() => gauge.CurArenaLabel.Text == ranks[1] && gauge.PromotionArenaLabel.Text != "", "his banners", 10);
        Assert.Equal((ranks[0], ranks[2]), (gauge.DemotionArenaLabel.Text, gauge.PromotionArenaLabel.Text));
    }

    [Fact]
    public void Without_a_server_wishes_for_the_opponent_are_refused_and_may_be_repeated()
    {
        WinAndShow();
        Pass();
        // Friend comes twice, since a refused wish must leave its button usable.
        foreach (var wish in new[] { "Friend", "Challenge", "Friend" })
        {
            Host.Press($"Wishes/{wish}");
            Host.Until(() => OpenBox(), "the refusal", 5);
            OpenBox()!.OnClose();
            Host.Run(30);
        }
        Host.Press("bottomObj/Lobby");
        AwaitLobby();
    }

    [Fact]
    public void Practice_has_details_and_the_way_to_the_lobby_but_nothing_to_celebrate()
    {
        EnterLobby();
        // The opponent is one of the local content's own, packed as a kept record so that practice
        // can be started from it.
        var kept = OfflineOutfitter.MakeOpponent(Rpc.I.LobbyOfflineProxy!.Content.Opponents[0]).MatchInfo;
        Cache.Practice.Record = new() { BasicInfo = new(), EnemyInfo = new() { MatchInfo = kept, PlayerName = "Ilse", Country = "" } };
        (Cache.Practice.EnemyMatch, Cache.Me.MatchingStyle) = (kept, EMatchingStyle.Practice);
        AnteroomAndMatchingLogic.OpenMatchingRoom();
        AwaitDuel();
        WinDuel();
        Host.Until(() => Result, "the result", 20);
        // Practice brings no rank, chest or gauge, so there is nothing to close.
        Assert.Empty(Pass());
        // Practice has buttons of its own; those under bottomObj belong to an arena duel.
        Host.Press("FriendlyDetails");
        Host.Run(30);
        Assert.Equal("Ilse", Scenes.First<PVPDetailResult>()!.EnemyInfo.ID.Text);
        Host.Press("PVPDetailResult/Frame/Close");
        Host.Run(60);
        Host.Press("FriendlyLobby");
        AwaitLobby();
    }

    [Theory, InlineData(false), InlineData(true)]
    public void A_challenge_is_shown_on_the_result_and_an_accepted_one_leads_to_the_next_match(bool overDetails)
    {
        WinAndShow();
        Pass();
        // The handler is called directly, as if the messages had come from a server.
        var (notices, challenger) = (new FriendlyMatchNotiRpcProcessor(), Rpc.I.LobbyOfflineProxy!.Answers<MatchAnswers>().Opponent!);
        notices.FriendlyMatchRequestNoti(challenger.MatchInfo);
        Assert.True(Result.BottomObjs.FriendlyMatchButton.IsActive);
        notices.FriendlyMatchCancelNoti();
        Assert.False(Result.BottomObjs.FriendlyMatchButton.IsActive);

        // In one case the details lie over the result when the acceptance comes; they must not
        // hold up the change to the matching room.
        if (overDetails) Host.Press("bottomObj/Details");
        Host.Run(30);
        notices.FriendlyMatchAcceptNoti(challenger.MatchInfo);
        Host.Until(() => UIManager.BaseScene.OrNull()?.currentForm is PVPMatchingRoomForm && Result == null, "the matching room", 20);
        // Time in which a wrong arena match would have begun: the matches of the day stay at 1 and
        // no battle screen is there.
        Host.Run(300);
        Assert.Equal((EMatchingStyle.Friend, 1), (Cache.Me.MatchingStyle, Saved.MatchesToday));
        Assert.Null(UIManager.I.GetScene<BattleSceneUI>().OrNull());
    }

    [Fact]
    public void Guild_coins_that_the_opponent_had_before_are_no_gain_and_lost_ones_end_at_nothing()
    {
        IUiMessage.LoadDictionaries();
        EnterLobby();
        // Matching has to begin first, because the opponent whose coins are set below is chosen
        // there.
        AnteroomAndMatchingLogic.StartArenaMatching();
        Host.Run(30);
        Rpc.I.LobbyOfflineProxy!.Answers<MatchAnswers>().Opponent!.Player.GuildCoin = 70;
        AwaitDuel();
        CutSceneManager.I.SkipsBattleScenes = false;
        Harden(Room.Me!);
        (Room.Enemy!.Status!.health, Room.Enemy.Status.shield) = (1, 0);
        // Stops as soon as the arena result exists, while the film is still to come, so that it
        // can be changed before the form reads it.
        Play(() => Room.BattleArenaResult is not null, "the last arrow");
        var result = Room.BattleArenaResult!;
        (result.Enemy.GuildName, result.EnemyGuildCoin, Cache.Me.SelectedPlayer!.GuildCoin) = ("GreyHerons", 70, 20);
        // A loss of 30 with only 20 in hand: the balance must stop at 0 and not become -10.
        result.EarnedMoney.Add(new() { MoneyCategory = ItemSubCategory.GuildCoin, MoneyAmount = -30 });
        Host.Until(() => Result, "the result", 30);
        var coins = Result.GuildObjs;
        Assert.StartsWith("70", coins.EnemyGuildCoinLabel.Text);
        // The opponent had 70 before and has 70 now, so his coins are shown but the label for a
        // gain stays hidden.
        Assert.Equal((true, false), (coins.EnemyGuildCoinObj.IsActive, coins.EnemyRewordGuildCoinLabel.Owner.IsActive));
        Assert.Equal(0, Cache.Me.SelectedPlayer.GuildCoin);
    }

    [Fact]
    public void With_a_server_he_loots_and_gives_coins_as_long_as_he_has_any()
    {
        WinAndShow();
        Pass();
        // The duel was played without a server; one is started only now, for the two buttons that
        // need it.
        var server = TestServer.Start();
        server.SignIn();
        _ = new Guild(server.Player, "GreyHerons", 1, Guild.Open);
        (server.Player.Rider.Player.StealCount, server.Player.Rider.Player.GuildCoin) = (2, 25);
        // Signed in again after the guild, the steals and the coins were set, so that the client
        // learns of them.
        server.SignIn();
        Result.StartRoutine(GuildRpcHelper.SyncMyGuildInfo(Cache.SelectedPlayerid));
        Host.Run(30);
        // Two steals are left. The button stays after the first and goes after the second.
        foreach (var left in new[] { 1, 0 })
        {
            // The answer is laid ready before the button is pressed, since the request goes out
            // with the press.
            server.Next("Steal").Answer(new StealResult { StolenItemId = 2, StolenItemCount = 100, RemainSteal = left });
            Result.OnSteal();
            Host.Run(30);
            Assert.Equal((left, left > 0), (Cache.Me.SelectedPlayer!.StealCount, Result.WinLoseObjs.StealButtonObj.IsActive));
        }
        // Each gift costs 10: 25 becomes 15 and then 5, which is too little for another, so the
        // button goes.
        foreach (var left in new[] { 15, 5 })
        {
            Result.OnGiveGuildCoin();
            Host.Until(() => OpenBox(), "the thanks", 5);
            OpenBox()!.OnClose();
            Host.Run(30);
            Assert.Equal((left, left >= 10), (Cache.Me.SelectedPlayer!.GuildCoin, Result.GuildObjs.GiveGuildCoinObj.IsActive));
        }
    }

    [Fact]
    public void A_message_over_the_chests_leads_to_the_camp_also_when_they_are_closed()
    {
        WinAndShow();
        Pass();
        Host.Press("bottomObj/Chests");
        Host.Run(30);
        // Kept in a variable, because it is used again below when no lookup can find it any more.
        var chests = Scenes.First<PVPRewardResultForm>()!;
        Host.Key(Key.Escape);
        Host.Run(60);
        Assert.False(chests);
        // Called on the closed form, as a message that was opened over the chests still would.
        chests.OnLobbyButton();
        AwaitLobby();
    }

    /// <summary>
    /// Leaves the popups in front of the form, so that a test can watch them; call Pass to get them
    /// out of the way.
    /// </summary>
    private void WinAndShow()
    {
        RideIn();
        WinDuel();
        Host.Until(() => Result, "the result", 20);
    }

    /// <returns>What had to be closed until all was told.</returns>
    private List<Type> Pass(Action? meanwhile = null)
    {
        List<Type> seen = [];
        // In each frame meanwhile runs first, then at most one thing is closed, a popup before a
        // scene. Whatever is still active in the next frame is closed and listed again, so a type
        // appears once only if a single call closes it.
        Host.Until(() =>
        {
            meanwhile?.Invoke();
            var (popup, scene) = (Result.Root!.GetActiveForm<BasePopupForm>(), Scenes.First<ResultCutScene>());
            if (popup || scene) seen.Add(popup ? popup.GetType() : scene!.GetType());
            if (popup) popup.OnClose();
            else if (scene) scene.OnClose();
            return Result.IsTold;
        }, "the end of the telling", 40);
        // Lets the last closing and the buttons finish moving before a test presses anything.
        Host.Run(90);
        return seen;
    }
}
