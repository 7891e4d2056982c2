namespace Rules;

/// <summary>
/// Tells everyone who cares what happens in the battle; handlers run at once, in the order in which they came. The hub outlives
/// battles: whoever subscribes must leave with its owner.
/// </summary>
public static class BattleAllEvent
{
    public static event Action? EvtBattleStart;
    public static event Action? EvtBattleEnd;
    public static event Action? EvtDestroyAI;
    public static event Action<PlayerDeath>? EvtPlayerDie;
    public static event Action<BattleRevivalResult>? EvtPlayerRevival;
    public static event Action? EvtPlayerAllDead;

    /// <summary>The local player's shot, before it is sent, and when its arrow arrives.</summary>
    public static event Action<c_BattleFiredSkill>? EvtBeforeFire;
    public static event Action<c_BattleFiredSkill, c_BattleFiredParts?>? EvtHit;

    public static event Action<FiredShot>? EvtFireSkillNonParts;
    public static event Action<FiredShot>? EvtFireSkillPveBreakableParts;
    public static event Action<FiredShot>? EvtFireSkillPveSkillCancel;
    public static event Action<FiredShot>? EvtFireSkillPveWeakPoint;
    public static event Action<FiredShot>? EvtFireSkillPvpWeakPoint;
    public static event Action<MonsterShot>? EvtFireSkillM2HTargetOne;
    public static event Action<MonsterShot>? EvtFireSkillM2HTargetAll;
    public static event Action<BuffStep>? EvtFireBuff;
    public static event Action<ItemUse>? EvtUseItem;

    public static event Action<long, HitPoint, BreakablePartsStatus>? EvtPartsDestroy;
    public static event Action<long, long>? EvtSkillCancel;
    public static event Action? EvtSkillCancelPointCreate;
    public static event Action? EvtSkillCancelPointVanish;
    public static event Action? EvtWeakPointCreate;

    public static void FireEvtBattleStart() => EvtBattleStart?.Invoke();
    public static void FireEvtBattleEnd() => EvtBattleEnd?.Invoke();
    public static void FireEvtDestroyAI() => EvtDestroyAI?.Invoke();
    public static void FireEvtPlayerDie(PlayerDeath death) => EvtPlayerDie?.Invoke(death);
    public static void FireEvtPlayerRevival(BattleRevivalResult result) => EvtPlayerRevival?.Invoke(result);
    public static void FireEvtPlayerAllDead() => EvtPlayerAllDead?.Invoke();
    public static void FireEvtBeforeFire(c_BattleFiredSkill fired) => EvtBeforeFire?.Invoke(fired);
    public static void FireEvtHit(c_BattleFiredSkill fired, c_BattleFiredParts? parts) => EvtHit?.Invoke(fired, parts);
    public static void FireEvtOnFireSkillNonParts(FiredShot shot) => EvtFireSkillNonParts?.Invoke(shot);
    public static void FireEvtOnFireSkillPveBreakableParts(FiredShot shot) => EvtFireSkillPveBreakableParts?.Invoke(shot);
    public static void FireEvtOnFireSkillPveSkillCancel(FiredShot shot) => EvtFireSkillPveSkillCancel?.Invoke(shot);
    public static void FireEvtOnFireSkillPveWeakPoint(FiredShot shot) => EvtFireSkillPveWeakPoint?.Invoke(shot);
    public static void FireEvtOnFireSkillPvpWeakPoint(FiredShot shot) => EvtFireSkillPvpWeakPoint?.Invoke(shot);
    public static void FireEvtOnFireSkillM2HTargetOne(MonsterShot shot) => EvtFireSkillM2HTargetOne?.Invoke(shot);
    public static void FireEvtOnFireSkillM2HTargetAll(MonsterShot shot) => EvtFireSkillM2HTargetAll?.Invoke(shot);
    public static void FireEvtOnFireBuff(BuffStep step) => EvtFireBuff?.Invoke(step);
    public static void FireEvtUseItem(ItemUse use) => EvtUseItem?.Invoke(use);

    public static void FireEvtPartsDestroy(long sourceId, HitPoint parts, BreakablePartsStatus status) =>
        EvtPartsDestroy?.Invoke(sourceId, parts, status);

    public static void FireEvtSkillCancel(long sourceId, long skillIndex) => EvtSkillCancel?.Invoke(sourceId, skillIndex);
    public static void FireEvtSkillCancelPointCreate() => EvtSkillCancelPointCreate?.Invoke();
    public static void FireEvtSkillCancelPointVanish() => EvtSkillCancelPointVanish?.Invoke();
    public static void FireEvtWeakPointCreate() => EvtWeakPointCreate?.Invoke();

    /// <summary>Drops every handler, also those of others.</summary>
    public static void RemoveFireEvtBeforeFire() => EvtBeforeFire = null;

    /// <summary>Drops every handler, also those of others.</summary>
    public static void RemoveFireEvtHit() => EvtHit = null;
}

public sealed record PlayerDeath(long SourceId, long TargetId, bool Revivable, int GoldReviveCount, int GoldBarReviveCount);

/// <summary>A shot as the server has decided it, with the rows of the point that it struck.</summary>
public sealed record FiredShot(
    long SourceId, long TargetId, int SkillId, DateTime FireTime, int ExtraPullTime, HitPoint HitPoint, int ColliderId, HitType HitType,
    c_BattlePlayerStatus PlayerStatus, c_BattleFiredSkill FiredSkill, c_BattlePlayerSkill? PlayerSkill)
{
    public c_BattlePlayerParts? Parts { get; init; }
    public c_BattleFiredParts? FiredParts { get; init; }

    /// <summary>The weak point that breaking the part has opened.</summary>
    public c_BattlePlayerParts? OpenedWeakPoint { get; init; }

    public c_BattlePlayerPvpWeakPoint? PvpWeakPoint { get; init; }

    /// <summary>Shot in the moment after a blow to the head, at what was aimed at before it.</summary>
    public bool NoGroggyShot { get; init; }
}

/// <summary>A monster's shot at one rider or at all; one status and one result for each.</summary>
public sealed record MonsterShot(
    long SourceId, List<long> TargetIds, int SkillId, DateTime FireTime, HitPoint HitPoint, HitType HitType,
    List<c_BattlePlayerStatus> PlayerStatuses, List<c_BattleFiredSkill> FiredSkills);

public sealed record BuffStep(
    long SourceId, long TargetId, int BuffId, SkillStatus SkillStatus, c_BattlePlayerStatus PlayerStatus, c_BattleFiredBuff FiredBuff);

public sealed record ItemUse(
    long SourceId, long TargetId, int SlotId, DateTime UseTime, c_BattlePlayerStatus PlayerStatus, c_BattleFiredSkill FiredSkill,
    c_BattlePlayerSkill PlayerItem);
