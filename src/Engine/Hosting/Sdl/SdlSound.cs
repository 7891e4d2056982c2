using System.Runtime.CompilerServices;
using SDL;
using static SDL.SDL3;

namespace Engine;

/// <summary>
/// The sound device. Without one the game goes on silently. A thread looks now and then whether one has come, or the sound server has
/// been started anew: opening takes longer than a frame.
/// </summary>
internal sealed unsafe partial class SdlSound : ISoundOutput
{
    private const int Rate = 48000, Channels = 2;
    /// <summary>So many samples at once: a busy computer that comes late with the next ones is not heard so soon.</summary>
    private const string BufferLength = "2048";
    /// <summary>Seconds until it looks again: soon after a device has gone, and ever more seldom where there is none.</summary>
    private const float ShortestPause = 1, LongestPause = 8;
    private const int Patience = 2000;

    private readonly ManualResetEventSlim isEnding = new();
    private Thread? keeper;
    private SDL_AudioStream* stream;
    private GCHandle self;
    private Action<Span<float>>? fill;
    private float[] samples = [];
    private volatile bool isHeard;

    public bool IsHeard => isHeard;

    public void Begin(Action<Span<float>> fill)
    {
        this.fill = fill;
        self = GCHandle.Alloc(this);
        SDL_SetHint(SDL_HINT_AUDIO_DEVICE_SAMPLE_FRAMES, BufferLength);
        keeper = new Thread(Keep) { Name = "Sound device", IsBackground = true };
        keeper.Start();
    }

    public void Dispose()
    {
        isEnding.Set();
        // A sound server that does not answer holds up nobody who leaves.
        if (keeper?.Join(Patience) == true) self.Free();
    }

    private void Keep()
    {
        HushAlsa();
        if (!Open()) EngineLog.Write(LogKind.Warning, $"There is no sound device: the game is silent ({SDL_GetError()})");
        for (float pause = ShortestPause; !isEnding.Wait(TimeSpan.FromSeconds(pause));)
        {
            if (isHeard && HasDevice()) continue;
            Close();
            pause = Open() ? ShortestPause : Math.Min(pause * 1.5f, LongestPause);
        }
        Close();
    }

    private bool Open()
    {
        if (!SDL_InitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO)) return false;
        var wanted = new SDL_AudioSpec { format = SDL_AUDIO_F32, channels = Channels, freq = Rate };
        stream = SDL_OpenAudioDeviceStream(SDL_AUDIO_DEVICE_DEFAULT_PLAYBACK, &wanted, &More, GCHandle.ToIntPtr(self));
        isHeard = stream != null && SDL_ResumeAudioStreamDevice(stream);
        // While this server starts anew no other way may take the card from it.
        if (isHeard) SDL_SetHint(SDL_HINT_AUDIO_DRIVER, SDL_GetCurrentAudioDriver());
        return isHeard;
    }

    private void Close()
    {
        isHeard = false;
        if (stream != null) SDL_DestroyAudioStream(stream);
        stream = null;
        if (SDL_WasInit(SDL_InitFlags.SDL_INIT_AUDIO) != 0) SDL_QuitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO);
    }

    /// <summary>A server that has ended takes its devices along, and SDL plays on into nothing.</summary>
    private static bool HasDevice()
    {
        using var devices = SDL_GetAudioPlaybackDevices();
        return devices is { Count: > 0 };
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static void More(nint owner, SDL_AudioStream* stream, int bytes, int total)
    {
        if (bytes <= 0 || GCHandle.FromIntPtr(owner).Target is not SdlSound sound) return;
        int count = bytes / sizeof(float);
        if (sound.samples.Length < count) sound.samples = new float[count];
        var wanted = sound.samples.AsSpan(0, count);
        // An exception must not leave a native callback: it would end the program.
        try { sound.fill!(wanted); }
        catch (Exception e)
        {
            wanted.Clear();
            EngineLog.Write(e, "sound thread");
        }
        fixed (float* first = wanted) SDL_PutAudioStreamData(stream, (nint)first, count * sizeof(float));
    }

    /// <summary>Linux' own sound library fills the console whenever it finds no device. The game says so itself, once.</summary>
    private static void HushAlsa()
    {
        if (!OperatingSystem.IsLinux()) return;
        try
        {
            snd_lib_error_set_handler(&Ignore);
        }
        catch (Exception e) when (e is DllNotFoundException or EntryPointNotFoundException)
        {
            // It cannot say anything then.
        }
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static void Ignore(nint file, int line, nint function, int code, nint format) { }

    [LibraryImport("libasound.so.2")]
    private static partial int snd_lib_error_set_handler(delegate* unmanaged[Cdecl]<nint, int, nint, int, nint, void> handler);
}
