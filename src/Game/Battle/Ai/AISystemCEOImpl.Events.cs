/*
 * Turns each battle event into calls on the one script that plays this opponent. A handler takes
 * AIBehaviourInst and returns at once when there is none, as before a script is given or after the
 * battle has ended. Deaths, revivals and the fall of the whole party also go to the aggro list,
 * before the script's callbacks, so that these find the target already changed. Shots share one
 * path through TellShot, and some of them lead on to a second event, such as a broken part or a
 * cancelled skill.
 */
namespace Game.Battle;

/// <summary>
/// Passes the battle's events on: first to the script's bookkeeping, then to its callbacks. What a script orders happens within its order,
/// so all of this may run inside one of its own steps.
/// </summary>
public sealed partial class AISystemCEOImpl
{
    private void OnPlayerDie(PlayerDeath death)
    {
        // The local keeps the same script for the whole handler, even if one of the calls below
        // ends the battle and sets AIBehaviourInst to null.
        if (AIBehaviourInst is not { } script) return;
        var dead = death.TargetId;
        script.InternalCallbackPlayerKilled(death);
        // If the dead rider was the target, the first still applicable one in the list follows, or
        // 0 if none is left. An id that is not in the list, such as a monster's, changes nothing.
        AggroSystemCtrl.OnPlayerDead(dead);
        if (script.CIsMonster(dead)) script.CallbackMonsterDie(dead);
        else if (script.CIsRaidBot(dead)) script.CallbackRaidBotDie(dead);
        else if (script.CIsPvpBot(dead)) script.CallbackPvpBotDie(dead);
        else script.CallbackCharacterDie(dead);
    }

    private void OnPlayerRevival(BattleRevivalResult result)
    {
        if (AIBehaviourInst is not { } script) return;
        // The revived rider can be chosen again, but becomes the target at once only if there is
        // none, that is, if TargetAggroUserId is 0.
        AggroSystemCtrl.OnPlayerRevival(result);
        script.InternalCallbackPlayerRevival(result);
        script.CallbackPlayerRevival(result.SourceId);
    }

    private void OnPlayerAllDead()
    {
        if (AIBehaviourInst is not { } script) return;
        // Sets the target to 0, which lets the next rider who is revived take its place.
        AggroSystemCtrl.OnPlayerAllDead();
        script.CallbackPlayerAllDead();
    }

    /// <summary>An arrow of the player has landed.</summary>
    private void OnHitTarget(c_BattleFiredSkill fired, c_BattleFiredParts? parts)
    {
        if (AIBehaviourInst is not { } script) return;
        script.InternalCallbackHitTarget(fired, parts);
        // One hit type leads to one callback. DestroyParts and Weak read the parts, so those two
        // must come with them; other hits may pass null.
        if (fired.hitType == HitType.DestroyParts) script.CallbackPartsHit(fired.sourceId, fired.hitPoint, parts!.curPartsStatus);
        else if (fired.hitType == HitType.SkillCancel) script.CallbackSkillCancelHit(fired.sourceId, fired.skillInstanceId);
        else if (fired.hitType == HitType.Weak) script.CallbackWeakPointHit(fired.sourceId, parts!.partsIndex);
        else script.CallbackNormalHit(fired.sourceId, fired.skillInstanceId, fired.hitPoint);
        // Stands outside the chain above, so a single hit can bring two callbacks, for instance a
        // normal hit and then the broken shield.
        if (fired.isShieldBreak) script.CallbackPvpShieldBreak(fired.targetId);
    }

    private void OnFireSkillNonParts(FiredShot shot) => TellShot(shot, static (script, shot) => script.InternalCallbackFireSkill(shot));

    /// <summary>
    /// Books are kept as for a plain shot; the weak point in PvP has a bookkeeping call of its own.
    /// </summary>
    private void OnFireSkillPveWeakPoint(FiredShot shot) => OnFireSkillNonParts(shot);

