/*
 * Adds heading, stun, anger and speed changes to the state machine that LargeMonsterActor runs. In
 * ATTACK_READY, Mover watches the player and its callback triggers the Turn animation, whose end
 * asks for the watch again. A cast or a shot leaves that loop and has Mover turn to the player
 * directly. Stun and anger are flags beside the state machine, so neither changes State.
 */
namespace Game.Battle;

/// <summary>A giant: it stands its ground and turns after the riders who circle it. Its script can stun, anger and hasten it.</summary>
public sealed class TheMonsterD : LargeMonsterActor
{
    private readonly PlayerBoneFlinching? boneFlinching;
    private bool isOnStunAnimation, isOnAngryAnimation;

    public TheMonsterD(TheMonster creature, c_BattlePlayer battlePlayer)
        : base(creature, battlePlayer, PlayerType.MONSTER_D, new DTypeSpineTransformCache(creature.CachedTransform))
    {
        // The base constructor has already started the state machine, but a state change waits for
        // the next frame, so ATTACK_READY_OnEntry finds Mover set.
        Mover = creature.Below<BossMove>().OrNull() ?? throw new Orin2ClientException($"The giant {creature.Owner.Name} has no BossMove");
        boneFlinching = creature.Below<PlayerBoneFlinching>();
        creature.SetStateEndCallback(AnimationConstants.stringHash_Turn, TURN_OnEndAnimation);
    }

    public BossMove Mover { get; }

    protected override bool IsResting => base.IsResting && !isOnStunAnimation;
    /// <summary>
    /// Without a wind-up, as after a cancel, OnFire makes the shot due at once, and the next Update
    /// with a later clock releases it without an animation.
    /// </summary>
    protected override bool CanShoot => State == EnemyState.SKILL;

    public override void OnCast(long sourceId, List<long> listTargetId, int skillId, float castingTime, string AnimGroupName,
        Action? onTimeOut)
    {
        base.OnCast(sourceId, listTargetId, skillId, castingTime, AnimGroupName, onTimeOut);
        // The base method's early return for other skills ends only that method, so the test is
        // repeated here.
        if (WorkaroundUtil.IsAttackingSkill(skillId)) BattleUIManager.BaseScene.OnSetAggroUser(listTargetId);
    }

    public override void OnHitSync(c_BattleFiredSkill firedSkill, ArrowTargetInfo targetinfo, Vec3 hitpos, int arrowId, ColorVal4? hitcolor,
        bool isBlock, Vec3 hitdir)
    {
        base.OnHitSync(firedSkill, targetinfo, hitpos, arrowId, hitcolor, isBlock, hitdir);
        // From DIE, neither a late shot nor the end of a shooting animation leads back to
        // ATTACK_READY.
        if (firedSkill.isDead) SetState(EnemyState.DIE);
    }

    public override void DoSkillCancel(long skillInstanceId, ArrowTargetInfo targetInfo)
    {
        base.DoSkillCancel(skillInstanceId, targetInfo);
        SetState(EnemyState.ATTACK_READY);
    }

    /// <exception cref="Orin2ClientException">It is stunned already.</exception>
    public override void DoStun(int stunLoopTime)
    {
        if (isOnStunAnimation)
            throw new Orin2ClientException(
                Orin2ClientErrorCode.AIStunDuplicateCall,
                "Requested Stun Animation, but it is on playing. Check AI Script if calling is too often.");
        isOnStunAnimation = true;
        monster.ResetTrigger(AnimationConstants.stringHash_StunEnd);
        monster.TriggerStun(true);
        // Only this callback clears the flag; until it runs, IsResting stays false and another
        // call throws.
        Mover.DoStunCoroutine(stunLoopTime, () =>
        {
            monster.TriggerStun(false);
            isOnStunAnimation = false;
        });
    }

