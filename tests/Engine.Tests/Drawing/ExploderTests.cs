namespace Engine.Tests;

public class ExploderTests : EngineTest
{
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void An_explosion_hides_the_object_and_tells_its_end_in_any_case(bool dies)
    {
        var target = new SceneObject("Part");
        target.Add<MeshRenderer>().Mesh = (Mesh)StandIn.For(typeof(Mesh))!;
        var before = Host.Census();
        var exploder = new SceneObject("Exploder").Add<MeshExploder>();
        var told = new List<ExplosionState>();
        exploder.Explode(target, told.Add, told.Add);
        Assert.Equal([ExplosionState.Preprocess, ExplosionState.ExplosionStarted], told);
        Assert.False(target.Require<MeshRenderer>().IsOn);
        Assert.True(Host.Census().Objects > before.Objects + 1);

        if (dies) exploder.Owner.Destroy();
        Host.Until(() => told.Count == 3, "the end");
        Assert.Equal(ExplosionState.ExplosionFinished, told[2]);
        Host.Run(2);
        Assert.Equal(before.Objects + (dies ? 0 : 1), Host.Census().Objects);
    }
}
