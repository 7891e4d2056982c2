namespace Game.Tests.Battle.Raids;

/// <summary>In a server's room, beside two riders whom the test plays.</summary>
public sealed class OnlineRaidTests : RaidTest
{
    private readonly RaidRoom raid;
    private readonly Seat mine, first, second;

    public OnlineRaidTests() : base(isOnline: true)
    {
        EnterLobby();
        raid = RideWithTwo();
        (mine, first, second) = (raid.Seats[0], raid.Seats[1], raid.Seats[2]);
    }

    private static BattleGiveUpPopUp Offer => Scenes.First<BattleGiveUpPopUp>()!;
    private static UIBattleWatchMode Strip => BattleUIManager.BaseScene.Below<UIBattleWatchMode>(true)!;

    [Fact]
    public void When_all_have_fallen_one_who_rises_in_time_can_win()
    {
        raid.Fell(first, mine, second);
        Host.Until(() => Offer && Offer.IsShow && Offer.IsEndTime > 0 && !IsSeen(first.PlayerId) && !IsSeen(second.PlayerId),
            "the last chance");
        Host.Press("goldRevival");
        Host.Until(() => BattleUIManager.I.mBattleControllerActive, "the new life");
        Pass(RaidRoom.LastChance);
        raid.Giant.Status!.health = 1;
        Hand.Goal = HitPoint.Body;
        PlayToTheEnd();
        AwaitResult();
        Assert.True(Room.isWin);
        Assert.Equal([1f, 0, 0], Result.playerList.Where(row => row.Owner.IsActive).Select(row => row.Share.Value));

        Assert.Equal([false, true, true], Result.playerList[..3].Select(row => row.friendButton.IsActive));
        Result.playerList[1].OnRequestFriendButton();
        Host.Until(() => !Result.playerList[1].friendButton.IsActive, "the proposal");
    }

    [Fact]
    public void Without_the_lobby_a_fallen_rider_rises_all_the_same_and_wins()
    {
        TestServer.Running!.Drop();
        raid.Fell(mine);
        Host.Until(() => Offer && Offer.IsShow, "the offer");
        Pass(1);
        Host.Press("goldRevival");
        Host.Until(() => BattleUIManager.I.mBattleControllerActive, "the new life");
        raid.Giant.Status!.health = 1;
        Hand.Goal = HitPoint.Body;
        PlayToTheEnd();
        Host.Until(() => Scenes.First<Popup_ReconnectPopup>().OrNull()?.IsShow == true, "the question", 3);
        Scenes.First<Popup_ReconnectPopup>()!.ReconnectButton.Clicked.Call();
        AwaitResult(5);
        Assert.True(Room.isWin);
        Host.Until(() => Result.ReRaidObj.IsActive, "the ways of who rides alone", 5);
        Assert.Equal(1, mine.Member.Rider.Deeds.Ever.Counts.GetValueOrDefault(AchievementCode.PartyKillRaid));
        Result.OnLobbyButton();
        Host.Until(IsHome, "the main screen", 20);
    }

    [Fact]
    public void When_nobody_rises_the_raid_is_lost_and_a_late_revival_changes_nothing()
    {
        raid.Fell(mine, first, second);
        Host.Until(() => raid.HasEnded, "the end", 20);
        raid.TellRisen(mine);
        raid.TellRisen(first);
        AwaitResult();
        Assert.False(Room.isWin || IsSeen(first.PlayerId) || Scenes.All<FallenDialog>().Any(dialog => dialog.IsShow));
    }

    [Fact]
    public void Who_gives_up_has_lost_while_the_others_fight_on()
    {
        first.KeepShooting(2, HitPoint.Body);
        raid.Fell(mine);
        Host.Until(() => Offer && Offer.IsShow, "the offer");
        Pass(1);
        Host.Press("GiveUp");
        Pass(1);
        Host.Press("Buttons/GiveUp");
        AwaitResult();
        Pass(5);
        Assert.False(Room.isWin || raid.HasEnded);
    }

    [Fact]
    public void A_watcher_is_told_of_the_last_chance_and_his_rising_ends_its_count()
    {
        FallAndWatch();
        raid.Fell(first, second);
        Host.Until(() => Strip.gameOverTimeObject.InScene && Strip.gameOverTimeLabel.Text == "7", "the count");
        Host.Press("ResurrectionButton");
        Host.Until(() => BattleUIManager.I.mBattleControllerActive, "the new life");
        Assert.False(Strip.Owner.InScene || Strip.gameOverTimeObject.IsActive);

        raid.RequestRevival(first.PlayerId, RevivalType.Gold);
        FallAndWatch();
        Host.Press("watchModeObject/GiveupButton");
        Pass(0.5f);
        Host.Press("confirmPopupObject/GiveupButton");
        AwaitResult();
        Assert.False(Room.isWin || raid.HasEnded || Strip);
    }

    [Fact]
    public void A_member_of_a_team_may_leave_it_from_the_result()
    {
        TestServer.Running!.Next("GetMyTeamInfoRequest").Refuse(ContentsErrorCode.InvalidRequest);
        raid.RequestGiveUp(mine.PlayerId);
        AwaitResult();
        Pass(1);
        Assert.True(Result.BackRoomObj.IsActive && !Result.ReRaidObj.IsActive && !Result.ExitObj.IsActive);
        Cache.Me.RAID_CHECK = true;
        Host.Press("bottomObj/LeaveTeamObj");
        Host.Until(() => Scenes.First<WorldRaidReadyForm>(), "the raids");
        Assert.False(Cache.Me.RAID_CHECK);
    }

