namespace Game.Tests.Battle.Survival;

using Outcome = ESurvivialResultType;

/// <summary>Whole survivals, as a player presses his way through them.</summary>
public sealed class SurvivalRunTests : SurvivalTest
{
    private static SurvivalResultForm Result => Scenes.First<SurvivalResultForm>().OrNull()!;

    [Fact]
    public void A_win_a_rest_a_flight_a_chase_and_a_defeat_with_a_place_lead_back_to_the_lobby()
    {
        IUiMessage.LoadDictionaries();
        GoOnTo(Step.Gathering);
        Join(2);
        GoOnTo(Step.Fighting);
        Assert.Equal(3, Cache.Status.environmentId);
        Run.His.SetStrength(1);
        var health = Run.Mine.Status.health = 500;
        Play(() => Run.HasEnded, "the deciding shot");
        AwaitResult(Outcome.Win);
        var (mine, left) = (Room.Me!, Result.Left);
        Assert.Equal(((float)mine.Status!.health / mine.Ability!.CalcHealth, (float)mine.Status.shield / mine.Ability.CalcShield),
            (left.slider_HP.Value, left.slider_Shield.Value));
        Press("obj_Buttons/First/SurvivalResultListItem", "obj_TimeInfo/Next");

        GoOnTo(Step.Fighting);
        Assert.True(Run.Mine.Status.health > health);
        Assert.Equal("1", BattleUIManager.BaseScene.PlayerInfo!.killCount!.Text);
        Assert.Equal(Run.Mine.Status.health, Room.Me!.Status!.health);
        Pass(UIHelper.GetSystemVariable(SystemVariable.SurvivalGetawayReadyTime));
        Press("col_Button");
        AwaitResult(Outcome.Runaway);
        Press("obj_TimeInfo/Next");

        Run.Playing = null;
        GoOnTo(Step.Fighting);
        var fugitive = Run.His.Member;
        Run.Flee(Run.His);
        AwaitResult(Outcome.EnermyRunaway);
        Press("obj_Buttons/Second/SurvivalResultListItem", "obj_TimeInfo/Next");

        GoOnTo(Step.Matched);
        Assert.Equal((fugitive, true), (Run.His.Member, ((SurvivalMatchingRoomForm)Screen!).obj_ChaseSucType.InScene));
        GoOnTo(Step.Fighting);
        FallToHim();
        Assert.Equal(Run.Others.Count + 1, Room.BattleSurvivalResult!.Rank);
        var end = Result.survivalEndTab;
        Assert.Equal((PlaceOf(Run.Others.Count + 1), "1"), (end.label_Rank.Text, end.label_Kill.Text));
        Leave();
    }

    [Fact]
    public void Skills_and_items_have_a_price_once_the_free_ones_are_gone_and_both_sides_agree_on_all()
    {
        Player.Do<SurvivalService>(his =>
            his.SaveSkillStat(new() { StatType = StatOption.SkillUseCountFire, StatOptionLevel = 1, Equipped = 1 }));
        ActionItemHelper.SetUseItem(0, SkillIds.Dumpling);
        ActionItemHelper.SetSelectItem(0, true);
        GoOnTo(Step.CountDown);
        (Run.Playing, Run.Mine.Status.health) = (null, 500);
        Run.His.SetStrength(50_000);
        var paid = Run.State.BattlePlayerSkillList!.FindAll(row => row.playerId == Run.Mine.PlayerId && row.slotId is 1 or 4);
        paid.ForEach(row => row.skillCountForSurvival = 1);
        var before = Player.Rider.Player.Gold;
        GoOnTo(Step.Fighting);
        for (var use = 1; use <= 2; use++)
        {
            Use(Key.D1, () => Room.lastLoadedSkillId == SkillIds.Fire);
            Shoot(HitPoint.Body);
            Use(Key.Q, () => paid[1].skillCountForSurvival == 1 - use);
        }
        Pass(8);
        Assert.Equal(Player.Rider.Player.Gold, Cache.Me.SelectedPlayer!.Gold);
        Assert.Equal(before - 2 * UIHelper.GetSystemVariable(SystemVariable.SurvivalSkillCostCount), Player.Rider.Player.Gold);
        Assert.Equal(Standing(Run.State), Standing(Room));

        // As often as it takes: a slot rests after each use.
        void Use(Key key, Func<bool> isUsed) => Host.Until(() =>
        {
            if (Clock.Frame % 30 == 0) Host.Key(key);
            return isUsed();
        }, $"{key}", 60);

        static object Standing(RoomCache state) => state.BattlePlayerStatusList!.ConvertAll(row => (row.playerId, row.health, row.shield));
    }

