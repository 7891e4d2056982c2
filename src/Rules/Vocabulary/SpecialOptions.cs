namespace Rules;

/// <summary>What starts a special option; the condition table names the members.</summary>
public enum SpOptConditionFunc
{
    PullingHit = 0, PullingEnd = 1, WeakHit = 2, AllAmmoHit = 3, Hit = 4, ManduUse = 5, BabUse = 6, ShadowBehit = 7, SpurUse = 8,
    PullingMiss = 9, HeadBehit = 10, HealthBelow = 11, Behit = 12, BattleStart = 13, ShieldBelow = 14, NoGroggyShot = 15, ShadowUse = 16,
}

public enum SpOptState
{
    None = 0, Start = 1, InProgress = 2, End = 3,
}

/// <summary>What a running special option does at its start and on each cycle.</summary>
public enum SpOptCycleType
{
    None = 0, GainHP = 1, GainHPTick = 2, GainShield = 3, GainShieldTick = 4, BeHitedDamage = 5, SkillCooltimeReduce = 6,
    StackOverPower = 7, RemoveAllDebuff = 8,
}

/// <summary>What a special option does; the effect table names the members.</summary>
public enum SpOptEffectFunc
{
    None = 0, ReloadTime = 1, PullingTime = 2, AttackPropTime = 3, AttackWeakPvP = 4, Attack = 5, Healing = 6, Heal = 7, HealShield = 8,
    CoolTime = 9, ManduBonus = 10, BabBonus = 11, RemoveAllDebuff = 12, AimCancelTime = 13, HeadDamage = 14, DamageToDot = 15,
    DamageToAttackUp = 16, FireDamage = 17, IceDamage = 18, ElecDamage = 19, PoisonDamage = 20, AllSkillDamage = 21, FireAttack = 22,
    IceAttack = 23, ElecAttack = 24, PoisonAttack = 25, AllSkillAttack = 26, PartsAttack = 27, AttackWeakPvE = 28, HealingShield = 29,
    Damage = 30, NoGroggyCountRecover = 31,
}
