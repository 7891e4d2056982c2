namespace Engine;

public enum LoopMode { Once, Loop, PingPong }

/// <summary>
/// Moves a value between two ends in real time. "Reset, then reverse" runs from 1 to 0: after a reset the next play starts at the beginning
/// of its own direction.
/// </summary>
public abstract class Tween : Component
{
    public Curve Curve = Curve.Straight(0, 0, 1, 1);
    public float Duration = 1, Delay;
    public LoopMode Loop;
    public bool PlayOnShow = true;
    public readonly Handlers Finished = new();

    private float factor, waited;
    private int direction = 1;
    private bool running, wasReset;

    /// <summary>True while it runs; setting it stops it where it is or lets it go on.</summary>
    public new bool IsOn
    {
        get => running;
        set
        {
            if (value && !base.IsOn) base.IsOn = true;
            running = value;
        }
    }

    /// <summary>0 to 1; shows at once when set.</summary>
    public float Factor
    {
        get => factor;
        set
        {
            wasReset = false;
            factor = Maths.Clamp01(value);
            Show(Curve.IsEmpty ? factor : Curve.At(factor));
        }
    }

    public void PlayForward() => Play(1);
    public void PlayReverse() => Play(-1);

    /// <summary>Forward from the beginning, wherever it is now.</summary>
    public void Restart()
    {
        Reset();
        PlayForward();
    }

    public void Reset()
    {
        Factor = 0;
        wasReset = true;
    }

    /// <summary>Shows the value at a factor already bent by the curve.</summary>
    protected abstract void Show(float factor);

    /// <summary>Exactly the end at 1, and beyond it where the curve swings over.</summary>
    protected static Vec3 Between(Vec3 from, Vec3 to, float factor) => factor == 1 ? to : Vec3.LerpFree(from, to, factor);

    internal override void Register()
    {
        if (!PlayOnShow) return;
        // What is shown follows in step 6: code that adds a tween has not set its ends yet.
        factor = 0;
        direction = 1;
        waited = 0;
        running = true;
    }

    internal override void Animate()
    {
        if (!running) return;
        float time = Clock.RealFrameTime;
        if (waited < Delay)
        {
            // While it waits it shows where it will begin, not what was left there.
            if (waited == 0) Factor = factor;
            waited += time;
            if (waited < Delay) return;
            time = waited - Delay;
        }
        float to = factor + direction * (Duration > 0 ? time / Duration : 1);
        bool atEnd = direction > 0 ? to >= 1 : to <= 0;
        if (atEnd && Loop == LoopMode.Loop) to = Maths.Repeat(to, 1);
        else if (atEnd && Loop == LoopMode.PingPong)
        {
            to = Maths.PingPong(to, 1);
            direction = -direction;
        }
        Factor = to;
        if (!atEnd || Loop != LoopMode.Once) return;
        running = false;
        Finished.Call();
    }

    private void Play(int way)
    {
        bool fromStart = wasReset;
        IsOn = true;
        if (fromStart) Factor = way > 0 ? 0 : 1;
        (waited, direction) = (0, way);
    }

    /// <summary>Runs a tween of the object once, from where the object is; a running one is replaced.</summary>
    private protected static T Begin<T>(SceneObject o, float seconds, Action? done, Action<T> ends) where T : Tween
    {
        var tween = o.Get<T>().OrNull();
        if (tween is null)
        {
            tween = o.Add<T>();
            tween.PlayOnShow = false;
        }
        ends(tween);
        (tween.Duration, tween.Delay, tween.Loop) = (seconds, 0, LoopMode.Once);
        tween.Finished.Clear();
        if (done is not null) tween.Finished.Add(done, true);
        tween.Reset();
        tween.PlayForward();
        return tween;
    }
}
