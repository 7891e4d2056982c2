namespace Game.Tests;

public class BattleRecordTests : GameTest
{
    [Theory]
    [InlineData(8639, 144, "r1-1.brd", true)]
    [InlineData(8640, 144, "r1-1.brd", false)]
    [InlineData(8640, 0, "r1-1.brd", true)]
    [InlineData(-5, 144, "r1-1.brd", true)]
    [InlineData(1, 144, "", false)]
    [InlineData(1, 144, "../elsewhere.brd", false)]
    public void A_duel_can_be_watched_while_its_own_recording_is_fresh(int minutes, int hoursKept, string replay, bool can)
    {
        Settings.Use((SystemVariable.PracticeHowlongKeep, hoursKept));
        var folder = Directory.CreateDirectory(Path.Combine(Files.Data, "duel")).FullName;
        File.WriteAllText(Path.Combine(folder, "r1-1.brd"), "");
        File.WriteAllText(Path.Combine(Files.Data, "elsewhere.brd"), "");
        var saved = long.Parse(ServerClock.Now.AddMinutes(-minutes).ToString(BattleBasicInfo.SaveTimeFormat));
        var record = new BattleRecord
        {
            BasicInfo = new() { SaveTimeString = saved, Replay = replay },
            MyInfo = new(),
            EnemyInfo = new() { MatchInfo = new() { player = new() { PlayerId = 2 } } },
        };
        Assert.True(record.OnLoadValidate(folder));
        Assert.Equal((Math.Max(0, minutes), can), (record.calcHowMinutesAgo(), record.CanReplay()));
    }

    [Fact]
    public void Skills_come_in_the_order_of_their_slots()
    {
        var (first, second) = (new vt_StatOption { Equipped = 1 }, new vt_StatOption { Equipped = 2 });
        var rider = new BattleUserInfo { ShootingStatOptionList = [new(), second], TechniqueStatOptionList = [first] };
        Assert.Equal([first, second], rider.GetEquipSkills());
    }
}
