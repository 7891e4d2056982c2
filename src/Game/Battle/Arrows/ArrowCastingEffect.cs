namespace Game.Battle;

/// <summary>Lets an arrow on the string pulse while its skill is wound up.</summary>
public sealed class ArrowCastingEffect : Component
{
    public Colour InitialTint = new(0, 0, 0, 1), FinalTint = new(0.5f, 0.5f, 0.5f, 1);
    public float SpeedFactor = 12;

    private Material? material;
    private float ownAddTint;
    private Colour ownTint;

    protected override void OnCreated()
    {
        material = this.Below<MeshRenderer>(true).OrNull()?.Material;
        if (!material)
        {
            BattleLog.LogError("No material. name:{0}", Owner.Name);
            return;
        }
        (ownTint, ownAddTint) = (material.Colour(ShaderPropertyIDs._TintColor), material.Number(ShaderPropertyIDs._AddTint));
        material.Set(ShaderPropertyIDs._AddTint, 1f);
    }

    protected override void OnFrame() => material.OrNull()?.Set(
        ShaderPropertyIDs._TintColor, Colour.Lerp(InitialTint, FinalTint, ((float)Math.Sin(Clock.Now * SpeedFactor) + 1) * 0.5f));

    /// <summary>The arrow goes back to its pool, and must look like itself again.</summary>
    protected override void OnDestroyed()
    {
        if (!material) return;
        material.Set(ShaderPropertyIDs._TintColor, ownTint);
        material.Set(ShaderPropertyIDs._AddTint, ownAddTint);
    }
}
