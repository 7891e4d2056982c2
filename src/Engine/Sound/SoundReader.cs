namespace Engine;

/// <summary>
/// Reads banks of sound recipes. A bank is rendered when it is loaded; one that is "asked", each sound when somebody asks for it.
/// <code>
/// bank UI type LOBBY
/// event UI_Gold_Up 0.35 volume 0.6 vary 0.05      # seconds; further words: loop, placed, room 0.3, out 0.4, parameters NAME...
///   by Power volume 0 0.5 1 1                     # the parameter bends volume or pitch: value factor ...
///   tone sine 880>1320 attack 0.005 fall 0.3      # sine triangle saw square bell wood glass metal
///   noise above 4000 gain 0.1 fall 0.05           # further words for every part: see SoundPart
///   play Click at 0.1 pitch 0.8
/// instrument Harp                                 # parts whose pitch is "1x", "2x" of the note; "hold note" lasts as long as it
///   pluck 1x fall 1.5
/// </code>
/// Music has a tempo in place of a length; see <see cref="MusicReader"/>.
/// </summary>
internal sealed class SoundReader(Action<ContentFault> report)
{
    private readonly List<BankRecipe> banks = [];
    private EventRecipe? now;
    private List<SoundPart>? parts;
    private MusicReader? music;

    public List<BankRecipe> Read(string file, string text)
    {
        foreach (var line in LineWords.Of(file, text))
            try
            {
                ReadLine(line);
                line.End();
            }
            catch (ContentFault fault)
            {
                report(fault);
            }
        FinishMusic();
        return banks;
    }

    private void ReadLine(LineWords line)
    {
        if (line.Take("bank"))
        {
            FinishMusic();
            (now, parts) = (null, null);
            banks.Add(new(line.Word("the bank's name"), line.Take("type") ? line.Word("the bank's type") : "")
            {
                IsMadeWhenAsked = line.Take("asked"),
            });
        }
        else if (banks.Count == 0) throw line.Fault("stands before the first bank");
        else if (line.Take("event"))
        {
            FinishMusic();
            now = ReadEvent(line);
            parts = now.Parts;
            if (banks[^1].Events.Exists(e => e.Name == now.Name)) throw line.Fault($"the bank has an event '{now.Name}' already");
            banks[^1].Events.Add(now);
        }
        else if (line.Take("instrument"))
        {
            FinishMusic();
            now = null;
            var instrument = new InstrumentRecipe(line.Word("the instrument's name"));
            parts = instrument.Parts;
            banks[^1].Instruments.Add(instrument);
        }
        else if (now is not null && line.Take("by")) now.Effects.Add(ReadEffect(line, now));
        else if (music is not null) music.ReadLine(line);
        else if (parts is not null) parts.Add(ReadPart(line));
        else throw line.Fault("stands before the first event");
    }

    private void FinishMusic()
    {
        music?.Finish(report);
        music = null;
    }

    private EventRecipe ReadEvent(LineWords line)
    {
        var made = new EventRecipe(line.Word("the event's name"));
        if (line.Take("tempo"))
        {
            (made.FadeOut, made.Room) = (2, 0.3f);
            music = new MusicReader(made, banks[^1],
                new MusicRecipe(line.Positive("beats a minute"), line.Take("beats") ? Math.Max(1, line.Whole("beats a bar")) : 4));
        }
        else made.Length = line.Positive("the event's length");
        while (line.HasMore)
        {
            if (line.Take("loop")) (made.Loops, made.FadeOut) = (true, 0.4f);
            else if (line.Take("placed")) made.IsPlaced = true;
            else if (line.Take("volume")) made.Volume = line.Number("a volume");
            else if (line.Take("vary")) made.Vary = line.Number("a share");
            else if (line.Take("room")) made.Room = line.Number("a share");
            else if (line.Take("out")) made.FadeOut = line.Number("seconds");
            else if (line.Take("parameters"))
                while (line.HasMore) made.Parameters.Add(line.Word(""));
            else throw line.Fault($"'{line.Peek}' is nothing that an event has");
        }
        return made;
    }

