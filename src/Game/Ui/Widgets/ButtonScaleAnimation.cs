namespace Game.Ui;

/// <summary>Its button shrinks for a moment under the finger.</summary>
public class ButtonScaleAnimation : Component
{
    public float startDelay, durationTime = 0.1f, scaleTodo2 = 0.9f;
    /// <summary>The three keys of the movement's curve.</summary>
    public float aniTimeTop, aniScaleTop, aniTimeMid = 0.7f, aniScaleMid2 = 0.9f, aniTimeEnd = 1, aniScaleEnd = 1;
    public float aniSelfStopTime = 100;
    /// <summary>A shrink has run to its end.</summary>
    public readonly Handlers OnEndDel = new();

    private Button? findBtn;
    private ScaleTween? _tween;
    private bool _pressFlag;

    public void TodoScale()
    {
        if (_pressFlag) return;
        ResetScale();
        _pressFlag = true;
        _tween = ScaleTween.Begin(Owner, Vec3.One * scaleTodo2, durationTime, StopEnd);
        _tween.Delay = startDelay;
        _tween.Curve = new Curve(new(aniTimeTop, aniScaleTop), new(aniTimeMid, aniScaleMid2), new(aniTimeEnd, aniScaleEnd));
        _tween.Finished.Add(OnEndDel.Call);
    }

    public void ResetScale() => (Transform.LocalScale, _pressFlag) = (Vec3.One, false);

    public void StopEnd()
    {
        StopRoutines();
        ResetScale();
    }

    public IEnumerator ResetScale2()
    {
        yield return Wait.Seconds(aniSelfStopTime);
        ResetScale();
    }

    protected override void OnEnabled()
    {
        findBtn = this.Get<Button>();
        if (findBtn == null) return;
        findBtn.Pressed.Add(TodoScale);
        findBtn.Clicked.Add(ResetScale);
    }

    /// <summary>Hidden by its own click, it must not come back small.</summary>
    protected override void OnDisabled()
    {
        if (findBtn == null) return;
        findBtn.Pressed.Remove(TodoScale);
        findBtn.Clicked.Remove(ResetScale);
        if (_tween) _tween.IsOn = false;
        ResetScale();
    }
}
