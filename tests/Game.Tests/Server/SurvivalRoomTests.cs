/*
 * Drives a survival room through the game's own battle connection and checks the notices that come
 * back. The constructor opens a room of four, connects the game and then records each battle
 * notice in order. A test goes through Meet, which starts a fight, sets the opponent and reports
 * ready, then acts on the room or by calls, and reads the outcome with Result. Time moves only by
 * Pass, so the order of calls and waits matters.
 */
namespace Game.Tests.Server;

using static ESurvivialResultType;

/// <summary>Survivals without their screens: what the room tells, and what it keeps from fight to fight.</summary>
public sealed class SurvivalRoomTests : WorldTest
{
    private readonly List<Call> notices = [];
    private readonly SurvivalRoom room;

    public SurvivalRoomTests()
    {
        // With the search off and nothing in Playing, the tests choose the opponents and the shots
        // themselves.
        room = new(new(Player, [])) { IsSearching = false, Playing = static _ => { } };
        room.Open([Player, World["Tam"], World["Yuki"], World["Batu"]]);
        Cache.Status.CurrentBattleMode = BattleMode.Survival;
        NetOrin2Util.SetGameRoomConnectionInfo(room.Entrance);
        NetOrin2.NevlinController.RequestConnectToBattle(Assert.True);
        Pass(1);
        BattleUtil.CreateBattleRpcs();
        foreach (var service in RpcServices.BattleNotices)
            Rpc.I.RegisterGameNotificationHandler(service, service.NewProcessor(AnyHandler.For(service, notice =>
            {
                notices.Add(notice);
                return null;
            })));
    }

    private static SurvivalBattleRoomRPC.Client Calls => Rpc.I.SurvivalBattleRpc;

    [Fact]
    public void Health_and_free_skills_last_over_the_fights_and_the_last_place_is_booked()
    {
        Meet("Tam");
        room.Mine.Status.health = 100;
        // One point of strength is left, so a single shot ends the fight.
        room.His.SetStrength(1);
        room.Mine.Shoot();
        // A win leaves the rank at 0, for the run goes on. Tam fell as the fourth of four, which
        // leaves 3.
        Assert.Equal((Win, 0, 1), Result());
        Assert.Contains(notices, notice => notice.Values is [BattleSurvivalMessage { TargetName: "Tam,4", RemainMember: 3 }]);

        Say(end => Calls.SurvivalResultChoice(1, 0, end));
        Assert.Equal("OnChoiceFinish", notices[^1].Name);
        // A won fight grants one choice, so the second is refused.
        Assert.IsType<Orin2Exception>(Say(end => Calls.SurvivalResultChoice(1, 0, end)));

        Meet("Yuki");
        // The 100 health from the last fight stay, and the choice of 1 adds 30 percent of the full
        // health: with 1000 in full, that makes 400.
        Assert.Equal(100 + room.Mine.Fighter.Ability!.CalcHealth * 30 / 100, room.Mine.Status.health);
        var gold = Player.Rider.Player.Gold;
        Rpc.I.BattleRpc.UseItemOnCost(Player.PlayerId, Player.PlayerId, 3, Clock.Local, 0);
        Pass(1);
        Assert.Equal(gold - l_SystemVariable.GetData<int>(SystemVariable.SurvivalSkillCostCount), Player.Rider.Player.Gold);

        room.Mine.SetStrength(1);
        room.His.Shoot();
        // Three were left when he fell, so he is third, and the kill from the first fight still
        // counts.
        Assert.Equal((Defeat, 3, 1), Result());
        var season = Ask<vSurvivalDetailInfo>(Rpc.I.SurvivalLobbyRpc.GetDetailPage).SeasonInfo;
        Assert.Equal((3, 1), (season.HighRank, season.JoinCnt));
    }

    [Fact]
    public void Who_flees_unhurt_goes_on_and_may_be_chased()
    {
        Meet("Tam");
        // Fleeing is refused until the ready time has passed, and takes effect only after the take
        // time.
        Assert.IsType<Orin2Exception>(Say(Calls.SurvivalBattleRunaway));
        Pass(l_SystemVariable.GetData<int>(SystemVariable.SurvivalGetawayReadyTime));
        Assert.Null(Say(Calls.SurvivalBattleRunaway));
        Pass(l_SystemVariable.GetData<int>(SystemVariable.SurvivalGetawayTakeTime));
        Assert.Equal((Runaway, 0, 0), Result());

        Meet("Tam");
        room.Flee(room.His);
        Pass(11);
        Assert.Equal((EnermyRunaway, 0, 0), Result());
        Say(end => Calls.SurvivalResultChoice(2, 0, end));
        // The room must now find the opponent by itself, so Start and Ready are called without
        // Meet: only then does it show that the choice of 2 leads back to Tam.
        room.IsSearching = true;
        Start();
        Ready();
        var how = notices.Last(notice => notice.Name == "SurviveBattleStart").Values[1];
        Assert.Equal((World["Tam"], ESurvivialMatchRequestType.TraceSuccess), (room.His.Member, how));

        room.CallOff();
        // Nobody has fallen, so all four are still in, and the one who is called off gets place 4.
        Assert.Equal((MatchTimeout, 4, 0), Result());
    }

    private void Meet(string opponent)
    {
        Start();
        room.Meet(World[opponent]);
        Ready();
    }

    private void Start() => Say(end => Calls.BattleStartRequset(room.Entrance.MatchNo, Player.PlayerId, (_, failure) => end(failure)));

    private void Ready()
    {
        Pass(3);
        Say(end => Calls.SurvivalBattleJoin(Player.PlayerId, 0, (_, failure) => end(failure)));
        Say(end => Calls.SurvivalBattleReady(Player.PlayerId, end));
        Assert.True(room.HasBegun);
    }

    /// <summary>
    /// Gives the failure of a call, or null if it went well. Single also fails the test when no
    /// answer came within the second, or more than one.
    /// </summary>
    private Exception? Say(Action<Action<Exception?>> call)
    {
        List<Exception?> ends = [];
        call(ends.Add);
        Pass(1);
        return Assert.Single(ends);
    }

    private (ESurvivialResultType, int Rank, int Kills) Result()
    {
        Pass(2);
        // Takes the latest result, as those of earlier fights stay in the list.
        var result = (BattleSurvivalResult)notices.Last(notice => notice.Name.EndsWith("Result")).Values[0]!;
        return (result.ResultType, result.Rank, result.KillCount);
    }
}
