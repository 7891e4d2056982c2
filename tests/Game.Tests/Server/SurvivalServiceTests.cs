/*
 * Checks the survival lobby through the game's own calls: renting gear, the booking of runs with
 * their bonus, and the gathering before a run. Each test sets up the account, makes calls through
 * Lobby and compares the answers with the state of the service on the server, which Mine gives.
 * Time is moved by hand, since rentals and gatherings depend on the clock.
 */
namespace Game.Tests.Server;

/// <summary>Before a survival, as the game hears of it.</summary>
public sealed class SurvivalServiceTests : WorldTest
{
    private readonly List<string> news = [];

    private static SurvivalLobbyRpc.Client Lobby => Rpc.I.SurvivalLobbyRpc;
    private SurvivalService Mine => Player.Service<SurvivalService>();

    [Fact]
    public void Gear_is_rented_for_some_days_and_then_he_rides_in_his_own_again()
    {
        var set = l_SurvivalTimedRentGearSet.List[3];
        Refused(ContentsErrorCode.CantFindSurvivalGearSet, () => Choose());
        // Exactly the price, so that the 0 left over proves both the kind of money and the amount.
        Player.Account.Account.Cash = set.CostAmount;
        Ask<vSurvivalRentGearInfo>(end => Lobby.BuyRentGearSet(set.Id, end));
        Assert.Equal((set.Id, 0), (Choose().CurGearSet, Player.Account.Account.Cash));
        var own = BattleSetup.WeaponOf(Mine.Champion([])).Id;

        // A rental holds only while its end lies after now, so it is over once the full period has
        // passed. The chosen set is not reset; it just no longer counts.
        Host.SkipTo(Clock.Local.AddDays(set.UsePeriod));
        Assert.Equal(0, Ask<vSurvivalDetailInfo>(Lobby.GetDetailPage).EquipSet);
        Assert.NotEqual(own, BattleSetup.WeaponOf(Mine.Champion([])).Id);

        vSurvivalRentGearInfo Choose() => Ask<vSurvivalRentGearInfo>(end => Lobby.SetCurRentGearSet(set.Id, end));
    }

    [Fact]
    public void A_run_is_booked_and_a_bonus_that_is_bought_later_brings_what_was_missed()
    {
        Population.Introduce(Player);
        var page = Ask<vSurvivalDetailInfo>(Lobby.GetDetailPage);
        var season = page.SeasonInfo;
        Assert.Equal((3, 2, 7, 5), (season.JoinCnt, season.HighRank, season.AccureKillCnt, season.HighKillCnt));
        // The rank counts from 1 and the index from 0. A rider missing from the list would give 0.
        Assert.Equal(page.CurRank, Ask<vSurviveRanking>(end => Rpc.I.ArenaRpc.GetSurviveRanking(0, 99, end)).RivalRankings
            .FindIndex(row => row.Profile.PlayerId == Player.PlayerId) + 1);

        var gifts = Player.Rider.Gifts.Count;
        var points = Buy().PointReward;
        // The late purchase must bring one gift for each Point goal that the score has already
        // reached, and nothing else.
        Assert.Equal((true, l_SurvivalReward.List.Count(row => row.RewardType == 4 && row.RewardValue <= page.Score)),
            (points.IsOpenAlterReward, Player.Rider.Gifts.Count - gifts));
        Refused(ContentsErrorCode.InvalidRequest, () => Buy());

        vSurviveRewardPage Buy() => Ask<vSurviveRewardPage>(end => Lobby.BuySurvivalAlterReweardOpen(SurviveRewardType.Point, end));
    }

    [Fact]
    public void Strangers_gather_and_the_count_down_ends_the_time_for_second_thoughts()
    {
        Listen();
        Player.Rider.Player.GoldenArrow = 7;
        Seek();
        Pass(2.5f);
        Mine.Gathering!.Leave(Mine.Gathering.Riders[1]);
        Do(Lobby.MatchRequestCancel);
        Pass(3);
        // Four gather, one joins and one leaves. His own cancelling adds no news, nor do the 3
        // seconds after it, and the arrows he paid are back, which makes 7 again.
        Assert.Equal(("4 + -", 7), (string.Join(' ', news), Player.Rider.Player.GoldenArrow));

        Seek();
        Pass(1.5f);
        Mine.Gathering.CountDown(20);
        Pass(11);
        // The first three entries belong to the cancelled search. The count down starts before
        // anyone else joins, so no plus appears this time.
        Assert.Equal(["4", "20", "last"], news[3..]);
        Refused(ContentsErrorCode.SurvivalMatchDoesnotCancle, () => Do(Lobby.MatchRequestCancel));
        Pass(10);
        // 21 seconds have passed since a count down of 20, so the gathering is over and cancelling
        // does nothing. No arrows come back: of the 7, the search has cost 5 and 2 remain.
        Do(Lobby.MatchRequestCancel);
        Assert.Equal((4, 2), (Mine.Gathering.Room.Run!.Riders, Player.Rider.Player.GoldenArrow));
    }

    private void Seek() => Do(end => Lobby.MatchRequest([], end));

    private void Listen()
    {
        var notices = Rpc.I.survivalNotiRpcProcessor;
        notices.OnSurviveMatchComplete += (riders, _) => news.Add($"{riders.Count}");
        notices.OnSurviveUserMatchJoin += _ => news.Add("+");
        notices.OnSurviveUserMatchOut += _ => news.Add("-");
        // The notice carries the moment of the start, which is noted as whole seconds from now.
        notices.OnSurviveUserMatchCountDownFirst += start => news.Add($"{(start - Clock.Local).TotalSeconds:0}");
        notices.OnSurviveUserMatchCountDownSecond += () => news.Add("last");
    }
}
