using System.Text.Json.Nodes;

namespace Game.Tests.Battle.Duels;

/// <summary>Duels without a server, recorded and watched from the profile.</summary>
public sealed class ReplayTests : DuelTest
{
    private readonly DuelStory story = new();

    /// <summary>The lobby's is a later one after each duel.</summary>
    private static int Hour => Scenes.First<EnvironmentUtil>()!.curEnvData!.Id;

    private static BattleRecord Newest => RecentBattleRecord.I.GetListWithLoading()[0];

    [Theory]
    [InlineData(ItemSubCategory.ShortBow, SkillIds.Dumpling, 0.63f), InlineData(ItemSubCategory.LongBow, SkillIds.Clone, 1.7f)]
    [InlineData(ItemSubCategory.RepeatCrossbow, SkillIds.Spur, 1)]
    public void A_replay_goes_as_its_match_at_any_pace_and_pays_nothing(ItemSubCategory weapon, int item, float frameLength)
    {
        var account = Rpc.I.LobbyOfflineProxy!.Me;
        var special = l_Item.List.First(row => row.SubCategory == weapon && row.SpecialOption1 != 0);
        vt_PlayerCostume.Equip(Saved.Costume, Saved.Give(special.Id, 1, account));
        Saved.SkillPages[0] = [new() { StatType = StatOption.SkillUseCountFire, StatOptionLevel = 3, Equipped = 1 }];
        DuelStart.ClimbTo(4);
        Saved.Give(item, 1, account);
        account.Save();
        PlayerEntry.SignIn();
        ActionItemHelper.SetUseItem(0, item);
        ActionItemHelper.SetSelectItem(0, true);
        Match();
        var hour = Hour;
        Pass(0.3f);
        Host.Key(Key.Q);
        Host.Key(Key.F);
        var slots = BattleUIManager.BaseScene.SkillSlot;
        Play(() =>
        {
            if (slots.ActiveSkillIndex == 0) slots.ClickSlot(0);
            return MyShots().Exists(shot => shot.skillId == SkillIds.Fire);
        }, "the fire arrow", 60);
        PlayToTheEnd();
        var match = story.Take();
        Assert.Contains(match, line => line.Contains("uses slot"));
        var (start, rider) = (story.Start, RiderInResult());
        GoHome();
        TakeUp(weapon.IsBowType() ? ItemSubCategory.Crossbow : ItemSubCategory.ShortBow);
        (Cache.Me.SelectedPlayer!.PlayerName, Cache.Me.SelectedPlayer.Level) = ("Later", 40);
        var before = Belongings();

        Press("BtnReplay");
        AwaitDuel();
        Assert.Equal(hour, Hour);
        Clock.Scale = frameLength;
        Hand.Goal = HitPoint.None;
        Host.Hold(Key.Space, true);
        Host.Key(Key.Q);
        Input.Lean = new(1, 0);
        new FriendlyMatchNotiRpcProcessor().FriendlyMatchCancelNoti();
        Host.Minimise();
        Pass(1);
        Host.Minimise(false);
        Assert.Equal(Vec3.Zero, AccelerometerCamera.I.LocalRotation);
        Host.Until(() => State == GameStateManager.GameState.RESULT, "the replay's result", 300);
        Host.Hold(Key.Space, false);
        Assert.Equal(match, story.Take());
        Assert.Equal(rider, RiderInResult());
        Assert.InRange((story.Start - start).Length, 0, 1);
        // Nothing mended a broken shield that day, and the slot looks so again.
        var shield = BattleUIManager.BaseScene.SkillSlot.skillSlot[^1];
        shield.CoolTime.StopCoolTime();
        BattleUIManager.BaseScene.SkillSlot.SetItemSlotOn(1, 0);
        Assert.True(shield.LimitCountObject.IsActive);
        GoHome();
        Assert.Equal(before, Belongings());

        Assert.True(AnteroomAndMatchingLogic.StartArenaMatching());
        AwaitDuel();
        Assert.NotNull(Rpc.I.BattleServer);
    }

    [Fact]
    public void A_bad_recording_gives_a_message_and_a_good_one_can_be_left_half_way()
    {
        WinOne();
        var path = Newest.GetReplayPath();
        var good = File.ReadAllBytes(path);
        byte[]?[] bad = [[], good[..(good.Length / 2)], Changed(100), Changed(good.Length / 2), Changed(good.Length - 6), null];
        foreach (var bytes in bad)
        {
            if (bytes is null) File.Delete(path);
            else File.WriteAllBytes(path, bytes);
            PVPReplayReadyState.Begin(Newest);
            Pass(0.5f);
            Assert.Equal(UIHelper.GetLocalSwitchUI(UI_MESSAGE.ReplayUnplayable), Scenes.First<SimpleToastPopup>()!.MessageLabel.Text);
            Assert.Equal((false, EMatchingStyle.Arena), (ReplayManager.I.IsReplayMode, Cache.Me.MatchingStyle));
            Pass(4);
        }

        File.WriteAllBytes(path, good);
        Press("BtnReplay");
        Host.Until(() =>
        {
            Host.Key(Key.Escape);
            Host.Run(4);
            return MainSceneManager.Instance.OrNull()?.IsStanding == true && !ReplayManager.I.IsReplayMode;
        }, "the way out at the first moment that has one", 60);
        Assert.False(ReplayManager.I.IsReplayMode || Cache.Me.IsMatchOpen);
        Host.Until(() => Scenes.First<BattleRecordListItem>(), "the list that the replay was chosen from");

        byte[] Changed(int at) => [.. good[..at], (byte)(good[at] ^ 16), .. good[(at + 1)..]];
    }

