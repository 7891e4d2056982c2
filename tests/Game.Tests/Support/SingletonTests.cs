namespace Game.Tests;

public class SingletonTests : GameTest
{
    private sealed class Plain : Singleton<Plain>, IAwakable
    {
        public int Awakened;

        public void Awaken()
        {
            Assert.Same(this, I);
            Awakened++;
        }
    }

    private sealed class InScene : ComponentSingleton<InScene>
    {
        public bool IsSecond => isAwakeDestroy;
        public static void End() => Release();
    }

    private sealed class Kept : PersistentComponentSingleton<Kept>;

    [Fact]
    public void APlainOneAwakensOnceUntilItIsReleased()
    {
        Assert.False(Plain.isAlive());
        var first = Plain.I;
        Assert.Equal((first, 1), (Plain.Instance, Plain.I.Awakened));
        Plain.ReleaseInstance();
        Plain.MakeInstance();
        Assert.NotSame(first, Plain.I);
        Assert.Equal(0, Plain.I.Awakened);
        Plain.ReleaseInstance();
    }

    [Fact]
    public void OneInTheSceneIsFoundMadeAndKeptAlone()
    {
        var placed = new SceneObject("Placed").Add<InScene>();
        Assert.Equal(placed, InScene.I);
        var second = new SceneObject("Second").Add<InScene>();
        Assert.True(second.IsSecond && second == null);
        Host.Run(2);
        Assert.True(InScene.ExistInstance());
        Assert.Equal(placed, InScene.I);
        InScene.End();
        Assert.True(placed == null && Scenes.Find("Placed").Alive());
        Assert.Equal("InScene", InScene.I.Owner.Name);
    }

    [Fact]
    public void AKeptOneEndsWithTheProgramOrARestart()
    {
        var kept = Kept.I;
        Assert.True(kept.Owner.Survives);
        SavedObjectUtil.DestoryAll();
        Assert.True(kept == null);
        Assert.True(Kept.CanGetInstance());
        SavedObjectUtil.CallDontDestoryOnLoad(new SceneObject("PatchManager"));
        SavedObjectUtil.DestoryAll();
        Assert.True(Scenes.Find("PatchManager").Alive());
        Assert.True(Kept.I);
        Window.Quit();
        Host.Run();
        Assert.True(Kept.I == null);
        Assert.False(Kept.CanGetInstance() || Kept.ExistInstance());
    }
}
