namespace Game.Lobby;

/// <summary>A whole number up to 100, set by a slider or by two buttons.</summary>
public sealed class OptionSlider : Component
{
    /// <summary>For the speed of the mouse: most players want one of the lowest, and 5 stands in the middle.</summary>
    public const float FineAtLow = 24;

    private const int Most = 100;

    public Slider Slider;
    public Label Figure;
    public int Least, Step = 1;

    private Action<int>? changed;
    private float fineness = 1;

    public int Value { get; private set; }

    /// <param name="store">Hears of every change from now on.</param>
    /// <param name="fineness">How many times more room the lowest values have on the slider than on an even scale.</param>
    public void Show(int value, Action<int> store, float fineness = 1)
    {
        (changed, this.fineness) = (null, fineness);
        Set(value);
        changed = store;
    }

    public void Up() => Set(Value + Step);
    public void Down() => Set(Value - Step);
    public void OnProgressBar() => Set(Least + (int)Maths.Round(Bend(Slider.Value, 1 / fineness) * (Most - Least)));

    public void Set(int value)
    {
        var before = Value;
        Value = Math.Clamp(value, Least, Most);
        Figure.Text = $"{Value}";
        // The slider tells of this change too, and finds the value as it is.
        Slider.Value = Bend((Value - Least) / (float)(Most - Least), fineness);
        if (Value != before) changed?.Invoke(Value);
    }

    /// <summary>Leaves both ends where they are.</summary>
    private static float Bend(float share, float by) => by * share / (1 + (by - 1) * share);
}
