namespace Game.Tests.Battle.Raids;

/// <summary>Beside the three riders whom the program plays.</summary>
public sealed class RaidTests : RaidTest
{
    [Fact]
    public void A_cancelled_search_costs_nothing_and_finds_nobody()
    {
        var arrows = Saved.Player.GoldenArrow;
        RaidStart.Begin(1);
        Pass(1);
        Assert.Equal(arrows - l_Raid.Find(1)!.NeedGoldenArrow, Saved.Player.GoldenArrow);
        BattleBossRaidRPCHelper.BattleBossRaidMatchRequestCancel();
        BattleBossRaidRPCHelper.BattleBossRaidMatchRequestCancel();
        Pass(4);
        Assert.Equal(arrows, Saved.Player.GoldenArrow);
        Assert.NotEqual(SceneType.Pve, GameManager.I.GetCurrentScene());
    }

    [Fact]
    public void A_raid_that_cannot_be_loaded_costs_nothing()
    {
        var arrows = Saved.Player.GoldenArrow;
        RaidStart.Begin(1);
        Host.Until(() => GameManager.I.GetCurrentScene() == SceneType.Pve, "the raid");
        Cache.Status.modeId = 999;
        Host.Expect("No Raid999");
        AwaitLobby();
        Assert.Equal(arrows, Saved.Player.GoldenArrow);
        Assert.True(OpenBox());
    }

    [Fact]
    public void A_raid_is_named_once_its_giant_was_beaten_on_the_road_and_heroic_ones_at_its_end()
    {
        Assert.Equal([1, 2], Named());
        Win(29);
        Assert.Equal([1, 2], Named());
        Win(30);
        Assert.Equal([1, 2, 3], Named());
        Win(79);
        Assert.Equal(Enumerable.Range(1, 7), Named());
        Win(80);
        Assert.Equal([.. Enumerable.Range(1, 8), .. Enumerable.Range(101, 5)], Named());

        static void Win(int stage) => Saved.Stages.Add(new() { ChapterId = (stage + 9) / 10, StageId = stage, ClearCount = 1 });

        static IEnumerable<int> Named()
        {
            vEnterBossRaidEx? answer = null;
            BattleBossRaidRPCHelper.BattleBossRaidEnter((raids, _) => answer = raids);
            return answer!.Monsters.Select(raid => raid.RaidId);
        }
    }

    [Fact]
    public void No_two_raids_have_the_same_name() =>
        Assert.Distinct(l_Raid.List.Select(raid => LocalSwitch.GetLocalRaidMessage(raid.Id).Name));

