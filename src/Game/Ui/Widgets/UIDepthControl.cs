namespace Game.Ui;

/// <summary>Moves the widgets of its object forward or back together.</summary>
public sealed class UIDepthControl : Component
{
    [Filled] private int depth;

    private Widget[] widgets = [];

    public int Depth
    {
        get => depth;
        set
        {
            foreach (var widget in widgets) widget.Depth += value - depth;
            depth = value;
        }
    }

    protected override void OnCreated() => widgets = this.AllBelow<Widget>(true);
}
