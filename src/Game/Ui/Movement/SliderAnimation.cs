namespace Game.Ui;

/// <summary>Fills the bar of its object, always forwards. Values above 1 count whole bars, as for several levels at once.</summary>
public sealed class SliderAnimation : TimedAnimation
{
    /// <summary>A bar that ends just full has not passed full, however its sum is rounded.</summary>
    private const float Full = 1.00001f;

    private float startVal, valueLen;
    private Action? eventFunc;

    /// <param name="passedFull">Hears of every time that the bar begins anew, also of those that a long frame skips.</param>
    public void SetValueChangeDelegate(Action? passedFull) => eventFunc = passedFull;

    public void StartAniamtion(float before, float after, float seconds)
    {
        (startVal, valueLen) = (before, after - before);
        while (valueLen < 0) valueLen++;
        while (before > Full) before--;
        this.Require<Slider>().Value = before;
        Begin(seconds);
    }

    protected override void ShowAt(float share)
    {
        while (startVal + share * valueLen > Full)
        {
            startVal--;
            eventFunc?.Invoke();
        }
        this.Require<Slider>().Value = startVal + share * valueLen;
    }

    protected override void ShowEnd() => ShowAt(1);
}
