namespace Rules;

/// <summary>
/// A stat that equipment, passive skills, buffs and special options raise. The status calculation and the tables know the members by name.
/// </summary>
public enum StatOption
{
    None, Health, HealthPer, Shield, ShieldPer, Attack, AttackPer, HeadshotAttack, HeadshotAttackPer, SkillAttack,
    SkillAttackPer, BuffTime, BuffTimePer, Defence, DefencePer, MobAttack, MobAttackPer, MobDefence, MobDefencePer,
    StunTime, StunTimePer, PullingTime, PullingTimePer, ReloadTime, ReloadTimePer, DecSkillCoolPerAll,
    SkillUseCountFire, SkillUseCountIce, SkillUseCountPoison, SkillUseCountLightning, SkillUseCountDumpling,
    SkillUseCountRiceBall, SkillUseCountSpur, SkillUseCountDecoyDoll, TakeDamageValAddedFire,
    TakeWpnIncresedDamageFire, TakeDamageValAddedIce, DecMountSpeedPerIce, TakeDotValLightning,
    DecAimSpeedPerLightning, TakeDotValToHealthPoison, RumbleMainCameraPulsePoison, HealPerDumpling,
    ShieldRecoveryPerRiceBall, SkillUseCountArrowRain, TakeDotValArrowRain, NogroggyCount, WeakAttackPer,
    ShortBowAttackPer, CompositeBowAttackPer, LongBowAttackper, CrossbowAttackPer, RepeatCrossbowAttackPer,
    HandCrossbowAttackPer, HeadshotDefencePer, DecStunTimePer, DecBuffTimePer, HeadshotDefence,
    DecFreezeDurationPer, SpeedPer, DirectionSwitchPer, TakeWpnDecresedDamage, TakeReduceDamage, HealPer,
    ShieldRecoveryPer, RumbleMainCameraPulse, IncAimSpeedPer, DecAimSpeedPer, TakeDotVal, FireArrow,
    TakeDamageIncWpnPer, TakeDamageVal, DebuffDamageVal, SpurItemEffect, TakeWpnIncresedDamage, PenetratePer,
    HealthCriticalPer, SkillEnhenceRiceBall, SkillEnhenceDecoy,
}
