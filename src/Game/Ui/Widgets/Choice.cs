namespace Game.Ui;

/// <summary>
/// A few toggles side by side, of which one is on. Each calls its own handler. Templates: Choice, with a ChoicePart for each.
/// </summary>
public sealed class Choice : Component
{
    /// <summary>Lights the one at this place, hidden ones counted; none for a place that there is not.</summary>
    public void Show(int place)
    {
        foreach (var (i, toggle) in this.AllBelow<Toggle>(true).Index()) toggle.Value = i == place;
    }

    /// <summary>Of two, the first means yes.</summary>
    public void Show(bool isOn) => Show(isOn ? 0 : 1);
}
