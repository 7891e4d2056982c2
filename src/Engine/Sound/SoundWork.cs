using System.Text;

namespace Engine;

/// <summary>
/// Banks, events and their instances, and the mixer's part of a frame. States and times come from the clock, never from the device: with
/// none, nothing is rendered and everything else is the same.
/// </summary>
internal sealed class SoundWork
{
    /// <summary>Samples a second.</summary>
    public const int Rate = 48000;

    /// <summary>
    /// All sounds in the making share a quarter of the processor: banks are loaded together with everything else that a scene needs.
    /// </summary>
    public static readonly ParallelOptions Quarter = new()
    {
        TaskScheduler = new ConcurrentExclusiveSchedulerPair(TaskScheduler.Default, Math.Max(1, Environment.ProcessorCount / 4))
            .ConcurrentScheduler,
    };

    private readonly Dictionary<long, SoundBank> banks = [];
    private readonly Dictionary<long, SoundEvent> events = [];
    private readonly Dictionary<string, SoundEvent> eventByName = [];
    private readonly List<SoundInstance> instances = [];
    private long lastHandle;
    private ISoundOutput? device;
    /// <summary>None while nobody hears it.</summary>
    private volatile SoundMix? mix;
    /// <summary>Samples are made from the first device on.</summary>
    private bool isSuspended, areMade;

    public SoundListener? Listener;
    public IEnumerable<SoundBank> Banks => banks.Values;
    public IReadOnlyList<SoundInstance> Instances => instances;
    /// <summary>What is left of the loudness where all together would be too loud; else 1.</summary>
    public float Held => mix?.Held ?? 1;

    /// <summary>For the window host, before the first frame.</summary>
    public void Open(ISoundOutput output)
    {
        device = output;
        output.Begin(Fill);
        FollowDevice();
    }

    /// <summary>Step 8: states move on, sounds follow their places.</summary>
    public void Frame()
    {
        FollowDevice();
        if (isSuspended)
        {
            instances.RemoveAll(static i => i.State == SoundState.Stopped && i.IsReleased);
            return;
        }
        var ear = Listener ? new Ear(Listener.Transform.Position, Listener.Transform.Right) : default(Ear?);
        for (int i = instances.Count - 1; i >= 0; i--)
        {
            var instance = instances[i];
            if (instance.State == SoundState.Starting && IsReady(instance.Source)) Sound(instance);
            else instance.Pass(Clock.RealFrameTime);
            instance.Tell(ear);
            if (instance.State == SoundState.Stopped && instance.IsReleased) instances.RemoveAt(i);
        }
    }

    public SoundBank? Load(string path)
    {
        if (!File.Exists(path))
        {
            EngineLog.WarnOnce($"The sound bank '{Path.GetFileName(path)}' is missing: its sounds stay silent");
            return null;
        }
        var reader = new SoundReader(fault => EngineLog.Write(LogKind.Error, fault.Message));
        return reader.Read(Path.GetFileName(path), File.ReadAllText(path, Encoding.UTF8)).FirstOrDefault() is { } recipe
            ? Load(recipe)
            : null;
    }

    public SoundBank Load(BankRecipe recipe)
    {
        foreach (var loaded in banks.Values)
            if (loaded.Recipe.Name == recipe.Name) return loaded;
        foreach (var music in recipe.Events.Select(e => e.Music).OfType<MusicRecipe>())
            foreach (var (name, up) in music.With)
                if (banks.Values.Select(b => b.Recipe).Append(recipe).SelectMany(r => r.Events)
                    .FirstOrDefault(e => e.Name == name)?.Music is { } other)
                    music.Take(other, up);
                else EngineLog.Write(LogKind.Warning, $"{recipe.Name}: no loaded bank has the music '{name}'");
        var bank = new SoundBank(++lastHandle, recipe);
        bank.Events = [.. recipe.Events.Select(e => new SoundEvent(++lastHandle, bank, e))];
        banks[bank.Handle] = bank;
        foreach (var e in bank.Events) events[e.Handle] = eventByName[e.Path] = eventByName[e.Id] = e;
        if (areMade) Render(bank.Events.Where(e => !e.IsMadeWhenAsked));
        return bank;
    }

    public void Unload(long handle)
    {
        if (!banks.Remove(handle, out var bank)) return;
        foreach (var instance in instances)
            if (instance.Source.Bank == bank) Stop(instance, false);
        instances.RemoveAll(i => i.Source.Bank == bank);
        foreach (var e in bank.Events)
        {
            events.Remove(e.Handle);
            eventByName.Remove(e.Path);
            eventByName.Remove(e.Id);
        }
    }

