/*
 * Passes animation requests on to the rider's and the mount's animation systems, either of which
 * may be missing. Named triggers mostly run through SetAnimationTrigger, which tells both but lets
 * one callback run; ForEach spreads plain settings to whichever systems exist, and Leader picks a
 * single system for skills and state callbacks. The weapon calls bypass all this and go to bowAni,
 * so a model with a weapon animation must have been bound first. Body parts such as legs, spine
 * and saddle are reached through components beside the animation systems and are skipped when
 * absent.
 */
namespace Game.Battle;

/// <summary>
/// Movements. A creature may have a rider, a mount, or both: what both do together ends when the rider's part ends, and what only one can
/// do goes to the rider first.
/// </summary>
public abstract partial class TheCreature
{
    /// <summary>
    /// The rider if he has a system, else the mount; a large monster is bound as a mount, so
    /// without a rider it leads itself. With neither this is null, and TriggerSkill then calls
    /// neither onFire nor onAim.
    /// </summary>
    private AnimationSystem? Leader => RiderAnim ? RiderAnim : VehicleAnim;

    /// <param name="onEnd">Also called when there is nothing to move.</param>
    /// <param name="stateId">The state whose end counts; 0 for the one that is called like the trigger.</param>
    /// <param name="restart">The mount begins anew, as when it was just shown.</param>
    public void SetAnimationTrigger(int triggerId, Action? onEnd = null, int stateId = 0, bool restart = false)
    {
        // Only the rider gets onEnd and stateId. Handing them to the mount as well could run the
        // callback twice for one request.
        if (RiderAnim && VehicleAnim)
        {
            // The two assignments run from left to right, so the mount is switched off and on
            // again before its trigger is set. A creature with a single system ignores restart.
            if (restart) (VehicleAnim.Owner.IsActive, VehicleAnim.Owner.IsActive) = (false, true);
            RiderAnim.SetTrigger(triggerId, onEnd, stateId);
            VehicleAnim.SetTrigger(triggerId);
        }
        else if (Leader is var only && only) only.SetTrigger(triggerId, onEnd, stateId);
        else onEnd?.Invoke();
    }

    /// <summary>
    /// Stricter than SetAnimationTrigger: without a rider's system this throws, and onEnd is not
    /// called.
    /// </summary>
    public void SetRiderAnimationTrigger(int triggerId, Action? onEnd = null, int stateId = 0) =>
        (RiderAnim.OrNull() ?? throw new Orin2ClientException("RiderAnim is NULL")).SetTrigger(triggerId, onEnd, stateId);

    /// <summary>
    /// Throws without a mount's system, even when a rider could have played the trigger.
    /// </summary>
    public void SetVehicleAnimationTrigger(int triggerId, Action? onEnd = null, int stateId = 0) =>
        (VehicleAnim.OrNull() ?? throw new Orin2ClientException("VehicleAnim is NULL")).SetTrigger(triggerId, onEnd, stateId);

    public void TriggerBattleIdle()
    {
        // Reaches only a rider with PlayerAnimationBattle; other creatures just get the trigger.
        EnableBottomLayer(true);
        SetAnimationTrigger(AnimationConstants.stringHash_BattleIdle);
    }

