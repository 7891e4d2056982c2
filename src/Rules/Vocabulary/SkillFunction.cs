namespace Rules;

/// <summary>What a skill or a buff does in battle.</summary>
public enum SkillFunction
{
    NONE, ChangeBullet, TakeDamagePer, TakeDamageVal, DebuffDamagePer, DebuffDamageVal, HealPer, HealVal,
    ShieldRecoveryPer, ShieldRecoveryVal, ShieldIgnoreDmgPer, BowStringMiss, FireArrow, StatAddMoveSpeed,
    StatAddCriticalRate, TakeDamageIncWpnPer, TakeDotWpnPer, TakeDotWpnPerToHealth, IncAimSpeedPer,
    IncDotLengthPer, DecSkillCoolPer, DecMountSpeedPer, DecAimSpeedPer, RumbleMainCameraPulse, TickFrequency,
    DisableAimColor, SpurItemEffect, MirrorImageItemEffect, GoldMultiple, ExpMultiple, ItemMultiple,
    TakeDamageValAdded, TakeDotVal, TakeDotValToHealth, TakeWpnIncresedDamage, TakeDamageValAddedFire,
    TakeDamageValAddedIce, TakeDotValLightning, TakeDotValToHealthPoison, TakeWpnIncresedDamageFire,
    DecMountSpeedPerIce, DecAimSpeedPerLightning, RumbleMainCameraPulsePoison, TakeDotValArrowRain,
    TakeWpnDecresedDamage, TakeReduceDamage, ArenaGrowthStimulating, RaidGoldMultiple, RaidExpMultiple,
    RaidIncreaseAttackPoint, RaidAddedRewardBoxCount, RaidReduceRevivalCost,
}

/// <summary>How near an attacking skill is cast. A skill without a range does not attack.</summary>
public enum RangeType
{
    None, Close, Far,
}
