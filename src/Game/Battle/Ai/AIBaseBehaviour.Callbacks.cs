namespace Game.Battle;

/// <summary>What a script may answer to. It hears of everybody: whoever cares only for himself compares the ids.</summary>
public abstract partial class AIBaseBehaviour
{
    /// <summary>The rules have not begun the fight yet.</summary>
    public virtual void OnBattleStart() { }

    /// <summary>Too late to order anything.</summary>
    public virtual void OnBattleEnd() { }

    /// <summary>See <see cref="CSetRunLoopByTime"/>.</summary>
    protected virtual void RunLoop() { }

    /// <summary>A timer has run out; it may be set again from here.</summary>
    protected virtual void CallbackTimer(int idx) { }

    // A shot was decided; it still flies.
    public virtual void CallbackSkillArrow(long sourceId, int skillId, long skillInstId) { }
    public virtual void CallbackPartsDestroy(long sourceId, HitPoint parts, BreakablePartsStatus status) { }
    public virtual void CallbackSkillCancel(long sourceId, long skillIndex) { }
    public virtual void CallbackFireM2HTargetOne(long sourceId, long targetId, int skillId, HitPoint hitPoint, HitType hitType,
        c_BattlePlayerStatus playerStatus)
    { }
    public virtual void CallbackFireM2HTargetAll(long sourceId, List<long> listTargetId, int skillId, HitPoint hitPoint, HitType hitType,
        List<c_BattlePlayerStatus> listPlayerStatus)
    { }

    // An arrow of the player has landed; a miss counts as a normal hit, at no point.
    public virtual void CallbackNormalHit(long sourceId, long skillIndex, HitPoint hitpoint) { }
    public virtual void CallbackPartsHit(long sourceId, HitPoint parts, BreakablePartsStatus status) { }
    public virtual void CallbackWeakPointHit(long sourceId, int weakIndex) { }
    public virtual void CallbackSkillCancelHit(long sourceId, long skillIndex) { }

    public virtual void CallbackPvpShieldBreak(long playerId) { }
    public virtual void CallbackBuffStart(long sourceId, long targetId, int buffId) { }
    public virtual void CallbackBuffEnd(long sourceId, long targetId, int buffId) { }

    // Marks on a great monster.
    public virtual void CallbackSkillCancelCreate() { }
    public virtual void CallbackSkillCancelVanish() { }
    public virtual void CallbackWeakPointCreate() { }

    // One of these four for each death.
    public virtual void CallbackCharacterDie(long playerId) { }
    public virtual void CallbackMonsterDie(long playerId) { }
    public virtual void CallbackRaidBotDie(long playerId) { }
    public virtual void CallbackPvpBotDie(long playerId) { }

    public virtual void CallbackPlayerRevival(long playerId) { }
    public virtual void CallbackPlayerAllDead() { }
}
