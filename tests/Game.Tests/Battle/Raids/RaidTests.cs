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
    public void A_victory_tells_what_the_meters_showed_pays_by_the_table_and_leads_home()
    {
        var (raid, gold) = (l_Raid.Find(1)!, Saved.Player.Gold);
        RideOut();
        Harden(Room.Me!);
        Hand.Goal = HitPoint.Body;
        Play(() => Room.Enemy!.Status!.health < Room.Enemy.Ability!.CalcHealth * 0.8, "a fifth of the giant");
        Pass(1);
        var ui = BattleUIManager.BaseScene;
        var bars = Room.AllyList.OrderByDescending(ally => ui.GetDamageMeter(ally.playerId)).Select(ally => BarOf(ally.playerId)).ToList();
        Assert.All(Room.HumanList, rider => Assert.True(ui.GetDamageMeter(rider.playerId) > 0));
        Room.Enemy!.Status!.health = 1;
        AwaitResult();

        Assert.Equal(bars.OrderByDescending(bar => bar.Transform.LocalPosition.Y).First(), bars.MinBy(bar => bar.DamageMeter.multi_rankLabel.Text));
        Assert.All(Result.playerList, row => Assert.InRange(row.player!.totalDamage - ui.GetDamageMeter(row.player.playerId), 0, 600));
        Assert.Equal((gold + raid.Gold, 3), (Saved.Player.Gold, Room.PvEBattleResult!.EarnedClearRank));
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

        Assert.All(allies, ally => Assert.True(BarOf(ally).isDead));
        Assert.All(Room.BattleFiredSkillList.Skip(shots), blow => Assert.True(Room.IsMe(blow.targetId)));
        Assert.Equal((false, gold), (Room.isWin, Saved.Player.Gold));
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
            [new() { isMonster = true, totalDamage = 7 }, .. damages.Split(' ').Select(one => new c_BattlePlayer { totalDamage = int.Parse(one) })];
        Assert.Equal(expected, string.Join(' ', RaidShare.Of(players, isWin).Select(share => $"{share.Rank}:{share.Percent}")));
    }
}
