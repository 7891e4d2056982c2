/// <summary>A place of a figure that holds one part.</summary>
public sealed class PartsAttachment : Component
{
    public CharacterPartsType PartsType;

    /// <summary>None before the first part.</summary>
    public SkinnedRenderer? AttachedRenderer { get; private set; }

    public SceneObject? Attach(PartsData parts) => throw new NotImplementedException();
    public void PartSkinnedMeshRenderEnable(bool isEnable) => throw new NotImplementedException();
    public void EnchantEffect(Colour color) => throw new NotImplementedException();
}
