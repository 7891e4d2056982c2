namespace Engine;

/// <summary>What a coroutine may yield besides null, another routine or an iterator. May be used again and again.</summary>
public abstract class Wait
{
    internal enum Moment { Step, FixedStep, FrameEnd }

    private Wait() { }

    public static readonly Wait FixedStep = new At(Moment.FixedStep);
    public static readonly Wait FrameEnd = new At(Moment.FrameEnd);
    internal static readonly Wait Frame = new At(Moment.Step);

    public static Wait Seconds(float seconds) => new Time(GameClock.Waiting(seconds), false);
    public static Wait RealSeconds(float seconds) => new Time(GameClock.Waiting(seconds), true);
    /// <summary>Tested at once, then once a frame.</summary>
    public static Wait Until(Func<bool> test) => new Test(test);

    /// <summary>When in the frame the routine goes on.</summary>
    internal virtual Moment When => Moment.Step;
    /// <summary>Costs no frame when it is over already.</summary>
    internal virtual bool IsOverAtOnce => false;
    /// <summary>The time that must have come, kept by the routine.</summary>
    internal virtual long Due(GameClock clock) => 0;
    internal virtual bool IsOver(GameClock clock, long due) => true;

    private sealed class At(Moment moment) : Wait
    {
        internal override Moment When => moment;
    }

    private sealed class Time(long length, bool isReal) : Wait
    {
        internal override long Due(GameClock clock) => Now(clock) + length;
        internal override bool IsOver(GameClock clock, long due) => Now(clock) >= due;
        private long Now(GameClock clock) => isReal ? clock.RealFrameStart : clock.Game;
    }

    private sealed class Test(Func<bool> test) : Wait
    {
        internal override bool IsOverAtOnce => test();
        internal override bool IsOver(GameClock clock, long due) => test();
    }
}
