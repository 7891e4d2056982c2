namespace Game.Lobby;

/// <summary>A turntable: the farther the pointer is pulled, the faster the model turns. Let go, it runs out.</summary>
public sealed class ModelView : Component, IPress
{
    private const float Friction = 3;

    /// <summary>Degrees in a step at full speed, and the speed that a second takes away once the pointer is up.</summary>
    public float slideAngle = 20, resist = 1;

    private float? pressedAt;
    private float yAngle, velocity;

    public Transform? model { get; set; }

    /// <summary>From 0 at the window's left edge to 1.</summary>
    private static float PointerX => Math.Clamp(Input.Pointer.X / Window.Width, 0, 1);

    public void OnPress(bool down) => pressedAt = down ? PointerX : null;

    protected override void OnFixedStep()
    {
        velocity = pressedAt - PointerX ?? Math.Sign(velocity) * Math.Max(0, Math.Abs(velocity) - resist * Clock.FrameTime);
        if (model == null) return;
        velocity -= velocity * Clock.FrameTime * Friction;
        yAngle += velocity * slideAngle;
        model.LocalRotation = Quat.Axis(Vec3.Up, yAngle);
    }
}
