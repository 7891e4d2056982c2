namespace Game.Battle;

/// <summary>Gives the parts of a figure a plain material without a shadow, and their own back.</summary>
internal sealed class LowMaterials
{
    private readonly List<(Renderer Skin, Material Own, Material Low)> swapped = [];

    /// <summary>Also at a second time, the plain material is never remembered as a part's own.</summary>
    public void PutOn(IEnumerable<Renderer> skins)
    {
        TakeOff();
        foreach (var skin in skins)
        {
            if (skin.SharedMaterial is var own && !own) continue;
            var low = new Material(ResourceLoader.Load<Material>("Shaders/LowMat")!) { MainTexture = own.MainTexture };
            low.Set(ShaderPropertyIDs._BaseLight, own.Number(ShaderPropertyIDs._BaseLight));
            swapped.Add((skin, own, low));
            (skin.SharedMaterial, skin.CastsShadow) = (low, false);
        }
    }

    /// <summary>A part that was changed meanwhile keeps the material that came with it.</summary>
    public void TakeOff()
    {
        foreach (var (skin, own, low) in swapped)
        {
            if (!skin) continue;
            skin.CastsShadow = true;
            if (skin.SharedMaterial == low) skin.SharedMaterial = own;
        }
        swapped.Clear();
    }
}
