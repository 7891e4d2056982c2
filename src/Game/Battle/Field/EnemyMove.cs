namespace Game.Battle;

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
    /// <summary>Off: the angles only turn him, they do not hold him.</summary>
    public bool UseLimit = true;
    /// <summary>The share of the way to a new distance that is made in a second.</summary>
    public int AwayMoveSpeed;
    /// <summary>How many moves a rider makes to one side before he turns.</summary>
    public int TrendencyNumber;

    /// <summary>Each move leads to a distance from one of three bands, far when it is neither of the others.</summary>
    public float CloseRandomDistanceRangeFrom, CloseRandomDistanceRangeTo, MiddleRandomDistanceRangeFrom, MiddleRandomDistanceRangeTo;
    public float FarRandomDistanceRangeFrom, FarRandomDistanceRangeTo, CloseRatio, MiddleRatio, FarRatio;

    /// <summary>The share of the speed while a move begins; it ends the other way round.</summary>
    public Curve AccelerationGraph = Curve.Straight(0, 0, 1, 1);

    private readonly ExclusiveRoutine moving = new();

    public enum DistDefine { close, middle, far }

    /// <summary>At the beginning of every move.</summary>
    public event Action? OnStartMove;

    /// <summary>The band that the last move led to.</summary>
    public DistDefine DistState { get; private set; }
    /// <summary>Degrees a second, to the right.</summary>
    public float CurrentMoveSpeed { get; protected set; }
    public bool IsMoving => moving.Running;

    public virtual void StartMove() => DoMoveCoroutine(true);

    /// <summary>Puts the opponent at once where he waits for the fight.</summary>
    public virtual void ReadyMove()
    {
        SetInitialDistance();
        ApplyRelativeAngle(false);
    }

    /// <summary>A start takes the place of the round that runs; a stop loses the move that was under way.</summary>
    public virtual void DoMoveCoroutine(bool start)
    {
        if (start) moving.Start(this, StartLogic());
        else moving.Stop();
    }

    /// <summary>Where a recording has him.</summary>
    public void PlaceAt(float angle, float distance, float speed)
    {
        (RelativeAngle, AwayDistance, CurrentMoveSpeed) = (angle, distance, speed);
        ApplyRelativeAngle(false);
    }

    /// <summary>His speed is not the pattern's matter.</summary>
    public void Follow(IRidingPattern row)
    {
        (MinAngle, MaxAngle, AwayMoveSpeed) = (row.MinAngle, row.MaxAngle, row.AwayMoveSpeed);
        (CloseRandomDistanceRangeFrom, CloseRandomDistanceRangeTo) = (row.CloseDistanceFrom, row.CloseDistanceTo);
        (MiddleRandomDistanceRangeFrom, MiddleRandomDistanceRangeTo) = (row.MiddleDistanceFrom, row.MiddleDistanceTo);
        (FarRandomDistanceRangeFrom, FarRandomDistanceRangeTo) = (row.FarDistanceFrom, row.FarDistanceTo);
        (CloseRatio, MiddleRatio, FarRatio) = (row.ClosePercent / 100f, row.MiddlePercent / 100f, row.FarPercent / 100f);
    }

    /// <summary>Move after move, without an end.</summary>
    protected abstract IEnumerator StartLogic();

    protected void OnStartEnemyMove() => OnStartMove?.Invoke();

    protected void SetInitialDistance()
    {
        AwayDistance = (MiddleRandomDistanceRangeFrom + MiddleRandomDistanceRangeTo) / 2;
        RelativeAngle = (MinAngle + MaxAngle) / 2f;
    }

    /// <summary>Moves the side to its place. It keeps its height.</summary>
    /// <param name="useLerp">Only by one step's share of the way.</param>
    protected void ApplyRelativeAngle(bool useLerp)
    {
        if (GamePauseControl.IsPaused) return;
        var side = BattleField.I.EnemyAgent.Transform;
        var angle = RelativeAngle * Maths.Radians;
        var place = BattleField.I.Agent.Transform.LocalPosition + new Vec3(MathF.Sin(angle), 0, MathF.Cos(angle)) * AwayDistance;
        side.LocalPosition = Vec3.Lerp(
            side.LocalPosition, place with { Y = side.LocalPosition.Y }, useLerp ? Clock.StepTime * AwayMoveSpeed : 1);
    }

    /// <param name="draw">A number between two others: both sides of a match must draw from the same source.</param>
    protected float GetRandomDistance(Func<float, float, float> draw)
    {
        var share = draw(0, 1);
        DistState = share <= CloseRatio ? DistDefine.close : share < CloseRatio + MiddleRatio ? DistDefine.middle : DistDefine.far;
        return DistState switch
        {
            DistDefine.close => draw(CloseRandomDistanceRangeFrom, CloseRandomDistanceRangeTo),
            DistDefine.middle => draw(MiddleRandomDistanceRangeFrom, MiddleRandomDistanceRangeTo),
            _ => draw(FarRandomDistanceRangeFrom, FarRandomDistanceRangeTo),
        };
    }
}
