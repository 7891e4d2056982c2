using Game.Tests.Balance;

namespace Game.Tests.Login;

/// <summary>The notices that a device shows while the game is away.</summary>
public sealed class ReminderTests : GameTest, IClassFixture<ContentTables>
{
    private readonly NotingPort device = new();

    public ReminderTests()
    {
        AndroidHelper.Port = device;
        // It is noon here, and ten o'clock where the server is.
        ServerClock.Interval = TimeSpan.FromHours(2);
        (OptionInfo.I.Push, OptionInfo.I.NightPush) = (1, 0);
        GameManager.I.SetScene(SceneType.LoginNetTest, null);
        Host.Run();
    }

    /// <summary>Chests by state and hours until they are open; reminders by text, hours and minutes.</summary>
    [Theory]
    [InlineData("", "")]
    [InlineData("-3:0 0:1 0:2", "Chest 1:0")]
    [InlineData("-1:0 0:5", "Chest 5:0")]
    [InlineData("-1:0 -1:0", "Locked 1:0")]
    [InlineData("2:3 -2:6 0:26", "Star 6:0, Free 3:0, Chest 26:0")]
    [InlineData("-2:-1 0:-1", "Star 0:0")]
    [InlineData("0:11.5", "")]
    [InlineData("0:11.5", "Chest 11:30", 1)]
    [InlineData("0:1", "", 1, 0)]
    public void Each_kind_of_chest_has_one(string chests, string reminders, int wakesAtNight = 0, int isWanted = 1)
    {
        (OptionInfo.I.NightPush, OptionInfo.I.Push) = (wakesAtNight, isWanted);
        foreach (var chest in chests.Split(' ', StringSplitOptions.RemoveEmptyEntries).Select(chest => chest.Split(':')))
        {
            var openTime = ServerClock.Now.AddHours(double.Parse(chest[1])).AddSeconds(5);
            var box = new TimeBox { State = int.Parse(chest[0]), OpenTime = openTime };
            Cache.Me.ListTimeBox.Add(box);
            if (box.State == TimeBox.cnst_iBoxStateStarBox) Cache.Me.StarBoxRewardCoolTimeStamp = box.OpenTime;
        }
        Host.Minimise();
        Host.Run();
        Assert.Equal(reminders, string.Join(", ", device.Calls.Where(call => call.StartsWith("SendAlarm")).Select(Shorten)));
    }

    [Fact]
    public void They_are_cleared_at_the_start_and_on_return_and_given_once_at_the_end()
    {
        Cache.Me.ListTimeBox.Add(new() { State = TimeBox.cnst_iBoxStateOpening, OpenTime = ServerClock.Now.AddHours(3) });
        Host.Minimise();
        Host.Run();
        Host.Minimise(false);
        Host.Run();
        Host.Minimise();
        Host.Run();
        Window.Quit();
        Host.Run();
        var course = device.Calls.Where(call => call == "AllClearPush" || call.StartsWith("SendAlarm")).Select(call => call[..4]);
        Assert.Equal(["AllC", "Send", "AllC", "Send"], course);
    }

    private static string Shorten(string call)
    {
        var (kind, _) = new[]
        {
            ("Chest", SYSTEM_MESSAGE.PushGetArenaBoxReward), ("Locked", SYSTEM_MESSAGE.PushArenaBoxOpen),
            ("Star", SYSTEM_MESSAGE.PushGetStarBoxReward), ("Free", SYSTEM_MESSAGE.PushGetFreeBoxReward),
        }.Single(one => call.Contains(LocalSwitch.GetLocalSystemMassage(one.Item2)));
        return call.Split(' ') is [.., var hours, var minutes, _] ? $"{kind} {hours}:{minutes}" : call;
    }
}