    private void OnFireSkillPveBreakableParts(FiredShot shot)
    {
        OnFireSkillNonParts(shot);
        // Comes after the arrow's own callback and reads AIBehaviourInst afresh, so nothing more
        // is told if that callback has ended the battle. A shot without parts does not match the
        // pattern.
        if (shot.FiredParts is { isPartsBroken: true } parts) OnPartsDestroy(shot.SourceId, parts.hitPoint, parts.curPartsStatus);
    }

    private void OnFireSkillPveSkillCancel(FiredShot shot)
    {
        TellShot(shot, static (script, shot) => script.InternalCallbackFireSkillPveSkillCancel(shot));
        if (shot.FiredParts is { isSkillCancel: true }) OnSkillCancel(shot.SourceId, shot.SkillId);
    }

    private void OnFireSkillPvpWeakPoint(FiredShot shot) =>
        TellShot(shot, static (script, shot) => script.InternalCallbackFireSkillPvpWeakPoint(shot));

    private void OnFireSkillM2HTargetOne(MonsterShot shot)
    {
        if (AIBehaviourInst is not { } script) return;
        script.InternalCallbackFireSkillM2H(shot);
        // Takes the first entry of both lists, so a shot at one target must carry at least one id
        // and one status.
        script.CallbackFireM2HTargetOne(shot.SourceId, shot.TargetIds[0], shot.SkillId, shot.HitPoint, shot.HitType,
            shot.PlayerStatuses[0]);
    }

    private void OnFireSkillM2HTargetAll(MonsterShot shot)
    {
        if (AIBehaviourInst is not { } script) return;
        script.InternalCallbackFireSkillM2H(shot);
        script.CallbackFireM2HTargetAll(shot.SourceId, shot.TargetIds, shot.SkillId, shot.HitPoint, shot.HitType, shot.PlayerStatuses);
    }

    private void OnFireBuff(BuffStep step)
    {
        if (AIBehaviourInst is not { } script) return;
        script.InternalCallbackFireBuff(step);
        // End and Remove count alike for the script. A status other than these and Start reaches
        // only the bookkeeping.
        if (step.SkillStatus is SkillStatus.End or SkillStatus.Remove) script.CallbackBuffEnd(step.SourceId, step.TargetId, step.BuffId);
        else if (step.SkillStatus == SkillStatus.Start) script.CallbackBuffStart(step.SourceId, step.TargetId, step.BuffId);
        // Does not depend on the status: a buff that breaks the shield is told at whichever step
        // carries the flag.
        if (step.FiredBuff.isShieldBreak) script.CallbackPvpShieldBreak(step.TargetId);
    }

    /// <summary>
    /// Reached in two ways: by EvtPartsDestroy and by a shot that broke a part.
    /// </summary>
    private void OnPartsDestroy(long sourceId, HitPoint parts, BreakablePartsStatus status) =>
        AIBehaviourInst?.CallbackPartsDestroy(sourceId, parts, status);

    private void OnSkillCancel(long sourceId, long skillIndex) => AIBehaviourInst?.CallbackSkillCancel(sourceId, skillIndex);

    private void OnSkillCancelPointCreate() => AIBehaviourInst?.CallbackSkillCancelCreate();

    private void OnSkillCancelPointVanish() => AIBehaviourInst?.CallbackSkillCancelVanish();

    private void OnWeakPointCreate()
    {
        if (AIBehaviourInst is not { } script) return;
        script.InternalCallbackWeakPointCreate();
        script.CallbackWeakPointCreate();
    }

    /// <summary>
    /// The caller chooses only the bookkeeping; the arrow's callback follows for every kind of shot
    /// that comes this way, plain arrows included, so a script must look at the skill id itself.
    /// </summary>
    private void TellShot(FiredShot shot, Action<AIBaseBehaviour, FiredShot> keepBooks)
    {
        if (AIBehaviourInst is not { } script) return;
        keepBooks(script, shot);
        script.CallbackSkillArrow(shot.SourceId, shot.SkillId, shot.FiredSkill.skillInstanceId);
    }
}
