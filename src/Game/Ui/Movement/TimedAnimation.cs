namespace Game.Ui;

/// <summary>Changes one widget over a span of game time, after an optional delay.</summary>
public abstract class TimedAnimation : Component
{
    private float aniTime, checkTime, delayTime;
    private bool bStart;
    private Action? startAni, endAni;

    /// <summary>Holds it where it is, until it is released or started again.</summary>
    public bool LockUpdate { get; set; }

    protected virtual bool Repeats => false;

    public void SetDelayTime(float seconds) => delayTime = seconds;
    public void SetStartAnimationLink(Action? callback) => startAni = callback;
    public void SetEndAnimationLink(Action? callback) => endAni = callback;

    /// <summary>Shows the end at once. The callbacks of one that was running follow in its next frame.</summary>
    public void Stop()
    {
        aniTime = checkTime = 0;
        ShowEnd();
    }

    protected void Begin(float seconds)
    {
        aniTime = seconds;
        checkTime = 0;
        bStart = true;
        LockUpdate = false;
    }

    /// <param name="share">Of its time; below 1.</param>
    protected abstract void ShowAt(float share);

    protected abstract void ShowEnd();

    protected override void OnFrame()
    {
        if (delayTime > 0) delayTime -= Clock.FrameTime;
        else if (bStart && !LockUpdate) Step();
    }

    private void Step()
    {
        if (checkTime == 0) startAni?.Invoke();
        checkTime += Clock.FrameTime;
        if (Repeats && aniTime > 0) checkTime %= aniTime;
        if (checkTime < aniTime)
        {
            ShowAt(checkTime / aniTime);
            return;
        }
        (bStart, checkTime) = (false, 0);
        ShowEnd();
        endAni?.Invoke();
    }
}
