namespace Engine.Tests;

/// <summary>Writes down every hook with the name of its object.</summary>
internal sealed class Recorder : Component
{
    public static readonly List<string> Seen = [];
    public Action<Recorder, string>? Act;

    /// <summary>What was seen since the last call.</summary>
    public static string Take()
    {
        var all = string.Join(' ', Seen);
        Seen.Clear();
        return all;
    }

    protected override void OnCreated() => Note("created");
    protected override void OnEnabled() => Note("enabled");
    protected override void OnStarted() => Note("started");
    protected override void OnFixedStep() => Note("fixed");
    protected override void OnFrame() => Note("frame");
    protected override void OnLateFrame() => Note("late");
    protected override void OnDisabled() => Note("disabled");
    protected override void OnDestroyed() => Note("destroyed");
    protected override void OnPaused(bool away) => Note(away ? "away" : "back");
    protected override void OnQuit() => Note("quit");

    private void Note(string hook)
    {
        Seen.Add($"{Owner.Name}.{hook}");
        Act?.Invoke(this, hook);
    }
}

public sealed class HookTests : EngineTest
{
    [FrameFirst]
    private sealed class Application : Component
    {
        protected override void OnFrame() => Recorder.Seen.Add("application");
    }

    private sealed class Single : Component
    {
        public static readonly List<string> Seen = [];
        protected override void OnCreated()
        {
            if (Scenes.All<Single>().Length > 1)
            {
                Owner.Destroy();
                Assert.True(this == null);
            }
        }
        protected override void OnEnabled() => Seen.Add("enabled");
        protected override void OnStarted() => Seen.Add("started");
    }

    public HookTests() => Recorder.Seen.Clear();

    [Fact]
    public void Each_life_has_its_hooks_in_order()
    {
        var off = Make("off", active: false);
        Make("hidden", off).Add<Recorder>();
        var o = Make("a");
        o.Add<Recorder>();
        Host.Run();
        Assert.Equal("hidden.created a.created a.enabled a.started a.fixed a.fixed a.frame a.late", Recorder.Take());

        o.IsActive = false;
        o.IsActive = true;
        o.Get<Recorder>()!.IsOn = false;
        Host.Run();
        Assert.Equal("a.disabled a.enabled a.disabled", Recorder.Take());

        Host.Minimise(false);
        Host.Minimise();
        Assert.Equal("hidden.away a.away", Recorder.Take());
        Host.Minimise(false);
        Assert.Equal("hidden.back a.back", Recorder.Take());
        // A picture that waits for a server.
        Host.Sleep(6);
        Assert.Equal("", Recorder.Take());
        var (now, awake) = (Clock.RealNow, Clock.Awake);
        Host.Sleep(60);
        Assert.Equal("hidden.away a.away hidden.back a.back", Recorder.Take());
        Assert.True(Clock.RealNow - now > 60 && Clock.Awake - awake < 0.5f);
        Window.Quit();
        Host.Run();
        Assert.Equal("hidden.quit a.quit", Recorder.Take());

        off.Destroy();
        o.DestroyNow();
        Assert.Equal("a.destroyed", Recorder.Take());
        Host.Run();
        Assert.Equal("hidden.destroyed", Recorder.Take());
    }

    [Fact]
    public void A_copied_tree_is_created_whole_before_any_of_it_is_enabled()
    {
        var template = new Template("root");
        template.Add<Recorder>();
        new SceneObject("child", template).Add<Recorder>();
        new SceneObject("off", template) { IsActive = false }.Add<Recorder>();
        Host.Run();
        Assert.Equal("", Recorder.Take());

        template.Copy();
        Assert.Equal("root.created child.created off.created root.enabled child.enabled", Recorder.Take());
        Host.Run();
        Assert.Equal("root.started child.started root.fixed child.fixed root.fixed child.fixed root.frame child.frame root.late child.late",
            Recorder.Take());
    }

    [Fact]
    public void What_a_frame_makes_starts_before_its_next_step()
    {
        Make("a").Add<Recorder>().Act = (self, hook) =>
        {
            if (hook == "frame")
                Make("b").Add<Recorder>();
            self.Act = hook == "frame" ? null : self.Act;
        };
        Make("app").Add<Application>();
        Recorder.Take();
        Host.Run();
        Assert.Equal("a.started a.fixed a.fixed application a.frame b.created b.enabled b.started a.late b.late", Recorder.Take());
    }

    [Fact]
    public void A_second_singleton_ends_before_it_is_enabled()
    {
        Single.Seen.Clear();
        Make("first").Add<Single>();
        Make("second").Add<Single>();
        Host.Run(2);
        Assert.Equal(["enabled", "started"], Single.Seen);
        Assert.Equal("first", Assert.Single(Scenes.All<Single>()).Owner.Name);
    }

    [Fact]
    public void A_broken_hook_ends_only_its_own_call()
    {
        Make("a").Add<Recorder>().Act = (_, hook) => { if (hook == "frame") throw new InvalidOperationException("broken"); };
        Make("b").Add<Recorder>();
        foreach (var _ in (int[])[1, 2])
        {
            Recorder.Seen.Clear();
            Host.Expect("broken (Recorder of a)");
            Host.Run();
            Assert.EndsWith("a.frame b.frame a.late b.late", Recorder.Take());
        }
        Assert.Contains("broken", Assert.Throws<EngineException>(() => Host.Run()).Message);
    }

    private sealed class Ear : Component
    {
        public string Heard = "";
        public void Plain() => Heard += "plain ";
        public void Count(int number) => Heard += $"{number} ";
        public void Either() => Heard += "none ";
        public void Either(TouchPhase phase) => Heard += $"{phase} ";
    }

    [Fact]
    public void Messages_reach_the_method_that_fits()
    {
        var o = Make("o");
        var ear = o.Add<Ear>();
        o.Tell("Plain");
        o.Tell("Plain", 5);
        o.Tell("Count", "7");
        o.Tell("Count");
        o.Tell("Either");
        o.Tell("Either", "Moved");
        o.Tell("Nobody");
        Assert.Equal("plain plain 7 0 none Moved ", ear.Heard);
    }
}
