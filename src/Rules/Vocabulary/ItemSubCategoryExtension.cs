namespace Rules;

public static class ItemSubCategoryExtension
{
    public static bool IsBowType(this ItemSubCategory category) =>
        category is >= ItemSubCategory.ShortBow and <= ItemSubCategory.LongBow;

    public static bool IsCrossbowType(this ItemSubCategory category) =>
        category is >= ItemSubCategory.Crossbow and <= ItemSubCategory.HandCrossbow;

    public static AnimationWeaponType ToAnimationWeaponType(this ItemSubCategory category) => category switch
    {
        ItemSubCategory.Crossbow => AnimationWeaponType.Crossbow,
        ItemSubCategory.RepeatCrossbow => AnimationWeaponType.RepeatCrossbow,
        ItemSubCategory.HandCrossbow => AnimationWeaponType.HandCrossbow,
        _ when category.IsBowType() => AnimationWeaponType.Bow,
        _ => AnimationWeaponType.None,
    };
}
