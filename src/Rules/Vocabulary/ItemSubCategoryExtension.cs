/*
 * Groups item kinds by weapon, mount and equipment. The weapon tests compare enum numbers, so a
 * new bow or crossbow must be numbered inside its range, or it is not recognised.
 */
namespace Rules;

public static class ItemSubCategoryExtension
{
    public static bool IsBowType(this ItemSubCategory category) =>
        category is >= ItemSubCategory.ShortBow and <= ItemSubCategory.LongBow;

    public static bool IsCrossbowType(this ItemSubCategory category) =>
        category is >= ItemSubCategory.Crossbow and <= ItemSubCategory.HandCrossbow;

    /// <summary>
    /// Crossbows keep a kind each, while the three bows (21 to 23) share Bow through the guard.
    /// Anything else, such as Helmet (31), gives None.
    /// </summary>
    public static AnimationWeaponType ToAnimationWeaponType(this ItemSubCategory category) => category switch
    {
        ItemSubCategory.Crossbow => AnimationWeaponType.Crossbow,
        ItemSubCategory.RepeatCrossbow => AnimationWeaponType.RepeatCrossbow,
        ItemSubCategory.HandCrossbow => AnimationWeaponType.HandCrossbow,
        _ when category.IsBowType() => AnimationWeaponType.Bow,
        _ => AnimationWeaponType.None,
    };

    /// <summary>Builds without a mount kind of their own ride as horses.</summary>
    public static ItemSubCategory ToItemSubCategory(this VehicleBodyType body) => body switch
    {
        VehicleBodyType.Bear => ItemSubCategory.Bear,
        VehicleBodyType.Wolf => ItemSubCategory.Wolf,
        _ => ItemSubCategory.Horse,
    };

    /// <summary>
    /// Costumes count only when the caller asks for them; money, materials and the other kinds
    /// never do.
    /// </summary>
    public static bool IsEquip(this ItemMainCategory category, bool include_costume) => category switch
    {
        ItemMainCategory.Weapon or ItemMainCategory.Armor or ItemMainCategory.Vehicle => true,
        ItemMainCategory.Costume => include_costume,
        _ => false,
    };
}
