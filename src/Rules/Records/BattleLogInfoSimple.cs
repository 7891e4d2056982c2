namespace Rules;

public sealed partial class BattleLogInfoSimple
{
    public static BattleLogInfoSimple From(BattleLogInfo log) => new()
    {
        SourceId = log.SourceId,
        TargetId = log.TargetId,
        SkillId = log.SkillId,
        ShieldDamage = log.ShieldDamage,
        HealthDamage = log.HealthDamage,
        TargetShield = log.TargetShield,
        TargetHealth = log.TargetHealth,
        IsShieldBreak = log.IsShieldBreak,
        HitType = log.HitType,
        HitPoint = log.HitPoint,
        IsFullShot = log.IsFullShot,
        IsPvpSkillCancel = log.IsPvpSkillCancel,
        NeedReload = log.NeedReload,
        IsDead = log.IsDead,
        IsNoGroggy = log.IsNoGroggy,
    };
}
