namespace Game.Lobby;

/// <summary>The free place of a screen in which the figure of the fitting room is seen, and turned by dragging.</summary>
public sealed class FittingView : Component, IDrag
{
    public FittingRoom? Room { get; set; }

    public void OnDragStart() { }
    public void OnDrag(Vec2 delta) => Room.OrNull()?.Turn(delta.X);
    public void OnDragEnd() { }

    protected override void OnLateFrame()
    {
        if (Room && UIManager.BaseScene.OrNull()?.UICam is var eye && eye) Room.Frame(eye.ToViewport(Transform.Position).X);
    }
}
