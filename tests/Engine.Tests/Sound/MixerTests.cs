namespace Engine.Tests;

public sealed class MixerTests
{
    private const string Text = """
        bank Test type ANY
        event Click 0.5 parameters Power
          by Power pitch 0 1 1 2
          tone sine 440
        event Wind 4 loop placed out 0.2
          noise below 600
        event Song tempo 240 parameters Transition
          part harp Harp
          section 0..9
          chords Am F
          harp steps 1 5
          section 20..29 then 0
          chords C
          harp notes c4:4
        instrument Harp
          pluck 1x fall 0.5
        """;

    private static void Load(string text = Text)
    {
        string file = Path.Combine(Files.Cache, "Test.bank");
        File.WriteAllText(file, text);
        Assert.NotEqual(0, Mixer.LoadBank(file));
    }

    private static long Play(string name)
    {
        long instance = Mixer.Create(Mixer.FindEvent($"event:/Test/{name}"));
        Mixer.Start(instance);
        return instance;
    }

    /// <summary>Other threads make the samples, and a busy computer lets them wait.</summary>
    private static void AwaitSound(HeadlessHost host, long instance)
    {
        for (int i = 0; i < 12_000 && Mixer.StateOf(instance) == SoundState.Starting; i++)
        {
            Thread.Sleep(5);
            host.Run();
        }
        Assert.Equal(SoundState.Playing, Mixer.StateOf(instance));
    }

    [Fact]
    public void States_follow_the_clock_without_a_device()
    {
        using var host = new HeadlessHost();
        Load();
        long click = Play("Click"), quick = Mixer.Create(Mixer.FindEvent("event:/Test/Click")), wind = Play("Wind");
        Mixer.SetParameter(quick, 0, 1);
        Mixer.Start(quick);
        Mixer.Release(quick);
        Assert.Equal(SoundState.Playing, Mixer.StateOf(click));
        host.Run(9);
        // Twice as high is half as long; released, it is gone at its end, and calls on it do nothing.
        Assert.Equal((SoundState.Playing, SoundState.Stopped), (Mixer.StateOf(click), Mixer.StateOf(quick)));
        Assert.Equal([click], Mixer.InstancesOf(Mixer.FindEvent("event:/Test/Click")));
        Mixer.Start(quick);
        host.Run(7);
        Assert.Equal(SoundState.Stopped, Mixer.StateOf(click));
        Mixer.Start(click);
        Mixer.Pause(click, true);
        host.Run(30);
        Assert.Equal((SoundState.Playing, SoundState.Playing), (Mixer.StateOf(click), Mixer.StateOf(wind)));
        Mixer.Stop(wind);
        Assert.Equal(SoundState.Stopping, Mixer.StateOf(wind));
        host.Run(7);
        Assert.Equal(SoundState.Stopped, Mixer.StateOf(wind));
    }

    [Fact]
    public void A_device_that_comes_late_or_again_is_heard_from_then_on()
    {
        using var host = new HeadlessHost();
        var device = new Loudspeaker { IsHeard = false };
        World.Current.Sound.Open(device);
        Load();
        long song = Play("Song");
        host.Run(10);
        for (int i = 0; i < 2; i++)
        {
            Assert.All(device.Take(0.1f), sample => Assert.Equal(0, sample));
            device.IsHeard = true;
            host.Run();
            AwaitSound(host, song);
            Assert.Contains(device.Take(1), sample => sample != 0);
            device.IsHeard = false;
            host.Run();
        }
    }

    [Fact]
    public void Missing_banks_and_events_are_silent()
    {
        using var host = new HeadlessHost();
        Assert.Equal(0, Mixer.LoadBank("/nowhere/UI.bank"));
        Assert.Equal(0, Mixer.Create(Mixer.FindEvent("event:/UI/Click")));
        Load();
        long click = Play("Click");
        Mixer.UnloadBank(Mixer.Banks[0]);
        Mixer.SetVolume(click, 1);
        Assert.Equal(SoundState.Stopped, Mixer.StateOf(click));
        host.Run();
    }

    [Fact]
    public void Music_changes_its_section_at_the_next_bar()
    {
        using var host = new HeadlessHost();
        Load();
        long song = Play("Song");
        MusicPlace Place() => World.Current.Sound.Instance(song)!.Music;
        host.Run(31);
        Assert.Equal((0, 1), (Place().Section, Place().Bar));
        Mixer.SetParameter(song, "Transition", 20);
        host.Run(15);
        Assert.Equal(0, Place().Section);
        host.Run(15);
        Assert.Equal((1, 0), (Place().Section, Place().Bar));
        // Played once, it hands over although the parameter stays.
        host.Run(62);
        Assert.Equal(0, Place().Section);
    }

    [Fact]
    public void Who_comes_back_after_a_look_elsewhere_hears_the_music_go_on_from_its_phrase()
    {
        var song = new SoundReader(fault => Assert.Fail(fault.Message)).Read("test.sound", """
            bank Test
            event Song tempo 240 parameters Transition
              section 0..9
                chords C F G C C F G C
              section 20..29
                chords Am
            """)[0].Events[0].Music!;
        var place = MusicPlace.Start(song, 1);
        foreach (int wanted in (int[])[1, 1, 1, 1, 1, 1, 20, 20]) place.NextBar(song, wanted);
        Assert.Equal((1, 0), (place.Section, place.Bar));
        place.NextBar(song, 1);
        Assert.Equal((0, 4), (place.Section, place.Bar));
    }

