using System.Collections;

namespace Engine.Tests;

public sealed class SceneTests : EngineTest
{
    /// <summary>Scenes "A" and "B", each ready some frames after it was asked for; "C" is broken.</summary>
    private sealed class TwoScenes : ISceneSource
    {
        public ISceneSource.IReading? Read(string name) => name is "A" or "B" or "C" ? new Reading(name, Clock.Frame + 2) : null;

        private sealed class Reading(string name, int ready) : ISceneSource.IReading
        {
            public SceneTemplate? Result =>
                name == "C" ? throw new FormatException("C is broken") : Clock.Frame < ready ? null : new(Build(), new() { FogEnd = 50 });

            private Template Build()
            {
                var scene = new Template(name);
                foreach (var root in (string[])["1", "2"])
                    new SceneObject(name + root, scene).Add<Recorder>();
                return scene;
            }
        }
    }

    private sealed class Runner : Component;

    public SceneTests()
    {
        World.Current.Scenes.Source = new TwoScenes();
        Recorder.Seen.Clear();
    }

    [Fact]
    public void A_full_load_ends_the_old_scene_before_the_new_one_begins()
    {
        var application = Make("application");
        application.Survives = true;
        Make("below", Make("kept", application)).Add<Recorder>();
        var waits = "";
        IEnumerator Go()
        {
            yield return Scenes.Load("A");
            waits += Clock.Frame;
            yield return Scenes.LoadAsync("B", true);
            waits += Clock.Frame;
        }
        application.Add<Runner>().StartRoutine(Go());
        Recorder.Take();
        Host.Run(2);
        Assert.Equal("below.started A1.created A2.created A1.enabled A2.enabled A1.started A2.started",
            string.Join(' ', Recorder.Seen.Where(s => !s.EndsWith("fixed") && !s.EndsWith("frame") && !s.EndsWith("late"))));
        Host.Run(2);
        Assert.Equal(("24", 2, "A"), (waits, Scenes.Count, Scenes.Active.Name));
        Assert.Equal(["A1", "A2", "B1", "B2", "below"], Scenes.All<Recorder>().Select(r => r.Owner.Name));
        Scenes.At(1).MakeActive();
        Assert.Equal(("B", 3, 50f),
            (Scenes.Active.Name, Make("new").InScene ? Scenes.At(1).Roots.Count : 0, Scenes.Active.Surroundings.FogEnd));

        Recorder.Take();
        var load = Scenes.Load("B");
        Host.Until(() => load.IsDone, "B");
        Assert.Contains("A1.disabled A2.disabled B1.disabled B2.disabled A1.destroyed A2.destroyed B1.destroyed B2.destroyed "
            + "B1.created B2.created B1.enabled", Recorder.Take());
        Assert.Equal(("B", 1, 2), (Scenes.Active.Name, Scenes.Count, Scenes.Active.Roots.Count));
        Assert.True(application.InScene && Scenes.Find("below") != null && Scenes.Find("A1") == null);
    }

    [Fact]
    public void A_new_scene_keeps_what_was_set_before_it()
    {
        Preferences.Set("food", "rice");
        var load = Scenes.Load("A");
        Host.Until(() => load.IsDone, "A");
        Assert.Equal("rice", new PreferenceFile(Path.Combine(Files.Data, "preferences.txt")).Values["food"]);
    }

    [Fact]
    public void A_scene_that_cannot_be_loaded_is_done_with_an_error()
    {
        foreach (var (name, error) in ((string, string)[])[("X", "There is no scene 'X'"), ("C", "C is broken")])
        {
            Host.Expect(error);
            var load = Scenes.Load(name);
            Host.Run();
            Assert.Equal((true, error), (load.IsDone, load.Error));
        }
    }

    [Fact]
    public void A_load_that_is_asked_for_early_in_a_frame_waits_for_the_next()
    {
        SceneLoad? load = null;
        Host.Expect("no scene");
        Ports.Answer(() => load = Scenes.Load("X"));
        Host.Run();
        Assert.False(load!.IsDone);
        Host.Run();
        Assert.True(load.IsDone);
    }
}
