namespace Game.Ui;

/// <summary>Keeps a dark ground behind a text for as long as there is one, so that it can be read on a light bar.</summary>
public sealed class LabelPlate : Component
{
    private const float Margin = 8;

    /// <summary>Its width is left open, to follow the text.</summary>
    public Label Label;
    public Sprite Plate;

    protected override void OnLateFrame()
    {
        Plate.Owner.IsActive = Label.Owner.IsActive && Label.Text != "";
        if (Plate.Owner.IsActive) Plate.Size = new(Label.Size.X + 2 * Margin, Label.Size.Y);
    }
}