    /// <summary>The blow came behind the shot that day, and in the replay lands a frame before it.</summary>
    [Fact]
    public void A_blow_that_lands_early_takes_no_recorded_shot_away()
    {
        Match();
        WinDuel();
        var match = story.Take();
        GoHome();
        Press("BtnReplay");
        AwaitDuel();
        Host.Until(() => ReplayManager.I.Player!.ShootsWithin(0.1f), "the shot", 60);
        var (me, state) = (PlayerManager.I.RepPlayer!, Room.Me!.Status!);
        me.OnHitSync(
            new() { isPvpSkillCancel = true, sourceId = Room.Enemy!.playerId, targetHealth = state.health, targetShield = state.shield },
            new(), Vec3.Zero, 0, null, false, Vec3.Zero);
        Host.Until(() => State == GameStateManager.GameState.RESULT, "the replay's result", 300);
        // The last line tells the riders' health, which the winning changed.
        Assert.Equal(match[..^1], story.Take()[..^1]);
    }

    [Fact]
    public void A_disk_that_fails_costs_only_the_recording()
    {
        Match();
        File.Delete(ReplayWriter.TemporaryPath);
        Directory.CreateDirectory(ReplayWriter.TemporaryPath);
        Harden(Room.Me!);
        Host.Until(() => !ReplayManager.I.bOnRecording, "the failure", 30);
        WinDuel();
        GoHome();
        Assert.Equal((1, true, false), (Saved.ArenaWins, Newest.BasicInfo.IsWin, Newest.CanReplay()));
    }

    [Fact]
    public void The_rider_of_a_record_can_be_practised_against_for_nothing()
    {
        Match();
        var rider = Opponent();
        WinDuel();
        GoHome();
        DuelStart.ClimbTo(5);
        Cache.Me.SelectedPlayer!.ArenaRank = Saved.Player.ArenaRank;
        var before = Belongings();
        Press("BtnPractice");
        Host.Until(() => Scenes.First<FriendlymatchSettingPopup>(), "the question");
        Pass(1);
        Scenes.First<FriendlymatchSettingPopup>()!.ClickBattleStart();
        AwaitDuel();
        Assert.Equal(rider, Opponent());
        WinDuel();
        GoHome();
        Assert.Equal(before, Belongings());
    }

    [Theory, InlineData(false), InlineData(true)]
    public void Only_developers_get_a_readable_copy(bool isDeveloper)
    {
        DeveloperBuild.IsOn = isDeveloper;
        WinOne();
        Assert.Equal(isDeveloper, File.Exists(ReplayExport.FilePath));
        if (!isDeveloper) return;
        var entries = JsonNode.Parse(File.ReadAllText(ReplayExport.FilePath))!.AsObject();
        Assert.Equal(ReplayReader.Read(Newest.GetReplayPath()).Count, entries.Count);
        Assert.Contains(Saved.Player.PlayerName, entries["1"]!.ToJsonString());
    }

    /// <summary>In the lobby, another kind of weapon than the recording has.</summary>
    private static void TakeUp(ItemSubCategory weapon)
    {
        var item = Saved.Give(l_Item.List.First(row => row.SubCategory == weapon).Id, 1, Rpc.I.LobbyOfflineProxy!.Me);
        vt_PlayerCostume.Equip(Saved.Costume, item);
        Cache.Me.ListPlayerItem.Add(item);
        vt_PlayerCostume.Equip(Cache.Me.SelectedPlayerCostume!, item);
        PresetDataHelper.RefreshEquipItem();
    }

    private static string Opponent()
    {
        var (rider, ability) = (Room.Enemy!, Room.Enemy!.Ability!);
        return $"{rider.playerName} {rider.playerLevel} {rider.Weapon!.WeaponId} "
            + $"{ability.CalcAttack} {ability.CalcHealth} {ability.CalcShield}";
    }

    private string RiderInResult()
    {
        Host.Until(() => Scenes.First<PVPResultForm>(), "the result", 40);
        var rider = Scenes.First<PVPResultForm>()!.myInfo;
        return $"{rider.ID.Text} {rider.Level.Text}";
    }

    private static string Belongings()
    {
        var (shown, kept) = (Cache.Me.SelectedPlayer!, Saved.Player);
        return $"{shown.Gold} {shown.Exp} {shown.ArenaRank} {Cache.Me.StarBoxRewardStarCount} {kept.Gold} {kept.Exp} {Saved.ArenaPoint} "
            + $"{Saved.MatchesToday} {Saved.Items.Count} {RecentBattleRecord.I.GetListWithLoading().Count}";
    }

    private void Match()
    {
        EnterLobby();
        Assert.True(AnteroomAndMatchingLogic.StartArenaMatching());
        AwaitDuel();
    }

    private void WinOne()
    {
        Match();
        WinDuel();
        GoHome();
    }

    private void GoHome()
    {
        Host.Until(() => Scenes.First<PVPResultForm>(), "the result", 40);
        var result = Scenes.First<PVPResultForm>()!;
        Host.Until(result.TellOn, "the end of the telling", 40);
        Pass(3);
        result.OnLobbyButton();
        Host.Until(() => MainSceneManager.Instance, "the way home", 30);
        AwaitLobby();
        Pass(3);
    }

    private void Press(string button)
    {
        CharDetailInfo.Open(Cache.SelectedPlayerid);
        Pass(2);
        Host.Press("RecentBattleTab");
        Pass(1);
        Host.Press(button);
    }
}
