public sealed class EnemyMove_PvE : EnemyMove
{
    public override void StartMove() => throw new NotImplementedException();
    public override void ReadyMove() => throw new NotImplementedException();
}
