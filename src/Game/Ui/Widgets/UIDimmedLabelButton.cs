namespace Game.Ui;

/// <summary>A button whose word turns grey while it cannot be pressed.</summary>
public class UIDimmedLabelButton : Button
{
    public Label? dimmedLabel;

    /// <summary>Unless it is set, the colour that the label has before it is first dimmed.</summary>
    private Colour? on_color;
    private Colour off_color = new(0.5f, 0.5f, 0.5f);

    public void SetActivate(bool isOn)
    {
        IsOn = isOn;
        if (dimmedLabel == null) return;
        on_color ??= dimmedLabel.Colour;
        dimmedLabel.Colour = isOn ? on_color.Value : off_color;
    }

    public void SetColor(float onR, float onG, float onB, float onA, float offR, float offG, float offB, float offA) =>
        (on_color, off_color) = (new(onR, onG, onB, onA), new(offR, offG, offB, offA));
}
