namespace Game.Battle;

/// <summary>The words of a script that plays a rider beside the player, against a raid's giant. Times of actions are seconds.</summary>
public abstract class AIRaidBotBehaviour : AIRiderBehaviour
{
    /// <summary>The giant; 0 before the fight.</summary>
    public long AIEnemyId { get; set; }

    public override void OnBattleStart() => AIEnemyId = AiListBattlePlayer.FindLast(player => player.isMonster)?.playerId ?? AIEnemyId;

    public bool RIsRevivalPossible() => CanRaidBotRevive;
    public bool RIsWeakPointCreated() => IsMonsterWeakPointCreated;
    public bool RIsOnSkill() => IsShooting;
    public bool RIsOnSlotSkillCoolTime(int slotId) => IsCoolingDown(slotId);

    public ItemSubCategory RGetWeaponType() => Weapon.weaponCategory;
    /// <param name="targetSlotIndex">A place of the party.</param>
    public ItemSubCategory RGetCharacterWeaponType(int targetSlotIndex) => WeaponOf(PlayerInSlot(targetSlotIndex)).weaponCategory;
    public int RGetReloadTimeMs() => Weapon.ReloadTime;
    public int RGetPullingTimeMs() => Weapon.PullingTime;
    public int RGetRapidTimeMs() => Weapon.RapidTime;
    public int RGetMaxMagazine() => Weapon.MaxMag;

    // Vigor is the shield.
    public int RGetHP() => Status.health;
    public int RGetVigor() => Status.shield;
    public int RGetMaxHP() => Ability.CalcHealth;
    public int RGetMaxVigor() => Ability.CalcShield;
    public int RGetPerHP() => HealthPercent;
    public int RGetPerVigor() => ShieldPercent;

    // These two do not tell arrows from items; 0 for an empty slot.
    public int RGetSkillIdBySlotId(int slotIndex) => InSlot(slotIndex) is { skillId: not SkillIds.ArrowRain } row ? row.skillId : 0;
    public int RGetItemIdBySlot(int slotId) => InSlot(slotId) is { skillCount: > 0 } row ? row.skillId : 0;
    public SkillFunction RGetItemSkillFuncBySlot(int slotIndex) => FunctionInSlot(slotIndex);

    // These four shoot at the giant, and tell whether he could.
    public bool RActionPartsShot(int skillid, HitPoint hitpoint, float pullingSecToFire, float reloadTime) =>
        CanShoot(AIEnemyId, skillid) && RCastAndFire(AIEnemyId, skillid, hitpoint, pullingSecToFire, reloadTime);

    public bool RActionNormalShot(int skillid, float pullingSecToFire, float reloadTime) =>
        RActionPartsShot(skillid, HitPoint.Body, pullingSecToFire, reloadTime);

    public bool RActionWeakPointShot(int skillid, float pullingSecToFire, float reloadTime) =>
        RActionPartsShot(skillid, HitPoint.WeakPoint, pullingSecToFire, reloadTime);

    public bool RActionSkillCancelPointShot(int skillid, float pullingSecToFire, float reloadTime) =>
        RActionPartsShot(skillid, HitPoint.SkillCancelPoint, pullingSecToFire, reloadTime);

    public bool RCastAndFire(long targetId, int skillid, HitPoint hitPoint, float pullingSecToFire, float reloadTime) =>
        DrawAndShoot(targetId, skillid, hitPoint, pullingSecToFire, reloadTime);

    public void RCheckUseSkillArrow(long sourceId, int skillId) => CoolDown(sourceId, skillId);
    public void RActionUseItem(int itemId) => UseItem(itemId);
    public void RActionForceFire(float waitingSec, HitPoint newHitPoint) => LetGo(waitingSec, newHitPoint);

    /// <summary>The one order that the fallen may give.</summary>
    public void RActionRevival(float waitingSec, int revivalType) =>
        AddScheduler(waitingSec, () => AISystemCEORef.AiEvtHander.CommandRaidBotRevival(AIPlayerId, revivalType));

    private protected override bool IsOfMyKind(long playerId) => CIsRaidBot(playerId);
}
