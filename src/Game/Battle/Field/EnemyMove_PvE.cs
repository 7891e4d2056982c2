namespace Game.Battle;

/// <summary>A monster swings to and fro: each move has a direction, a speed and a distance of its own.</summary>
public sealed class EnemyMove_PvE : EnemyMove
{
    /// <summary>Beyond the limits a speed that leads further out is damped, the faster the more.</summary>
    public float AngleBoundaryCondition(float velocity) =>
        UseLimit && (velocity > 0 ? RelativeAngle > MaxAngle : RelativeAngle < MinAngle)
            ? velocity - MathF.Sign(velocity) * velocity * velocity * Clock.StepTime
            : velocity;

    protected override void OnCreated() => RelativeAngle = (MinAngle + MaxAngle) / 2f;

    protected override IEnumerator StartLogic()
    {
        while (true)
        {
            var (velocity, distance) = (GetVelocity(), GetRandomDistance(EngineRandom.Range));
            OnStartEnemyMove();
            yield return Move(AccelerationDuration, velocity, distance, AccelerationGraph.At);
            yield return Move(MoveDuration, velocity, distance, static _ => 1);
            yield return Move(AccelerationDuration, velocity, distance, time => AccelerationGraph.At(1 - time));
            yield return Wait.Seconds(FreezeDuration);
        }
    }

    /// <param name="pace">The share of the speed at each moment, from 0 to 1.</param>
    private IEnumerator Move(float seconds, float velocity, float distance, Func<float, float> pace)
    {
        for (var start = Clock.Now; Clock.Since(start) < seconds;)
        {
            yield return Wait.FixedStep;
            var share = pace(Clock.Since(start) / seconds);
            CurrentMoveSpeed = share * velocity;
            RelativeAngle = CheckBoundaryLimit(RelativeAngle + CurrentMoveSpeed * Clock.StepTime);
            AwayDistance = Maths.Lerp(AwayDistance, distance, share * Clock.StepTime * AwayMoveSpeed);
            ApplyRelativeAngle(true);
        }
    }

    private float CheckBoundaryLimit(float angle) => !UseLimit ? angle : angle > MaxAngle ? MaxAngle : Math.Max(angle, MinAngle);

    /// <summary>Degrees a second to either side; a move that would lead too far goes the other way instead.</summary>
    private float GetVelocity()
    {
        var side = EngineRandom.Range(0, 2) == 0 ? -1 : 1;
        var velocity = side * (MoveSpeed + EngineRandom.Range(-MoveSpeedChangeAmount, MoveSpeedChangeAmount));
        var end = RelativeAngle + velocity * (MoveDuration + AccelerationDuration);
        return end < MinAngle ? MoveSpeed : end > MaxAngle ? -MoveSpeed : velocity;
    }
}
