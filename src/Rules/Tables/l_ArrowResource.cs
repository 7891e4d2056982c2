namespace Rules;

public sealed partial class l_ArrowResource
{
    public string GetProjectileAssetName(ItemSubCategory weapon) =>
        SelectByWeaponCategory(weapon, BowProjectileAssetName, CrossbowProjectileAssetName);

    public static string SelectByWeaponCategory(ItemSubCategory weapon, string bow, string crossbow) =>
        weapon.IsBowType() ? bow
        : weapon.IsCrossbowType() ? crossbow
        : throw new ArgumentException($"Invalid Weapon Category:{weapon}");
}