    public SoundBank? Bank(long handle) => banks.GetValueOrDefault(handle);
    public SoundEvent? Event(long handle) => events.GetValueOrDefault(handle);
    public SoundEvent? Event(string pathOrId) => eventByName.GetValueOrDefault(pathOrId);

    public SoundInstance? Instance(long handle)
    {
        foreach (var instance in instances)
            if (instance.Handle == handle) return instance;
        return null;
    }

    public long[] InstancesOf(long source) => [.. instances.Where(i => i.Source.Handle == source).Select(i => i.Handle)];

    public SoundInstance? Create(long source)
    {
        if (Event(source) is not { } e) return null;
        if (areMade && e.IsMadeWhenAsked && !e.IsAsked) Render([e]);
        e.IsAsked = true;
        var made = new SoundInstance(++lastHandle, e);
        instances.Add(made);
        return made;
    }

    public void Start(SoundInstance instance)
    {
        // The game may run on while it is away: its moments would all be heard together when it is back.
        if (isSuspended && !instance.Source.Recipe.IsEndless) return;
        Silence(instance, 0.01f);
        if (instance.Source.Recipe.Vary is > 0 and var vary) instance.Varied = 1 + EngineRandom.Range(-vary, vary);
        if (IsReady(instance.Source)) Sound(instance);
        else instance.Begin(false);
    }

    public void Stop(SoundInstance instance, bool fade)
    {
        if (instance.State is SoundState.Stopped) return;
        bool hears = fade && instance.State != SoundState.Starting;
        if (hears && instance.State == SoundState.Stopping) return;
        instance.FadeLeft = instance.Source.Recipe.FadeOut;
        Silence(instance, hears ? instance.FadeLeft : 0.01f);
        instance.State = hears ? SoundState.Stopping : SoundState.Stopped;
    }

    /// <summary>While the game is away: no sound, and no time passes for sounds.</summary>
    public void Suspend(bool away)
    {
        isSuspended = away;
        if (mix is not null) mix.IsSuspended = away;
    }

    /// <summary>On the thread of the device.</summary>
    private void Fill(Span<float> samples)
    {
        if (mix is { } heard) heard.Fill(samples);
        else samples.Clear();
    }

    /// <summary>With a device that comes late, or again, music and whatever else has no end begins anew.</summary>
    private void FollowDevice()
    {
        if (device is null || device.IsHeard == mix is not null) return;
        mix = device.IsHeard ? new SoundMix { IsSuspended = isSuspended } : null;
        if (mix is null) return;
        if (!areMade) Render(events.Values.Where(e => !e.IsMadeWhenAsked || e.IsAsked).ToArray());
        areMade = true;
        foreach (var instance in instances)
            if (instance.Source.Recipe.IsEndless && instance.State is SoundState.Playing) instance.Begin(false);
    }

    private bool IsReady(SoundEvent e) => mix is null || e.IsRendered;

    private void Sound(SoundInstance instance)
    {
        instance.Begin(true);
        if (mix is null) return;
        var (e, recipe) = (instance.Source, instance.Source.Recipe);
        // Once more in the same moment and place it would only be too loud.
        if (!recipe.IsEndless && instances.Exists(other => other != instance
            && (other.Source, other.Place, other.State, other.Time) == (e, instance.Place, SoundState.Playing, 0))) return;
        instance.Voice = recipe.Music is { } music
            ? new MusicVoice(music, e.Notes!, instance.WantedSection)
            : new SampleVoice(e.Samples!, recipe.Loops, recipe.Room);
        instance.Tell(Listener ? new Ear(Listener.Transform.Position, Listener.Transform.Right) : null);
        mix.Add(instance.Voice);
    }

    private static void Silence(SoundInstance instance, float seconds)
    {
        if (instance.Voice is { } voice) voice.FadeOut = seconds;
    }

    /// <summary>On other threads. Instruments and sounds of the banks that are loaded at this moment may be used.</summary>
    private void Render(IEnumerable<SoundEvent> wanted)
    {
        var known = banks.Values.Reverse().ToArray();
        Task.Factory.StartNew(() => Parallel.ForEach(wanted, Quarter, e => e.Render(
            name => e.Bank.Recipe.Events.Find(o => o.Name == name)
                ?? known.SelectMany(b => b.Recipe.Events).FirstOrDefault(o => o.Name == name),
            name => known.SelectMany(b => b.Recipe.Instruments).FirstOrDefault(i => i.Name == name))),
            CancellationToken.None, TaskCreationOptions.None, Quarter.TaskScheduler!);
    }
}
