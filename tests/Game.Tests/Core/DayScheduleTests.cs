namespace Game.Tests;

public sealed class DayScheduleTests : GameTest
{
    private readonly List<string> calls = [];

    [Fact]
    public void Calls_come_by_the_time_of_day_whatever_happens_to_the_others()
    {
        var scheduler = Scheduler.I;
        Host.Expect("a call by the time of day");
        scheduler.AddSchedule(TimeSpan.FromHours(2), () => calls.Add("late"));
        var taken = scheduler.AddSchedule(TimeSpan.FromHours(1), () => calls.Add("taken back"));
        scheduler.AddSchedule(TimeSpan.Zero, () =>
        {
            calls.Add("now");
            scheduler.RemoveSchedule(taken);
            scheduler.AddSchedule(TimeSpan.Zero, () => calls.Add("next"));
            throw new IOException("broken");
        });
        Check("now");
        Host.SkipTo(Clock.Local.AddHours(3));
        Check("next late");
        scheduler.AddSchedule(TimeSpan.Zero, () => calls.Add("cleared"));
        scheduler.ClearSchedule();
        Check("");

        void Check(string expected)
        {
            scheduler.CheckSchedule();
            Assert.Equal(expected, string.Join(' ', calls));
            calls.Clear();
        }
    }
}
