/// <summary>A value that drops at once and rises bit by bit. The bar that has it moves it on once a frame.</summary>
[Filled]
public class GaugeControl
{
    public Slider curSlider;
    /// <summary>Seconds for one change.</summary>
    public float delayTime = 0.5f;

    private protected float maxGauge = 100, curGauge = 100, prevGauge = 100, checkTime;

    /// <summary>On the way from the value before the last change to the present one.</summary>
    private protected float Shown => Maths.LerpFree(curGauge, prevGauge, checkTime / delayTime);

    private protected float ShareOf(float value) => maxGauge > 0 ? value / maxGauge : 0;

    /// <summary>Full, and this large.</summary>
    public void Fill(float size)
    {
        maxGauge = curGauge = prevGauge = size;
        checkTime = 0;
        Show(size);
    }

    /// <param name="result">What is left after the change.</param>
    public virtual void AsyncGaugeValue(int result, int change)
    {
        curGauge = result - change;
        AddGaugeValue(change);
    }

    public virtual void AddGaugeValue(int change)
    {
        if (change == 0) return;
        prevGauge = Shown;
        curGauge = Math.Clamp(curGauge + change, 0, maxGauge);
        checkTime = delayTime;
    }

    public virtual void Update()
    {
        checkTime = Math.Max(0, checkTime - Clock.FrameTime);
        Show(Shown);
    }

    private protected virtual void Show(float value) => curSlider.Value = ShareOf(Math.Min(value, curGauge));
}
