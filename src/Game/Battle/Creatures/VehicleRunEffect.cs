namespace Game.Battle;

/// <summary>The dust below a running mount.</summary>
public sealed class VehicleRunEffect : Component
{
    public Particles? RunEffect;

    /// <summary>The dark spot that stands in for a real shadow.</summary>
    public SceneObject? ShadowFx;

    public void EnableRunEffect(bool enable)
    {
        if (!RunEffect) return;
        RunEffect.Owner.IsActive = enable;
        if (enable) RunEffect.Play();
    }
}
