namespace Game.Battle;

/// <summary>
/// The beaten rider sinks onto his mount's neck, and his eyes slide off the winner, who stays in sight beside the result.
/// </summary>
public sealed class DefeatSlump : Component, CooperativeTransformModifier.IModifier
{
    /// <summary>Where the eyes end up, in paces and degrees.</summary>
    public Vec3 Sunk, Turned;
    /// <summary>The share of that, over seconds.</summary>
    public Curve Course = new();

    private double begunAt;

    public bool IsActive { get; private set; }
    public Vec3 LocalPosition => Sunk * Share;
    public Vec3 LocalRotation => Turned * Share;

    private float Share => Course.At(Clock.Since(begunAt));

    public void Begin() => (IsActive, begunAt) = (true, Clock.Now);
}
