namespace Rules;

/// <summary>What starts a special option; the condition table names the members.</summary>
public enum SpOptConditionFunc
{
    PullingHit, PullingEnd, WeakHit, AllAmmoHit, Hit, ManduUse, BabUse, ShadowBehit, SpurUse, PullingMiss,
    HeadBehit, HealthBelow, Behit, BattleStart, ShieldBelow, NoGroggyShot, ShadowUse,
}

public enum SpOptState
{
    None, Start, InProgress, End,
}

/// <summary>What a running special option does at its start and on each cycle.</summary>
public enum SpOptCycleType
{
    None, GainHP, GainHPTick, GainShield, GainShieldTick, BeHitedDamage, SkillCooltimeReduce, StackOverPower,
    RemoveAllDebuff,
}

/// <summary>What a special option does; the effect table names the members.</summary>
public enum SpOptEffectFunc
{
    None, ReloadTime, PullingTime, AttackPropTime, AttackWeakPvP, Attack, Healing, Heal, HealShield, CoolTime,
    ManduBonus, BabBonus, RemoveAllDebuff, AimCancelTime, HeadDamage, DamageToDot, DamageToAttackUp, FireDamage,
    IceDamage, ElecDamage, PoisonDamage, AllSkillDamage, FireAttack, IceAttack, ElecAttack, PoisonAttack,
    AllSkillAttack, PartsAttack, AttackWeakPvE, HealingShield, Damage, NoGroggyCountRecover,
}
