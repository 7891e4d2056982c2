namespace Game.Ui;

/// <summary>A long tip that a screen keeps hidden, and puts beside the control that was pressed. Both must have the same parent.</summary>
public sealed class TipsDialog : Component
{
    public Label TipLabel;
    public ScrollView _scroll;

    /// <param name="offset">From the tip to the control.</param>
    public void Init(string text, SceneObject anchor, Vec2 offset)
    {
        Transform.LocalPosition = anchor.Transform.LocalPosition - new Vec3(offset.X, offset.Y);
        (Owner.IsActive, TipLabel.Text) = (true, text);
        _scroll.ResetPosition();
    }

    public void ClickInfoClose()
    {
        if (Owner.IsActive) (Owner.IsActive, Transform.LocalPosition) = (false, Vec3.Zero);
    }

    // Not at its start: that may come after the first tip.
    protected override void OnCreated() => Owner.IsActive = false;
}
