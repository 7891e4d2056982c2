/*
 * Flies single arrows without the pool or the manager and watches their path, landing and trail.
 * Shoot builds an arrow on a fixed curve, aims it at the enemy and sets it flying, and each
 * landing told by the arrow's callback is added to a shared list. Tests place the enemy before
 * they shoot, run frames and then look at the list and the arrow. A landing whose direction is
 * zero means that nothing was struck.
 */
namespace Game.Tests.Battle.Arrows;

/// <summary>Arrows in the air, one frame after the other.</summary>
public class ArrowFlightTests : GameTest
{
    private const float Speed = 50;

    private readonly SceneObject shooter;
    private readonly Target enemy;
    private readonly List<(int Id, Vec3 Place, Vec3 Direction)> landings = [];

    public ArrowFlightTests() => (shooter, enemy) = (new("Shooter"), new(new("Enemy")));

    [Fact]
    public void An_arrow_meets_its_target_where_it_has_moved_to()
    {
        enemy.Transform.Position = new(0, 0, 20);
        var arrow = Shoot(1, HitPoint.Body);
        // The enemy moves before each frame, so the arrow has to follow its current place. The
        // loop stops at the landing, which keeps the enemy where it was when struck.
        for (var i = 0; i < 30 && landings.Count == 0; i++)
        {
            enemy.Transform.Position += new Vec3(0.1f, 0, 0);
            Host.Run(1);
        }
        var landing = Assert.Single(landings);
        Assert.True(Vec3.Distance(landing.Place, enemy.Transform.Position) < 1.7f,
            $"landed at {landing.Place}, the target is at {enemy.Transform.Position}");
        Assert.True(landing.Direction.Z > 0.9f);
        Assert.False(arrow.Flying);
        // 100 frames are more than three seconds, so the late report for arrows that do not arrive
        // would show up here as a second landing.
        Host.Run(100);
        Assert.Single(landings);
    }

    [Fact]
    public void A_later_shot_does_not_disturb_the_one_in_the_air()
    {
        enemy.Transform.Position = new(0, 0, 30);
        var alone = Path(Shoot(1, HitPoint.Body), null);
        var disturbed = Path(Shoot(2, HitPoint.Body), () => Shoot(3, HitPoint.Head));
        Assert.Equal(alone, disturbed);

        List<(Vec3, Vec3)> Path(CommonArrow arrow, Action? meanwhile)
        {
            var way = new List<(Vec3, Vec3)>();
            // At 50 a second the 30 to the target take about 18 frames, so all 12 recorded ones
            // lie in the air.
            for (var i = 0; i < 12; i++)
            {
                Host.Run(1);
                way.Add((arrow.OriginTransform.Position, arrow.OriginTransform.Euler));
                // The other arrow leaves after the fifth frame, so the remaining seven would show
                // any state the two arrows share.
                if (i == 4) meanwhile?.Invoke();
            }
            return way;
        }
    }

    /// <summary>Near targets are passed within one step.</summary>
    [Theory]
    [InlineData(3)]
    [InlineData(40)]
    public void A_miss_lands_once_too_then_falls(float distance)
    {
        enemy.Transform.Position = new(0, 0, distance);
        var arrow = Shoot(1, HitPoint.None);
        // The miss is told while the arrow may still be flying; its fall is waited for separately
        // and must not be told again.
        Host.Until(() => landings.Count == 1, "the miss is told");
        Assert.Equal(Vec3.Zero, landings[0].Direction);
        Host.Until(() => !arrow.Flying, "the arrow has fallen");
        Assert.True(arrow.OriginTransform.Position.Z > distance);
        Assert.Single(landings);
    }

    [Fact]
    public void Whoever_waits_for_an_arrow_that_never_arrives_hears_of_it_after_three_seconds()
    {
        enemy.Transform.Position = new(0, 0, 1000);
        Shoot(1, HitPoint.Body);
        // 85 frames are 2.8 seconds and 95 are 3.2, which puts the limit of three seconds between
        // the two checks.
        Host.Run(85);
        Assert.Empty(landings);
        Host.Run(10);
        Assert.Equal(Vec3.Zero, Assert.Single(landings).Direction);
        // It flies on, and arrives unheard.
        Host.Run(22 * 30);
        Assert.Single(landings);
    }

    [Fact]
    public void A_trail_runs_between_the_steps_and_keeps_its_length()
    {
        ArrowSettings.I.RepositionOutlier = true;
        var line = new SceneObject("Trail").Add<Line>();
        var trail = line.Owner.Add<ArrowTrail>();
        trail.MaxTrailPointCount = 3;
        trail.Init();
        foreach (var point in new Vec3[] { new(0, 0), new(0, 5), new(2, 0) }) trail.AddPathPoint(point);
        // The point at height 5 stands out and is put midway between its neighbours: 0 and 2 give
        // 1, and the height becomes 0.
        Assert.Equal([new(0, 0), new(1, 0), new(2, 0)], line.Points);
        trail.AddPathPoint(new(4, 0));
        Assert.Equal(3, line.Points.Count);
    }

    /// <summary>
    /// The enemy has to be in place before this is called, since the point for a miss is read once
    /// here, while hits follow its transform.
    /// </summary>
    private CommonArrow Shoot(int id, HitPoint hitPoint)
    {
        var arrow = new SceneObject("Arrow").Add<CommonArrow>();
        arrow.OriginTransform = arrow.Transform;
        var fired = new c_BattleFiredSkill { skillInstanceId = id };
        // The curve is back at 0 when the target is reached at 1 and goes on down to -0.2 at 1.6,
        // which gives a missed arrow a way to fall.
        var path = new ArrowFlyingPath(new()
        {
            CvFlyingPath = Curve.Parse("0 0; 0.5 0.05; 1 0; 1.6 -0.2"), CvFlyingSpeed = Curve.Parse("0 0; 1 1"), BaseSpeed = Speed,
            AddUpSpeed = 10,
        });
        arrow.Init(id, new() { ShooterObject = shooter, WorldUp = Vec3.Up }, new()
        {
            HitPointResult = hitPoint,
            ListTargetPlayer = [enemy],
            CharColliderTransform = enemy.Transform,
            CharAnimationColliderTransform = enemy.Transform,
            MissedAimPosition = enemy.Transform.Position,
            RemainSecondToDelete = 60,
            FiredSkillList = [fired],
            OnArrowArrived = (_, _, place, arrowId, _, direction, _) => landings.Add((arrowId, place, direction)),
        }, fired, path);
        // Set after Init, so that the first frame in flight finds a path and a target.
        arrow.Flying = true;
        return arrow;
    }
}
