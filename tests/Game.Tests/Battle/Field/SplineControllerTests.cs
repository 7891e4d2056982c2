namespace Game.Tests.Battle.Field;

public sealed class SplineControllerTests : GameTest
{
    /// <summary>Four marks at the corners of a square with sides of 10, which takes 40 seconds.</summary>
    [Theory, InlineData(0, 0), InlineData(1, 20)]
    public void The_battle_rides_in_a_smooth_round(int startPosition, float startsAt)
    {
        l_Map.List = [new() { Id = 1, PVEDuration = 40, PVPDuration = 4, StartPointCount = 1 }];
        (Cache.Room.mapId, Cache.Room.BattleStartPositionIndex) = (1, startPosition);
        var path = new SceneObject("Path");
        MapEngine.I.Path = path.Transform;
        Vec3[] corners = [new(0, 0, 0), new(0, 0, 10), new(10, 0, 10), new(10, 0, 0)];
        foreach (var i in new[] { 2, 0, 3, 1 }) new SceneObject($"{i}").Transform.MoveUnder(path.Transform, false);
        foreach (var mark in path.Transform.Children) mark.LocalPosition = corners[int.Parse(mark.Owner.Name)];
        var rider = new SceneObject("Rider").Add<SplineController>().Transform;
        Host.Run();

        for (var frame = 2; frame < 2400; frame++)
        {
            var (before, heading) = (rider.Position, rider.Forward);
            Host.Run();
            Assert.InRange((rider.Position - before).Length * 30, 0.7f, 1.4f);
            Assert.True(Vec3.Dot(heading, rider.Forward) > 0.99f && Vec3.Dot(heading, (rider.Position - before).Normalised) > 0.99f);
            if ((frame / 30f + startsAt) % 10 == 0) Assert.True((rider.Position - corners[(int)(frame / 30f + startsAt) / 10 % 4]).Length < 0.1f);
        }
    }
}
