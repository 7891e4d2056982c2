namespace Game.Battle;

/// <summary>A great beast: it runs beside the player, and dashes up to him for its close skills.</summary>
public sealed class TheMonsterC(TheMonster creature, c_BattlePlayer battlePlayer)
    : LargeMonsterActor(creature, battlePlayer, PlayerType.MONSTER_C, new CTypeSpineTransformCache(creature.CachedTransform))
{
    /// <summary>
    /// It has to keep up with the rider while it charges: the share of the way round to him that it turns, and degrees a second.
    /// </summary>
    private const float ChargeTurn = 0.85f, TurnSpeed = 200;

    private readonly Transform? fxSmokeTr = creature.GetVehicleInstance().OrNull()?.Child("FX_Smoke");
    private bool isCharging;

    public override void Update()
    {
        base.Update();
        var ahead = Transform.Parent!.Rotation;
        var toPlayer = Quat.Look((BattleField.I.Agent.Transform.Position - Transform.Position) with { Y = 0 });
        var wanted = isCharging ? Quat.Slerp(ahead, toPlayer, ChargeTurn) : ahead;
        Transform.Rotation = Quat.RotateTowards(Transform.Rotation, wanted, TurnSpeed * Clock.FrameTime);
    }

    public void RandomIdleAnimation()
    {
        if (EngineRandom.Range(0, 2) == 1) monster.TriggerBattleIdle1();
        else monster.TriggerBattleIdle2();
    }

    public override void OnBattleStartCutSceneStart() => ShowSmoke(false);

    public override void OnBattleStartCutSceneEnd()
    {
        monster.StartLoopSound();
        ShowSmoke(true);
    }

    public override void OnBattleEndCutSceneStart()
    {
        base.OnBattleEndCutSceneStart();
        BattleField.I.StopApproachAttackSkill();
        ShowSmoke(false);
    }

    protected override void React(c_BattleFiredSkill firedSkill, ArrowTargetInfo target)
    {
        ShakeView();
        monster.TriggerColliderIndex(firedSkill.colliderId, target.HitPointResult);
        monster.TriggerHit();
        ShowPointHit(firedSkill, target);
    }

    /// <summary>The mark no longer bobs with the run.</summary>
    protected override void TriggerSkill_OnAim() => monster.DetachSkillCancelPoint();

    protected override void SHOOT_OnEntry()
    {
        if (IsCloseRange) StartApproach();
        else monster.TriggerFire(false);
    }

    protected override void SHOOT_OnEndAnimation()
    {
        EndApproach();
        base.SHOOT_OnEndAnimation();
    }

    protected override void GroggySkill_OnEndAnimation()
    {
        base.GroggySkill_OnEndAnimation();
        SetState(EnemyState.ATTACK_READY);
    }

    private void StartApproach()
    {
        isCharging = true;
        BattleField.I.UseDefaultMoveRoutine(false);
        BattleField.I.StartApproachAttackSkill(() => monster.TriggerFire(false));
    }

    /// <summary>Its usual round takes it away again.</summary>
    private void EndApproach()
    {
        if (!isCharging) return;
        isCharging = false;
        BattleField.I.StopApproachAttackSkill();
        BattleField.I.UseDefaultMoveRoutine(true);
    }

    private void ShowSmoke(bool isShown) => fxSmokeTr.OrNull()?.Owner.IsActive = isShown;
}
