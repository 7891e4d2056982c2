namespace Engine.Tests;

public sealed class ClipAndTweenTests
{
    public sealed class Counter : Component
    {
        public int Ends;
        public ClipPlayer? Again;
        public void Ended()
        {
            Ends++;
            Again?.Play("Grow");
        }
    }

    private static (SceneObject, ClipPlayer) MakePlayer(WrapMode wrap = WrapMode.Once)
    {
        var root = new SceneObject("Root");
        new SceneObject("Number").Transform.MoveUnder(root.Transform, false);
        var grow = Clip.Make("Grow", wrap);
        grow.SetCurve("Number", typeof(Transform), "localScale.x", Curve.Straight(0, 1, 0.2f, 3));
        grow.SetCurve("Number", typeof(SceneObject), "m_IsActive", Curve.Straight(0, 1, 0.2f, 0));
        grow.AddEvent(0.2f, "Ended");
        var player = root.Add<ClipPlayer>();
        player.PlayOnShow = false;
        player.AddClip(grow, "Grow");
        return (root, player);
    }

    [Fact]
    public void A_clip_ends_in_its_last_pose_and_shown_again_begins_at_0()
    {
        using var host = new HeadlessHost();
        var (root, player) = MakePlayer();
        var number = root.Child("Number")!;
        Assert.False(player.Play("Shrink"));
        Assert.False(player.IsPlaying());
        player["Grow"]!.Speed = 0;
        Assert.True(player.Play("Grow") && player.IsPlaying("Grow"));
        host.Run(30);
        Assert.True(player.IsPlaying());
        player["Grow"]!.Speed = 1;
        host.Run(7);
        Assert.False(player.IsPlaying());
        Assert.Equal(new Vec3(3, 1, 1), number.LocalScale);
        Assert.False(number.Owner.IsActive);

        player.PlayOnShow = true;
        root.IsActive = false;
        root.IsActive = true;
        host.Run();
        Assert.Equal(0, player["Grow"]!.Time);
        Assert.True(number.Owner.IsActive && player.IsPlaying("Grow"));
    }

    [Theory]
    [InlineData(WrapMode.Once, 60, 30, 1)]
    [InlineData(WrapMode.Once, 240, 3, 1)]
    [InlineData(WrapMode.Loop, 60, 31, 5)]
    public void Events_at_the_end_come_once_a_round(WrapMode wrap, float frameRate, int frames, int ends)
    {
        using var host = new HeadlessHost();
        var (root, player) = MakePlayer(wrap);
        var counter = root.Add<Counter>();
        player["Grow"]!.Clip.FrameRate = frameRate;
        player.Play("Grow");
        host.Run(frames);
        Assert.Equal(ends, counter.Ends);
    }

    [Fact]
    public void An_event_at_the_end_may_play_the_clip_again()
    {
        using var host = new HeadlessHost();
        var (root, player) = MakePlayer();
        var counter = root.Add<Counter>();
        counter.Again = player;
        player.Play("Grow");
        host.Run(23);
        Assert.Equal(3, counter.Ends);
        Assert.True(player.IsPlaying());
    }

    [Fact]
    public void Reset_then_reverse_runs_from_1_to_0_and_time_scale_does_not_matter()
    {
        using var host = new HeadlessHost();
        Clock.Scale = 0;
        var o = new SceneObject("Dialog");
        var tween = o.Add<ScaleTween>();
        (tween.PlayOnShow, tween.From, tween.To, tween.Duration) = (false, new Vec3(0, 0, 0), Vec3.One, 0.2f);
        int finished = 0;
        tween.Finished.Add(() =>
        {
            tween.Finished.Clear();
            finished++;
        });
        tween.Reset();
        tween.PlayReverse();
        Assert.Equal(Vec3.One, o.Transform.LocalScale);
        host.Run(3);
        Assert.Equal(0.5f, o.Transform.LocalScale.X, 2);
        // From half-way back: on from where it is.
        tween.PlayForward();
        host.Run();
        Assert.InRange(o.Transform.LocalScale.X, 0.55f, 0.75f);
        host.Run(3);
        Assert.Equal((1f, false, 1), (o.Transform.LocalScale.X, tween.IsOn, finished));
        tween.IsOn = true;
        Assert.True(tween.IsOn);
    }

    [Fact]
    public void Shown_again_a_tween_begins_anew()
    {
        using var host = new HeadlessHost();
        var o = new SceneObject("Star");
        var tween = o.Add<PositionTween>();
        tween.To = new Vec3(9, 0);
        host.Run(40);
        Assert.False(tween.IsOn);
        o.IsActive = false;
        o.IsActive = true;
        host.Run(3);
        Assert.True(tween.IsOn);
        Assert.InRange(o.Transform.LocalPosition.X, 0.5f, 1.5f);

        // One that has to wait does so at its beginning.
        tween.Delay = 1;
        o.IsActive = false;
        o.IsActive = true;
        host.Run();
        Assert.Equal(0, o.Transform.LocalPosition.X);
    }
}
