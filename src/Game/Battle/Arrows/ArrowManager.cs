/// <summary>Everything that flies or sticks.</summary>
public sealed class ArrowManager : Singleton<ArrowManager>
{
    public SceneObject? CreateArrowToFire(ItemSubCategory weaponCategory, ArrowShooterInfo shooterInfo, ArrowTargetInfo targetInfo,
        c_BattleFiredSkill firedSkill, Transform? loadedArrow) => throw new NotImplementedException();
    public SceneObject CreateMonsterShootObject(ArrowShooterInfo shooterInfo, ArrowTargetInfo targetInfo, c_BattleFiredSkill firedSkill,
        ProjectileEffectData projectile) => throw new NotImplementedException();
    public void SetFlyingPath(int baseSpeed, int addSpeed) => throw new NotImplementedException();
}
