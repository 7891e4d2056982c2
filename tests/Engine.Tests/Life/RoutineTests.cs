using System.Collections;

namespace Engine.Tests;

public sealed class RoutineTests : EngineTest
{
    private sealed class Runner : Component
    {
        public Action? FixedStep;
        protected override void OnFixedStep() => FixedStep?.Invoke();
    }

    private readonly List<string> seen = [];
    private readonly SceneObject parent;
    private readonly Runner runner;

    public RoutineTests()
    {
        parent = Make("parent");
        runner = Make("runner", parent).Add<Runner>();
    }

    private void Note(string what) => seen.Add($"{what}@{Clock.Frame}");

    private IEnumerator Steps(string name, object? wait, params object?[] more)
    {
        try
        {
            foreach (var each in more.Prepend(wait))
            {
                Note(name);
                yield return each;
            }
            Note(name + " ends");
        }
        finally
        {
            seen.Add(name + " over");
        }
    }

    private string Seen(int frames)
    {
        Host.Run(frames);
        return string.Join(' ', seen);
    }

    [Fact]
    public void Steps_come_once_a_frame()
    {
        Assert.True(runner.StartRoutine(Steps("a", null, 1, "text")).Running);
        Assert.Equal("a@0 a@1 a@2 a ends@3 a over", Seen(5));
    }

    public static TheoryData<string, object?, string> Waits => new()
    {
        { "a tenth of a second", Wait.Seconds(0.1f), "3" },
        { "no time", Wait.Seconds(0), "1" },
        { "real time", Wait.RealSeconds(0.1f), "3" },
        { "a fixed step", Wait.FixedStep, "1" },
        { "the end of this frame", Wait.FrameEnd, "1" },
        { "a test that holds", Wait.Until(() => true), "0" },
        { "a test that comes true", Wait.Until(() => Clock.Frame == 2), "2" },
        { "steps that are ready", Array.Empty<int>().GetEnumerator(), "0" },
        { "two steps run as a part", ((int[])[1, 2]).GetEnumerator(), "2" },
    };

    [Theory]
    [MemberData(nameof(Waits))]
    public void Each_wait_goes_on_in_its_frame(string what, object? wait, string frame)
    {
        runner.StartRoutine(Steps(what, wait));
        Assert.Contains($"{what} ends@{frame}", Seen(5));
    }

    [Fact]
    public void Who_waits_goes_on_when_the_other_ends_or_fails_but_not_when_it_is_stopped()
    {
        IEnumerator Failing()
        {
            yield return null;
            throw new InvalidOperationException("broken");
        }
        StepRoutine done = runner.StartRoutine(Steps("inner", null)), failed = runner.StartRoutine(Failing()),
            stopped = runner.StartRoutine(Steps("never", null));
        runner.StartRoutine(Steps("A", done));
        runner.StartRoutine(Steps("B", failed, Failing()));
        runner.StartRoutine(Steps("C", stopped));
        seen.Clear();
        runner.StopRoutine(stopped);
        runner.StopRoutine(stopped);
        runner.StopRoutine(null);
        Host.Expect("broken");
        Host.Expect("broken");
        Assert.Equal("never over inner ends@1 inner over A ends@1 A over B@1 B ends@2 B over", Seen(4));
        Assert.True(failed.Failed && !stopped.Running);
        Assert.Equal((1, 1), (Host.Census().Routines, Host.Census().Parked));
    }

    [Fact]
    public void A_routine_ends_with_the_activity_of_its_object()
    {
        runner.StartRoutine(Steps("a", null, null, null));
        runner.IsOn = false;
        Host.Run();
        parent.IsActive = false;
        parent.IsActive = true;
        Assert.Equal("a@0 a@1 a over", Seen(3));

        parent.IsActive = false;
        var ignored = runner.StartRoutine(Steps("b", null));
        Assert.False(ignored.Running);
        runner.Owner.Transform.MoveUnder(null, true);
        runner.StartRoutine(Steps("c", ignored));
        Assert.EndsWith("a over c@4 c ends@4 c over", Seen(1));
    }

    [Fact]
    public void Stopping_from_inside_lets_the_step_finish()
    {
        StepRoutine? self = null;
        IEnumerator Own()
        {
            yield return null;
            runner.StopRoutine(self);
            Note("still here");
            yield return null;
            Note("never");
        }
        self = runner.StartRoutine(Own());
        Assert.Equal("still here@1", Seen(3));

        var only = new ExclusiveRoutine();
        only.Start(runner, Steps("old", null));
        only.Start(runner, Steps("new", null));
        Assert.EndsWith("old over new@3 new ends@4 new over", Seen(2));
    }

    [Fact]
    public void An_endless_step_is_reported_and_gives_way()
    {
        IEnumerator Endless()
        {
            while (true)
                yield return Wait.Until(() => true);
        }
        Host.Expect("10000 times without waiting");
        runner.StartRoutine(Endless());
        Host.Expect("10000 times without waiting");
        Host.Run();
    }

    [Fact]
    public void Later_calls_come_in_order_also_for_hidden_objects()
    {
        void B() => Note("b");
        runner.CallLater(() => Note("a"), 0.1f);
        runner.CallLater(B, 0.05f, 0.1f);
        parent.IsActive = false;
        Assert.Equal("b@2 a@3 b@5 b@8", Seen(9));
        runner.CancelLater(B);
        runner.CallLater(() => Note("c"), 1);
        runner.Owner.Destroy();
        Assert.EndsWith("b@8", Seen(40));
    }

    [Fact]
    public void Fixed_steps_have_their_own_time()
    {
        var times = new List<double>();
        runner.FixedStep = () => times.Add(Clock.Now);
        Host.Run(10);
        Assert.Equal(Enumerable.Range(1, 20).Select(i => i / 60.0), times);
        Assert.Equal((10 / 30.0, 1 / 30f), (Clock.Now, Clock.FrameTime));

        Clock.Scale = 0;
        Host.Run(10);
        Assert.Equal((20, 10 / 30.0, 1 / 30f), (times.Count, Clock.Now, Clock.RealFrameTime));
        Clock.Scale = 100;
        Host.Run();
        Assert.Equal((32f, 84), (Clock.Scale, times.Count));
        Assert.True(Clock.RealNow < Clock.RealNow);
    }

    [Fact]
    public void The_played_date_stands_still_in_a_pause_until_it_is_set_right()
    {
        Host.Run(3);
        Clock.Scale = 0;
        var paused = Clock.Played;
        Host.Run(30);
        Assert.Equal(paused, Clock.Played);
        Clock.SetPlayedRight();
        Assert.InRange((Clock.Local - Clock.Played).TotalMilliseconds, 0, 1);
    }

    private sealed class Calendar : TimeProvider
    {
        public DateTimeOffset Now = new(2026, 3, 1, 12, 0, 0, TimeSpan.Zero);
        public override TimeZoneInfo LocalTimeZone => TimeZoneInfo.Utc;
        public override DateTimeOffset GetUtcNow() => Now;
    }

    [Fact]
    public void The_date_does_not_jump_with_the_device_clock()
    {
        var calendar = new Calendar();
        var time = new DeviceTime(calendar);
        calendar.Now += TimeSpan.FromDays(1);
        Assert.Equal((1, 1), (time.Local.Day, time.Utc.Day));
    }
}
