namespace Engine;

/// <summary>A chord by its common name: "Am", "Bb", "G7", "Fmaj7", "Dsus4", "C/E".</summary>
internal readonly record struct Chord(int Root, int Third, int Fifth, int Seventh, int Bass)
{
    private static readonly int[] letters = [9, 11, 0, 2, 4, 5, 7];

    public static bool TryParse(string text, out Chord chord)
    {
        chord = default;
        int slash = text.IndexOf('/'), at = 0;
        string name = slash < 0 ? text : text[..slash];
        if (!TryTone(name, ref at, out int root)) return false;
        int bass = root, after = slash + 1;
        if (slash >= 0 && (!TryTone(text, ref after, out bass) || after != text.Length)) return false;
        (int Third, int Fifth, int Seventh)? kind = name[at..] switch
        {
            "" => (4, 7, 12),
            "m" => (3, 7, 12),
            "7" => (4, 7, 10),
            "m7" => (3, 7, 10),
            "maj7" => (4, 7, 11),
            "sus4" => (5, 7, 12),
            "sus2" => (2, 7, 12),
            "dim" => (3, 6, 12),
            "5" => (7, 7, 12),
            _ => null,
        };
        if (kind is not { } k) return false;
        chord = new(root, root + k.Third, root + k.Fifth, root + k.Seventh, bass);
        return true;
    }

    /// <summary>"d5", "f#4", "bb3": half tones, 60 is the c in the middle.</summary>
    public static bool TryKey(string text, out int key)
    {
        int at = 0;
        bool found = TryTone(text, ref at, out key) && int.TryParse(text.AsSpan(at), out int octave) && (key += 12 * (octave + 1)) > 0;
        return found;
    }

    /// <summary>The tone on a step as musicians count them: 1 the root, 3 the third, 8 the root above. Half tones above octave 0.</summary>
    public int Step(int step)
    {
        int octave = (step - 1) / 7 * 12;
        return octave
            + ((step - 1) % 7) switch { 0 => Root, 1 => Root + 2, 2 => Third, 3 => Root + 5, 4 => Fifth, 5 => Root + 9, _ => Seventh };
    }

    private static bool TryTone(string text, ref int at, out int tone)
    {
        tone = 0;
        int letter = at < text.Length ? char.ToLowerInvariant(text[at++]) - 'a' : -1;
        if (letter is < 0 or > 6) return false;
        tone = letters[letter];
        if (at < text.Length && text[at] == '#') (tone, at) = (tone + 1, at + 1);
        else if (at < text.Length && text[at] == 'b') (tone, at) = (tone + 11, at + 1);
        tone %= 12;
        return true;
    }
}
