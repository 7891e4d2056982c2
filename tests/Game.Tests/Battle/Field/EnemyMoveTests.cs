namespace Game.Tests.Battle.Field;

public sealed class EnemyMoveTests : GameTest
{
    private readonly BattleField field;
    private readonly EnemyMove_PvE move;

    public EnemyMoveTests()
    {
        field = new SceneObject("BattleField").Add<BattleField>();
        field.Agent = Below("Agent");
        field.EnemyAgent = Below("EnemyAgent");
        move = field.EnemyAgent.Add<EnemyMove_PvE>();
        (move.MinAngle, move.MaxAngle, move.AwayMoveSpeed) = (60, 120, 1);
        (move.MoveSpeed, move.MoveSpeedChangeAmount, move.MoveDuration, move.AccelerationDuration, move.FreezeDuration) = (16, 5, 2, 0.5f, 1);
        (move.CloseRatio, move.MiddleRatio) = (0.3f, 0.5f);
        (move.CloseRandomDistanceRangeFrom, move.CloseRandomDistanceRangeTo) = (11, 14);
        (move.MiddleRandomDistanceRangeFrom, move.MiddleRandomDistanceRangeTo) = (15, 19);
        (move.FarRandomDistanceRangeFrom, move.FarRandomDistanceRangeTo) = (20, 25);
    }

    [Fact]
    public void The_opponent_waits_in_the_middle_and_then_swings_within_his_limits()
    {
        field.Agent.Transform.LocalPosition = new(1, 5, 2);
        field.EnemyAgent.Transform.LocalPosition = new(0, 3, 0);
        move.ReadyMove();
        Assert.True((field.EnemyAgent.Transform.LocalPosition - new Vec3(18, 3, 2)).Length < 0.001f);

        move.StartMove();
        move.StartMove();
        var (angles, distances, rests, fastest) = (new List<float>(), new List<float>(), 0, 0f);
        for (var i = 0; i < 3000; i++)
        {
            var before = move.RelativeAngle;
            Host.Run();
            angles.Add(move.RelativeAngle);
            distances.Add((field.EnemyAgent.Transform.LocalPosition - new Vec3(1, 3, 2)).Length);
            if (move.RelativeAngle == before) rests++;
            fastest = Math.Max(fastest, Math.Abs(move.RelativeAngle - before) * 30);
        }

        Assert.InRange(angles.Min(), 60, 80);
        Assert.InRange(angles.Max(), 100, 120);
        Assert.InRange(distances.Min(), 10, 15);
        Assert.InRange(distances.Max(), 18, 25);
        Assert.InRange(rests, 600, 1200);
        Assert.InRange(fastest, 18, 21.1f);
    }

    private SceneObject Below(string name)
    {
        var below = new SceneObject(name);
        below.Transform.Parent = field.Transform;
        return below;
    }
}