    public override void DoAngry()
    {
        if (isOnAngryAnimation) return;
        isOnAngryAnimation = true;
        monster.TriggerAngry(() => isOnAngryAnimation = false);
    }

    /// <exception cref="Orin2ClientException">The rate is not above 0; nothing has changed then.</exception>
    public override void DoChangeMonsterSpeed(int percentRate)
    {
        // A rate of 150 becomes 1.5.
        var ratio = percentRate * 0.01f;
        monster.SetAnimationEffectStartDelayByRatio(ratio);
        monster.SetProjectileStartDelayByRatio(ratio);
        monster.SetDamagePointByRatio(ratio);
        monster.SetSoundDelayByRatio(ratio);
        monster.SetVibrationDelayByRatio(ratio);
        // Last, since it is the only one that takes any ratio.
        monster.SetAllAnimationSpeedByRatio(ratio);
    }

    public override void OnBattleStart() => monster.SetShadowPlanarHeight();

    public override void OnBattleStartCutSceneStart()
    {
        Mover.ResetAngle();
        monster.ClearWeakPoint();
        monster.ClearSkillCancelPoint();
    }

    public override void OnBattleStartCutSceneEnd()
    {
        monster.StartLoopSound();
        // Its own height replaces the player's, so it turns about the vertical axis and does not
        // tilt.
        Transform.LookAt(BattleField.I.Agent.Transform.Position with { Y = Transform.Position.Y });
    }

    /// <summary>Its root takes over the heading, so that a cut scene can place it by that alone.</summary>
    public override void OnBattleEndCutSceneStart()
    {
        base.OnBattleEndCutSceneStart();
        // Halted first, so that the heading copied next is the final one.
        Mover.Halt();
        Transform.Rotation = Mover.Transform.Rotation;
        monster.ResetBossRotation();
    }

    /// <summary>With a whole party shooting, only the player's own arrows move it and his view.</summary>
    protected override void React(c_BattleFiredSkill firedSkill, ArrowTargetInfo target)
    {
        if (!ShowPointHit(firedSkill, target)) monster.TriggerColliderIndex(firedSkill.colliderId, target.HitPointResult);
        if (!Cache.Room.IsMe(firedSkill.sourceId)) return;
        ShakeView();
        boneFlinching.OrNull()?.DoBoneFlinchingFromRootBone(firedSkill.hitType);
    }

    protected override void ATTACK_READY_OnEntry()
    {
        monster.ResetTrigger(AnimationConstants.stringHash_Turn);
        CheckIdleLookAt();
    }

    protected override void ATTACK_READY_OnExit() => Mover.DoIdleLookAt(false, null);

    protected override void SKILL_OnEntry()
    {
        // Leaving ATTACK_READY stops new requests, but a Turn trigger set before may still wait
        // and would disturb the wind-up.
        monster.ResetTrigger(AnimationConstants.stringHash_Turn);
        FacePlayer();
        base.SKILL_OnEntry();
    }

    protected override void SHOOT_OnEntry()
    {
        FacePlayer();
        monster.TriggerFire(false);
    }

    private void TURN_OnEndAnimation()
    {
        // In other states the watch has been switched off on exit, and a turn that ends late must
        // not switch it on again.
        if (State == EnemyState.ATTACK_READY) CheckIdleLookAt();
        CheckNeedQuickTurn();
    }

    private void CheckIdleLookAt() => Mover.DoIdleLookAt(true, _ => monster.TriggerTurn());

    private void FacePlayer()
    {
        CheckNeedQuickTurn();
        Mover.DoLookAtAgentCoroutine(true, null);
    }

    /// <summary>
    /// Written both ways, so the flag drops once the angle is back within the limit; an angle equal
    /// to it needs no quick turn.
    /// </summary>
    private void CheckNeedQuickTurn() =>
        monster.SetAnimationBool(AnimationConstants.stringHash_NeedQuickTurn, Mover.AngleFromAgent > Mover.QuickTurnStartAngle);
}
