namespace Game.Battle;

/// <summary>A value that drops at once and rises bit by bit. The bar that has it moves it on once a frame.</summary>
[Filled]
public class GaugeControl
{
    /// <summary>Without it the gauge only counts.</summary>
    public Slider? curSlider;
    /// <summary>What is left, in figures.</summary>
    public Label? valueLabel;
    /// <summary>Seconds for one change.</summary>
    public float delayTime = 0.5f;

    private protected float maxGauge = 100, prevGauge = 100, checkTime;
    private (float, float)? shownFigures;

    /// <summary>The true value, which the slider may not have reached yet.</summary>
    public float curGauge { get; private protected set; } = 100;

    private protected virtual (float Left, float Whole) Figures => (curGauge, maxGauge);

    /// <summary>On the way from the value before the last change to the present one.</summary>
    private protected float Shown => checkTime > 0 ? Maths.LerpFree(curGauge, prevGauge, checkTime / delayTime) : curGauge;

    private protected float ShareOf(float value) => maxGauge > 0 ? value / maxGauge : 0;

    /// <param name="value">None: full.</param>
    public void Fill(float size, float? value = null)
    {
        maxGauge = size;
        curGauge = prevGauge = value ?? size;
        checkTime = 0;
        Show(curGauge);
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

    private protected virtual void Show(float value)
    {
        if (curSlider) curSlider.Value = ShareOf(Math.Min(value, curGauge));
        if (valueLabel == null || shownFigures == Figures) return;
        shownFigures = Figures;
        valueLabel.Text = $"{Figures.Left:N0} / {Figures.Whole:N0}";
    }
}

public sealed class MoraleGaugeControl : GaugeControl;
