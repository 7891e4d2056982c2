namespace Game.Net;

/// <summary>What a battle's server tells the lobby about one player's battle.</summary>
/// <param name="SkillInstanceId">The arrow with which the result is shown; 0 when none has decided.</param>
public sealed record BattleOutcome(bool IsWin, bool IsTimeOut = false, long Seconds = 0, long SkillInstanceId = 0)
{
    /// <summary>An item id for each use.</summary>
    public IReadOnlyList<int> UsedItems { get; init; } = [];

    /// <summary>The battle's small tasks that are paid, by their ids.</summary>
    public IReadOnlyList<int> Missions { get; init; } = [];

    /// <summary>Every shot and every use of an item, of both sides.</summary>
    public IReadOnlyList<c_BattleFiredSkill> Fired { get; init; } = [];

    public List<BattleLogInfo> Log => [.. Fired.Select(LogLine)];

    private static BattleLogInfo LogLine(c_BattleFiredSkill fired) => new()
    {
        SourceId = fired.sourceId, TargetId = fired.targetId, SkillId = fired.skillId, ShieldDamage = fired.shieldDamage,
        HealthDamage = fired.healthDamage, TargetShield = fired.targetShield, TargetHealth = fired.targetHealth,
        IsShieldBreak = fired.isShieldBreak, HitType = fired.hitType, HitPoint = fired.hitPoint, IsFullShot = fired.isFullShot,
        IsPvpSkillCancel = fired.isPvpSkillCancel, NeedReload = fired.needReload, IsDead = fired.isDead,
    };
}
