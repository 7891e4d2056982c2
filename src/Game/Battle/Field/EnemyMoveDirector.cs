namespace Game.Battle;

/// <summary>
/// Tells a rider to which side his next move goes. A cycle has two terms of as many moves each; he turns at the beginning of the second,
/// and whenever he has come to a limit.
/// </summary>
public sealed class EnemyMoveDirector
{
    private eMoveState moveState;
    private int oneWayMoveMaxCount, currentMoveCount;
    private float minMoveAngle, maxMoveAngle;

    public enum eMoveState { InFirstTerm, InSecondTerm }
    public enum eCurDirection { Left, Right }

    /// <summary>Outlasts <see cref="Init"/>.</summary>
    public eCurDirection CurrentDirection { get; private set; }

    public void Init(int movesPerTerm, float minAngle, float maxAngle)
    {
        (oneWayMoveMaxCount, minMoveAngle, maxMoveAngle) = (movesPerTerm, minAngle, maxAngle);
        ResetCycle();
    }

    public void ResetCycle() => (moveState, currentMoveCount) = (eMoveState.InFirstTerm, oneWayMoveMaxCount);

    /// <returns>Degrees a second, to the right.</returns>
    public float GetDirectionBy(float currentAngle, float moveSpeed)
    {
        if (currentAngle <= minMoveAngle || currentAngle >= maxMoveAngle)
        {
            DecMoveTerm();
            ChangeDirection();
        }
        else if (moveState == eMoveState.InSecondTerm && currentMoveCount == oneWayMoveMaxCount) ChangeDirection();
        return CurrentDirection == eCurDirection.Right ? moveSpeed : -moveSpeed;
    }

    public void DecOneMoveCountAfterMove()
    {
        if (--currentMoveCount == 0) DecMoveTerm();
    }

    private void DecMoveTerm()
    {
        if (moveState == eMoveState.InFirstTerm) (moveState, currentMoveCount) = (eMoveState.InSecondTerm, oneWayMoveMaxCount);
        else ResetCycle();
    }

    private void ChangeDirection() => CurrentDirection = CurrentDirection == eCurDirection.Left ? eCurDirection.Right : eCurDirection.Left;
}