    public void TriggerBattleIdle1() => SetAnimationTrigger(AnimationConstants.stringHash_BattleIdle1);
    public void TriggerBattleIdle2() => SetAnimationTrigger(AnimationConstants.stringHash_BattleIdle2);
    public void TriggerTurn() => SetAnimationTrigger(AnimationConstants.stringHash_Turn);
    public void TriggerStartRun() => SetAnimationTrigger(AnimationConstants.stringHash_StartRun);
    public void TriggerStopRun() => SetAnimationTrigger(AnimationConstants.stringHash_StopRun);
    public void TriggerHit() => SetAnimationTrigger(AnimationConstants.stringHash_Hit);
    public void TriggerHitWeak() => SetAnimationTrigger(AnimationConstants.stringHash_HitWeak);
    public void TriggerBossStart() => SetAnimationTrigger(AnimationConstants.stringHash_BossStart);
    /// <summary>
    /// Sets the GroggySkill trigger, unlike TriggerSkillCancel, which uses the SkillCancel pair.
    /// </summary>
    public void TriggerBossSkillCancel(Action? onEnd = null) => SetAnimationTrigger(AnimationConstants.stringHash_GroggySkill, onEnd);
    public void TriggerAngry(Action? onEnd = null) => SetAnimationTrigger(AnimationConstants.stringHash_Angry, onEnd);
    public void TriggerBattleVictory2() => SetAnimationTrigger(AnimationConstants.stringHash_BattleVictory2);
    public void TriggerPlayBattle() => SetAnimationTrigger(AnimationConstants.stringHash_PlayBattle, restart: true);
    public void TriggerStopBattle() => SetAnimationTrigger(AnimationConstants.stringHash_StopBattle);
    /// <summary>
    /// The name is hashed here, so callers pass the trigger's plain name. With no animation system
    /// onEnd runs at once.
    /// </summary>
    public void TriggerRequestAnimation(string name, Action? onEnd) => SetAnimationTrigger(Names.Hash(name), onEnd);

    public void TriggerStun(bool start) =>
        SetAnimationTrigger(start ? AnimationConstants.stringHash_StunStart : AnimationConstants.stringHash_StunEnd);

    public void TriggerSkillCancel()
    {
        SetAnimationTrigger(AnimationConstants.stringHash_SkillCancel);
        SetAnimationTrigger(AnimationConstants.stringHash_SkillCancelBase);
        // Takes back a Cast that is still waiting, on rider and mount alike, so that it cannot
        // start after the cancel.
        ResetTrigger(AnimationConstants.stringHash_Cast);
    }

    /// <summary>
    /// The three paces concern the mount alone: a rider on foot does not react, while a large
    /// monster does, since it holds the mount's place.
    /// </summary>
    public void TriggerRunSprint() => VehicleAnim.OrNull()?.SetTrigger(AnimationConstants.stringHash_Sprint);
    public void TriggerRun() => VehicleAnim.OrNull()?.SetTrigger(AnimationConstants.stringHash_Run);
    public void TriggerRunSlow() => VehicleAnim.OrNull()?.SetTrigger(AnimationConstants.stringHash_RunSlow);

    /// <param name="onFire">When the shot leaves, with what flies.</param>
    /// <param name="onAim">When the creature takes aim.</param>
    public void TriggerSkill(string skillName, Action<ProjectileEffectData?>? onFire, Action? onAim) =>
        Leader.OrNull()?.TriggerSkill(Names.Hash(skillName), onFire, onAim);

    public void ResetTrigger(int id) => ForEach(system => system.ResetTrigger(id));
    public void SetAnimationBool(int id, bool value) => ForEach(system => system.SetBool(id, value));
    public void CrossFade(string stateName) => ForEach(system => system.CrossFade(stateName));
    public void PauseAllAnimation() => ForEach(system => system.Pause());
    public void ResumeAllAnimation() => ForEach(system => system.Resume());

    // A slowed or hastened creature is told all six with one ratio.
    public void SetAllAnimationSpeedByRatio(float ratio) => ForEach(system => system.SetAllAnimationSpeedByRatio(ratio));
    /// <summary>
    /// The ratio is handed on unchanged and unchecked to rider and mount, as in the other ratio
    /// methods, so its range is the caller's concern.
    /// </summary>
    public void SetAnimationEffectStartDelayByRatio(float ratio) => ForEach(system => system.SetAnimationEffectStartDelayByRatio(ratio));
    public void SetProjectileStartDelayByRatio(float ratio) => ForEach(system => system.SetProjectileStartDelayByRatio(ratio));
    public void SetDamagePointByRatio(float ratio) => ForEach(system => system.SetDamagePointByRatio(ratio));
    public void SetSoundDelayByRatio(float ratio) => ForEach(system => system.SetSoundDelayByRatio(ratio));
    public void SetVibrationDelayByRatio(float ratio) => ForEach(system => system.SetVibraionDelayByRatio(ratio));

