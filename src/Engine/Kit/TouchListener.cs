/*
 * Passes an object's touches on to plain delegates, so other code can react without a component
 * class of its own. TouchTelling.Tell reaches it after the object's other components, and only
 * while it is enabled.
 */
namespace Engine;

/// <summary>Free handlers for the touches of one object. Setting replaces, adding appends.</summary>
public class TouchListener : Component, IPress, IClick, IDoubleClick, IDrag, IHover
{
    public Action<SceneObject>? Clicked, DoubleClicked, DragStarted, DragEnded;
    public Action<SceneObject, bool>? Pressed, Hovered;
    public Action<SceneObject, Vec2>? Dragged;

    /// <summary>
    /// Implementing IDrag would by itself make TouchTelling.Hears count this component; with all
    /// three empty it is passed over.
    /// </summary>
    internal bool HearsDrags => DragStarted is not null || Dragged is not null || DragEnded is not null;

    public static TouchListener Of(SceneObject o) => o.GetOrAdd<TouchListener>();

    void IPress.OnPress(bool down) => Pressed?.Invoke(Owner, down);
    void IClick.OnClick() => Clicked?.Invoke(Owner);
    void IDoubleClick.OnDoubleClick() => DoubleClicked?.Invoke(Owner);
    void IDrag.OnDragStart() => DragStarted?.Invoke(Owner);
    void IDrag.OnDrag(Vec2 movement) => Dragged?.Invoke(Owner, movement);
    void IDrag.OnDragEnd() => DragEnded?.Invoke(Owner);
    void IHover.OnHover(bool over) => Hovered?.Invoke(Owner, over);
}
