namespace Rules;

/// <summary>One shot that landed, with the rows it is computed from. Short-lived: notices replace status rows.</summary>
public sealed class ArrowHit(
    c_BattleCastedSkill casted, c_BattlePlayer caster, c_BattlePlayer target, HitPoint hitPoint, int colliderId,
    DateTime fireTime, List<c_BattleTriggeredBuff> buffs, BRRandom random)
{
    public c_BattleCastedSkill Casted { get; } = casted;
    public DateTime FireTime { get; } = fireTime;
    public HitPoint HitPoint { get; } = hitPoint;
    public int ColliderId { get; } = colliderId;

    /// <summary>Every buff of the battle, running or not.</summary>
    public List<c_BattleTriggeredBuff> Buffs { get; } = buffs;

    /// <summary>The battle's shared source, for the spread of the damage.</summary>
    public BRRandom Random { get; } = random;

    /// <summary>The shooter's own stream, for everything that is decided after the damage.</summary>
    public WRandom CasterRandom { get; } = caster.damageRand;

    public bool IsByMonster { get; } = caster.isMonster;
    public bool IsAtMonster { get; } = target.isMonster;
    public c_BattlePlayerAbility CasterAbility { get; } = caster.Ability!;
    public c_BattlePlayerStatus CasterStatus { get; } = caster.Status!;

    /// <summary>Monsters have none.</summary>
    public c_BattlePlayerWeapon? CasterWeapon { get; } = caster.Weapon;

    public c_BattlePlayerAbility TargetAbility { get; } = target.Ability!;
    public c_BattlePlayerStatus TargetStatus { get; } = target.Status!;
    public c_BattlePlayerWeapon? TargetWeapon { get; } = target.Weapon;

    /// <summary>The same shot, but somewhere else: a weak point that is closed is only a body.</summary>
    public ArrowHit At(HitPoint other) => new(Casted, caster, target, other, ColliderId, FireTime, Buffs, Random);
}
