namespace Game.Battle;

/// <summary>The dust below a running mount.</summary>
public sealed class VehicleRunEffect : Component
{
    public Particles? RunEffect;

    public void EnableRunEffect(bool enable)
    {
        if (!RunEffect) return;
        RunEffect.Owner.IsActive = enable;
        if (enable) RunEffect.Play();
    }
}
