namespace Game.Lobby;

/// <summary>Turns its object about the upright axis while it is dragged.</summary>
public sealed class ObjectRotation : Component, IPress, IDrag
{
    public Action? onPress, onDragEnd;
    public Action<Vec2>? onDrag;
    /// <summary>None: the main one.</summary>
    public Camera? cam;
    /// <summary>Degrees for a drag across the whole picture.</summary>
    public float sensitive = 120;

    public void OnPress(bool isDown)
    {
        if (isDown) onPress?.Invoke();
    }

    public void OnDragStart() { }

    public void OnDrag(Vec2 delta)
    {
        var width = (cam.OrNull() ?? Camera.Main).OrNull()?.PixelSize.X ?? Window.Width;
        Transform.LocalRotation = Quat.Axis(Vec3.Up, -delta.X / width * sensitive) * Transform.LocalRotation;
        onDrag?.Invoke(delta);
    }

    public void OnDragEnd() => onDragEnd?.Invoke();
}
