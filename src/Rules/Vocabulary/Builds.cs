namespace Rules;

/// <summary>The build of a character; on an item, the builds that may use it.</summary>
[Flags]
public enum BodyType
{
    None = 0, Normal = 1, Big = 2, Small = 4, All = 7,
}

/// <summary>The build of a mount.</summary>
[Flags]
public enum VehicleBodyType
{
    None = 0, Horse = 1, Bear = 2, Wolf = 4, Dragon = 8,
}

/// <summary>The size of a monster, which decides how it moves and is drawn.</summary>
public enum CharacterSizeType : byte
{
    None, Atype, Btype, Ctype, Dtype,
}

/// <summary>The exchangeable parts of a character model.</summary>
public enum CharacterPartsType
{
    NONE, HEAD, BODY, ARMS, LEGS, FACE, BOW, CROBOW_HAND, CROBOW, CROBOW_REPEAT, FULLFACE_HELMET, WEAPON_ALL = 253,
    HEAD_ALL, ALL,
}
