namespace Engine;

/// <summary>The camera through which touches reach colliders; asked from the front.</summary>
public class EventCamera : Component
{
    /// <summary>Apart from what the camera draws.</summary>
    public uint EventMask = uint.MaxValue;
    /// <summary>Pixels a finger may move and still click.</summary>
    public float ClickThreshold = 12;

    internal override void Register() => World.Current.Interface.Add(this);
    internal override void Unregister() => World.Current.Interface.Remove(this);
}
