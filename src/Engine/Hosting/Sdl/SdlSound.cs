using System.Runtime.CompilerServices;
using SDL;
using static SDL.SDL3;

namespace Engine;

/// <summary>The sound device. Without one nothing is asked for, and the game goes on silently.</summary>
internal sealed unsafe class SdlSound : ISoundOutput
{
    private const int Rate = 48000, Channels = 2;
    private SDL_AudioStream* stream;
    private GCHandle self;
    private Action<float[]>? fill;
    private float[] samples = [];

    public bool Begin(Action<float[]> fill)
    {
        if (!SDL_InitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO)) return TellSilence();
        this.fill = fill;
        self = GCHandle.Alloc(this);
        var wanted = new SDL_AudioSpec { format = SDL_AUDIO_F32, channels = Channels, freq = Rate };
        stream = SDL_OpenAudioDeviceStream(SDL_AUDIO_DEVICE_DEFAULT_PLAYBACK, &wanted, &More, GCHandle.ToIntPtr(self));
        return stream != null && SDL_ResumeAudioStreamDevice(stream) || TellSilence();
    }

    private static bool TellSilence()
    {
        EngineLog.Write(LogKind.Warning, $"There is no sound device: the game is silent ({SDL_GetError()})");
        return false;
    }

    public void Dispose()
    {
        if (!self.IsAllocated) return;
        SDL_DestroyAudioStream(stream);
        self.Free();
        SDL_QuitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO);
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static void More(nint owner, SDL_AudioStream* stream, int bytes, int total)
    {
        if (bytes <= 0 || GCHandle.FromIntPtr(owner).Target is not SdlSound sound) return;
        int count = bytes / sizeof(float);
        if (sound.samples.Length != count) sound.samples = new float[count];
        // An exception must not leave a native callback: it would end the program.
        try { sound.fill!(sound.samples); }
        catch (Exception e)
        {
            Array.Clear(sound.samples);
            EngineLog.Write(e, "sound thread");
        }
        fixed (float* first = sound.samples) SDL_PutAudioStreamData(stream, (nint)first, count * sizeof(float));
    }
}
