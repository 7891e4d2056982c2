namespace Engine;

/// <summary>
/// The event type of the interface kit. Runs over a snapshot, skips targets that were destroyed, keeps the same target and method only once.
/// </summary>
public sealed class Handlers
{
    public int Count => throw new NotImplementedException();
    public void Set(Action handler) => throw new NotImplementedException();
    public void Add(Action handler, bool once = false) => throw new NotImplementedException();
    public void Remove(Action handler) => throw new NotImplementedException();
    public void Clear() => throw new NotImplementedException();
    public void Reverse() => throw new NotImplementedException();
    public void Call() => throw new NotImplementedException();
}

public interface IPress { void OnPress(bool down); }
public interface IClick { void OnClick(); }
public interface IDoubleClick { void OnDoubleClick(); }
public interface IDrag { void OnDragStart(); void OnDrag(Vec2 movement); void OnDragEnd(); }
public interface IHover { void OnHover(bool over); }

/// <summary>Handlers with a free parameter for the touches of one object. Setting replaces, adding appends.</summary>
public class TouchListener : Component
{
    public object? Parameter;
    public Action<SceneObject>? Clicked, DoubleClicked, DragStarted, DragEnded;
    public Action<SceneObject, bool>? Pressed, Hovered;
    public Action<SceneObject, Vec2>? Dragged;
    public static TouchListener Of(SceneObject o) => o.GetOrAdd<TouchListener>();
}

/// <summary>Hears every touch after the object that took it.</summary>
public static class AnyTouch
{
    public static SceneObject? Selected { get => throw new NotImplementedException(); set => throw new NotImplementedException(); }
    public static SceneObject? Hovered => throw new NotImplementedException();
    public static event Action<SceneObject?, bool>? Pressed { add => throw new NotImplementedException(); remove => throw new NotImplementedException(); }
    public static event Action<SceneObject?>? Clicked { add => throw new NotImplementedException(); remove => throw new NotImplementedException(); }
}

/// <summary>The camera through which touches reach colliders; asked from the front.</summary>
public class EventCamera : Component
{
    /// <summary>Apart from what the camera draws.</summary>
    public uint EventMask = uint.MaxValue;
    /// <summary>Pixels a finger may move and still click.</summary>
    public float ClickThreshold = 12;
}
