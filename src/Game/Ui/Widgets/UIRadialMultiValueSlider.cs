namespace Game.Ui;

/// <summary>A pie chart: each segment begins where the one before it ends.</summary>
public sealed class UIRadialMultiValueSlider : Component
{
    [Filled]
    public sealed class Value
    {
        /// <summary>Filled radially.</summary>
        public Sprite forgroundSpr = null!;
        /// <summary>Its share of a turn.</summary>
        public float value;
    }

    /// <summary>Seconds for a whole turn.</summary>
    public float Duration = 0.4f;
    public List<Value> Values = [];
    public readonly Handlers OnFinished = new();

    public void SetValue(int index, float value) => Values.ElementAtOrDefault(index)?.value = value;
    public float GetTotalValue() => Values.Sum(segment => segment.value);
    public void InitValue() => Values.ForEach(segment => segment.value = 0);

    /// <summary>Fills the chart from empty to the values that it has now.</summary>
    public IEnumerator Graph()
    {
        var targets = Values.ConvertAll(segment => segment.value);
        InitValue();
        foreach (var (segment, target) in Values.Zip(targets))
            while (segment.value < target)
            {
                segment.value = Duration > 0 ? Math.Min(target, segment.value + Clock.FrameTime / Duration) : target;
                yield return null;
            }
        OnFinished.Call();
        yield return null;
    }

    protected override void OnLateFrame()
    {
        var offset = 0f;
        foreach (var segment in Values)
        {
            segment.forgroundSpr.FillAmount = segment.value;
            segment.forgroundSpr.Transform.LocalEuler = new(0, 0, -360 * offset);
            offset += segment.value;
        }
    }
}
