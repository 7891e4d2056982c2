namespace Engine;

/// <summary>Letters of one paragraph that stand on one line; widths are shares of the font size.</summary>
internal readonly record struct TextLine(ShapedText Text, int From, int To, int ParagraphStart, float Width);

/// <summary>What decides how a text is broken into lines.</summary>
internal readonly record struct TextBox(Vec2 Size, int FontSize, TextOverflow Overflow, int MaxLines, float LineSpacing);

/// <summary>A text broken into lines. It is the same headless and in a window, since nothing here knows pixels.</summary>
internal sealed class TextLayout
{
    /// <summary>Height of a line, and from its middle to the foot of the letters, so that capitals stand in the middle.</summary>
    public const float LineHeight = 1.3f;
    public const float Foot = 0.357f;
    private const int Smallest = 7;

    private readonly ShapedText[] paragraphs;

    public TextLayout(MarkedText marked, Converter<string, ShapedText> shape, TextBox box)
    {
        Marked = marked;
        paragraphs = marked.Plain.Contains('\n') ? Array.ConvertAll(marked.Plain.Split('\n'), shape) : [shape(marked.Plain)];
        FontSize = box.FontSize;
        if (box.FontSize > 0) Place(box);
        else End = marked.Plain.Length;
        LinePitch = PitchAt(FontSize, box);
        foreach (var line in Lines) Width = Math.Max(Width, line.Width * FontSize);
        Height = Lines.Count * LinePitch;
    }

    public MarkedText Marked { get; }
    public List<TextLine> Lines { get; } = new(1);
    /// <summary>Smaller than asked for when the text had to shrink.</summary>
    public float FontSize { get; private set; }
    public float LinePitch { get; }
    public float Width { get; }
    public float Height { get; }
    /// <summary>A word was too long for its line.</summary>
    public bool AreWordsBroken { get; private set; }
    /// <summary>The first letter that found no place.</summary>
    public int End { get; private set; }

    /// <summary>From the upper edge of the text down to the foot of the letters of a line.</summary>
    public float FootOf(int line) => (line + 0.5f) * LinePitch + Foot * FontSize;

    private static float PitchAt(float fontSize, TextBox box) => fontSize * LineHeight + box.LineSpacing;

    private void Place(TextBox box)
    {
        var most = box.MaxLines > 0 ? box.MaxLines : int.MaxValue;
        if (box.Overflow == TextOverflow.Free) Break(float.PositiveInfinity, most, false);
        else if (box.Overflow == TextOverflow.Grow) Break(box.Size.X / FontSize, most, true);
        else if (box.Overflow == TextOverflow.Cut) Break(box.Size.X / FontSize, Math.Min(most, LinesIn(box)), true);
        else
            while (true)
            {
                Break(box.Size.X / FontSize, int.MaxValue, true);
                if (FontSize <= Smallest || !AreWordsBroken && Lines.Count <= Math.Min(most, LinesIn(box))) break;
                FontSize = Math.Max(Smallest, MathF.Floor(Math.Min(FontSize - 1, FontSize * 0.96f)));
            }
    }

    /// <summary>One line always counts as fitting: its box may be as low as the letters.</summary>
    private int LinesIn(TextBox box) => Math.Max(1, 1 + (int)((box.Size.Y - FontSize) / PitchAt(FontSize, box)));

    private void Break(float width, int most, bool byWords)
    {
        Lines.Clear();
        AreWordsBroken = false;
        var start = 0;
        foreach (var paragraph in paragraphs)
        {
            var from = 0;
            do
            {
                if (Lines.Count == most)
                {
                    End = start + from;
                    return;
                }
                from = AddLine(paragraph, from, start, width, byWords && Lines.Count < most - 1);
            }
            while (from < paragraph.Text.Length);
            start += paragraph.Text.Length + 1;
        }
        End = Marked.Plain.Length;
    }

    /// <summary>Returns where the next line begins. The last line that has a place is filled letter by letter.</summary>
    private int AddLine(ShapedText paragraph, int from, int start, float width, bool byWords)
    {
        var text = paragraph.Text;
        float used = 0, inked = 0, breakWidth = 0, phraseWidth = 0;
        int breakAt = -1, phraseAt = -1, at = from;
        for (; at < text.Length; at++)
        {
            if (at > from && byWords && LineBreaks.Allowed(text, at))
            {
                (breakAt, breakWidth) = (at, inked);
                if (!LineBreaks.IsWithinPhrase(text, at)) (phraseAt, phraseWidth) = (at, inked);
            }
            used += paragraph.Advances[at];
            if (char.IsWhiteSpace(text[at])) continue;
            // A hair of tolerance: a box that has exactly the width of its text must hold it.
            if (used > width + 0.001f && at > from) break;
            inked = used;
        }
        // A whole phrase may cost a line up to half of its letters.
        if (phraseWidth * 2 >= breakWidth) (breakAt, breakWidth) = (phraseAt, phraseWidth);
        if (at < text.Length && breakAt > 0) (at, inked) = (breakAt, breakWidth);
        else if (at < text.Length)
        {
            AreWordsBroken = true;
            while (at > from + 1 && !LineBreaks.IsWhole(text, at)) at--;
            inked = 0;
            for (var i = from; i < at; i++) inked += paragraph.Advances[i];
        }
        var end = at;
        while (end > from && char.IsWhiteSpace(text[end - 1])) end--;
        Lines.Add(new TextLine(paragraph, from, end, start, inked));
        return at;
    }
}