    [Fact]
    public void A_victory_tells_what_the_meters_showed_pays_by_the_table_and_leads_home()
    {
        var (raid, gold) = (l_Raid.Find(1)!, Saved.Player.Gold);
        RideOut();
        Harden(Room.Me!);
        Hand.Goal = HitPoint.Body;
        Play(() => Room.Enemy!.Status!.health < Room.Enemy.Ability!.CalcHealth * 0.8, "a fifth of the giant");
        Pass(1);
        var ui = BattleUIManager.BaseScene;
        var byRank = Room.AllyList.Select(ally => ally.playerId).OrderBy(ui.GetDamageRank);
        Host.Until(() => byRank.Select(ally => BarOf(ally).Transform.LocalPosition)
            .SequenceEqual(ui.AllyPlayerContainer!.allyPlayerPos.Select(place => place.LocalPosition)), "the bars in their order", 2);
        Assert.All(Room.HumanList, rider => Assert.True(ui.GetDamageMeter(rider.playerId) > 0));
        Assert.All(byRank, ally => Assert.Equal(DamageMeterView.Figures(ui.GetDamageMeter(ally)), BarOf(ally).DamageMeter.Amount.Text));
        Room.Enemy!.Status!.health = 1;
        AwaitResult();

        Assert.All(Result.playerList, row => Assert.InRange(row.player!.totalDamage - ui.GetDamageMeter(row.player.playerId), 0, 600));
        Assert.Equal(1, Result.playerList.Sum(row => row.Share.Value), 2);
        Assert.Equal((gold + raid.Gold, 3), (Saved.Player.Gold, Room.PvEBattleResult!.EarnedClearRank));
        var told = (WinResultInfoTabForRaid)Result.UserResultInfo!;
        Assert.Equal(($"{raid.Gold:N0}", $"+{raid.Exp:N0}"), (told.EarnedGoldLabel.Text, told.EarnedExpLabel.Text));
        const int HalfAsMuchGoldAgain = 10026;
        Room.PvEBattleResult.Buffs = [new() { BuffId = HalfAsMuchGoldAgain, BuffUntil = ServerClock.Now.AddDays(1), RemainCount = -1 }];
        told.RaidWinInfo(Room.PvEBattleResult, raid.TimeRanks);
        Assert.Equal((true, $"+{raid.Gold / 3:N0}", false),
            (told.GoldBuff.ParentsObj.IsActive, told.GoldBuff.PointLabel.Text, told.ExpBuff.ParentsObj.IsActive));
        Assert.Equal((Saved.Player.Gold, Saved.Player.Level), (Cache.Me.SelectedPlayer!.Gold, Cache.Me.SelectedPlayer.Level));
        Assert.NotEmpty(Room.PvEBattleResult.RewardItemList);
        Assert.True(Result.ReRaidObj.IsActive && !Result.LeaveTeamObj.IsActive);

        Result.OnLobbyButton();
        AwaitLobby();
        SetOut();
        Assert.Empty(PlayerManager.I.GetAllyList());
        Win();
    }

    [Fact]
    public void The_raids_screen_leads_into_a_raid_and_its_result_into_the_next_or_back()
    {
        (Saved.Player.Level, Cache.Me.SelectedPlayer!.Level) = (20, 20);
        EnterLobby();
        UIManager.BaseScene!.ShowFormType(EFormType.WorldRaidReadyForm2, false);
        Pass(1);
        Scenes.First<WorldRaidReadyForm>()!.BattleStart();
        Lose(thenPress: "ReRaidObj");
        Host.Until(() => !Result, "the lobby");
        Lose(thenPress: "ExitObj");
        Host.Until(() => Scenes.First<WorldRaidReadyForm>(), "the raids");
        Pass(5);
        Assert.Equal((SceneType.LobbyNew, Saved.Player.GoldenArrow),
            (GameManager.I.GetCurrentScene(), Cache.Me.SelectedPlayer!.GoldenArrow));

        void Lose(string thenPress)
        {
            AwaitDuel();
            Assert.Equal(3, PlayerManager.I.GetAllyList().Count);
            (Room.Me!.Status!.health, Room.Me.Status.shield) = (1, 0);
            AwaitResult(90);
            Pass(1);
            Host.Press($"bottomObj/{thenPress}");
        }
    }

    /// <summary>To have been there is enough for the first; for the masters' one he must have done more than each of the others.</summary>
    [Theory]
    [InlineData(QuestCode.JoinRaid, 1, false, 0, true)]
    [InlineData(QuestCode.Clear6Rank1Raid, 6, true, 0, false)]
    [InlineData(QuestCode.Clear6Rank1Raid, 6, true, 1_000_000, true)]
    public void A_raid_counts_for_the_quest_that_leads_there(QuestCode code, int raid, bool isWon, int damage, bool counts)
    {
        Saved.QuestsDone = [.. l_Quest.List.TakeWhile(row => row.QuestCode != (int)code).Select(row => row.Id)];
        Saved.Stages.Add(new() { ChapterId = raid, StageId = raid * PVEDataHelper.StagesOfChapter, ClearCount = 1 });
        QuestRpcHelper.CheckOngoingQuest();
        QuestHelper.SetCurrentQuestState(QUEST_STATE.LINK);
        RideOut(raid);
        Room.Me!.totalDamage = damage;
        foreach (var ally in Room.AllyList) ally.totalDamage = 1000;
        (isWon ? Room.Enemy! : Room.Me).Status!.health = 1;
        if (!isWon) Room.Me.Status!.shield = 0;
        AwaitResult(90);
        Assert.Equal((code, isWon, counts),
            ((QuestCode)QuestHelper.GetCurrentQuestCode(), Room.isWin, QuestHelper.GetCurrentQuest()!.Completed));
    }

