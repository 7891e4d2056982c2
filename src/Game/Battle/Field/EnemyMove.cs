/// <summary>Moves the opponent's side around the player.</summary>
public abstract class EnemyMove : Component
{
    public float AwayDistance, RelativeAngle, MoveDuration, MoveSpeed, FreezeDuration, AccelerationDuration;
    public int MoveSpeedChangeAmount, MinAngle, MaxAngle, AwayMoveSpeed;
    public float CloseRandomDistanceRangeFrom, CloseRandomDistanceRangeTo, MiddleRandomDistanceRangeFrom, MiddleRandomDistanceRangeTo;
    public float FarRandomDistanceRangeFrom, FarRandomDistanceRangeTo, CloseRatio, MiddleRatio, FarRatio;

    public abstract void StartMove();
    public abstract void ReadyMove();
}