    public static ParameterEffect ReadEffect(LineWords line, EventRecipe made)
    {
        string name = line.Word("a parameter");
        int parameter = made.Parameters.IndexOf(name);
        if (parameter < 0) throw line.Fault($"the event has no parameter '{name}'");
        bool onPitch = line.Take("pitch");
        if (!onPitch) line.Take("volume");
        return new(parameter, onPitch, ReadFactors(line));
    }

    public static Curve ReadFactors(LineWords line)
    {
        var curve = new Curve();
        while (line.TryNumber(out float value)) curve.Keys.Add(new(value, line.Number("a factor")));
        return curve.IsEmpty ? throw line.Fault("needs pairs of value and factor") : curve;
    }

    private SoundPart ReadPart(LineWords line)
    {
        var part = new SoundPart();
        string kind = line.Word("tone, noise, pluck or play");
        if (!Enum.TryParse(kind, true, out part.Kind)) throw line.Fault($"'{kind}' is none of tone, noise, pluck and play");
        if (part.Kind is SoundKind.Tone or SoundKind.Play) part.What = line.Word("a wave or an event");
        if (part.Kind == SoundKind.Play) banks[^1].Needs.Add(new(line, part.What, false));
        if (part.Kind == SoundKind.Tone && !Waves.Knows(part.What)) throw line.Fault($"there is no wave '{part.What}'");
        if (part.Kind is SoundKind.Tone or SoundKind.Pluck) part.Pitch = ReadGlide(line, "a pitch", out part.OfNote);
        while (line.HasMore)
        {
            string word = line.Word("");
            switch (word)
            {
                case "at": part.At = line.Number("seconds"); break;
                case "attack": part.Attack = line.Number("seconds"); break;
                case "hold" when line.Take("note"): part.HoldsNote = true; break;
                case "hold": part.Hold = line.Number("seconds"); break;
                case "fall": part.Fall = line.Number("seconds"); break;
                case "over": part.Over = line.Number("seconds"); break;
                case "gain": part.Gain = line.Number("a gain"); break;
                case "pitch": part.Pitch = ReadGlide(line, "a factor", out _); break;
                case "below": part.Below = ReadGlide(line, "a frequency", out _); break;
                case "above": part.Above = ReadGlide(line, "a frequency", out _); break;
                case "band": part.Band = ReadGlide(line, "a frequency", out _); break;
                case "vibrato": (part.VibratoRate, part.VibratoDepth) = (line.Number("times a second"), line.Number("a share")); break;
                case "bend": (part.BendRatio, part.BendAmount) = (line.Number("times the pitch"), line.Number("a strength")); break;
                case "rough": part.Rough = line.Number("a share"); break;
                case "drive": part.Drive = line.Number("a strength"); break;
                case "vowel":
                    string vowel = line.Word("a, e, i, o or u");
                    if (!Formants.Knows(vowel)) throw line.Fault($"'{vowel}' is no vowel");
                    part.Vowel = vowel[0];
                    if (line.TryNumber(out float size)) part.VowelSize = size;
                    break;
                case "times": (part.Times, part.Every) = (line.Whole("a number"), line.Number("seconds")); break;
                default: throw line.Fault($"'{word}' is nothing that a part has");
            }
        }
        return part;
    }

    /// <summary>"880", "880>1320", "2x" of a note.</summary>
    private static Glide ReadGlide(LineWords line, string what, out bool ofNote)
    {
        string word = line.Word(what);
        ofNote = word.Contains('x');
        var parts = word.Replace("x", "").Split('>');
        var plain = System.Globalization.CultureInfo.InvariantCulture;
        if (parts.Length > 2 || !float.TryParse(parts[0], plain, out float from)
            || !float.TryParse(parts[^1], plain, out float to) || from <= 0 || to <= 0)
            throw line.Fault($"'{word}' is not {what}, or two with '>' between");
        return new(from, to);
    }
}
