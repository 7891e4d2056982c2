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
    public void A_phase_colours_a_copy_of_the_sky_and_an_unknown_one_is_refused()
    {
        var sky = Scenes.Active.Surroundings.Sky = new(Shader.Find("Sky")!);
        var phases = new SceneObject("Phases").Add<SkyBoxPhaseCtrl>();
        var red = new Colour(1, 0, 0);
        phases.PhaseColors = [red];
        phases.SetSkyBoxColorByPhase(0);
        Host.Run(20);
        Assert.Equal((red, Colour.White),
            (Scenes.Active.Surroundings.Sky!.Colour(ShaderPropertyIDs._Tint), sky.Colour(ShaderPropertyIDs._Tint)));
        Assert.Contains("ind=1, listlength=1", Assert.Throws<Orin2ClientException>(() => phases.SetSkyBoxColorByPhase(1)).Message);
    }

    /// <summary>Round a whole ring, and after a cut; the next battle finds the sky as it was made.</summary>
    [Fact]
    public void A_near_sun_is_always_somewhere_in_sight()
    {
        var sky = Scenes.Active.Surroundings.Sky = new(Shader.Find("Sky")!);
        var made = sky.Vector(ShaderPropertyIDs._SunPlace);
        var eyes = new SceneObject("Eyes").Add<Camera>();
        eyes.IsMain = true;
        new SceneObject("Land").Add<NearSun>();
        for (var turn = 0; turn < 400; turn += 2)
        {
            eyes.Transform.Euler = new(0, turn < 360 ? turn : turn + 170, 0);
            Host.Run(15);
            var sun = Scenes.Active.Surroundings.Sky!.Vector(ShaderPropertyIDs._SunPlace);
            Assert.InRange(Vec3.Dot(eyes.Transform.Forward, new(sun.X, sun.Y, sun.Z)), 0.8f, 1);
        }
        Assert.Equal(made, sky.Vector(ShaderPropertyIDs._SunPlace));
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
