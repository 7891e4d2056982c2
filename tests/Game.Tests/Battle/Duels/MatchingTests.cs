namespace Game.Tests.Battle.Duels;

/// <summary>From the main screen to the duel, and back from every step on the way.</summary>
public sealed class MatchingTests : DuelTest
{
    public MatchingTests() => EnterLobby();

    private static PVPMatchingRoomForm Screen => MainStorage.PVPMatchingRoomForm!;
    private static PvPMatchNotiRpcProcessor Notices => Rpc.I.pvPMatchNotiRpcProcessor;

    [Fact]
    public void A_match_is_booked_once_and_the_next_one_follows_in_another_room()
    {
        UIManager.BaseScene!.GetActiveForm<LobbyMainForm>()!._OnMultiBattle();
        AwaitDuel();
        var (first, luck) = (Room.roomNo, Room.Me!.damageRand.GetSeed());
        WinDuel();
        var shown = Cache.Me.SelectedPlayer!;
        Assert.Equal((1, Saved.Player.Exp, Saved.Player.Gold), (Saved.ArenaWins, shown.Exp, shown.Gold));

        BattleUIManager.I.ReMatch = true;
        GameManager.I.SetGameState(EGameState.PVP_Match);
        BattleSceneManager.Manager!.GotoLobby(false);
        Host.Until(() => Screen, "the next matching");
        AwaitDuel();
        Assert.True(Room.roomNo > first);
        Assert.NotEqual(luck, Room.Me!.damageRand.GetSeed());
        Assert.Equal((1, 1, 2), (Saved.ArenaWins, ModelManager.I.GetHumanModelListCount, ModelManager.I.ListVehicleModel.Count));
    }

    /// <summary>They come into the scene after its weather, and once kept their dust.</summary>
    [Fact]
    public void The_opponent_rides_through_the_dew_of_a_misty_morning()
    {
        Preferences.Set("EnvironmentKey", 3);
        UIManager.BaseScene!.GetActiveForm<LobbyMainForm>()!._OnMultiBattle();
        AwaitDuel();
        Assert.Contains(MainStorage.EnemyVehicleModel!.SkeletalSceneObject.AllBelow<Particles>(),
            effect => effect.Owner is { InScene: true, Name: "FX_Footprint_Dew" });
    }

    /// <summary>Whoever gives up the search meets the same one again; only a duel that was fought brings the next.</summary>
    [Fact]
    public void Nobody_is_met_twice_in_a_row_and_more_stars_bring_stronger_riders()
    {
        List<string> met = [.. Enumerable.Range(0, 2 * MatchAnswers.Turns).Select(_ => Next(isWon: true))];
        Assert.Equal(MatchAnswers.Turns, met.Distinct().Count());

        DuelStart.ClimbTo(7);
        var levels = new List<int>();
        for (var (duel, before) = (0, ""); duel < 80; duel++)
        {
            // Up to forty stars and down again.
            var name = Next(isWon: duel < 40);
            Assert.NotEqual(before, before = name);
            levels.Add(Rpc.I.LobbyOfflineProxy!.Answers<MatchAnswers>().Opponent!.Player.Level);
        }
        Assert.True(levels[35..45].Min() > levels[..5].Max() && levels[^1] < levels[40]);

        static string Next(bool isWon)
        {
            var matches = Rpc.I.LobbyOfflineProxy!.Answers<MatchAnswers>();
            matches.PvPMatchRequest([], "0");
            var name = matches.Opponent!.Player.PlayerName;
            matches.PvPMatchRequestCancel();
            matches.PvPMatchRequest([], "0");
            Assert.Equal(name, matches.Opponent!.Player.PlayerName);
            matches.PvPMatchRequestCancel();
            Saved.MoveInArena(isWon);
            return name;
        }
    }

