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
        (move.MoveSpeed, move.MoveSpeedChangeAmount, move.MoveDuration, move.AccelerationDuration, move.FreezeDuration) =
            (16, 5, 2, 0.5f, 1);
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

    [Theory, InlineData(90, 16, 16), InlineData(121, -16, -16), InlineData(121, 15, 11.25), InlineData(59, -15, -11.25)]
    public void Beyond_the_limits_the_way_out_is_slower(float angle, float velocity, float slowed)
    {
        move.RelativeAngle = angle;
        Assert.Equal(slowed, move.AngleBoundaryCondition(velocity), 0.01f);
        move.UseLimit = false;
        Assert.Equal(velocity, move.AngleBoundaryCondition(velocity));
    }

    [Fact]
    public void A_dash_takes_the_place_of_the_round_and_the_round_comes_back_once()
    {
        field.EnemyAgent.Add<EnemyApproach>();
        var (side, moves, arrivals) = (field.EnemyAgent.Transform, 0, 0);
        move.OnStartMove += () => moves++;
        move.ReadyMove();
        move.StartMove();
        Host.Run(20);
        var origin = side.LocalPosition;

        field.UseDefaultMoveRoutine(false);
        field.StartApproachAttackSkill(() => arrivals++);
        Host.Until(() => arrivals == 1, "the opponent has reached the player", 1);
        Assert.InRange(side.LocalPosition.Length, 4, 5);
        field.ReturnAttackSkill(() => arrivals++);
        Host.Until(() => arrivals == 2, "he is back", 1);
        Assert.True(Vec3.Distance(origin, side.LocalPosition) < 1);

        field.StartApproachAttackSkill(() => arrivals++);
        field.StopApproachAttackSkill();
        field.UseDefaultMoveRoutine(true);
        field.UseDefaultMoveRoutine(true);
        Host.Run(60);
        Assert.Equal((2, 2), (arrivals, moves));
    }

    [Fact]
    public void A_frozen_battle_holds_the_opponent_in_his_place()
    {
        GamePauseControl.I.Pause();
        move.ReadyMove();
        move.StartMove();
        Host.Run(30);
        Assert.Equal(Vec3.Zero, field.EnemyAgent.Transform.LocalPosition);
        GamePauseControl.I.Resume();
        Host.Run(30);
        Assert.True(field.EnemyAgent.Transform.LocalPosition.Length > 5);
    }

    /// <summary>The angle before each move, a tenth of it as a digit; the limits are 0 and 90.</summary>
    [Theory, InlineData("5555555555", "LLRRRRLLLL"), InlineData("505555", "LRRRRL")]
    public void A_rider_turns_in_the_middle_of_a_cycle_and_at_a_limit(string angles, string sides)
    {
        var director = new EnemyMoveDirector();
        director.Init(2, 0, 90);
        Assert.Equal(sides, string.Concat(angles.Select(digit =>
        {
            var velocity = director.GetDirectionBy((digit - '0') * 10, 1);
            director.DecOneMoveCountAfterMove();
            return velocity < 0 ? 'L' : 'R';
        })));
    }

    [Fact]
    public void A_team_changes_places_in_an_arc_and_an_unknown_slot_moves_nobody()
    {
        (field.MultiSlotHolder, field.DefaultSlotPosition, field.PositionOffsetRange) = (Below("Team"), [new(0, 0, 0), new(10, 0, 0)], 0);
        var (me, stray) = (field.Agent.Transform, Below("Stray").Transform);
        field.AddEachPlayerInfoToSlotList(1, 1, me);
        field.AddEachPlayerInfoToSlotList(2, 9, stray);
        me.LocalPosition = new(0, 2, 0);

        field.SetMultiplayerSlotIndexByPlayerId(1, 2);
        field.UpdatePlayerPositionBySlotIndex();
        Host.Run(75);
        Assert.True(Vec3.Distance(new(5, 2, 2), me.LocalPosition) < 0.1f);
        Host.Run(80);
        Assert.True(Vec3.Distance(new(10, 2, 0), me.LocalPosition) < 0.1f);
        Assert.Equal(Vec3.Zero, stray.LocalPosition);
    }

    private SceneObject Below(string name)
    {
        var below = new SceneObject(name);
        below.Transform.Parent = field.Transform;
        return below;
    }
}
