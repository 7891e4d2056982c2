namespace Engine;

/// <summary>Everything that one bank file tells.</summary>
internal sealed class BankRecipe(string name, string type)
{
    public readonly string Name = name;
    /// <summary>A word that the game gives a meaning.</summary>
    public readonly string Type = type;
    /// <summary>Of its many sounds few are heard at a time.</summary>
    public bool IsMadeWhenAsked { get; init; }
    public readonly List<EventRecipe> Events = [];
    public readonly List<InstrumentRecipe> Instruments = [];
    public readonly List<SoundNeed> Needs = [];

    public void Add(BankRecipe part)
    {
        Events.AddRange(part.Events);
        Instruments.AddRange(part.Instruments);
        Needs.AddRange(part.Needs);
    }

    public bool Has(SoundNeed need) =>
        need.IsInstrument ? Instruments.Exists(i => i.Name == need.Name) : Events.Exists(e => e.Name == need.Name);
}

/// <summary>An event or instrument that a line names; it may stand in another bank.</summary>
internal sealed record SoundNeed(LineWords Line, string Name, bool IsInstrument);

internal sealed class EventRecipe(string name)
{
    public readonly string Name = name;
    /// <summary>Seconds; 0 for music, which never ends by itself.</summary>
    public float Length;
    public bool Loops;
    /// <summary>Heard from its place; others are as loud everywhere.</summary>
    public bool IsPlaced;
    public float Volume = 1, Room, FadeOut = 0.15f;
    /// <summary>Each start is up to this share higher or lower, so that repeated sounds do not tire.</summary>
    public float Vary;
    public readonly List<string> Parameters = [];
    public readonly List<ParameterEffect> Effects = [];
    public readonly List<SoundPart> Parts = [];
    public MusicRecipe? Music;
    /// <summary>Sounds until it is stopped.</summary>
    public bool IsEndless => Loops || Music is not null;
    /// <summary>Music and ambience are much work, and a bank may hold some that is not asked for: they are made when somebody asks.</summary>
    public bool IsLong => Music is not null || Loops && Length > 10;

    /// <summary>What the present values of the parameters multiply volume or pitch by.</summary>
    public float Factor(bool pitch, ReadOnlySpan<float> values)
    {
        float factor = 1;
        foreach (var effect in Effects)
            if (effect.OnPitch == pitch) factor *= effect.Curve.At(values[effect.Parameter]);
        return factor;
    }
}

/// <summary>How a parameter of an event bends its volume or pitch.</summary>
internal sealed record ParameterEffect(int Parameter, bool OnPitch, Curve Curve);

/// <summary>One voice of music: the same parts as an event has, at the pitch and length of a note.</summary>
internal sealed class InstrumentRecipe(string name)
{
    public readonly string Name = name;
    public readonly List<SoundPart> Parts = [];
    public bool HoldsNote => Parts.Exists(p => p.HoldsNote);
    /// <summary>Drums sound the same on every note.</summary>
    public bool HasPitch => Parts.Exists(p => p.OfNote);
}

internal enum SoundKind { Tone, Noise, Pluck, Play }

/// <summary>A number that runs from one value to another while a part sounds.</summary>
internal readonly record struct Glide(float From, float To)
{
    public bool IsSet => From > 0;
    public float At(float share) => From == To ? From : From * MathF.Pow(To / From, Math.Clamp(share, 0, 1));
}

/// <summary>One line of a recipe: a tone, noise, a plucked string, or another event.</summary>
internal sealed record SoundPart
{
    public SoundKind Kind;
    /// <summary>The wave, or the event that is played.</summary>
    public string What = "sine";
    public Glide Pitch = new(1, 1), Below, Above, Band;
    /// <summary>The pitch counts in the note's own frequency.</summary>
    public bool OfNote;
    /// <summary>Seconds; the pitch glides during <see cref="Over"/>, or all the time.</summary>
    public float At, Attack = 0.002f, Hold, Fall = -1, Over;
    /// <summary>Held as long as the note.</summary>
    public bool HoldsNote;
    public float Gain = 1, VibratoRate, VibratoDepth, BendRatio, BendAmount, Rough, Drive;
    public char Vowel;
    /// <summary>Of the throat: below 1 a large one.</summary>
    public float VowelSize = 1;
    public int Times = 1;
    public float Every;
}
