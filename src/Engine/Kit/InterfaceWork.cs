namespace Engine;

/// <summary>The interface's part of a frame.</summary>
internal sealed partial class InterfaceWork
{
    /// <summary>Step 1: touches and keys reach their handlers, placed as last drawn.</summary>
    public void HandleInput() { }
    /// <summary>The pixel at which an object's collider would be touched; none when no event camera shows it.</summary>
    public Vec2? PointOf(SceneObject control) => throw new NotImplementedException();
    /// <summary>Who takes a touch at this pixel.</summary>
    public SceneObject? TakerAt(Vec2 pixel) => throw new NotImplementedException();
    /// <summary>Step 8: anchors, labels, interface order.</summary>
    public void Place() { }
    /// <summary>Step 9: adds what the interface shows in this camera.</summary>
    public void Draw(DrawList list) { }
    /// <summary>
    /// The queue in which something below a panel (a model, particles) is drawn so that it stands among the widgets: right after the nearest widget
    /// above it when its material says 3000 or less. Returns the material's own queue for what stands outside the interface.
    /// </summary>
    public int QueueOf(SceneObject o, int materialQueue) => materialQueue;
}