    [Fact]
    public void Who_stays_down_sees_the_others_win_and_is_paid()
    {
        var gold = mine.Member.Rider.Player.Gold;
        Assert.NotEmpty(Scenes.First<FightHints>()!.AllBelow<Label>());
        FallAndWatch();
        Assert.Empty(Scenes.First<FightHints>()!.AllBelow<Label>());
        raid.Giant.Status!.health = 1;
        first.Shoot();
        AwaitResult();
        Assert.Equal((true, gold + l_Raid.Find(1)!.Gold), (Room.isWin, Cache.Me.SelectedPlayer!.Gold));
    }

    [Theory, InlineData(false), InlineData(true)]
    public void The_end_takes_the_offer_away_and_a_revival_that_is_refused_then_brings_none_back(bool hasAsked)
    {
        CutSceneManager.I.SkipsBattleScenes = false;
        raid.Fell(mine);
        Host.Until(() => Offer && Offer.IsShow, "the offer");
        Pass(1);
        raid.Next("RequestRevival").Refuse().Late(3);
        if (hasAsked) Host.Press("goldRevival");
        raid.Giant.Status!.health = 1;
        first.Shoot();
        Host.Until(() => State != GameStateManager.GameState.BATTLE, "the end", 5);
        Host.Until(() =>
        {
            Assert.False(Scenes.All<FallenDialog>().Any(dialog => dialog.IsShow) || OpenBox());
            return Result && Result.bottomObj.IsActive;
        }, "the result");
    }

    [Fact]
    public void An_ally_who_rises_in_his_fall_stays_in_view_and_one_who_drops_out_is_gone_for_good()
    {
        raid.Fell(first);
        Host.Until(() => BarOf(first.PlayerId).isDead, "his fall");
        raid.RequestRevival(first.PlayerId, RevivalType.Gold);
        second.Leave();
        Pass(3);
        Assert.Equal((true, false), (IsSeen(first.PlayerId), BarOf(first.PlayerId).isDead));
        Assert.True(!IsSeen(second.PlayerId) && BarOf(second.PlayerId).DisconnectObj.IsActive);

        raid.TellRisen(second);
        raid.Notify<BattleNotiRpc.Client>().OnBattlePlayerDisconnected(404);
        raid.Notify<BattleRevivalNotiRpc.Client>().OnPlayerRevival(new() { SourceId = 404, Status = new() { playerId = 404 } });
        Pass(1);
        Assert.False(IsSeen(second.PlayerId));
        Assert.Equal(4, Room.BattlePlayerStatusList!.Count);
        Complaints.RemoveAll(complaint => complaint.Contains("404"));
    }

    [Fact]
    public void An_allys_arrow_rain_does_not_give_the_player_his_bow_back()
    {
        var controls = BattleUIManager.I;
        controls.LockSkillSlot = controls.HoldingArrowLoader = true;
        EndRainOf(first);
        Assert.True(controls.LockSkillSlot && controls.HoldingArrowLoader);
        EndRainOf(mine);
        Assert.False(controls.LockSkillSlot || controls.HoldingArrowLoader);

        void EndRainOf(Seat shooter)
        {
            var rain = new c_BattleFiredBuff { buffId = BuffIds.ArrowRain, skillInstanceId = shooter.PlayerId, status = SkillStatus.End };
            raid.Notify<BattleNotiRpc.Client>()
                .OnFireBuff(shooter.PlayerId, raid.Giant.playerId, rain.buffId, rain.status, raid.Giant.Status!, rain);
            Pass(0.5f);
        }
    }

    [Fact]
    public void A_call_that_was_lost_with_one_raid_does_not_end_the_next()
    {
        raid.Fell(mine);
        raid.Next("RequestGiveUp").StaySilent();
        FallenDialog.RequestGiveUp();
        Pass(1);
        raid.Drop();
        Host.Until(() => Scenes.First<Popup_ReconnectPopup>().OrNull()?.IsShow == true, "the question", 10);
        Scenes.First<Popup_ReconnectPopup>()!.ReconnectButton.Clicked.Call();
        Host.Until(IsHome, "the main screen", 5);
        RideWithTwo();
        Pass(5);
        Assert.Equal(GameStateManager.GameState.BATTLE, State);
    }

    private RaidRoom RideWithTwo()
    {
        var server = TestServer.Running!;
        RaidStart.FollowParty(1);
        var party = server.World.Riders.Where(rider => rider != server.Player).Take(2).Prepend(server.Player);
        var room = RaidRoom.Announce(l_Raid.Find(1)!, [.. party.Select(rider => new Entrant(rider, []))]);
        foreach (var other in room.Seats.Skip(1)) other.Ready();
        AwaitDuel();
        return room;
    }

    private void FallAndWatch()
    {
        raid.Watchers.Clear();
        raid.Fell(mine);
        Host.Until(() => Offer && Offer.IsShow, "the offer");
        Pass(1);
        Host.Press("Watch");
        Host.Until(() => raid.Watchers.Contains(mine.PlayerId) && !UIManager.I.IsLoadingView(), "the watching");
        Pass(1);
    }
}
