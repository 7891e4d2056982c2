namespace Engine;

public enum SoundState { Playing, Sustaining, Stopped, Starting, Stopping }

/// <summary>
/// The sound middleware: banks hold events, events have live instances. Handles are 64-bit, 0 is none; calls on dead handles do nothing.
/// Without a device everything keeps its times and states and makes no sound.
/// </summary>
public static class Mixer
{
    private static SoundWork Work => World.Current.Sound;

    /// <summary>
    /// From its file; 0 when there is none. Its sounds are made on other threads: what is started earlier begins when it is ready.
    /// </summary>
    public static long LoadBank(string path) => Work.Load(path)?.Handle ?? 0;
    public static void UnloadBank(long bank) => Work.Unload(bank);
    public static long[] Banks => [.. Work.Banks.Select(b => b.Handle)];
    public static long[] EventsOf(long bank) => [.. Work.Bank(bank)?.Events.Select(e => e.Handle) ?? []];

    /// <summary>By its path, "event:/UI/UI_Gold_Up", or its id, "{...}". 0 when its bank is not loaded.</summary>
    public static long FindEvent(string pathOrId)
    {
        if (Work.Event(pathOrId) is { } found) return found.Handle;
        EngineLog.WarnOnce($"No loaded bank has the sound '{pathOrId}': it stays silent");
        return 0;
    }

    public static string PathOf(long description) => Work.Event(description)?.Path ?? "";
    public static long[] InstancesOf(long description) => Work.InstancesOf(description);

    public static long Create(long description) => Work.Create(description)?.Handle ?? 0;
    public static long DescriptionOf(long instance) => Work.Instance(instance)?.Source.Handle ?? 0;

    /// <summary>Starting one again restarts it.</summary>
    public static void Start(long instance)
    {
        if (Work.Instance(instance) is { } i) Work.Start(i);
    }

    public static void Stop(long instance, bool fade = true)
    {
        if (Work.Instance(instance) is { } i) Work.Stop(i, fade);
    }

    /// <summary>A released instance plays to its end. One that has none must have been stopped: nobody could end it any more.</summary>
    public static void Release(long instance)
    {
        if (Work.Instance(instance) is not { } i) return;
        i.IsReleased = true;
        if (!i.Source.Recipe.IsEndless || i.State is SoundState.Stopped or SoundState.Stopping) return;
        EngineLog.Write(LogKind.Error, $"{i.Source.Path} plays on and on, and was given up before it was stopped");
        Work.Stop(i, true);
    }

    public static void Pause(long instance, bool paused)
    {
        if (Work.Instance(instance) is { } i) i.IsPaused = paused;
    }

    public static void SetVolume(long instance, float volume)
    {
        if (Work.Instance(instance) is { } i) i.Volume = Math.Max(0, volume);
    }

    /// <param name="position">None: inside the listener's head, as every sound is whose recipe has no place.</param>
    public static void Place(long instance, Vec3? position)
    {
        if (Work.Instance(instance) is { } i) i.Place = i.Source.Recipe.IsPlaced ? position : null;
    }

    public static void SetParameter(long instance, string name, float value)
    {
        if (Work.Instance(instance) is { } i) SetParameter(i, i.Source.Recipe.Parameters.IndexOf(name), value);
    }

    public static void SetParameter(long instance, int index, float value)
    {
        if (Work.Instance(instance) is { } i) SetParameter(i, index, value);
    }

    public static SoundState StateOf(long instance) => Work.Instance(instance)?.State ?? SoundState.Stopped;
    public static void Suspend() => Work.Suspend(true);
    public static void Resume() => Work.Suspend(false);

    private static void SetParameter(SoundInstance instance, int index, float value)
    {
        if (index >= 0 && index < instance.Parameters.Length && float.IsFinite(value)) instance.Parameters[index] = value;
    }
}
