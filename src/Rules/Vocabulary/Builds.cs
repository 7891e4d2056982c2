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
    None = 0, Atype = 1, Btype = 2, Ctype = 3, Dtype = 4,
}

/// <summary>The exchangeable parts of a character model.</summary>
public enum CharacterPartsType
{
    NONE = 0, HEAD = 1, BODY = 2, ARMS = 3, LEGS = 4, FACE = 5, BOW = 6, CROBOW_HAND = 7, CROBOW = 8, CROBOW_REPEAT = 9,
    FULLFACE_HELMET = 10, WEAPON_ALL = 253, HEAD_ALL = 254, ALL = 255,
}
