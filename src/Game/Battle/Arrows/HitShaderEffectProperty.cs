namespace Game.Battle;

/// <summary>The colours of an arrow.</summary>
public sealed class HitShaderEffectProperty : Component
{
    /// <summary>Runs over whoever is hit.</summary>
    public ColorVal4 HitRimColor = new();

    /// <summary>The arrow's own; without alpha it looks like its model.</summary>
    public ColorVal4 TintColor = new();

    protected override void OnCreated()
    {
        if (TintColor.A_0To1 == 0 || this.Below<MeshRenderer>(true).OrNull()?.Material is var material && !material) return;
        material.Set(ShaderPropertyIDs._TintColor, new Colour(TintColor.R_0To1, TintColor.G_0To1, TintColor.B_0To1, TintColor.A_0To1));
        material.Set(ShaderPropertyIDs._AddTint, 0.5f);
    }
}
