namespace Engine;

/// <summary>
/// Reads the music of one event:
/// <code>
/// event Lobby tempo 84 beats 4 parameters Transition HP_User
///   part harp Harp gain 0.4 pan -0.3 room 0.4       # a part plays an instrument; "by HP_User 0 0 60 1" brings it in
///   with Battle_Ends up -2                          # takes the parts and sections of another event, moved by so many half tones
///   section 0..9 then 20                            # the values that ask for it; without "then" it begins again
///     chords Am F C G                               # a bar each
///     swell 1 0.7 9 1                               # loudness from bar to bar: bar factor ...; stands before the notes
///     harp octave 4 steps 1 5 8 10 | 1 5 8 5        # steps of the chord, shared out over the bar; bars in turn. "." rests, "-" holds
///     strings octave 3 chord                        # the whole chord for the bar
///     flute bars 3..4 notes e5:2 d5 c5 | a4:4       # beats after the colon; "." rests; any line may keep to some bars
///     drum beat x.o.X.o.                            # X strong, x, o soft
/// </code>
/// </summary>
internal sealed class MusicReader
{
    private readonly EventRecipe owner;
    private readonly BankRecipe bank;
    private readonly MusicRecipe music;
    private readonly List<Chord> chords = [];
    private Curve swell = new();
    private LineWords? sectionLine;
    /// <summary>Of the line that is read: counted from 0, the end stays out.</summary>
    private int firstBar, endBar;

    public MusicReader(EventRecipe owner, BankRecipe bank, MusicRecipe music)
    {
        this.owner = owner;
        this.bank = bank;
        this.music = owner.Music = music;
    }

    public void ReadLine(LineWords line)
    {
        if (line.Take("part")) music.Parts.Add(ReadPart(line));
        else if (line.Take("with")) music.With.Add(new(Needed(line, "an event", false), line.Take("up") ? line.Whole("half tones") : 0));
        else if (line.Take("section")) ReadSection(line);
        else if (music.Sections.Count == 0) throw line.Fault("stands before the first section");
        else if (line.Take("chords")) ReadChords(line);
        else if (line.Take("swell")) swell = SoundReader.ReadFactors(line);
        else ReadNotes(line);
    }

    public void Finish(Action<ContentFault> report)
    {
        if (music.Sections.Count == 0)
            report(new ContentFault(sectionLine?.File ?? owner.Name, sectionLine?.Line ?? 1, $"the music '{owner.Name}' has no section"));
        foreach (var section in music.Sections)
        {
            section.Notes.Sort((a, b) => a.Beat.CompareTo(b.Beat));
            if (section.Bars == 0) report(sectionLine!.Fault($"a section of '{owner.Name}' is empty"));
        }
    }

    private string Needed(LineWords line, string what, bool isInstrument)
    {
        bank.Needs.Add(new(line, line.Word(what), isInstrument));
        return bank.Needs[^1].Name;
    }

    private MusicPart ReadPart(LineWords line)
    {
        string name = line.Word("the part's name"), instrument = Needed(line, "its instrument", true);
        float gain = 1, pan = 0, room = owner.Room;
        var effects = new List<ParameterEffect>();
        while (line.HasMore)
        {
            if (line.Take("gain")) gain = line.Number("a gain");
            else if (line.Take("pan")) pan = line.Number("-1 to 1");
            else if (line.Take("room")) room = line.Number("a share");
            else if (line.Take("by")) effects.Add(SoundReader.ReadEffect(line, owner));
            else throw line.Fault($"'{line.Peek}' is nothing that a part of music has");
        }
        return new(name, instrument, gain, pan, room, effects);
    }

    private void ReadSection(LineWords line)
    {
        var (from, to) = ReadRange(line, "the values that ask for it");
        music.Sections.Add(new(from, to) { Then = line.Take("then") ? line.Number("a value") : null });
        sectionLine = line;
        chords.Clear();
        swell = new(new Curve.Key(1, 1));
    }

    private static (int From, int To) ReadRange(LineWords line, string what)
    {
        string word = line.Word(what);
        var ends = word.Split("..");
        return int.TryParse(ends[0], out int from) && int.TryParse(ends[^1], out int to) && from <= to
            ? (from, to)
            : throw line.Fault($"'{word}' is no range of whole numbers");
    }

    private void ReadChords(LineWords line)
    {
        while (line.HasMore)
        {
            string word = line.Word("");
            if (word == "|") continue;
            chords.Add(Chord.TryParse(word, out var chord) ? chord : throw line.Fault($"'{word}' is no chord"));
        }
        music.Sections[^1].Bars = chords.Count;
    }

