namespace Game.Support;

/// <summary>Tells a surface at which height its flat shadow lies.</summary>
public sealed class PlanarShadow : Component
{
    /// <summary>Paces: just clear of the ground, and well below it.</summary>
    private const float Lift = 0.2f, Hidden = -10;

    public void SetShadowPlanarHeight(float height) => Set(height + Lift);

    protected override void OnCreated() => Set(Hidden);

    private void Set(float height) => this.Get<Renderer>().OrNull()?.Material.OrNull()?.Set(ShaderPropertyIDs._PlaneHeight, height);
}
