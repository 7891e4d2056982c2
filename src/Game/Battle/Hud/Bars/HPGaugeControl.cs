namespace Game.Battle;

/// <summary>A gauge on which a loss leaves a trail, and a gain marks where it will end.</summary>
public class HPGaugeControl : GaugeControl
{
    public Slider healSlider, damageSlider;

    public virtual void Init()
    {
        HideTrails();
        delayTime = 1.5f;
    }

    private protected void HideTrails() => healSlider.Owner.IsActive = damageSlider.Owner.IsActive = false;

    private protected override void Show(float value)
    {
        base.Show(value);
        Show(damageSlider, value > curGauge, value);
        Show(healSlider, value < curGauge, curGauge);
    }

    private void Show(Slider slider, bool isShown, float value)
    {
        slider.Owner.IsActive = isShown;
        if (isShown) slider.Value = ShareOf(value);
    }
}
