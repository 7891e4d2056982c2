namespace Engine;

public enum SoundState { Playing, Sustaining, Stopped, Starting, Stopping }

/// <summary>
/// The sound middleware: banks hold events, events have live instances. Handles are 64-bit, 0 is none; calls on dead handles do nothing.
/// Without a device everything keeps its times and states and makes no sound.
/// </summary>
public static class Mixer
{
    public static long LoadBank(string name) => throw new NotImplementedException();
    public static void UnloadBank(long bank) => throw new NotImplementedException();
    public static long[] Banks => throw new NotImplementedException();
    public static long[] EventsOf(long bank) => throw new NotImplementedException();

    public static long FindEvent(string path) => throw new NotImplementedException();
    public static string PathOf(long description) => throw new NotImplementedException();
    public static long[] InstancesOf(long description) => throw new NotImplementedException();
    public static IReadOnlyList<string> ParametersOf(long description) => throw new NotImplementedException();

    public static long Create(long description) => throw new NotImplementedException();
    /// <summary>Starting one again restarts it.</summary>
    public static void Start(long instance) => throw new NotImplementedException();
    public static void Stop(long instance, bool fade = true) => throw new NotImplementedException();
    /// <summary>A released instance plays to its end.</summary>
    public static void Release(long instance) => throw new NotImplementedException();
    public static void Pause(long instance, bool paused) => throw new NotImplementedException();
    public static bool IsPaused(long instance) => throw new NotImplementedException();
    public static void SetVolume(long instance, float volume) => throw new NotImplementedException();
    public static void Place(long instance, Vec3 position) => throw new NotImplementedException();
    public static void SetParameter(long instance, string name, float value) => throw new NotImplementedException();
    public static void SetParameter(long instance, int index, float value) => throw new NotImplementedException();
    public static SoundState StateOf(long instance) => throw new NotImplementedException();
    public static float Volume { get => throw new NotImplementedException(); set => throw new NotImplementedException(); }
    public static void Suspend() => throw new NotImplementedException();
    public static void Resume() => throw new NotImplementedException();
}

/// <summary>From where positioned sounds are heard.</summary>
public class SoundListener : Component;