    public void UseRandomIdlePlay() => ForEach(system => system.UseRandomIdlePlay());

    public void SetStateEndCallback(int stateHash, Action? callback)
    {
        // A null callback is dropped before any lookup: it does not clear one set earlier and logs
        // nothing.
        if (callback is not null) OwnerOf(stateHash).OrNull()?.SetStateEndCallback(stateHash, callback);
    }

    public void SetStateEnterCallback(int stateHash, Action? callback)
    {
        // Same rule as for the end callback: with both rider and mount, only the rider's system is
        // listened to.
        if (callback is not null) OwnerOf(stateHash).OrNull()?.SetStateEnterCallback(stateHash, callback);
    }

    public void SetReloadAnimationSpeed(int clipHash, float reloadTime) =>
        RiderAnim.OrNull()?.SetReloadAnimationSpeed(clipHash, reloadTime);

    /// <summary>
    /// This and the weapon calls below need bowAni, which SetRider takes from the rider and
    /// TheMonster from a large monster. Without it they throw a NullReferenceException instead of
    /// doing nothing.
    /// </summary>
    public void TriggerFire(bool needReload) => bowAni!.TriggerFire(needReload);
    public void TriggerReload() => bowAni!.TriggerReload();
    public void TriggerCast() => bowAni!.TriggerCast();
    public void TriggerFireStart() => bowAni!.TriggerFireStart();
    public void TriggerFireFinish() => bowAni!.TriggerFireFinish();
    public void SetLayerWeight(int layer, float weight) => bowAni!.SetLayerWeight(layer, weight);
    public float GetLayerWeight(int layer) => bowAni!.GetLayerWeight(layer);

    /// <summary>The legs' own layer: riding goes on below whatever the upper body does.</summary>
    public void EnableBottomLayer(bool isOn) => RiderAnim.OrNull()?.Get<PlayerAnimationBattle>().OrNull()?.EnableBottom(isOn);

    /// <summary>The upper body turns to whom he faces, and the saddle swings.</summary>
    public void EnableTargetSpineAngle(bool isOn)
    {
        if (RiderAnim.OrNull()?.Get<PlayerTargetSpine>() is var spine && spine) spine.EnableAngle = isOn;
    }

    /// <summary>
    /// A null target is passed on too, not filtered out here.
    /// </summary>
    public void SetFacingTarget(Transform? target) => RiderAnim.OrNull()?.Get<PlayerTargetSpine>().OrNull()?.SetFacingTarget(target);

    /// <summary>
    /// The saddle has its own switch on the mount; EnableTargetSpineAngle does not touch it.
    /// </summary>
    public void EnableSaddleAnimation(bool isOn)
    {
        if (VehicleAnim.OrNull()?.Get<PlayerSaddle>() is var saddle && saddle) saddle.Enable = isOn;
    }

    /// <summary>
    /// Two independent checks, so the action runs zero, one or two times, the rider first.
    /// </summary>
    private void ForEach(Action<AnimationSystem> tell)
    {
        if (RiderAnim) tell(RiderAnim);
        if (VehicleAnim) tell(VehicleAnim);
    }

    /// <summary>
    /// The hash does not take part in the choice and serves only the log message: the leader is
    /// returned even if the state belongs to the mount. Without any system an error is logged and
    /// the callback is dropped.
    /// </summary>
    private AnimationSystem? OwnerOf(int stateHash)
    {
        if (Leader is var owner && owner) return owner;
        EngineLog.Write(LogKind.Error, $"Can't Find Callback Owner : {stateHash}");
        return null;
    }
}
