namespace Game.Ui;

/// <summary>Counts the label of its object to <see cref="ChangeValue"/> whenever it is shown, inside a text of the interface.</summary>
public sealed class UILabelCounting : Component
{
    /// <summary>With separators between the thousands.</summary>
    public bool Comma;
    public UI_MESSAGE UIMessageCode = UI_MESSAGE.BattleResultGetNum02;
    public float Duration = 0.8f;

    private readonly ExclusiveRoutine counting = new();
    private Action? OnEndCallback;

    /// <summary>Where the count stands.</summary>
    public float OriginValue { get; set; }
    public long ChangeValue { get; set; }

    public void SetCallback(Action? callback) => OnEndCallback = callback;

    public void SetLabel(long value) =>
        this.Require<Label>().Text = UIHelper.GetLocalSwitchUI(UIMessageCode, Comma ? UIHelper.TextCommaFormat(value) : $"{value}");

    protected override void OnEnabled() => counting.Start(this, Count());

    private IEnumerator Count()
    {
        // The values may be set right after it was shown.
        if (ChangeValue == (long)OriginValue) yield return null;
        var (from, time) = (OriginValue, 0f);
        while (ChangeValue != (long)from && (time += Clock.FrameTime) < Duration)
        {
            OriginValue = Maths.Lerp(from, ChangeValue, time / Duration);
            SetLabel((long)OriginValue);
            yield return null;
        }
        OriginValue = ChangeValue;
        SetLabel(ChangeValue);
        OnEndCallback?.Invoke();
    }
}
