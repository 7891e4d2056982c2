/*
 * Numbers the stats that can be raised, many of them twice: once plain and once with the ending
 * Per. Because members are also looked up by name, a renamed member breaks that lookup even when
 * its number stays. Several names appear in SkillFunction too, but under other numbers, so convert
 * between the two by name and not by a cast: TakeDamageValAddedFire is 35 there and 34 here, where
 * 35 is TakeWpnIncresedDamageFire.
 */
namespace Rules;

/// <summary>
/// A stat that equipment, passive skills, buffs and special options raise. The status calculation and the tables know the members by name.
/// </summary>
public enum StatOption
{
    None = 0, Health = 1, HealthPer = 2, Shield = 3, ShieldPer = 4, Attack = 5, AttackPer = 6, HeadshotAttack = 7, HeadshotAttackPer = 8,
    SkillAttack = 9, SkillAttackPer = 10, BuffTime = 11, BuffTimePer = 12, Defence = 13, DefencePer = 14, MobAttack = 15, MobAttackPer = 16,
    MobDefence = 17, MobDefencePer = 18, StunTime = 19, StunTimePer = 20, PullingTime = 21, PullingTimePer = 22, ReloadTime = 23,
    ReloadTimePer = 24, DecSkillCoolPerAll = 25, SkillUseCountFire = 26, SkillUseCountIce = 27, SkillUseCountPoison = 28,
    SkillUseCountLightning = 29, SkillUseCountDumpling = 30, SkillUseCountRiceBall = 31, SkillUseCountSpur = 32,
    SkillUseCountDecoyDoll = 33, TakeDamageValAddedFire = 34, TakeWpnIncresedDamageFire = 35, TakeDamageValAddedIce = 36,
    DecMountSpeedPerIce = 37, TakeDotValLightning = 38, DecAimSpeedPerLightning = 39, TakeDotValToHealthPoison = 40,
    RumbleMainCameraPulsePoison = 41, HealPerDumpling = 42, ShieldRecoveryPerRiceBall = 43, SkillUseCountArrowRain = 44,
    TakeDotValArrowRain = 45, NogroggyCount = 46, WeakAttackPer = 47, ShortBowAttackPer = 48, CompositeBowAttackPer = 49,
    /// <summary>
    /// LongBowAttackper ends in a small "per", unlike its neighbours, and a lookup that minds case
    /// needs exactly this spelling.
    /// </summary>
    LongBowAttackper = 50, CrossbowAttackPer = 51, RepeatCrossbowAttackPer = 52, HandCrossbowAttackPer = 53, HeadshotDefencePer = 54,
    DecStunTimePer = 55, DecBuffTimePer = 56, HeadshotDefence = 57, DecFreezeDurationPer = 58, SpeedPer = 59, DirectionSwitchPer = 60,
    TakeWpnDecresedDamage = 61, TakeReduceDamage = 62, HealPer = 63, ShieldRecoveryPer = 64, RumbleMainCameraPulse = 65,
    IncAimSpeedPer = 66, DecAimSpeedPer = 67, TakeDotVal = 68, FireArrow = 69, TakeDamageIncWpnPer = 70, TakeDamageVal = 71,
    DebuffDamageVal = 72, SpurItemEffect = 73, TakeWpnIncresedDamage = 74, PenetratePer = 75, HealthCriticalPer = 76,
    SkillEnhenceRiceBall = 77, SkillEnhenceDecoy = 78,
}