    [Fact]
    public void Cancelling_gives_back_what_was_bought_for_the_match_and_no_opponent_follows()
    {
        var item = ChooseProvisions(gold: 5000);
        Search(1);
        Assert.True(Saved.Player.Gold < 5000);

        Host.Press("CancleButton");
        AwaitMainScreen();
        Assert.Equal((5000, 0), (Saved.Player.Gold, vt_PlayerItem.GetItemCount(item, Saved.Items)));

        // With an empty purse he rides without it.
        Saved.Player.Gold = Cache.Me.SelectedPlayer!.Gold = 0;
        Cache.Me.ListPlayerItem.RemoveAll(owned => owned.ItemId == item);
        Search(1);
        Assert.True(Screen.CancleButton.IsActive);
    }

    [Fact]
    public void Who_cannot_pay_for_his_provisions_any_more_rides_without_them()
    {
        ChooseProvisions(gold: 0);
        Search(0);
        Host.Until(() => Screen.BattleReadyCount.InScene, "an opponent");
    }

    [Fact]
    public void An_opponent_with_things_of_a_newer_server_is_met_all_the_same()
    {
        const int Unknown = 900_000;
        Search(1);
        var matches = Rpc.I.LobbyOfflineProxy!.Answers<MatchAnswers>();
        foreach (var item in matches.Opponent!.Items) item.ItemId += Unknown;
        foreach (var rider in matches.Room!.ForRoom().BattlePlayerStatusList) rider.vehiclePatternId = Unknown;
        AwaitDuel();
    }

    /// <summary>Mounting, an outline, both riders, the count-down.</summary>
    [Theory]
    [InlineData(0.1f), InlineData(3.5f), InlineData(5), InlineData(8)]
    public void A_matching_that_is_given_up_at_any_step_leaves_nothing_and_can_be_begun_again(float seconds)
    {
        Search(seconds);
        AnteroomAndMatchingLogic.MatchCancelRpcCall();
        AwaitMainScreen();

        Search(0);
        AwaitDuel();
    }

    [Fact]
    public void When_the_opponent_leaves_the_search_goes_on_and_can_be_cancelled()
    {
        Search(8);
        Notices.PvPMatchCancelNoti(Room.HumanEnemyPlayerTable!.AccountId);
        Pass(8);
        Assert.Equal((true, false), (Screen.WaitFindEnemy.InScene, Screen.enemyInfo.Owner.InScene || Screen.BattleReadyCount.InScene));

        Host.Press("CancleButton");
        AwaitMainScreen();
    }

    [Fact]
    public void A_match_without_an_opponent_leads_back()
    {
        Search(1);
        TimeScheduler.I.ClearSchedule();
        Host.Expect("Invalid MatchUserInfo");
        Notices.PvPMatchCompleteNoti([Saved.MatchInfo], 1, 1, 0, [], 1);
        AwaitMainScreen();
    }

    [Fact]
    public void A_match_whose_battle_is_never_announced_is_given_up()
    {
        Search(5);
        TimeScheduler.I.ClearSchedule();
        Pass(2 * PVPMatchingRoomForm.LongestWait!.Value);
        AwaitMainScreen();
    }

    [Fact]
    public void Practice_is_fought_against_the_kept_rider_and_changes_nothing()
    {
        var kept = OfflineOutfitter.MakeOpponent(Rpc.I.LobbyOfflineProxy!.Content.Opponents[0]).MatchInfo;
        var before = Standing();
        FriendlymatchSettingPopup.OpenPractice(
            new() { BasicInfo = new(), MyInfo = new() { MatchInfo = Saved.MatchInfo }, EnemyInfo = new() { MatchInfo = kept } });
        Pass(1);
        Host.Press("BtnJustStart");
        AwaitDuel();
        Assert.Equal(GameConst.BOT_ID, Room.Enemy!.playerId);

        WinDuel();
        Assert.Equal((EMatchingStyle.Practice, before), (Room.BattleArenaResult!.MatchStyle, Standing()));

        static (int, int, long, int) Standing() => (Saved.ArenaPoint, Saved.Player.Exp, Saved.Player.Gold, Saved.MatchesToday);
    }

