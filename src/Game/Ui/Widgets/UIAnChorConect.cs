namespace Game.Ui;

/// <summary>Stretches the widget of its object over the panel around it, unless it is anchored already.</summary>
public sealed class UIAnChorConect : Component
{
    protected override void OnStarted()
    {
        var widget = Owner.GetOrAdd<Widget>();
        Anchor[] edges = [widget.Left, widget.Right, widget.Bottom, widget.Top];
        if (widget.Panel == null || edges.Any(edge => edge.Target || edge.ToParent || edge.ToScreen)) return;
        foreach (var (i, edge) in edges.Index()) (edge.Target, edge.Share, edge.Offset) = (widget.Panel.Transform, i % 2, 0);
        widget.AnchorAlways = true;
    }
}
