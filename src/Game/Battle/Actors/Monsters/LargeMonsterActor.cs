using FSM;

namespace Game.Battle;

/// <summary>
/// How great beasts and giants attack: they rest, wind up, and shoot. The rules have decided a shot before its movement begins, so it must
/// arrive whatever becomes of that movement.
/// </summary>
public abstract partial class LargeMonsterActor : MonsterActor
{
    /// <summary>More than a dash and the slowest blow take together.</summary>
    private const float LongestReleaseSecs = 3;

    private readonly StateMachine mEnemyFsm = new();
    private string castedAnimGroupName = "";

    /// <summary>The shot that has not left yet, with what it does to each target, and until when it waits for the animation.</summary>
    private (c_BattleFiredSkill[] Skills, ArrowTargetInfo Target, double Due)? pending;

    protected LargeMonsterActor(TheMonster creature, c_BattlePlayer battlePlayer, PlayerType type, TransformCache spine)
        : base(creature, battlePlayer, type, spine)
    {
        creature.Owner.GetOrAdd<AdjustFloor>();
        creature.InitializeWeakPoint(battlePlayer.Monster!);
        int[] shots =
        [
            AnimationConstants.stringHash_Shoot1, AnimationConstants.stringHash_Shoot2,
            AnimationConstants.stringHash_Shoot3, AnimationConstants.stringHash_Shoot4,
        ];
        foreach (var shot in shots) creature.SetStateEndCallback(shot, SHOOT_OnEndAnimation);

        mEnemyFsm.AddState(EnemyState.BIRTH, _ => SetState(EnemyState.ATTACK_READY), null, null);
        mEnemyFsm.AddState(EnemyState.ATTACK_READY, _ => ATTACK_READY_OnEntry(), null, _ => ATTACK_READY_OnExit());
        mEnemyFsm.AddState(EnemyState.SKILL, _ => SKILL_OnEntry(), null, null);
        mEnemyFsm.AddState(EnemyState.SHOOT, _ => SHOOT_OnEntry(), null, null);
        mEnemyFsm.AddState(EnemyState.DIE, null, null, null);
        mEnemyFsm.StartStateMachine(EnemyState.BIRTH);
    }

    public enum EnemyState { NONE, BIRTH, ATTACK_READY, SKILL, RELOAD, AIM, AIMDASH, SHOOT, SHOOTDASH, HITTED, TURN, DIE, EXIT }

    /// <summary>The one entered last: a change comes with the next frame.</summary>
    public EnemyState State => mEnemyFsm.GetCurrentState<EnemyState>();

    /// <summary>The shot that waits is a blow at close range.</summary>
    protected bool IsCloseRange => pending?.Skills[0].Skill?.RangeType == RangeType.Close;

    /// <summary>Off while a decided shot finds no wind-up to go on from.</summary>
    protected virtual bool CanShoot => true;

    public override void Update()
    {
        if (Clock.Now > pending?.Due) SHOOT_OnEndAnimation();
        mEnemyFsm.Update();
    }

    public override void OnCast(long sourceId, List<long> listTargetId, int skillId, float castingTime, string AnimGroupName,
        Action? onTimeOut)
    {
        if (!WorkaroundUtil.IsAttackingSkill(skillId)) return;
        if (PartsUtil.FindSkillCancelInfo(sourceId, skillId, out var cancelCount, out _) && cancelCount > 0)
            BattleUIManager.BaseScene.SkillCancle_On(cancelCount, castingTime);
        if (pending is not null) SHOOT_OnEndAnimation();
        castedAnimGroupName = AnimGroupName;
        monster.TriggerBattleIdle();
        SetState(EnemyState.SKILL);
    }

    public override void OnFire(c_BattleFiredSkill firedSkill, ArrowTargetInfo targetInfo, Action<bool>? onReadyToCast) =>
        OnFire([firedSkill], targetInfo, onReadyToCast);

    public override void OnFire(List<c_BattleFiredSkill> firedSkills, ArrowTargetInfo targetInfo, Action<bool>? onReadyToCast)
    {
        if (!WorkaroundUtil.IsAttackingSkill(firedSkills[0].skillId)) return;
        BattleUIManager.BaseScene.SkillCancle_Off();
        TriggerSkill_OnFire(null);
        // A copy: the list belongs to the shot, which reads it when it lands.
        pending = ([.. firedSkills], targetInfo, CanShoot ? Clock.Now + LongestReleaseSecs : Clock.Now);
        if (CanShoot) SetState(EnemyState.SHOOT);
        else if (State != EnemyState.DIE) SetState(EnemyState.ATTACK_READY);
    }

    protected void SetState(EnemyState state) => mEnemyFsm.SetState(state);

    protected virtual void ATTACK_READY_OnEntry() { }
    protected virtual void ATTACK_READY_OnExit() { }

    /// <summary>Triggers that still wait would end this wind-up as it begins.</summary>
    protected virtual void SKILL_OnEntry()
    {
        monster.ResetTrigger(AnimationConstants.stringHash_Fire);
        monster.ResetTrigger(AnimationConstants.stringHash_BattleIdle);
        monster.TriggerSkill(castedAnimGroupName, TriggerSkill_OnFire, TriggerSkill_OnAim);
    }

    protected virtual void TriggerSkill_OnAim() { }

    protected abstract void SHOOT_OnEntry();

    /// <summary>The shot's movement is over, or was broken off, or never came.</summary>
    protected virtual void SHOOT_OnEndAnimation()
    {
        if (State == EnemyState.SHOOT) SetState(EnemyState.ATTACK_READY);
        TriggerSkill_OnFire(null);
    }

    /// <summary>A far shot without anything that flies lands once, for all its targets.</summary>
    private void TriggerSkill_OnFire(ProjectileEffectData? projectile)
    {
        if (pending is not var (skills, target, _)) return;
        var isClose = IsCloseRange;
        pending = null;
        foreach (var skill in isClose || projectile ? skills : skills[..1]) Release(skill, target, isClose ? null : projectile);
    }
}
