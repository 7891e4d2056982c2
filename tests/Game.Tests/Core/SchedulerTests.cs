namespace Game.Tests;

public class SchedulerTests
{
    private readonly TimeScheduler scheduler = new();
    private readonly List<string> calls = [];

    [Fact]
    public void CallsComeInTheStepThatReachesTheirTimeInOrder()
    {
        foreach (var delay in (float[])[2, 1, 3, 1]) scheduler.AddSchedule(delay, () => calls.Add($"{delay}"));
        Assert.Equal(["", "", "1 1", "", "2", "", "3", ""], Steps(8, 0.5f, from: 0));
    }

    [Theory]
    [InlineData(0.1f, 0.3f, 3)]
    [InlineData(1 / 30f, 1f, 30)]
    [InlineData(1 / 30f, 60f, 1800)]
    public void RoundTimesAreReachedWithoutAStepTooMany(float step, float delay, int steps)
    {
        for (var i = 0; i < 100_000; i++) scheduler.Run(step);
        scheduler.AddSchedule(delay, () => calls.Add("due"));
        for (var i = 1; i < steps; i++) scheduler.Run(step);
        Assert.Empty(calls);
        scheduler.Run(step);
        Assert.Single(calls);
    }

    [Fact]
    public void WhatACallAsksForWaitsForTheNextStep()
    {
        scheduler.AddSchedule(0, Again);
        scheduler.AddTickScheduler("", () => { scheduler.AddSchedule(0, calls.Add, "asked by a tick"); return false; });
        Assert.Equal(["", "again", "again asked by a tick"], Steps(3, 0, from: 0));
        void Again()
        {
            calls.Add("again");
            scheduler.AddSchedule(-1, Again);
        }
    }

    [Fact]
    public void CallsCanBeTakenBackOrMadeAtOnce()
    {
        var first = scheduler.AddSchedule(1, calls.Add, "first");
        var second = scheduler.AddSchedule(1, calls.Add, "second");
        var third = scheduler.AddSchedule(1, (a, b) => calls.Add(a + b), "third", (string?)null);
        scheduler.ForceFireAndRemoveSchedule(second.ScheduleIndex);
        scheduler.WithoutFireAndRemoveSchedule(first.ScheduleIndex);
        Assert.Equal(["second"], calls);
        scheduler.Run(1);
        scheduler.ForceFireAndRemoveSchedule(third.ScheduleIndex);
        scheduler.RemoveSchedule(third);
        Assert.Equal(["second", "third"], calls);
        Assert.Equal((true, false, "(third,)"), (second.Fired, first.Fired, third.GetParamString()));
    }

    [Theory]
    [InlineData(0.4f, 3, 6)]
    [InlineData(0.5f, 3, 6)]
    [InlineData(0.1f, 11, 22)]
    [InlineData(5f, 1, 2)]
    public void TheRepeatingCallComesWhenItsPeriodIsExceeded(float step, params int[] steps)
    {
        scheduler.AddLoopScheduler(1, () => calls.Add("loop"));
        scheduler.AddSchedule(0.1f, () => calls.Add("dropped"));
        scheduler.ClearSchedule();
        Assert.Equal(steps, Steps(steps[1], step, from: 1).Index().Where(s => s.Item != "").Select(s => s.Index + 1));
    }

    [Fact]
    public void TicksRunUntilTheyAreDone()
    {
        var left = 3;
        Assert.True(scheduler.AddTickScheduler("a", () => { calls.Add("tick"); return --left > 0; }));
        Assert.False(scheduler.AddTickScheduler("a", () => throw new InvalidOperationException()));
        Assert.Equal(["tick", "tick", "tick", "", ""], Steps(5, 1, from: 1));
    }

    /// <summary>What each step called; step 0 only looks at what was called before any.</summary>
    private List<string> Steps(int count, float step, int from)
    {
        var told = new List<string>();
        for (var i = from; i < count + from; i++)
        {
            if (i > 0) scheduler.Run(step);
            told.Add(string.Join(' ', calls));
            calls.Clear();
        }
        return told;
    }
}
