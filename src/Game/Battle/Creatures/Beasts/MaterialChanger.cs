namespace Game.Battle;

/// <summary>Two sets of surfaces for a large monster: a plain one, and a richer one for the highest quality.</summary>
public sealed class MaterialChanger : Component
{
    /// <summary>In the order of <see cref="MonsterFragileSystem.ChangeMaterial"/>.</summary>
    public Material[] materials = [], nm_materials = [];

    private MonsterFragileSystem fragileSystem;
    private bool bHigh;

    public void Set(Transform boss)
    {
        fragileSystem = boss.Owner.Require<MonsterFragileSystem>();
        if (OptionInfo.I.Quality > 1) ChangeHighMaterial();
    }

    public void ChangeHighMaterial() => Apply(true);
    public void ChangeNormalMaterial() => Apply(false);

    /// <summary>To the other set.</summary>
    public void ChangeMaterial() => Apply(!bHigh);

    /// <summary>With the richer set goes a real shadow.</summary>
    private void Apply(bool isHigh)
    {
        bHigh = isHigh;
        foreach (var (index, material) in (isHigh ? nm_materials : materials).Index()) fragileSystem.ChangeMaterial(index, material);
        if (fragileSystem.shadowObj) fragileSystem.shadowObj.IsActive = !isHigh;
    }
}
