namespace Game.Battle;

/// <summary>The words of a script that plays a rider in a person's place: what he can know of himself and of his target.</summary>
public abstract partial class AIPvpBotBehavoiur : AIRiderBehaviour
{
    /// <summary>How well he shoots stands with whom he shoots at.</summary>
    private vv_Accuracy? Accuracy => AiListPlayerAccuracy.Find(row => row.PlayerId == Aggro.TargetAggroUserId);

    public ItemSubCategory BGetWeaponType() => Weapon.weaponCategory;
    public ItemSubCategory BGetCharacterWeaponType(long playerid) => WeaponOf(playerid).weaponCategory;
    public int BGetReloadTimeMs() => Weapon.ReloadTime;
    public int BGetPullingTimeMs() => Weapon.PullingTime;
    public int BGetRapidTimeMs() => Weapon.RapidTime;
    public int BGetMaxMagazine() => Weapon.MaxMag;

    // Vigor is the shield.
    public int BGetHP() => Status.health;
    public int BGetVigor() => Status.shield;
    public int BGetMaxHP() => Ability.CalcHealth;
    public int BGetMaxVigor() => Ability.CalcShield;
    public int BGetPerHP() => HealthPercent;
    public int BGetPerVigor() => ShieldPercent;

    /// <summary>0 when the slot holds no arrow.</summary>
    public int BGetSkillIdBySlotId(int slotIndex) => InSlot(slotIndex) is { } row && SkillOf(row).IsArrow != 0 ? row.skillId : 0;

    /// <summary>0 when the slot holds no item, or the last one is used.</summary>
    public int BGetItemIdBySlot(int slotId) => InSlot(slotId) is { skillCount: > 0 } row && SkillOf(row).IsArrow == 0 ? row.skillId : 0;

    public SkillFunction BGetItemSkillFuncBySlot(int slotIndex) => FunctionInSlot(slotIndex);

    // Whole percentages; 0 when the battle tells none for his target.
    public int BGetTotalAccuracyPer() => Accuracy?.TotalPer ?? 0;
    public int BGetHeadShotAccuracyPer() => Accuracy?.HeadShotPer ?? 0;
    public int BGetBodyShotAccuracyPer() => Accuracy?.BodyShotPer ?? 0;
    public int BGetHorseHeadShotAccuracyPer() => Accuracy?.HorseHeadShotPer ?? 0;
    public int BGetHorseBodyShotAccuracyPer() => Accuracy?.HorseBodyShotPer ?? 0;
    public int BGetWeakPointShotAccuracyPer() => Accuracy?.WeakPointShotPer ?? 0;
}