    [Fact]
    public void When_the_time_is_up_the_raid_is_lost()
    {
        RideOut(2);
        foreach (var fighter in Room.BattlePlayerList!) Harden(fighter);
        AwaitResult(l_Raid.Find(2)!.TotalTime + 10);

        Assert.False(Room.isWin);
        // The parts are long gone, and nobody has shot at one again, nor his food at anything.
        var shots = Room.BattleFiredSkillList.FindAll(shot => Room.IsEnemy(shot.targetId));
        Assert.Equal(4, Room.PvEBattleResult!.BrokenPartsCount);
        Assert.All(shots[^20..], shot => Assert.Equal(HitPoint.Body, shot.hitPoint));
        Assert.All(shots, shot => Assert.NotEqual(0, shot.Skill!.IsArrow));
    }

    [Fact]
    public void Companions_fall_for_good_and_the_giant_turns_to_the_player_whose_fall_ends_the_raid()
    {
        var gold = Saved.Player.Gold;
        RideOut();
        Harden(Room.Me!);
        var allies = Room.AllyList.ConvertAll(ally => ally.playerId);
        foreach (var ally in Room.AllyList) (ally.Status!.health, ally.Status.shield) = (1, 0);
        Host.Until(() => !allies.Exists(IsSeen), "their fall", 90);
        var shots = Room.BattleFiredSkillList.Count;
        (Room.Me!.Status!.health, Room.Me.Status.shield) = (1, 0);
        AwaitResult(60);

        Assert.All(allies, ally => Assert.Equal((true, false), (BarOf(ally).DeadObj.IsActive, BarOf(ally).DisconnectObj.IsActive)));
        Assert.All(Room.BattleFiredSkillList.Skip(shots), blow => Assert.True(Room.IsMe(blow.targetId)));
        Assert.Equal((false, gold), (Room.isWin, Saved.Player.Gold));
        var actors = PlayerManager.I;
        Assert.True(actors.IsMultiPlayerAllDead && actors.IsAlly(allies[0]) && !actors.IsAlly(Room.MyPlayerId));
    }

    /// <summary>The player is not the first whom it strikes.</summary>
    [Fact]
    public void What_a_blow_at_the_whole_party_leaves_behind_is_seen_when_it_lands()
    {
        const int Salt = 40303;
        Saved.Stages.AddRange(l_Stage.List.Where(stage => stage.ChapterId is > 0 and < 4)
            .Select(stage => new BattlePVESingleStage { ChapterId = stage.ChapterId, StageId = stage.Id, ClearCount = 1 }));
        RideOut(3);
        BattleAllEvent.FireEvtDestroyAI();
        Harden([.. Room.AllyList, Room.Me!]);
        Pass(3);
        List<long> party = [.. Room.AllyList.Select(ally => ally.playerId), Room.MyPlayerId];
        var (orders, giant) = (Rpc.I.BattleServer!.GetAINotifyHandler(), Room.Enemy!.playerId);
        orders.CommandCastSkillTargetAll(giant, party, Salt, Clock.Played, 4);
        Pass(4);
        orders.CommandFireSkillTargetAll(giant, party, Salt, Clock.Played, HitType.Hit, HitPoint.Body);
        foreach (var isSeen in new[] { false, true })
        {
            Pass(0.6f);
            Assert.Equal(isSeen, Root is BattleSceneUI { PlayerInfo: { } bar } && bar.BuffViewList[0].Owner.IsActive);
        }
    }

