namespace Game.Tests;

public class CalendarTests : GameTest
{
    /// <summary>Days from now; none for no date.</summary>
    [Theory, InlineData(null, null, true), InlineData(-1, null, false), InlineData(null, 1, true), InlineData(0, 1, true)]
    [InlineData(-1, 0, false), InlineData(1, 2, false)]
    public void A_calendar_runs_between_its_dates(int? start, int? end, bool runs)
    {
        var now = new DateTime(2030, 5, 5);
        l_AttendanceMaster.List = [new() { Type = AttendanceType.Accrue, StartDate = Day(start), EndDate = Day(end) }];
        Assert.Equal(runs, AttendanceUtil.IsAttendanceAlive(AttendanceType.Accrue, now));
        Assert.False(AttendanceUtil.IsAttendanceAlive(AttendanceType.Continue, now));

        DateTime Day(int? days) => days is null ? default : now.AddDays(days.Value);
    }

    [Fact]
    public void Rewards_come_in_the_order_of_their_days()
    {
        l_Attendance.List = [Day(1, 3), Day(1, 1), Day(2, 1), Day(1, 2)];
        l_ItemGroup.List = [.. new[] { 1, 2, 3 }.Select(day => new l_ItemGroup { RewardGroup = day, Arena = -1, ItemID = day * 10 })];
        l_ItemGroup.LoadDictionary();
        var days = AttendanceUtil.GetAttendanceList(new() { AttendanceGroup = 1 });
        Assert.Equal([10, 20, 30], AttendanceUtil.GetItemGroupList(days).Select(row => row.ItemID));

        static l_Attendance Day(int group, int day) => new() { AttendanceGroup = group, CountValue = day, RewardGroup = day };
    }
}
