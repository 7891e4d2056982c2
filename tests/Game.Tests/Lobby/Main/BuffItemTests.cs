namespace Game.Tests;

public sealed class BuffItemTests : WorldLobbyTest
{
    [Theory]
    [InlineData(27 * 3600, -1, "1 d", "1 d")]
    [InlineData(2 * 3600 + 310, -1, "02:05", "02 05")]
    [InlineData(45, -1, "00:45", "00:44")]
    [InlineData(3600, 3, "3 left", "3 left")]
    [InlineData(1, 3, "3 left", "0")]
    [InlineData(400 * 86400, -1, null, null)]
    public void The_main_screen_tells_what_is_left_of_a_buff(int seconds, int uses, string? atOnce, string? aSecondLater)
    {
        EnterLobby();
        var list = Live<LobbyMainForm>.Instance!._bufferScroll;
        BuffItem.Fill(list, [new() { BuffId = 10026, BuffUntil = ServerClock.Now.AddSeconds(seconds), RemainCount = uses }]);
        var row = list.Rows<BuffItem>().Single();
        Assert.Equal(atOnce, row.timeObj.IsActive ? row.buffTimeLabel.Text : null);
        Pass(1.1f);
        Assert.Equal(aSecondLater, row.timeObj.IsActive ? row.buffTimeLabel.Text : null);
    }
}
