namespace Game.Tests.Battle.Field;

public sealed class SplineControllerTests : GameTest
{
    /// <summary>Four marks at the corners of a square with sides of 10, which takes 40 seconds.</summary>
    [Theory, InlineData(0, 0), InlineData(1, 30)]
    public void The_battle_rides_in_a_smooth_round(int startPosition, float startsAt)
    {
        l_Map.List = [new() { Id = 1, PVEDuration = 40, PVPDuration = 4, StartPointCount = 1 }];
        (Cache.Room.mapId, Cache.Room.BattleStartPositionIndex) = (1, startPosition);
        var path = new SceneObject("Path");
        MapEngine.I.Path = path.Transform;
        Vec3[] corners = [new(0, 0, 0), new(0, 0, 10), new(10, 0, 10), new(10, 0, 0)];
        foreach (var i in new[] { 2, 0, 3, 1 }) path.Put($"{i}");
        foreach (var mark in path.Transform.Children) mark.LocalPosition = corners[int.Parse(mark.Owner.Name)];
        var ride = new SceneObject("Rider").Add<SplineController>();
        (ride.OrientationMode, ride.WrapMode) = (SplineController.eOrientationMode.TANGENT, eWrapMode.LOOP);
        var rider = ride.Transform;
        Host.Run();

        for (var frame = 2; frame < 2400; frame++)
        {
            var (before, heading) = (rider.Position, rider.Forward);
            Host.Run();
            Assert.InRange((rider.Position - before).Length * 30, 0.7f, 1.4f);
            Assert.True(Vec3.Dot(heading, rider.Forward) > 0.99f && Vec3.Dot(heading, (rider.Position - before).Normalised) > 0.96f);
            if ((frame / 30f + startsAt) % 10 == 0)
                Assert.True((rider.Position - corners[(int)(frame / 30f + startsAt) / 10 % 4]).Length < 0.1f);
        }
    }

    [Fact]
    public void A_way_that_is_ridden_once_waits_through_a_pause_and_ends_at_its_last_point()
    {
        var (ride, ends) = (new SceneObject("Rider").Add<SplineInterpolator>(), 0);
        ride.AddPoint(Vec3.Zero, Quat.FromEuler(0, 350, 0), 0, new(0.5f, 0.5f));
        Assert.Throws<InvalidOperationException>(() => ride.StartInterpolation(null, true, eWrapMode.ONCE, 0));
        ride.AddPoint(new(4, 0, 0), Quat.FromEuler(20, 30, 0), 2, new(0, 1));
        ride.StartInterpolation(() => ends++, true, eWrapMode.ONCE, 0);
        Assert.Throws<InvalidOperationException>(ride.SetExplicitMode);
        Assert.InRange(ride.GetHermiteAtTime(0.5f).X, 0.1f, 0.5f);

        Host.Run(30);
        ride.Pause();
        ride.Pause();
        Host.Run(60);
        Assert.Equal(2, ride.Transform.Position.X, 0.2f);
        Assert.Equal(10, ride.Transform.Euler.Y, 3f);
        ride.Resume();
        Host.Run(60);
        Assert.Equal((4, 0, 1), (ride.Transform.Position.X, ride.Transform.Euler.X, ends));
    }
}
