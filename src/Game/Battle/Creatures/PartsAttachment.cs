/// <summary>A place of a figure that holds one part.</summary>
public sealed class PartsAttachment : Component
{
    public CharacterPartsType PartsType;

    public SceneObject? Attach(PartsData parts) => throw new NotImplementedException();
}
