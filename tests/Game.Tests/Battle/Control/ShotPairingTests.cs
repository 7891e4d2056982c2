namespace Game.Tests.Battle.Control;

/// <summary>A shot's landing and its decision by the server find each other.</summary>
public class ShotPairingTests
{
    private readonly ArrowArrivalAndFireNotiSync sync = new();
    private readonly ArrowArrivalInfo landing = new(new(), default, 1, null, default);

    [Fact]
    public void The_second_event_gets_what_the_first_one_left()
    {
        var (early, late) = (new c_BattleFiredSkill { skillInstanceId = 1 }, new c_BattleFiredSkill { skillInstanceId = 2 });
        Assert.Null(sync.SetReceivedFireNoti(early));
        Assert.Same(early, sync.SetArrowArrived(1, landing));
        Assert.Null(sync.SetArrowArrived(2, landing));
        Assert.Same(landing, sync.SetReceivedFireNoti(late));
        Assert.Equal("Arrow has already arrived.", Assert.Throws<EventAlreadyDoneExeption>(() => sync.SetArrowArrived(1, landing)).Message);
        Assert.Equal("It has already received a fire noti.",
            Assert.Throws<EventAlreadyDoneExeption>(() => sync.SetReceivedFireNoti(late)).Message);
    }

    [Fact]
    public void A_result_that_comes_twice_is_handed_over_once()
    {
        var (results, result) = (new ArrowArrivalAndBattleResultNotiSync(), new BattleResultNotiInfo());
        Assert.Null(results.SetReceivedBattleResultNoti(1, result));
        Assert.Same(result, results.SetArrowArrived(1, landing));
        Assert.Null(results.SetReceivedBattleResultNoti(1, result));
        Assert.Null(results.SetArrowArrived(1, landing));
    }

    [Fact]
    public void Only_the_last_hundred_shots_are_remembered()
    {
        for (var id = 1; id <= 101; id++) sync.SetArrowArrived(id, landing);
        Assert.Null(sync.SetReceivedFireNoti(new() { skillInstanceId = 1 }));
        Assert.Same(landing, sync.SetReceivedFireNoti(new() { skillInstanceId = 101 }));
    }
}
