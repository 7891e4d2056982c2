namespace Engine.Tests;

public sealed class FrameTests
{
    private sealed class Counting : Component
    {
        public static readonly List<string> Seen = [];
        protected override void OnCreated() => Seen.Add("created");
        protected override void OnEnabled() => Seen.Add("enabled");
        protected override void OnStarted() => Seen.Add("started");
        protected override void OnFixedStep() => Seen.Add("fixed");
        protected override void OnFrame() => Seen.Add("frame");
        protected override void OnLateFrame() => Seen.Add("late");
        protected override void OnDisabled() => Seen.Add("disabled");
        protected override void OnDestroyed() => Seen.Add("destroyed");
    }

    [Fact]
    public void Hooks_come_in_their_order()
    {
        using var host = new HeadlessHost();
        Counting.Seen.Clear();
        var o = new SceneObject("A");
        o.Add<Counting>();
        host.Run();
        o.Destroy();
        host.Run();
        Assert.Equal("created enabled started fixed fixed frame late disabled destroyed", string.Join(' ', Counting.Seen));
    }
}
