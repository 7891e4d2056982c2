namespace Game.Lobby;

/// <summary>A whole number up to 100, set by a slider or by two buttons.</summary>
public sealed class OptionSlider : Component
{
    private const int Most = 100;

    public Slider Slider;
    public Label Figure;
    public int Least, Step = 1;

    private Action<int>? changed;

    public int Value { get; private set; }

    /// <param name="store">Hears of every change from now on.</param>
    public void Show(int value, Action<int> store)
    {
        changed = null;
        Set(value);
        changed = store;
    }

    public void Up() => Set(Value + Step);
    public void Down() => Set(Value - Step);
    public void OnProgressBar() => Set((int)Maths.Round(Slider.Value * Most));

    public void Set(int value)
    {
        var before = Value;
        Value = Math.Clamp(value, Least, Most);
        Figure.Text = $"{Value}";
        // The slider tells of this change too, and finds the value as it is.
        Slider.Value = (float)Value / Most;
        if (Value != before) changed?.Invoke(Value);
    }
}
