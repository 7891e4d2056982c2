namespace Engine;

/// <summary>
/// Pulls an object to a local place, share 1 - e^(-strength·t) of the way, in real time, and ends exactly there.
/// A list is moved through its own operation, so that its view stays where it is and its rows follow.
/// </summary>
public class Spring : Component
{
    /// <summary>This near it takes the last step.</summary>
    private const float Arrived = 0.1f;

    private Vec3 target;
    private float strength;
    private Action? done;
    private bool isStanding;

    /// <summary>A new one replaces the old, whose <paramref name="done"/> is then never called.</summary>
    public static Spring Begin(SceneObject o, Vec3 localTarget, float strength, Action? done = null)
    {
        var spring = o.GetOrAdd<Spring>();
        (spring.target, spring.strength, spring.done) = (localTarget, strength, done);
        // One that has nowhere to go must not pull back what is moved in the meantime.
        spring.isStanding = Vec3.Distance(o.Transform.LocalPosition, localTarget) < Arrived;
        if (spring.isStanding) spring.Move(localTarget);
        spring.IsOn = true;
        return spring;
    }

    public void Stop()
    {
        done = null;
        IsOn = false;
    }

    internal override void Animate()
    {
        var from = Transform.LocalPosition;
        var next = Vec3.Lerp(from, target, 1 - MathF.Exp(-strength * Clock.RealFrameTime));
        var arrives = isStanding || Vec3.Distance(next, target) < Arrived;
        if (!isStanding) Move(arrives ? target : next);
        if (!arrives) return;
        var told = done;
        Stop();
        told?.Invoke();
    }

    private void Move(Vec3 to)
    {
        var by = to - Transform.LocalPosition;
        if (by.X == 0 && by.Y == 0 && by.Z == 0) return;
        if (this.Get<ScrollView>() is { } list) list.MoveRelative(by);
        else if (this.Get<Panel>() is { Clip: not null } panel) panel.ClipOffset -= (Vec2)by;
        Transform.LocalPosition = to;
    }
}
