namespace Game.Battle;

/// <summary>
/// An opposing rider gains on the player and falls back: he speeds up, keeps his pace, slows down and rests, again and again.
/// His draws come from the shared source, so that a replay rides the same way.
/// </summary>
public sealed class EnemyMove_PvP : EnemyMove
{
    private readonly EnemyMoveDirector moveDirector = new();
    private readonly ExclusiveRoutine stun = new();

    private TheCharacter? enemyCharacter;
    private bool isSpurMode;

    /// <summary>What a spur does to his speed, and so to his times.</summary>
    private float speedX = 1;
    private float calcMoveSpeed, calcMoveDuration, calcFreezeDuration;
    private double moveStartTime;

    public enum MoveState { Acc, Move, DeAcc, Freeze }

    public MoveState NowState { get; private set; }

    public void UpdateSpurMode(bool enable, float multiplier)
    {
        if (enable == isSpurMode) return;
        (isSpurMode, speedX) = (enable, enable && multiplier > 0 ? multiplier : 1);
        UpdateMoveFactor();
    }

    /// <summary>After a change of his figures. A move that is under way covers the same angle at the new speed.</summary>
    public void UpdateMoveFactor()
    {
        var speed = MoveSpeed * speedX;
        if (NowState != MoveState.Move) (calcMoveDuration, calcFreezeDuration) = (MoveDuration / speedX, FreezeDuration / speedX);
        else if (speed > 0 && calcMoveSpeed > 0)
            (calcMoveDuration, moveStartTime) = ((calcMoveDuration - Clock.Since(moveStartTime)) * calcMoveSpeed / speed, Clock.Now);
        calcMoveSpeed = speed;
    }

    /// <summary>He stays where he is, and then begins with a rest.</summary>
    public void BeginStun(float stunTime, Action? done)
    {
        if (stun.Running) EffectUtil.HideStunEffect();
        stun.Start(this, BeginStunImpl(stunTime, done));
    }

    public void StopStun()
    {
        if (!stun.Running) return;
        stun.Stop();
        DoMoveCoroutine(true);
    }

    protected override IEnumerator StartLogic()
    {
        NowState = MoveState.Freeze;
        UpdateMoveFactor();
        moveDirector.Init(TrendencyNumber, MinAngle, MaxAngle);
        for (var isFirst = true; ; isFirst = false)
        {
            NowState = MoveState.Freeze;
            for (var rested = Clock.StepTime; rested < calcFreezeDuration && !isSpurMode; rested += Clock.StepTime)
                yield return Wait.FixedStep;
            if (!isFirst) moveDirector.DecOneMoveCountAfterMove();

            var velocity = moveDirector.GetDirectionBy(RelativeAngle, calcMoveSpeed);
            var side = moveDirector.CurrentDirection == EnemyMoveDirector.eCurDirection.Right ? 1 : -1;
            var distance = GetRandomDistance(BRRandom.Random.Range);
            OnStartEnemyMove();
            if (!ShowMoveStartEffect(side > 0)) yield break;

            NowState = MoveState.Acc;
            yield return ChangePace(velocity, distance, static time => time);
            (NowState, moveStartTime) = (MoveState.Move, Clock.Now);
            // One step at least: figures without any time must not hold the frame for ever.
            do yield return Wait.FixedStep;
            while (Step(velocity = side * calcMoveSpeed, distance) && Clock.Since(moveStartTime) < calcMoveDuration);
            NowState = MoveState.DeAcc;
            UpdateMoveFactor();
            yield return ChangePace(velocity, distance, static time => 1 - time);
        }
    }

    /// <param name="along">Where on the curve he is at each moment, both from 0 to 1.</param>
    private IEnumerator ChangePace(float velocity, float distance, Func<float, float> along)
    {
        for (var start = Clock.Now; Clock.Since(start) < AccelerationDuration;)
        {
            yield return Wait.FixedStep;
            var share = Math.Clamp(AccelerationGraph.At(along(Clock.Since(start) / AccelerationDuration)), 0, 1);
            if (!Step(velocity * share, distance)) break;
        }
    }

    /// <returns>False when a limit has stopped him.</returns>
    private bool Step(float speed, float distance)
    {
        CurrentMoveSpeed = speed;
        var wanted = RelativeAngle + speed * Clock.StepTime;
        RelativeAngle = Math.Clamp(wanted, MinAngle, MaxAngle);
        ApplyRelativeAngle(false);
        AwayDistance = Maths.Lerp(AwayDistance, distance, Clock.StepTime * AwayMoveSpeed);
        return RelativeAngle == wanted;
    }

    private IEnumerator BeginStunImpl(float stunTime, Action? done)
    {
        DoMoveCoroutine(false);
        yield return Wait.Seconds(stunTime);
        DoMoveCoroutine(true);
        done?.Invoke();
    }

    /// <returns>False when nobody rides here.</returns>
    private bool ShowMoveStartEffect(bool moveForward)
    {
        if (!enemyCharacter) enemyCharacter = this.Below<TheCharacter>();
        if (!enemyCharacter) return false;
        var dust = WorkaroundUtil.GetVehicleAccelerationEffectName(moveForward);
        // A lesson hides him with his mount.
        var isHidden = enemyCharacter.GetVehicleInstance() is var mount && mount && !mount.Owner.IsActive;
        if (!isHidden && !GamePauseControl.IsPaused) EffectPlayer.I.StartEffect(dust, enemyCharacter.Transform, "", Vec3.Zero, 0);
        return true;
    }
}