    [Fact]
    public void Companions_look_as_fierce_as_opponents()
    {
        RideOut();
        Pass(1);
        Assert.Equal(["Battle", "Battle", "Battle"], Scenes.All<PlayerAnimationFacial>().Select(LookOf));
    }

    [Fact]
    public void Members_without_a_look_ride_along()
    {
        RaidStart.Begin(1, prepare: party => party.ForEach(user => user.playerLook = null!));
        AwaitDuel();
        Assert.Equal(3, Room.AllyList.Count(ally => IsSeen(ally.playerId)));
        Pass(6);
    }

    [Fact]
    public void The_bot_for_trials_goes_through_the_parts_one_in_nine_seconds()
    {
        var raid = l_Raid.Find(1)!;
        var script = raid.BotAIScriptName;
        raid.BotAIScriptName = nameof(RaidBot00001_TEST);
        try
        {
            RideOut();
        }
        finally
        {
            raid.BotAIScriptName = script;
        }
        Harden([.. Room.BattlePlayerList!]);
        Pass(20.9f);
        var zones = Room.BattleFiredSkillList.Where(shot => shot.sourceId == Room.AllyList[0].playerId).Select(shot => shot.hitPoint);
        Assert.Equal(6, zones.Count());
        Assert.Equal([HitPoint.DestroyParts1, HitPoint.DestroyParts2], zones.Where((_, i) => i % 3 == 2));
    }

    [Fact]
    public void Poison_hangs_about_each_companion_who_has_it()
    {
        const int Breath = 31042;
        RideOut();
        var allies = PlayerManager.I.GetAllyList().Cast<TheHumanAlly>().ToList();
        foreach (var ally in allies) Turn(ally, SkillStatus.Start);
        Assert.All(allies, ally => Assert.Single(ally.Transform.AllBelow<EffectTriad>()));
        Turn(allies[0], SkillStatus.End);
        Pass(3);
        Assert.Equal([0, 1, 1], allies.Select(ally => ally.Transform.AllBelow<EffectTriad>().Length));

        static void Turn(TheHumanAlly ally, SkillStatus status) => ally.OnHitBuff(0, new() { buffId = Breath, status = status }, null, []);
    }

    [Fact]
    public void A_press_on_the_giant_marks_that_spot_for_a_moment()
    {
        RideOut();
        Host.Until(() =>
        {
            Host.Steer(Fights.Hand.MoveTowards(HitPoint.Body));
            return Fights.Hand.Covered();
        }, "the giant in the middle");
        Host.EndSteering();
        Pass(0.2f);
        var ui = BattleUIManager.BaseScene;
        Host.Press(ui.BattleTrigger!.Owner.Name);
        Host.Until(() => ui.SmartPingNavigation!.Owner.IsActive && ui.Below<SmartPingPool>()!.Below<Sprite>(), "the mark", 1);
        Host.Until(() => !ui.SmartPingNavigation!.Owner.IsActive, "its end", 3);
    }

    [Theory]
    [InlineData("500 900 100 500", true, "1:45 2:25 2:25 4:5")]
    [InlineData("1 1 1", true, "1:34 1:33 1:33")]
    [InlineData("1 1 1", false, "1:33 1:33 1:33")]
    [InlineData("0 0", true, "1:100 1:0")]
    [InlineData("2000000000 2000000000", false, "1:50 1:50")]
    public void Equals_share_a_rank_and_the_shares_of_a_victory_add_up(string damages, bool isWin, string expected)
    {
        List<c_BattlePlayer> players =
            [new() { isMonster = true, totalDamage = 7 }, .. damages.Split(' ')
                .Select(one => new c_BattlePlayer { totalDamage = int.Parse(one) })];
        Assert.Equal(expected, string.Join(' ', RaidShare.Of(players, isWin).Select(share => $"{share.Rank}:{share.Percent}")));
    }
}
