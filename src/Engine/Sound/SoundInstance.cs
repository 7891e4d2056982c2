namespace Engine;

/// <summary>One playing of an event, as the game sees it. What is heard of it is its <see cref="Voice"/>.</summary>
internal sealed class SoundInstance(long handle, SoundEvent source)
{
    public readonly long Handle = handle;
    public readonly SoundEvent Source = source;
    public readonly float[] Parameters = new float[source.Recipe.Parameters.Count];
    public SoundState State = SoundState.Stopped;
    public float Volume = 1, Time, FadeLeft, Varied = 1;
    /// <summary>None: inside the listener's head.</summary>
    public Vec3? Place;
    public bool IsReleased, IsPaused;
    public Voice? Voice;
    public MusicPlace Music;
    /// <summary>Seconds until the next bar.</summary>
    public float BarLeft;

    private EventRecipe Recipe => Source.Recipe;

    /// <summary>Music asks the first parameter which section is to be heard.</summary>
    public float WantedSection => Parameters.Length > 0 ? Parameters[0] : 0;
    public float Pitch => Math.Max(0.05f, Recipe.Factor(true, Parameters) * Varied);

    /// <summary>Moves the state on by the mixer's own clock.</summary>
    public void Pass(float seconds)
    {
        if (IsPaused || State is SoundState.Stopped or SoundState.Starting) return;
        if (State == SoundState.Stopping && (FadeLeft -= seconds) <= 0)
        {
            State = SoundState.Stopped;
            return;
        }
        Time += seconds * Pitch;
        if (Recipe.Music is { } music)
            for (BarLeft -= seconds; BarLeft <= 0; BarLeft += music.SecondsPerBar)
                Music.NextBar(music, WantedSection);
        else if (!Recipe.Loops && Time >= Recipe.Length) State = SoundState.Stopped;
    }

    public void Begin(bool isReady)
    {
        (State, Time) = (isReady ? SoundState.Playing : SoundState.Starting, 0);
        if (Recipe.Music is { } music)
            (Music, BarLeft) = (MusicPlace.Start(music, WantedSection), music.SecondsPerBar);
    }

    /// <summary>Tells the sound thread how loud, from which side and how high.</summary>
    public void Tell(Ear? ear)
    {
        if (Voice is not { } voice) return;
        var (left, right) = Place is { } place && ear is { } listener ? listener.Hear(place) : (1, 1);
        float volume = Volume * Recipe.Volume * Recipe.Factor(false, Parameters);
        voice.Left = left * volume;
        voice.Right = right * volume;
        voice.Pitch = Pitch;
        voice.IsPaused = IsPaused;
        if (Parameters.Length > 0) voice.Wanted = Parameters[0];
        if (Recipe.Music is not { } music) return;
        for (int i = 0; i < music.Parts.Count; i++)
        {
            float gain = music.Parts[i].Gain;
            foreach (var effect in music.Parts[i].Effects) gain *= effect.Curve.At(Parameters[effect.Parameter]);
            voice.PartGains[i] = gain;
        }
    }
}
