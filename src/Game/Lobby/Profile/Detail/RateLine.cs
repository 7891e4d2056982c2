namespace Game.Lobby;

/// <summary>A line of a chart whose percentage, and its bar if it has one, run up from nothing.</summary>
public sealed class RateLine : Component
{
    private const float SecondsForAll = 0.4f;

    public Label NameLabel, RateLabel;
    public Slider? Bar;

    /// <summary>What it counts in the chart of hits; none for the misses.</summary>
    public HitPoint _HitPoint;

    private readonly ExclusiveRoutine running = new();

    /// <summary>There is no figure.</summary>
    public void Clear()
    {
        running.Stop();
        RateLabel.Text = "-";
        Bar.OrNull()?.Value = 0;
    }

    public void Run(int part, int whole) => running.Start(this, AnimationSlider(part, whole));

    private IEnumerator AnimationSlider(int part, int whole)
    {
        for (var value = 0f; value < part && whole > 0; value += whole / SecondsForAll * Clock.FrameTime)
        {
            Show(value / whole, (int)(value * 100 / whole));
            yield return null;
        }
        Show(UIHelper.Ratio(part, 0, whole), WeaponFigures.Percent(part, whole));
    }

    private void Show(float share, int percent)
    {
        RateLabel.Text = UIHelper.GetLocalSwitchUI(UI_MESSAGE.JustPercent, percent);
        Bar.OrNull()?.Value = share;
    }
}
