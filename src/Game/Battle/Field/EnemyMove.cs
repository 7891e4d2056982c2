/// <summary>Leads the opponent's side on a circle around the player.</summary>
public abstract class EnemyMove : Component
{
    /// <summary>Where the opponent is: paces from the player, and degrees from straight ahead to the right.</summary>
    public float AwayDistance, RelativeAngle;

    /// <summary>Seconds of even speed, of speeding up and of slowing down, and of rest after each move; degrees a second.</summary>
    public float MoveDuration, AccelerationDuration, FreezeDuration, MoveSpeed;
    /// <summary>How much <see cref="MoveSpeed"/> differs from move to move.</summary>
    public int MoveSpeedChangeAmount;
    public int MinAngle, MaxAngle;
    /// <summary>The share of the way to a new distance that is made in a second.</summary>
    public int AwayMoveSpeed;

    /// <summary>Each move leads to a distance from one of three bands, far when it is neither of the others.</summary>
    public float CloseRandomDistanceRangeFrom, CloseRandomDistanceRangeTo, MiddleRandomDistanceRangeFrom, MiddleRandomDistanceRangeTo;
    public float FarRandomDistanceRangeFrom, FarRandomDistanceRangeTo, CloseRatio, MiddleRatio, FarRatio;

    /// <summary>The share of the speed while a move begins; it ends the other way round.</summary>
    public Curve AccelerationGraph = Curve.Straight(0, 0, 1, 1);

    public abstract void StartMove();

    /// <summary>Puts the opponent at once where he waits for the fight.</summary>
    public void ReadyMove()
    {
        AwayDistance = (MiddleRandomDistanceRangeFrom + MiddleRandomDistanceRangeTo) / 2;
        RelativeAngle = (MinAngle + MaxAngle) / 2f;
        ApplyRelativeAngle(1);
    }

    /// <summary>Moves the side towards its place, by a share of the way. It keeps its height.</summary>
    protected void ApplyRelativeAngle(float share)
    {
        var side = BattleField.I.EnemyAgent.Transform;
        var angle = RelativeAngle * Maths.Radians;
        var place = BattleField.I.Agent.Transform.LocalPosition + new Vec3(MathF.Sin(angle), 0, MathF.Cos(angle)) * AwayDistance;
        side.LocalPosition = Vec3.Lerp(side.LocalPosition, place with { Y = side.LocalPosition.Y }, share);
    }
}
