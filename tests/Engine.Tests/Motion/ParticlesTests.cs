namespace Engine.Tests;

public sealed class ParticlesTests
{
    private static Particles Make(SceneObject o)
    {
        var p = o.Add<Particles>();
        (p.PlayOnShow, p.Duration, p.Rate, p.Life) = (false, 0.5f, 30, new Vec2(0.3f, 0.3f));
        p.Stop();
        return p;
    }

    [Fact]
    public void It_plays_until_the_last_speck_has_gone()
    {
        using var host = new HeadlessHost();
        var p = Make(new SceneObject("Sparks"));
        Assert.False(p.IsPlaying);
        p.Play();
        host.Run(17);
        Assert.Equal((false, true), (p.IsEmitting, p.IsPlaying));
        host.Run(11);
        Assert.False(p.IsPlaying);

        p.Loop = true;
        p.Play();
        host.Run(60);
        Assert.True(p.IsPlaying);
        p.Stop();
        Assert.True(p.IsPlaying);
        host.Run(11);
        Assert.False(p.IsPlaying);
    }

    /// <summary>What the camera does not expect it leaves out.</summary>
    [Fact]
    public void Specks_that_live_for_one_frame_are_seen()
    {
        using var host = new HeadlessHost();
        var p = new SceneObject("Glint").Add<Particles>();
        (p.Loop, p.Duration, p.Rate, p.Bursts, p.Life, p.Launch) = (true, 0.03f, 0, Curve.Parse("0 1"), new(0.02f, 0.02f), Vec2.Zero);
        p.Transform.Position = new(5, 0, 0);
        for (int frame = 0; frame < 5; frame++)
        {
            host.Run();
            Assert.True(p.Bounds.Size.X > 0 && p.Bounds.Centre == p.Transform.Position,
                $"frame {frame}: {p.Bounds.Centre} {p.Bounds.Size}");
        }
    }

    [Fact]
    public void What_has_weight_falls()
    {
        using var host = new HeadlessHost();
        var p = new SceneObject("Snow").Add<Particles>();
        (p.Gravity, p.Launch, p.Life) = (5, Vec2.Zero, new(2, 2));
        host.Run(60);
        Assert.True(p.Bounds.Centre.Y < -0.5f, $"{p.Bounds.Centre}");
    }

    [Fact]
    public void Children_play_along_and_hidden_ones_never_seem_to_play()
    {
        using var host = new HeadlessHost();
        var root = new SceneObject("Effect");
        var (whole, child) = (Make(root), new SceneObject("Smoke"));
        child.Transform.MoveUnder(root.Transform, false);
        var smoke = Make(child);
        whole.Play();
        host.Run(2);
        Assert.True(smoke.IsPlaying);
        child.IsActive = false;
        Assert.False(smoke.IsPlaying);
        smoke.Play();
        Assert.False(smoke.IsPlaying);
        whole.Clear();
        whole.Stop();
        Assert.False(whole.IsPlaying);
    }

    [Fact]
    public void Specks_in_the_world_stay_behind_and_no_frame_makes_garbage()
    {
        using var host = new HeadlessHost();
        var o = new SceneObject("Dust");
        var p = Make(o);
        (p.InWorld, p.Launch, p.Loop, p.Bursts) = (true, Vec2.Zero, true, Curve.Parse("0 5"));
        p.Play();
        host.Run();
        o.Transform.Position = new Vec3(10, 0);
        host.Run();
        Assert.True(p.Bounds.Contains(Vec3.Zero));
        host.Run(60);
        Assert.False(p.Bounds.Contains(Vec3.Zero));
        long before = GC.GetAllocatedBytesForCurrentThread();
        for (int i = 0; i < 100; i++) p.Animate();
        Assert.Equal(before, GC.GetAllocatedBytesForCurrentThread());
    }

    [Fact]
    public void Off_and_on_in_one_frame_begins_anew()
    {
        using var host = new HeadlessHost();
        var p = Make(new SceneObject("Sparks"));
        p.PlayOnShow = true;
        p.Play();
        host.Run(12);
        p.Owner.IsActive = false;
        p.Owner.IsActive = true;
        Assert.True(p.Bounds.IsEmpty);
        host.Run(12);
        Assert.True(p.IsEmitting);
    }
}
