/*
 * Turns a hit into a movement and a sound. The public TriggerHit overloads look up a zone by
 * collider or hit point, and the private one picks rider or mount by the hit point, then plays the
 * zone's hitState and the hit sound. State sounds go separately through playerAudio, and loop
 * sounds prefer the mount's own audio.
 */
namespace Game.Battle;

/// <summary>How the body takes a hit, and what the battle hears of it.</summary>
public abstract partial class TheCreature
{
    /// <summary>Plays the blow that a shot's zone asks for, by the zone's number.</summary>
    public abstract void TriggerColliderIndex(int colliderIndex, HitPoint hitpoint);

    /// <summary>
    /// A collider that was never registered gives no zone, so neither movement nor sound follows.
    /// The overload by hit point takes the first zone added with that type.
    /// </summary>
    public void TriggerHit(Collider collider, HitPoint hitpoint) => TriggerHit(ContainCollider(collider), hitpoint);

    /// <summary>For what strikes without touching a certain spot.</summary>
    public void TriggerHit(HitPoint hitpoint) => TriggerHit(ContainCollider(hitpoint), hitpoint);

    /// <summary>
    /// playerAudio comes from the first bound model that has one.
    /// </summary>
    public void TriggerBattleStateSound(StateSoundPlayer.STATE state) => playerAudio.OrNull()?.TriggerBattleState(state, 0);
    public void TriggerHitStateSound(c_BattleFiredSkill firedSkill, bool isPvp) => TriggerHitStateSound(firedSkill.hitPoint, isPvp);

    public void TriggerHitStateSound(HitPoint point, bool isPvp)
    {
        // Order matters: Head with isPvp false skips its own arm, reaches the IsDestroyParts check
        // and, failing that, stays silent.
        var sound = point switch
        {
            HitPoint.Head when isPvp => StateSoundPlayer.STATE.State_Col_Hit_1,
            HitPoint.Body when isPvp => StateSoundPlayer.STATE.State_Col_Hit_2,
            HitPoint.SkillCancelPoint => StateSoundPlayer.STATE.State_SkillCancel_Hit,
            HitPoint.WeakPoint => StateSoundPlayer.STATE.State_Weak_Hit,
            _ when point.IsDestroyParts() => StateSoundPlayer.STATE.State_Parts_Hit,
            _ => StateSoundPlayer.STATE.State_None,
        };
        if (sound != StateSoundPlayer.STATE.State_None) TriggerBattleStateSound(sound);
    }

    public void BreakParts(HitPoint parts, BreakablePartsStatus state)
    {
        if (!fragileSystem) return;
        fragileSystem.BreakParts(parts, state);
        // Other states still reach fragileSystem, but without this sound.
        if (state == BreakablePartsStatus.Broken) TriggerBattleStateSound(StateSoundPlayer.STATE.State_Monster_Parts_Destroy);
    }

    public void StartLoopSound() => Steps.OrNull()?.StartLoopSound(false);
    public void StopLoopSound() => Steps.OrNull()?.StopLoopSound();

    /// <summary>Who rides is heard by his mount.</summary>
    private PlayerAudio? Steps => VehicleInstance.OrNull()?.Get<PlayerAudio>() is var mount && mount ? mount : playerAudio;

    private void TriggerHit(MonsterColliderInfo? zone, HitPoint hitpoint)
    {
        if (zone is null) return;
        // The hit point alone decides, not where the zone lies, and there is no fallback to the
        // other model.
        var (struck, system) = hitpoint.IsVehicleHit() ? (VehicleInstance, VehicleAnim) : (RiderInstance, RiderAnim);
        if (!struck) return;
        // A missing animation system does not hold back the sound.
        system.OrNull()?.SetTrigger(zone.hitState);
        struck.Get<PlayerAudio>().OrNull()?.TriggerHit(hitpoint, BodyType.None);
    }
}
