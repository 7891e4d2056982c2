namespace Game.Tests.Battle;

public sealed class MapPartsTests : GameTest
{
    public MapPartsTests() => GameManager.I.SetScene(SceneType.Pve, null);

    [Fact]
    public void A_pause_of_the_picture_gives_back_the_speed_of_before()
    {
        var map = new SceneObject("Map").Add<MapEngine>();
        map.MapObject = map.Transform;
        var effect = map.Owner.Add<Particles>();
        var time = TimeScaleManager.I;
        time.SetPlaySpeed(0.5f);
        time.Pause();
        Assert.Equal(0, effect.Speed);
        time.Resume();
        Assert.Equal(0.5f, effect.Speed);
        Assert.Equal(1, Clock.Scale);
    }

    [Fact]
    public void Plants_show_within_their_distance_only()
    {
        OptionInfo.I.Quality = 1;
        new SceneObject("Eyes").Add<Camera>().Owner.Add<MainCamera>();
        var meadow = new SceneObject("Meadow").Add<FoliageDistanceCulling>();
        var plants = new[] { 100f, 101f }.Select(distance =>
        {
            var plant = new SceneObject("Plant").Add<MeshRenderer>();
            plant.Transform.MoveUnder(meadow.Transform, false);
            plant.Transform.Position = new(0, 0, distance);
            return plant.Owner;
        }).ToArray();
        Host.Run(5);
        Assert.Equal([true, false], plants.Select(plant => plant.IsActive));
    }
}
