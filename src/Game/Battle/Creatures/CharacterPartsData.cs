public sealed class CharacterPartsData : PartsData
{
    public BodyType ModelType;
    public CharacterPartsType PartsType;
}
