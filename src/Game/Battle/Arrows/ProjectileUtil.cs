public static class ProjectileUtil
{
    public static ArrowShooterInfo? CreateShooterInfoFromProjectile(ProjectileEffectData? projectile, ShooterType shooterType) =>
        throw new NotImplementedException();
    public static ArrowShooterInfo CreateShooterInfoFromTransform(Transform body, Transform weapon, Vec3 up, ShooterType shooterType) =>
        throw new NotImplementedException();
    public static string? GetArrowAssetNameFromSlotId(ItemSubCategory weaponCategory, long playerId, int slotId) => throw new NotImplementedException();
}
