namespace Game.Battle;

/// <summary>The body of a large monster, and the parts that can be shot off it.</summary>
public sealed class MonsterFragileSystem : Component
{
    /// <summary>The dark spot below it.</summary>
    public SceneObject? shadowObj;
    public SkinnedRenderer[] bodyRenders = [];
    /// <summary>The object of a part's collider may carry its mesh.</summary>
    public MonsterColliderData[] fragiles = [];

    private Renderer[] renders = [];

    public bool IsFragilePart(Collider collider)
    {
        foreach (var part in fragiles)
            if (part.Collider == collider) return true;
        return false;
    }

    /// <param name="timeRate">1 lets the colour glow, 0 ends it.</param>
    public void ChangeGlowParam(Colour color, float timeRate)
    {
        foreach (var material in renders.Select(renderer => renderer.Material))
        {
            material.OrNull()?.Set(ShaderPropertyIDs._Glowcolor, color);
            material.OrNull()?.Set(ShaderPropertyIDs._TimeRate, timeRate);
        }
    }

    /// <param name="index">The body's meshes count first, then the parts'.</param>
    public void ChangeMaterial(int index, Material mat)
    {
        if (index < renders.Length) renders[index].SharedMaterial = new(mat);
    }

    protected override void OnCreated() =>
        renders = [.. bodyRenders, .. fragiles.Select(part => part.Collider.Get<MeshRenderer>()).Where(mesh => mesh)!];
}
