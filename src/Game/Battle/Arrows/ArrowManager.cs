/// <summary>Everything that flies or sticks.</summary>
public sealed class ArrowManager : Singleton<ArrowManager>
{
    public SceneObject? CreateArrowToFire(ItemSubCategory weaponCategory, ArrowShooterInfo shooterInfo, ArrowTargetInfo targetInfo,
        c_BattleFiredSkill firedSkill, Transform? loadedArrow) => throw new NotImplementedException();
    public SceneObject CreateMonsterShootObject(ArrowShooterInfo shooterInfo, ArrowTargetInfo targetInfo, c_BattleFiredSkill firedSkill,
        ProjectileEffectData projectile) => throw new NotImplementedException();
    public void SetFlyingPath(int baseSpeed, int addSpeed) => throw new NotImplementedException();

    /// <summary>Removes one arrow and lets those in whom it stuck forget it.</summary>
    public void DestroyArrow(int arrowId, List<TheBasePlayer> targets) => throw new NotImplementedException();
    public void ResetOnBattleEnd() => throw new NotImplementedException();
}