    private void ReadNotes(LineWords line)
    {
        string name = line.Word("");
        int part = music.Parts.FindIndex(p => p.Name == name);
        if (part < 0) throw line.Fault($"the music has no part '{name}'");
        (firstBar, endBar) = (0, chords.Count);
        if (line.Take("bars"))
        {
            (firstBar, endBar) = ReadRange(line, "the bars in which it plays");
            if (--firstBar < 0 || endBar > chords.Count) throw line.Fault($"the section has the bars 1 to {chords.Count}");
        }
        int octave = line.Take("octave") ? line.Whole("an octave") : 4, low = 12 * (octave + 1);
        float strength = line.Take("gain") ? line.Number("a gain") : 1;
        if (line.Take("chord")) AddChords(part, low, strength);
        else if (line.Take("steps")) AddPattern(line, part, strength, (word, bar) => Steps(line, word, chords[bar], low));
        else if (line.Take("beat")) AddBeat(line, part, strength);
        else if (line.Take("notes")) AddMelody(line, part, strength);
        else throw line.Fault($"'{line.Peek}' is none of notes, steps, chord and beat");
    }

    /// <summary>Each tone in the one octave above <paramref name="low"/>, so that chords follow each other without leaps.</summary>
    private void AddChords(int part, int low, float strength)
    {
        for (int bar = firstBar; bar < endBar; bar++)
        {
            var (root, third, fifth, seventh, _) = chords[bar];
            foreach (int tone in ((int[])[root % 12, third % 12, fifth % 12, seventh % 12]).Distinct())
                Add(bar * music.Beats, part, low + tone, music.Beats, strength);
        }
    }

    private static int[] Steps(LineWords line, string word, Chord chord, int low) =>
        [.. word.Split('+').Select(s =>
            s == "b" ? low + chord.Bass
            : int.TryParse(s, out int step) && step > 0 ? low + chord.Step(step)
            : throw line.Fault($"'{s}' is no step of a chord"))];

    private void AddPattern(LineWords line, int part, float strength, Func<string, int, int[]> keysOf)
    {
        if (chords.Count == 0) throw line.Fault("needs the section's chords first");
        var bars = new List<List<string>> { new() };
        while (line.HasMore)
            if (line.Take("|")) bars.Add([]);
            else bars[^1].Add(line.Word(""));
        for (int bar = firstBar; bar < endBar; bar++)
        {
            var pattern = bars[(bar - firstBar) % bars.Count];
            float step = (float)music.Beats / pattern.Count;
            for (int i = 0; i < pattern.Count; i++)
            {
                if (pattern[i] is "." or "-") continue;
                int length = 1;
                while (i + length < pattern.Count && pattern[i + length] == "-") length++;
                float beat = bar * music.Beats + i * step;
                foreach (int key in keysOf(pattern[i], bar)) Add(beat, part, key, length * step, strength * Accent(beat));
            }
        }
    }

    private void AddBeat(LineWords line, int part, float strength)
    {
        var bars = new List<string>();
        while (line.HasMore)
            if (!line.Take("|")) bars.Add(line.Word(""));
        if (bars.Count == 0 || bars.Contains("")) throw line.Fault("the beats are missing");
        if (chords.Count == 0) music.Sections[^1].Bars = endBar = bars.Count;
        for (int bar = firstBar; bar < endBar; bar++)
        {
            string beats = bars[(bar - firstBar) % bars.Count];
            float step = (float)music.Beats / beats.Length;
            for (int i = 0; i < beats.Length; i++)
            {
                if (beats[i] == '.') continue;
                float loud = beats[i] switch { 'X' => 1, 'x' => 0.7f, 'o' => 0.4f, _ => throw line.Fault($"'{beats[i]}' is no beat") };
                Add(bar * music.Beats + i * step, part, 60, step, strength * loud);
            }
        }
    }

    private void AddMelody(LineWords line, int part, float strength)
    {
        float beat = firstBar * music.Beats;
        while (line.HasMore)
        {
            if (line.Take("|"))
            {
                if (beat % music.Beats != 0) throw line.Fault($"the bar before beat {beat} does not have {music.Beats} beats");
                continue;
            }
            var parts = line.Word("").Split(':');
            float beats = 1;
            if (parts.Length > 1 && !float.TryParse(parts[1], System.Globalization.CultureInfo.InvariantCulture, out beats))
                throw line.Fault($"'{parts[1]}' is no number of beats");
            if (parts[0] != ".")
            {
                if (!Chord.TryKey(parts[0], out int key)) throw line.Fault($"'{parts[0]}' is no note");
                Add(beat, part, key, beats, strength * Accent(beat));
            }
            beat += beats;
        }
        int bars = (int)MathF.Ceiling(beat / music.Beats) - firstBar;
        if (chords.Count == 0) music.Sections[^1].Bars = bars;
        else if (bars != endBar - firstBar) throw line.Fault($"has {bars} bars in place of {endBar - firstBar}");
    }

    private void Add(float beat, int part, int key, float beats, float strength) =>
        music.Sections[^1].Notes.Add(new(beat, part, key, beats, strength * swell.At(1 + beat / music.Beats)));

    /// <summary>The first of the bar leads, and what falls between the beats steps back.</summary>
    private float Accent(float beat) => beat % music.Beats == 0 ? 1 : beat % 1 == 0 ? 0.88f : 0.76f;
}