    [Fact]
    public void What_is_heard_is_clean_and_comes_from_its_side()
    {
        using var host = new HeadlessHost();
        var device = new Loudspeaker();
        World.Current.Sound.Open(device);
        Load();
        new SceneObject("Ear").Add<SoundListener>();
        long click = Play("Click"), song = Play("Song");
        AwaitSound(host, song);
        Mixer.Stop(click, false);
        var music = device.Take(2);
        Assert.InRange(music.Max(MathF.Abs), 0.1f, 0.96f);
        Mixer.Stop(song, false);
        device.Take(3);

        Assert.Equal(0, device.Take(0.1f).Max(MathF.Abs), 3);
        long wind = Play("Wind");
        AwaitSound(host, wind);
        Assert.InRange(Heard(null), 0.99f, 1.01f);
        Assert.InRange(Heard(new Vec3(30, 0, 0)), 2, 100);

        // How much louder on the right.
        float Heard(Vec3? from)
        {
            Mixer.Place(wind, from);
            host.Run();
            device.Take(0.1f);
            var heard = device.Take(1);
            float left = 0, right = 0;
            for (int i = 0; i < heard.Length; i += 2) (left, right) = (left + heard[i] * heard[i], right + heard[i + 1] * heard[i + 1]);
            return right / left;
        }
    }

    [Fact]
    public void The_same_sound_twice_in_a_moment_is_as_loud_as_once()
    {
        using var host = new HeadlessHost();
        var device = new Loudspeaker();
        World.Current.Sound.Open(device);
        Load();
        float Peak(params long[] clicks)
        {
            foreach (long click in clicks) AwaitSound(host, click);
            return device.Take(1).Max(MathF.Abs);
        }
        float once = Peak(Play("Click"));
        host.Run(30);
        Assert.Equal(once, Peak(Play("Click"), Play("Click")), 3);
    }

    [Fact]
    public void A_loop_that_nobody_could_end_any_more_ends_and_is_reported()
    {
        using var host = new HeadlessHost();
        Load();
        long wind = Play("Wind");
        host.Expect("event:/Test/Wind plays on and on");
        Mixer.Release(wind);
        host.Run(9);
        Assert.Empty(Mixer.InstancesOf(Mixer.FindEvent("event:/Test/Wind")));
    }

    [Fact]
    public void Music_goes_on_without_a_click_through_ending_notes_a_pause_and_a_storm_of_other_sounds()
    {
        using var host = new HeadlessHost();
        var device = new Loudspeaker();
        World.Current.Sound.Open(device);
        Load("""
            bank Test
            event Hush 5 volume 0
              tone sine 440
            event Song tempo 240
              part hum Hum room 0
              section 0..9
                hum notes a2 c3 e3 g3
            instrument Hum
              tone sine 1x attack 0.05 hold 0.3 fall 0.2
            """);
        long song = Play("Song");
        AwaitSound(host, song);
        AwaitSound(host, Play("Hush"));
        for (int i = 0; i < 100; i++) Play("Hush");
        var heard = device.Take(2).ToList();
        Assert.True(heard.TakeLast(9600).Max() > 0.1f);
        Mixer.Pause(song, true);
        host.Run();
        heard.AddRange([.. device.Take(0.1f), .. device.Take(0.1f)]);
        Assert.InRange(Enumerable.Range(2, heard.Count - 2).Max(i => MathF.Abs(heard[i] - heard[i - 2])), 0, 0.06f);
        Assert.Equal(0, heard[^1], 3);
    }

    [Fact]
    public void A_quiet_frame_makes_no_garbage()
    {
        using var host = new HeadlessHost();
        Load();
        Play("Wind");
        Play("Song");
        host.Run(10);
        var sound = World.Current.Sound;
        long before = GC.GetAllocatedBytesForCurrentThread();
        for (int i = 0; i < 100; i++) sound.Frame();
        Assert.Equal(before, GC.GetAllocatedBytesForCurrentThread());
    }

    [Theory]
    [InlineData("bank A\nevent B 1\ntone oboe 440", "(3): there is no wave 'oboe'")]
    [InlineData("bank A\nevent B 1\ntone sine 440 loudly", "(3): 'loudly' is nothing that a part has")]
    [InlineData("bank A\nevent B tempo 90\npart p P\nsection 0..9\nchords Am F\np notes a4:3 | a4:4",
        "(6): the bar before beat 3 does not have 4 beats")]
    [InlineData("bank A\nevent B tempo 90\npart p P\nsection 0..9\nchords Am F\np bars 2..3 chord", "(6): the section has the bars 1 to 2")]
    [InlineData("bank A\nevent B 1\nby Power volume 0 1", "(3): the event has no parameter 'Power'")]
    [InlineData("bank A\nevent B tempo 0", "(2): beats a minute must be above 0")]
    public void What_is_wrong_is_told_with_its_line(string text, string fault)
    {
        var faults = new List<string>();
        new SoundReader(f => faults.Add(f.Message)).Read("test.sound", text);
        Assert.StartsWith("test.sound" + fault, Assert.Single(faults));
    }
}
