namespace Game.Battle;

/// <summary>A rider's part: armour, face, hair or weapon.</summary>
public sealed class CharacterPartsData : PartsData
{
    public BodyType ModelType;
    public CharacterPartsType PartsType;
}
