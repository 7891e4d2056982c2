namespace Engine.Tests;

public sealed class OrderTests : KitTest
{
    private readonly Atlas one = Filled(), two = Filled();

    private static Atlas Filled()
    {
        var atlas = new Atlas { Texture = Texture.From(1, 1, [Colour.White]) };
        atlas.Add("a", new(new(0, 0, 1, 1), new(10, 10), 0, 0, 0, 0));
        return atlas;
    }

    private static Sprite Put(SceneObject panel, Atlas atlas, float x)
    {
        var sprite = Make("s", panel).Add<Sprite>();
        (sprite.Atlas, sprite.Picture, sprite.Transform.LocalPosition) = (atlas, "a", new(x, 0));
        return sprite;
    }

    [Theory]
    [InlineData(1, 0, -1, true)]
    [InlineData(0.9f, 0, -1, false)]
    [InlineData(1, 5, -1, false)]
    [InlineData(1, 0, 1, false)]
    public void A_scene_is_left_out_only_behind_a_curtain_that_is_fully_drawn(float alpha, float x, float sceneDepth, bool isHidden)
    {
        var (scene, panel) = (Make("Scene").Add<Camera>(), Make("P", Root));
        panel.Add<Panel>();
        var cloth = Put(panel, one, x);
        cloth.Owner.Add<Curtain>();
        (cloth.Size, cloth.Alpha, scene.Depth) = (new(1280, 720), alpha, sceneDepth);
        Host.Run(2);
        Assert.Equal((isHidden, false), (Curtain.Hides(scene), Curtain.Hides(Root.Below<Camera>()!)));
        panel.IsActive = false;
        Assert.False(Curtain.Hides(scene));
    }

    [Fact]
    public void What_shares_a_texture_is_drawn_at_once_unless_something_lies_between()
    {
        var panel = Make("P", Root);
        panel.Add<Panel>().SortingOrder = 4;
        Sprite[] sprites = [Put(panel, one, 0), Put(panel, two, 200), Put(panel, one, 400), Put(panel, one, 210), Put(panel, two, 600)];
        Host.Run();
        // Who asks for its place wants to put something there, so it is drawn after everything below it.
        Assert.Equal((3040, 4), Panel.DrawOf(sprites[^1]));
        Assert.Equal([3010, 3020, 3010, 3030, 3040], sprites.Select(s => s.Batch!.Queue));
    }

    [Fact]
    public void Particles_stand_right_after_their_widget_and_before_what_comes_later()
    {
        var panel = Make("P", Root);
        panel.Add<Panel>();
        var (low, frame, high) = (Put(panel, one, 0), Make("frame", panel).Add<Widget>(), Put(panel, one, 300));
        var effect = Make("effect", frame.Owner);
        Host.Run();
        var queue = World.Current.Interface.QueueOf(effect, 3000);
        Assert.True(low.Batch!.Queue < queue && queue < high.Batch!.Queue);
        Assert.Equal((3200, 3000),
            (World.Current.Interface.QueueOf(effect, 3200), World.Current.Interface.QueueOf(Make("elsewhere"), 3000)));
    }
}
