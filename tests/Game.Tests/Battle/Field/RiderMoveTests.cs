namespace Game.Tests.Battle.Field;

public sealed class RiderMoveTests : WholeContent
{
    private readonly EnemyMove_PvP move;

    public RiderMoveTests()
    {
        var field = new SceneObject("BattleField").Add<BattleField>();
        (field.Agent, field.EnemyAgent) = (new("Agent"), new("EnemyAgent"));
        field.EnemyAgent.Add<TheCharacter>();
        move = field.EnemyAgent.Add<EnemyMove_PvP>();
        (move.MinAngle, move.MaxAngle, move.AwayMoveSpeed, move.TrendencyNumber) = (200, 340, 1, 2);
        (move.MoveSpeed, move.MoveDuration, move.AccelerationDuration, move.FreezeDuration) = (10, 2, 0.5f, 1);
        (move.MiddleRatio, move.MiddleRandomDistanceRangeFrom, move.MiddleRandomDistanceRangeTo) = (1, 15, 19);
        move.ReadyMove();
        move.StartMove();
    }

    [Fact]
    public void A_spur_in_the_middle_of_a_move_covers_the_same_way_sooner_and_skips_the_rest()
    {
        var moves = 0;
        move.OnStartMove += () => moves++;
        Host.Until(() => move.NowState == EnemyMove_PvP.MoveState.Move, "the even pace");
        var (angle, begin) = (move.RelativeAngle, Clock.Now);
        Host.Run(30);
        move.UpdateSpurMode(true, 2);
        Host.Until(() => move.NowState == EnemyMove_PvP.MoveState.DeAcc, "the slowing down");
        Assert.Equal(1.5, Clock.Now - begin, 0.1);
        Assert.Equal(20, Math.Abs(move.RelativeAngle - angle), 1.5);
        Host.Until(() => moves == 2, "the next move", 0.6f);
    }

    [Fact]
    public void A_stun_holds_him_and_afterwards_he_rides_at_his_own_pace_within_his_limits()
    {
        (move.MinAngle, move.MaxAngle) = (255, 285);
        move.StartMove();
        Host.Until(() => move.NowState == EnemyMove_PvP.MoveState.Move, "the even pace");
        var (angle, ends) = (move.RelativeAngle, 0);
        move.BeginStun(2, () => ends++);
        Host.Run(85);
        Assert.Equal((angle, 1), (move.RelativeAngle, ends));

        move.StopStun();
        List<float> angles = [];
        for (var i = 0; i < 600; i++)
        {
            Host.Run();
            angles.Add(move.RelativeAngle);
        }
        Assert.Equal((255, 285), (angles.Min(), angles.Max()));
        Assert.InRange(angles.Zip(angles.Skip(1), (a, b) => Math.Abs(a - b) * 30).Max(), 9, 12.5);
    }
}
