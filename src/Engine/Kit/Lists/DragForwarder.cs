namespace Engine;

/// <summary>Hands the drags of a row to its list.</summary>
public class DragForwarder : Component, IPress, IDrag
{
    /// <summary>None: the nearest one above.</summary>
    public ScrollView? Target;

    public virtual void OnPress(bool down)
    {
        if (List is { } list) list.Press(down);
    }

    public virtual void OnDragStart() { }

    public virtual void OnDrag(Vec2 movement)
    {
        if (List is { } list) list.Drag(movement);
    }

    public virtual void OnDragEnd() { }

    internal ScrollView? List => Target ? Target : this.Above<ScrollView>();
}
