namespace Game.Tests.Support;

public sealed class DrawingHelperTests : GameTest
{
    public DrawingHelperTests() => GameManager.I.SetScene(SceneType.Pve, null);

    [Theory, InlineData(1, false), InlineData(2, true)]
    public void The_sharp_distance_follows_the_zoom_where_the_quality_is_high(int quality, bool isOn)
    {
        OptionInfo.I.Quality = quality;
        var eyes = new SceneObject("Eyes");
        eyes.Add<Camera>().FieldOfView = 32.5f;
        var lens = eyes.Add<DepthOfFieldEffect>();
        lens.IsOn = false;
        var settings = eyes.Add<DepthOfFieldSettings>();
        settings.ModeSettings =
            [new() { BattleMode = BattleMode.BType, MinZoom = new() { FocalDistance = 20 }, MaxZoom = new() { FocalDistance = 40 } }];
        settings.StartDofEffect(BattleMode.BType);
        Host.Run();
        Assert.Equal((isOn, isOn), (lens.IsOn, lens.Distance == 30));
    }

    [Fact]
    public void Each_name_that_people_read_has_a_number_of_its_own()
    {
        var ids = new[] { "Main Color", "Texture 2 (RGB)", "Texture 2 (RGB) ", "Colour" }.Select(ShaderPropertyMap.GetPropertyID).ToArray();
        Assert.Distinct(ids);
        Assert.Equal(-1, ids[^1]);
    }

    [Fact]
    public void An_effect_stays_in_front_of_its_widget_and_a_mask_tells_where_its_hole_is()
    {
        var root = new SceneObject("Root");
        root.Add<InterfaceRoot>();
        root.Add<Panel>();
        var mask = root.Put("Mask").Add<UIMaskTexture>();
        (mask.Texture, mask.ClipRect) = (Texture.From(1, 1, [Colour.White]), new(320, 180, 640, 360));
        var effect = root.Put("Effect").Add<Particles>();
        var order = effect.Owner.Add<ParticleRenderqCtrl>();
        (order.m_TargetTexture, order.m_SpriteAddQueue) = (mask, 1);
        Host.Run(2);
        Assert.Equal(Panel.DrawOf(mask).Queue + 1, effect.SharedMaterial!.Queue);
        Assert.Equal(new Vec4(2, 2, 0, 0), mask.Material!.Vector(ShaderPropertyIDs._ClipArgs));
    }
}
