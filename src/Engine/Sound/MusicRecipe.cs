namespace Engine;

/// <summary>Music in sections; the parameter that the event names first says which one is wanted.</summary>
internal sealed class MusicRecipe(float tempo, int beats)
{
    public readonly int Beats = beats;
    public readonly float SecondsPerBeat = 60 / tempo;
    public float SecondsPerBar => SecondsPerBeat * Beats;
    public readonly List<MusicPart> Parts = [];
    public readonly List<MusicSection> Sections = [];
    /// <summary>Events whose parts and sections are heard as if they were written here.</summary>
    public readonly List<MusicLoan> With = [];

    /// <param name="up">Half tones by which it is moved into this music's key.</param>
    public void Take(MusicRecipe other, int up)
    {
        int before = Parts.Count;
        Parts.AddRange(other.Parts);
        foreach (var section in other.Sections)
        {
            var taken = new MusicSection(section.From, section.To) { Bars = section.Bars, Then = section.Then };
            taken.Notes.AddRange(section.Notes.Select(n => n with { Part = n.Part + before, Key = n.Key + up }));
            Sections.Add(taken);
        }
    }

    /// <summary>The section that holds the value; -1 when none does.</summary>
    public int SectionFor(float value) => Sections.FindIndex(s => value >= s.From && value <= s.To);
}

internal readonly record struct MusicLoan(string Event, int Up);

/// <param name="Effects">Parameters that bring the part in or take it away.</param>
internal sealed record MusicPart(string Name, string Instrument, float Gain, float Pan, float Room, List<ParameterEffect> Effects);

internal sealed class MusicSection(float from, float to)
{
    public readonly float From = from, To = to;
    public int Bars;
    /// <summary>The value whose section follows at the end; none: it begins again.</summary>
    public float? Then;
    /// <summary>By their beginning.</summary>
    public readonly List<MusicNote> Notes = [];
}

/// <param name="Beat">From the beginning of the section.</param>
/// <param name="Key">Half tones, 69 is a' with 440 Hz.</param>
internal readonly record struct MusicNote(float Beat, int Part, int Key, float Beats, float Strength)
{
    public float Frequency => 440 * MathF.Pow(2, (Key - 69) / 12f);
}

/// <summary>
/// Where music is: changes of section wait for the next bar. The same for the state that the game sees and for what is heard.
/// </summary>
internal struct MusicPlace
{
    private const int Phrase = 4;

    public int Section, Bar;
    private float answered;
    /// <summary>Who only looks into another place hears on from the phrase in which he left, not the first bars again and again.</summary>
    private (float Wanted, int Section, int Bar) left;

    public static MusicPlace Start(MusicRecipe music, float wanted) =>
        new() { Section = Math.Max(0, music.SectionFor(wanted)), answered = wanted, left = (wanted, 0, 0) };

    public void NextBar(MusicRecipe music, float wanted)
    {
        var now = music.Sections[Section];
        Bar++;
        if (wanted != answered)
        {
            var (asked, bar) = wanted == left.Wanted ? (left.Section, left.Bar) : (music.SectionFor(wanted), 0);
            left = (answered, Section, Bar % now.Bars / Phrase * Phrase);
            answered = wanted;
            if (asked >= 0 && asked != Section)
            {
                (Section, Bar) = (asked, bar);
                return;
            }
        }
        if (Bar < now.Bars) return;
        Bar = 0;
        if (now.Then is { } then && music.SectionFor(then) is >= 0 and var next) Section = next;
    }
}