    [Fact]
    public void A_friends_yes_opens_a_matching_that_asks_for_nobody_and_leads_to_the_duel()
    {
        new FriendlyMatchNotiRpcProcessor().FriendlyMatchAcceptNoti(Saved.MatchInfo);
        Pass(5);
        Assert.Equal((true, false, false), (Screen.WaitFindEnemy.InScene, Screen.CancleButton.InScene, Screen.myInfo.Standing.InScene));

        // Brings the notices that a server would send by itself.
        Rpc.I.PvPMatchRpc.PvPMatchRequest([], "0", Assert.Null);
        AwaitDuel();
        Assert.Equal(EMatchingStyle.Friend, Cache.Me.MatchingStyle);
    }

    [Theory]
    [InlineData(false), InlineData(true)]
    public void A_friend_who_leaves_or_never_comes_ends_the_matching(bool leaves)
    {
        new FriendlyMatchNotiRpcProcessor().FriendlyMatchAcceptNoti(Saved.MatchInfo);
        Pass(1);
        if (leaves) Notices.PvPMatchCancelNoti(2);
        else Pass(2 * PVPMatchingRoomForm.LongestWait!.Value);
        AwaitMainScreen();
    }

    [Fact]
    public void An_arranged_match_waits_for_its_notices_and_counts_down()
    {
        var (isComplete, flow) = (false, new FSM2.StateMachine<SceneStateId>());
        flow.AddState(SceneStateId.PvpMatching, new FriendlyMatchingState(MainSceneManager.Instance!, () => isComplete = true));
        AnteroomAndMatchingLogic.OpenMatchingRoom(SceneStateId.Lobby);
        flow.Start(SceneStateId.PvpMatching);
        flow.Update();
        Rpc.I.PvPMatchRpc.PvPMatchRequest([], "0", _ => { });
        Pass(10.5f);
        Assert.Equal((false, true), (isComplete, Screen.BattleReadyCount.InScene));
        Pass(1);
        Assert.True(isComplete);
    }

    /// <summary>One battle item that must be bought.</summary>
    private static int ChooseProvisions(int gold)
    {
        var item = l_Item.ms_lstConsumableItems.First(id => ActionItemHelper.GetProductData(id)?.MoneyType == ItemSubCategory.Gold);
        Saved.Items.RemoveAll(owned => owned.ItemId == item);
        Cache.Me.ListPlayerItem.RemoveAll(owned => owned.ItemId == item);
        Saved.Player.Gold = Cache.Me.SelectedPlayer!.Gold = gold;
        PVEUseItem.Put(0, item);
        return item;
    }

    private void Search(float seconds)
    {
        Assert.True(AnteroomAndMatchingLogic.StartArenaMatching());
        Pass(seconds);
    }

    /// <summary>And stays on it, with the player's own figures and no others.</summary>
    private void AwaitMainScreen()
    {
        Host.Until(() => UIManager.BaseScene!.currentForm is LobbyMainForm, "the main screen");
        Pass(12);
        var models = ModelManager.I;
        Assert.IsType<LobbyMainForm>(UIManager.BaseScene!.currentForm);
        Assert.Equal(SceneStateId.Lobby, MainSceneManager.Instance!.StateControl.GetCurrentStateId());
        Assert.True(models.MyCharacter!.SkeletalSceneObject.InScene && models.MyVechicle!.SkeletalSceneObject.InScene);
        Assert.True(MainSceneManager.CameraHandler!.MainCamera.Owner.InScene);
        Assert.Equal((0, 1, 0), (models.GetHumanModelListCount, models.ListVehicleModel.Count, Saved.MatchesToday));
        Assert.Empty(Scenes.All<MatchSceneView>());
    }
}
