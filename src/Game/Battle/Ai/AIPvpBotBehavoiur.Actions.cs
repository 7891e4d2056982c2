namespace Game.Battle;

/// <summary>What he can do. Times are seconds.</summary>
public abstract partial class AIPvpBotBehavoiur
{
    public bool BIsOnSkill() => IsShooting;
    public bool BIsOnSlotSkillCoolTime(int slotId) => IsCoolingDown(slotId);

    // These three shoot at his target, and tell whether he could.
    public bool BActionNormalShot(int skillid, HitPoint hitpoint, float pullingSecToFire, float reloadTime) =>
        CanShoot(Aggro.TargetAggroUserId, skillid)
        && BCastAndFire(Aggro.TargetAggroUserId, skillid, hitpoint, pullingSecToFire, reloadTime);

    public bool BActionWeakPointShot(int skillid, float pullingSecToFire, float reloadTime) =>
        BActionNormalShot(skillid, HitPoint.PvpWeak, pullingSecToFire, reloadTime);

    public bool BActionMissShot(int skillid, float pullingSecToFire, float reloadTime) =>
        BActionNormalShot(skillid, HitPoint.None, pullingSecToFire, reloadTime);

    public bool BCastAndFire(long targetId, int skillid, HitPoint hitPoint, float pullingSecToFire, float reloadTime) =>
        DrawAndShoot(targetId, skillid, hitPoint, pullingSecToFire, reloadTime);

    public void BCheckUseSkillArrow(long sourceId, int skillId) => CoolDown(sourceId, skillId);
    public void BActionUseItem(int itemId) => UseItem(itemId);
    public void BActionForceFire(float waitingSec, HitPoint newHitPoint) => LetGo(waitingSec, newHitPoint);

    private protected override bool IsOfMyKind(long playerId) => CIsPvpBot(playerId);
}
