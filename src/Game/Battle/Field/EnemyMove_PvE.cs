/// <summary>A monster swings to and fro: each move has a direction, a speed and a distance of its own.</summary>
public sealed class EnemyMove_PvE : EnemyMove
{
    private readonly ExclusiveRoutine moving = new();

    public override void StartMove() => moving.Start(this, StartLogic());

    private IEnumerator StartLogic()
    {
        while (true)
        {
            var (velocity, distance) = (GetVelocity(), GetRandomDistance());
            yield return Move(AccelerationDuration, velocity, distance, AccelerationGraph.At);
            yield return Move(MoveDuration, velocity, distance, static _ => 1);
            yield return Move(AccelerationDuration, velocity, distance, time => AccelerationGraph.At(1 - time));
            yield return Wait.Seconds(FreezeDuration);
        }
    }

    /// <param name="pace">The share of the speed at each moment, from 0 to 1.</param>
    private IEnumerator Move(float seconds, float velocity, float distance, Func<float, float> pace)
    {
        for (var start = Clock.Now; Clock.Now - start < seconds;)
        {
            yield return Wait.FixedStep;
            var step = pace((Clock.Now - start) / seconds) * Clock.StepTime;
            RelativeAngle = Math.Clamp(RelativeAngle + velocity * step, MinAngle, MaxAngle);
            AwayDistance = Maths.Lerp(AwayDistance, distance, step * AwayMoveSpeed);
            ApplyRelativeAngle(Clock.StepTime * AwayMoveSpeed);
        }
    }

    /// <summary>Degrees a second to either side; a move that would lead too far goes the other way instead.</summary>
    private float GetVelocity()
    {
        var side = EngineRandom.Range(0, 2) == 0 ? -1 : 1;
        var velocity = side * (MoveSpeed + EngineRandom.Range(-MoveSpeedChangeAmount, MoveSpeedChangeAmount));
        var end = RelativeAngle + velocity * (MoveDuration + AccelerationDuration);
        return end < MinAngle ? MoveSpeed : end > MaxAngle ? -MoveSpeed : velocity;
    }

    private float GetRandomDistance()
    {
        var draw = EngineRandom.Share;
        return draw <= CloseRatio ? EngineRandom.Range(CloseRandomDistanceRangeFrom, CloseRandomDistanceRangeTo)
            : draw < CloseRatio + MiddleRatio ? EngineRandom.Range(MiddleRandomDistanceRangeFrom, MiddleRandomDistanceRangeTo)
            : EngineRandom.Range(FarRandomDistanceRangeFrom, FarRandomDistanceRangeTo);
    }
}
