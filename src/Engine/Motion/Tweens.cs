namespace Engine;

public enum LoopMode { Once, Loop, PingPong }

/// <summary>
/// Moves a value between two ends in real time. "Reset, then reverse" runs from 1 to 0: after a reset the next play starts at the beginning
/// of its own direction. <see cref="Component.IsOn"/> is true while it runs.
/// </summary>
public abstract partial class Tween : Component
{
    public Curve Curve = Curve.Straight(0, 0, 1, 1);
    public float Duration = 1, Delay;
    public LoopMode Loop;
    public bool PlayOnShow = true;
    public readonly Handlers Finished = new();
    /// <summary>0 to 1; shows at once when set.</summary>
    public float Factor { get => throw new NotImplementedException(); set => throw new NotImplementedException(); }
    public void PlayForward() => throw new NotImplementedException();
    public void PlayReverse() => throw new NotImplementedException();
    public void Reset() => throw new NotImplementedException();
    /// <summary>Shows the value at a factor already bent by the curve.</summary>
    protected abstract void Show(float factor);
}

public class PositionTween : Tween
{
    public Vec3 From, To;
    protected override void Show(float factor) => throw new NotImplementedException();
}

public class RotationTween : Tween
{
    public Vec3 From, To;
    protected override void Show(float factor) => throw new NotImplementedException();
}

public class ScaleTween : Tween
{
    public Vec3 From = Vec3.One, To = Vec3.One;
    protected override void Show(float factor) => throw new NotImplementedException();
}

public class AlphaTween : Tween
{
    public float From = 1, To = 1;
    protected override void Show(float factor) => throw new NotImplementedException();
}

public class ColourTween : Tween
{
    public Colour From = Colour.White, To = Colour.White;
    protected override void Show(float factor) => throw new NotImplementedException();
}

/// <summary>Pulls an object to a local place, share 1 - e^(-strength·t) of the way, and ends exactly there.</summary>
public class Spring : Component
{
    public static Spring Begin(SceneObject o, Vec3 localTarget, float strength, Action? done = null) => throw new NotImplementedException();
    public void Stop() => throw new NotImplementedException();
}
