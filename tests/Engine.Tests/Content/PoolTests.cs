/*
 * Checks that a pool hands out the same instances again and lets go of what is no longer wanted.
 * An object goes from Spawn to TakeBack and back to Spawn, and tidying the registry clears resting
 * instances first and unused templates later. Each test makes its own host and pool.
 */
namespace Engine.Tests;

public class PoolTests
{
    private sealed class Heard : Component, IPooled
    {
        public string Log = "";
        public void OnSpawned() => Log += "+";
        public void OnDespawned() => Log += "-";
        protected override void OnEnabled() => Log += Transform.LocalPosition.X;
    }

    [Fact]
    public void Instances_are_used_again_at_their_new_place()
    {
        using var host = new HeadlessHost();
        var template = new Template("FX_Hit.prefab");
        template.Add<Heard>();
        var pool = PoolRegistry.Make("effects");
        pool.Add(template);

        var one = pool.Spawn("FX_Hit", new Vec3(1, 0));
        Assert.True(one.InScene);
        // Asks for the return after a delay; the object must stay in the scene until then.
        pool.TakeBack(one, 0.5f);
        host.Run(5);
        Assert.True(one.InScene);
        pool.TakeBack(one);
        // Giving back twice must count once, or the log below would hold a second "-".
        pool.TakeBack(one);
        Assert.False(one.InScene);

        var parent = new SceneObject("Parent");
        parent.Transform.Position = new Vec3(10, 0);
        Assert.Same(one, pool.Spawn(template, new Vec3(2, 0), null, parent.Transform));
        // The first life leaves "1", the return "-", the second life "2" and "+". So the place is
        // set before the object is enabled, and OnSpawned comes only with reuse.
        Assert.Equal("1-2+", one.Require<Heard>().Log);
        // The given place is relative to the parent: 10 + 2.
        Assert.Equal(12, one.Transform.Position.X);
        host.Run(20);
        Assert.True(one.InScene); // the wait of its earlier life does not end this one

        parent.DestroyNow();
        // The object was destroyed with its parent, so the pool must not hand it out again.
        pool.TakeBack(one);
        Assert.NotSame(one, pool.Spawn("FX_Hit"));
        Assert.Throws<KeyNotFoundException>(() => pool.Spawn("FX_Miss"));
        Assert.True(PoolRegistry.Drop("effects"));
        Assert.False(PoolRegistry.Drop("effects"));
    }

    [Fact]
    public void A_template_goes_when_nobody_has_asked_for_it_since_the_last_tidying()
    {
        using var host = new HeadlessHost();
        var pool = PoolRegistry.Make("clothes");
        var resting = pool.Spawn(new Template("Met"));
        pool.TakeBack(resting);
        var lent = pool.Spawn(new Template("Worn"));

        PoolRegistry.Tidy();
        host.Run(1);
        // A destroyed object converts to false. The first tidying ends the resting instance but
        // keeps its template.
        Assert.False(resting);
        Assert.True(pool.Has("Met"));

        PoolRegistry.Tidy();
        // Nobody asked for "Met" between the two tidyings, so its template goes; "Worn" stays
        // because its instance is still lent.
        Assert.False(pool.Has("Met"));
        Assert.True(pool.Has("Worn"));
        pool.TakeBack(lent);
        Assert.Same(lent, pool.Spawn("Worn"));
    }
}
