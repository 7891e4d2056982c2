using System.Globalization;

namespace Engine;

/// <summary>
/// The words of one line of a content file. Blanks part them, ";" is a word of its own, texts with blanks stand in double quotes, "#"
/// begins a comment. What cannot be read becomes a <see cref="ContentFault"/> with file and line.
/// </summary>
internal sealed class LineWords
{
    private readonly List<string> words = [];
    private readonly bool isCut;
    private int next;

    public LineWords(string file, int line, string text)
    {
        File = file;
        Line = line;
        for (int i = 0; i < text.Length;)
        {
            if (char.IsWhiteSpace(text[i])) { i++; continue; }
            if (text[i] == '#') break;
            int end;
            if (text[i] == '"')
            {
                end = text.IndexOf('"', i + 1);
                if (end < 0) (end, isCut) = (text.Length, true);
                words.Add(text[(i + 1)..end]);
                i = end + 1;
                continue;
            }
            for (end = i + 1; text[i] != ';' && end < text.Length && text[end] != ';' && !char.IsWhiteSpace(text[end]);) end++;
            words.Add(text[i..end]);
            i = end;
        }
    }

    public string File { get; }
    public int Line { get; }
    public bool HasMore => next < words.Count;
    /// <summary>The next word without taking it; empty at the end.</summary>
    public string Peek => HasMore ? words[next] : "";

    /// <summary>To be read by somebody else from here on.</summary>
    public LineWords Copy() => (LineWords)MemberwiseClone();

    public string Word(string what) => HasMore && !isCut ? words[next++] : throw Fault($"{what} is missing");

    /// <summary>All that is left.</summary>
    public List<string> Rest()
    {
        var rest = words[next..];
        next = words.Count;
        return rest;
    }

    /// <summary>Takes the next word if it is this one.</summary>
    public bool Take(string word)
    {
        if (!HasMore || words[next] != word) return false;
        next++;
        return true;
    }

    public float Number(string what)
    {
        string word = Word(what);
        return float.TryParse(word, NumberStyles.Float, CultureInfo.InvariantCulture, out float f) && float.IsFinite(f)
            ? f
            : throw Fault($"'{word}' is no number ({what})");
    }

    public float Positive(string what) => Number(what) is > 0 and var f ? f : throw Fault($"{what} must be above 0");

    public int Whole(string what)
    {
        float f = Number(what);
        return f == (int)f ? (int)f : throw Fault($"{what} must be a whole number");
    }

    /// <summary>Takes a number if one stands next.</summary>
    public bool TryNumber(out float number)
    {
        bool found = float.TryParse(Peek, NumberStyles.Float, CultureInfo.InvariantCulture, out number);
        if (found) next++;
        return found;
    }

    public Vec3 Three(string what) => new(Number(what), Number(what), Number(what));

    public Colour Colour(string what)
    {
        string word = Word(what);
        return Engine.Colour.TryParse(word, out var colour) ? colour : throw Fault($"'{word}' is no colour ({what})");
    }

    /// <summary>Refuses words that nobody asked for.</summary>
    public void End()
    {
        if (HasMore || isCut) throw Fault($"'{Peek}' is not understood here");
    }

    /// <summary>An open quote swallows the rest of the line, so it is the reason of whatever else seems wrong.</summary>
    public ContentFault Fault(string message) => new(File, Line, isCut ? "a text has no closing quote" : message);

    /// <summary>The words after those that begin a new thing, "clip" and its like.</summary>
    public static IEnumerable<string> NamesIn(byte[] text, params string[] kinds) =>
        Of("", System.Text.Encoding.UTF8.GetString(text)).Where(line => kinds.Contains(line.Peek) && line.words.Count > 1)
            .Select(line => line.words[1]);

    /// <summary>All lines that hold words.</summary>
    public static IEnumerable<LineWords> Of(string file, string text)
    {
        int number = 0;
        foreach (string line in text.Split('\n'))
        {
            var words = new LineWords(file, ++number, line);
            if (words.HasMore) yield return words;
        }
    }
}
