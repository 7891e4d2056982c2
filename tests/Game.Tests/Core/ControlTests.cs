namespace Game.Tests;

public class ControlTests : GameTest
{
    [Theory]
    [InlineData("""{"deadFunc":66}""", 66, 60, 300, 60)]
    [InlineData("""{"uiNewSecs":29,"rankingSecs":-1,"TimeStamp_Ranking":9,"unknown":[1]}""", 0, 30, -1, 60)]
    [InlineData("no control text", 0, 60, 300, 60)]
    [InlineData("null", 0, 60, 300, 60)]
    public void TheServersSettingsAreRepaired(string json, int deadFunc, int uiNew, int ranking, int chat)
    {
        Cache.ControlTower = null;
        Cache.SetControlTower(json);
        var control = Cache.ControlTower!;
        Assert.Equal((deadFunc, uiNew, ranking, chat), (control.deadFunc, control.uiNewSecs, control.rankingSecs, control.chatSecs));
        Assert.Equal(uiNew, NetOrin2.UiNewInterval);
        Assert.Equal((deadFunc == 66, deadFunc == 66, false), (control.BlockSteal, control.BlockEvent, control.BlockReplay));
        Cache.SetControlTower("{");
        Assert.Same(control, Cache.ControlTower);
    }

    [Fact]
    public void DataIsStaleAfterItsInterval()
    {
        Host.Run(60);
        var control = cAppControl.Default();
        control.chatSecs = 3;
        Assert.True(control.NeedToRefreshChat);
        control.TimeStamp_Chat = Clock.RealNow;
        Assert.False(control.NeedToRefreshChat);
        Host.Run(89);
        Assert.False(control.NeedToRefreshChat);
        Host.Run(3);
        Assert.True(control.NeedToRefreshChat);
        control.TimeStamp_Quest = control.TimeStamp_Chat = Clock.RealNow;
        control.LobbyMinimalRefresh();
        Assert.Equal((true, false), (control.NeedToRefreshQuest, control.NeedToRefreshChat));
        Assert.True(NetOrin2.UiNewDirty_TakeAndInit());
        Assert.False(NetOrin2.UiNewDirty_TakeAndInit());
    }
}