    [Fact]
    public void He_waits_for_the_next_rider_with_his_borrowed_pair_as_one_holds_it()
    {
        const int WithPair = 5;
        // Crossbows are forbidden on Mondays.
        Host.SkipTo(Clock.Local.AddDays(1));
        Player.Account.Account.Cash += 100;
        Player.Do<SurvivalService>(his => his.BuyRentGearSet(WithPair));
        Player.Do<SurvivalService>(his => his.SetCurRentGearSet(WithPair));
        GoOnTo(Step.Waiting);
        Host.Until(() => AnteroomAndMatchingLogic.IsRidingComplete, "the saddle");
        Pass(0.2f);
        Assert.True(ModelManager.I.MyCharacter!.GetCurrentLobbyAnimatorInfo().Is(SkeletalModel.Human.MatchHCBowAnimation));
    }

    [Fact]
    public void Ten_fights_leave_nothing_behind()
    {
        IUiMessage.LoadDictionaries();
        KeepWeatherFair();
        // What somebody wore is put by for the next one, so all wear the same.
        var clothes = Server.World.Riders.First(rider => rider != Player).Rider;
        foreach (var other in Server.World.Riders.Where(rider => rider != Player).Select(rider => rider.Rider))
            (other.Costumes, other.Items) = (clothes.Costumes, clothes.Items);
        GoOnTo(Step.Gathering);
        Join(7);
        var counts = new List<LifeCount>();
        while (Run.Run is not { Rank: 1 })
        {
            if (counts.Count > 0) Result.OnNextButton();
            GoOnTo(Step.Waiting);
            Pass(1);
            counts.Add(Host.Census());
            GoOnTo(Step.Fighting);
            Run.His.SetStrength(1);
            Run.Mine.Shoot();
            GoOnTo(Step.Result);
        }
        var end = Result.survivalEndTab;
        Assert.Equal((PlaceOf(1), $"{counts.Count}"), (end.label_RankerRank.Text, end.label_RankerKill.Text));
        Leave();
        // Those before have brought out what each kind of rider and weapon needs.
        Assert.Equal(5, counts[5..].Count);
        Assert.Single(counts[5..].Distinct());
        var lobby = Host.Census();
        GoOnTo(Step.Fighting);
        FallToHim();
        Leave();
        Assert.InRange(Host.Census().Objects, 1, lobby.Objects);
    }

    [Theory, InlineData("refused"), InlineData("unheard"), InlineData("forgotten")]
    public void A_choice_that_leads_nowhere_leads_home(string fate)
    {
        GoOnTo(Step.Fighting);
        Run.His.Leave();
        GoOnTo(Step.Result);
        var order = Run.Next("SurvivalResultChoice");
        _ = fate switch { "refused" => order.Refuse(), "unheard" => order.StaySilent(), _ => order.Answer(null) };
        Host.Press("obj_TimeInfo/Next");
        ComeHome(60);
    }

    private static void Join(int others)
    {
        foreach (var rider in Server.World.Riders.Except(Mine.Gathering!.Riders).Take(others).ToList()) Mine.Gathering.Join(rider);
    }

    private static string PlaceOf(int rank) => UIHelper.GetLocalSwitchUI(UI_MESSAGE.SurvivalLobbyStatus1_1, rank);

    /// <summary>The places of all are shown first.</summary>
    private void Leave()
    {
        Host.Until(() => Scenes.First<SurvivalRankPopup>(), "the places");
        Scenes.First<SurvivalRankPopup>()!.OnBack();
        Pass(1);
        Host.Press("bottomObj/Lobby");
        ComeHome();
    }

    private void FallToHim()
    {
        Run.Mine.SetStrength(1);
        Run.His.Shoot();
        AwaitResult(Outcome.Defeat);
    }

    private void AwaitResult(Outcome end)
    {
        Host.Until(() => Result, "the result", 40);
        GoOnTo(Step.Result);
        Assert.Equal(end, Room.BattleSurvivalResult!.ResultType);
        Pass(1);
    }
}
