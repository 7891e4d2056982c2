namespace Game.Battle;

public static class CharacterConstants
{
    public const string Face01EnumName = "Face01", Face02EnumName = "Face02", Face03EnumName = "Face03", Face04EnumName = "Face04",
        Face05EnumName = "Face05";
    public const string Hair01EnumName = "Hair01", Hair02EnumName = "Hair02", Hair03EnumName = "Hair03", Hair04EnumName = "Hair04",
        Hair05EnumName = "Hair05";
    public const string Color01EnumName = "C01", Color02EnumName = "C02", Color03EnumName = "C03", Color04EnumName = "C04",
        Color05EnumName = "C05";

    /// <summary>How a weapon is held and shot.</summary>
    public static AnimationWeaponType ToAnimationWeaponType(CharacterPartsType part) => part switch
    {
        CharacterPartsType.BOW => AnimationWeaponType.Bow,
        CharacterPartsType.CROBOW => AnimationWeaponType.Crossbow,
        CharacterPartsType.CROBOW_REPEAT => AnimationWeaponType.RepeatCrossbow,
        CharacterPartsType.CROBOW_HAND => AnimationWeaponType.HandCrossbow,
        _ => AnimationWeaponType.None,
    };
}
