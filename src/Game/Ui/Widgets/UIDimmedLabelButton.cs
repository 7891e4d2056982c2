namespace Game.Ui;

/// <summary>A button whose word turns grey while it cannot be pressed.</summary>
public class UIDimmedLabelButton : Button
{
    public Label? dimmedLabel;

    private Colour on_color = Colour.White, off_color = new(0.5f, 0.5f, 0.5f);

    public void SetActivate(bool isOn)
    {
        IsOn = isOn;
        if (dimmedLabel) dimmedLabel.Colour = isOn ? on_color : off_color;
    }

    public void SetColor(float onR, float onG, float onB, float onA, float offR, float offG, float offB, float offA) =>
        (on_color, off_color) = (new(onR, onG, onB, onA), new(offR, offG, offB, offA));

    protected override void OnCreated()
    {
        if (dimmedLabel) on_color = dimmedLabel.Colour;
    }
}
