namespace Game.Battle;

/// <summary>What every script keeps track of, before its own callbacks hear of an event.</summary>
public abstract partial class AIBaseBehaviour
{
    private const int NoPoint = -1;

    /// <summary>As last heard of: the battle's own rows have changed before the news comes, so they cannot tell what a blow took.</summary>
    private readonly Dictionary<long, (int Health, int Shield)> lastSeen = [];
    private readonly HashSet<(long TargetId, int BuffId)> buffStatusList = [];

    public bool CanRaidBotRevive { get; set; } = true;
    public bool IsMonsterWeakPointCreated { get; set; }

    /// <summary>The mark that breaks off the skill being wound up; -1 for none.</summary>
    public int ActiveSkillCancelPointIndex { get; set; } = NoPoint;

    /// <summary>Seconds of rest after a skill that was broken off.</summary>
    protected float delayTimeAfterCancelSkill { get; private set; } = 10;

    public bool IsBuffInProgress(long targetId, int buffId) => buffStatusList.Contains((targetId, buffId));

    public void CResetSkillCancelPointIndex() => ActiveSkillCancelPointIndex = NoPoint;

    public void CSetDelayTimeAfterCancelSkill(float delayTime) => delayTimeAfterCancelSkill = delayTime;

    public void InternalCallbackBattleStart()
    {
        AiListPlayerStatus.ForEach(Remember);
        if (MonsterTableId == 0 && AiListPlayerWeapon.Find(row => row.playerId == AIPlayerId) is { } weapon) InitArrowCount(weapon.MaxMag);
    }

    /// <summary>A shot at a body, a part or a weak point.</summary>
    public void InternalCallbackFireSkill(FiredShot shot) => Credit(shot.SourceId, AggroSystem.AggroType.Normal, shot.PlayerStatus);

    public void InternalCallbackFireSkillPveSkillCancel(FiredShot shot)
    {
        InternalCallbackFireSkill(shot);
        if (shot.TargetId == AIPlayerId && shot.Parts is { curCancelCount: < 1 }) CResetSkillCancelPointIndex();
    }

    public void InternalCallbackFireSkillPvpWeakPoint(FiredShot shot) => Remember(shot.PlayerStatus);

    public void InternalCallbackFireSkillM2H(MonsterShot shot) => shot.PlayerStatuses.ForEach(Remember);

    public void InternalCallbackFireBuff(BuffStep step)
    {
        Credit(step.SourceId, AggroSystem.AggroType.Skill, step.PlayerStatus);
        if (step.SkillStatus == SkillStatus.Start) buffStatusList.Add((step.TargetId, step.BuffId));
        else if (step.SkillStatus is SkillStatus.End or SkillStatus.Remove) buffStatusList.Remove((step.TargetId, step.BuffId));
    }

    public virtual void InternalCallbackHitTarget(c_BattleFiredSkill firedSkill, c_BattleFiredParts? firedParts) { }

    public void InternalCallbackPlayerKilled(PlayerDeath death)
    {
        if (death.TargetId == AIPlayerId) CanRaidBotRevive = death.Revivable;
    }

    public void InternalCallbackPlayerRevival(BattleRevivalResult result) => Remember(result.Status);

    public void InternalCallbackWeakPointCreate() => IsMonsterWeakPointCreated = true;

    private void Remember(c_BattlePlayerStatus status) => lastSeen[status.playerId] = (status.health, status.shield);

    /// <summary>Someone is credited with what another has lost since the last news of him; what he has gained counts against it.</summary>
    private void Credit(long userId, AggroSystem.AggroType type, c_BattlePlayerStatus status)
    {
        if (!lastSeen.TryGetValue(status.playerId, out var before))
            throw new InvalidOperationException("c_BattlePlayerStatus is null in AI system.");
        Remember(status);
        AISystemCEORef.CollectAggroPoint(userId, type, before.Health - status.health, before.Shield - status.shield);
    }
}
