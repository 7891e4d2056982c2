/*
 * Numbers the battle effects of skills and buffs, and the ranges of attacking skills. Both enums
 * are bare values, each with its number written out, so a member can move in the list without
 * changing what a stored number means. Their 0 members, NONE and None, are what a field holds
 * before it is set.
 */
namespace Rules;

/// <summary>What a skill or a buff does in battle.</summary>
public enum SkillFunction
{
    /// <summary>
    /// Many effects come as a Per and a Val member with numbers of their own, such as HealPer 6 and
    /// HealVal 7, so neither can stand for the other.
    /// </summary>
    NONE = 0, ChangeBullet = 1, TakeDamagePer = 2, TakeDamageVal = 3, DebuffDamagePer = 4, DebuffDamageVal = 5, HealPer = 6, HealVal = 7,
    ShieldRecoveryPer = 8, ShieldRecoveryVal = 9, ShieldIgnoreDmgPer = 10, BowStringMiss = 11, FireArrow = 12, StatAddMoveSpeed = 13,
    StatAddCriticalRate = 14, TakeDamageIncWpnPer = 15, TakeDotWpnPer = 16, TakeDotWpnPerToHealth = 17, IncAimSpeedPer = 18,
    IncDotLengthPer = 19, DecSkillCoolPer = 20, DecMountSpeedPer = 21, DecAimSpeedPer = 22, RumbleMainCameraPulse = 23, TickFrequency = 24,
    DisableAimColor = 25, SpurItemEffect = 26, MirrorImageItemEffect = 27, GoldMultiple = 28, ExpMultiple = 29, ItemMultiple = 30,
    TakeDamageValAdded = 31, TakeDotVal = 32, TakeDotValToHealth = 33, TakeWpnIncresedDamage = 34, TakeDamageValAddedFire = 35,
    TakeDamageValAddedIce = 36, TakeDotValLightning = 37, TakeDotValToHealthPoison = 38, TakeWpnIncresedDamageFire = 39,
    DecMountSpeedPerIce = 40, DecAimSpeedPerLightning = 41, RumbleMainCameraPulsePoison = 42, TakeDotValArrowRain = 43,
    TakeWpnDecresedDamage = 44, TakeReduceDamage = 45, ArenaGrowthStimulating = 46, RaidGoldMultiple = 47, RaidExpMultiple = 48,
    RaidIncreaseAttackPoint = 49, RaidAddedRewardBoxCount = 50, RaidReduceRevivalCost = 51,
}

/// <summary>How near an attacking skill is cast. A skill without a range does not attack.</summary>
public enum RangeType
{
    None = 0, Close = 1, Far = 2,
}
