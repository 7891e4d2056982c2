namespace Engine;

public partial class Label
{
    private static readonly List<ShapedRun> seen = [];

    /// <summary>In a row or column the lines stand where that says, in place of the pivot: 0 left, 1 right.</summary>
    internal float? StackShare { get; set => SetLook(ref field, value); }

    /// <summary>A player writes into it.</summary>
    internal bool IsWrittenIn { get; set => SetLook(ref field, value); }

    /// <summary>
    /// Where the lines stand in the area: 0 left, 1 right. Screens are the same in all languages, so a caption stays beside its picture;
    /// but a text of several lines that runs from the right begins there, and so does what is typed.
    /// </summary>
    private float LineShare
    {
        get
        {
            var share = align switch { TextAlign.Left => 0, TextAlign.Centre => 0.5f, TextAlign.Right => 1, _ => StackShare ?? Pivot.X };
            return share == 0 && (IsWrittenIn || Layout.Lines.Count > 1) && Layout.Lines.Exists(static line => line.Text.RightToLeft)
                ? 1
                : share;
        }
    }

    /// <summary>What the capitals of each line cover, in the label's own units.</summary>
    internal IEnumerable<Rect> LineAreas => Layout.Lines.Select((line, i) =>
        new Rect(StartOf(i).X, StartOf(i).Y, line.Width * Layout.FontSize, TextLayout.Foot * 2 * Layout.FontSize));

    /// <summary>The lower left corner of the first line's area, from which lines go down.</summary>
    private Vec2 StartOf(int line)
    {
        var (area, l) = (Area, Layout);
        var top = area.Y + l.Height + (area.Height - l.Height) * Pivot.Y;
        return new Vec2(area.X + (area.Width - l.Lines[line].Width * l.FontSize) * LineShare, top - l.FootOf(line));
    }

    /// <summary>Where the letter begins that stands at this place of the text without marks, at the foot of its line.</summary>
    internal Vec2 PlaceOf(int letter)
    {
        var l = Layout;
        for (var i = l.Lines.Count - 1; i >= 0; i--)
        {
            var line = l.Lines[i];
            if (letter < line.ParagraphStart + line.From && i > 0) continue;
            var start = StartOf(i);
            return new Vec2(start.X + OffsetOf(line, letter - line.ParagraphStart) * l.FontSize, start.Y);
        }
        return default;
    }

    /// <summary>Letters that run from the right begin at their right edge.</summary>
    private static float OffsetOf(TextLine line, int letter)
    {
        var advances = line.Text.Advances;
        // What is written with the letter before it has no place of its own.
        while (letter < line.To && advances[letter] == 0) letter++;
        float x = 0, blanks = 0;
        ListRuns(line);
        foreach (var run in seen)
            for (var g = run.FirstGlyph; g < run.EndGlyph; g++)
            {
                ref var glyph = ref line.Text.Glyphs[g];
                if (glyph.Letter < line.From || glyph.Letter >= line.To) continue;
                if (glyph.Letter == letter) return run.Level % 2 == 1 ? x + advances[letter] : x;
                x += glyph.Advance;
            }
        for (var i = line.To; i < Math.Min(letter, advances.Length); i++) blanks += advances[i];
        return line.Text.RightToLeft ? -blanks : x + blanks;
    }

    /// <summary>
    /// The runs of a line as they are seen: from the highest level down, each stretch of at least that level is turned round.
    /// </summary>
    private static void ListRuns(TextLine line)
    {
        seen.Clear();
        byte highest = 0, lowestOdd = 255;
        foreach (var run in line.Text.Runs)
        {
            if (run.To <= line.From || run.From >= line.To) continue;
            seen.Add(run);
            highest = Math.Max(highest, run.Level);
            if (run.Level % 2 == 1) lowestOdd = Math.Min(lowestOdd, run.Level);
        }
        for (var level = highest; level >= lowestOdd; level--)
            for (var i = 0; i < seen.Count; i++)
            {
                var from = i;
                while (i < seen.Count && seen[i].Level >= level) i++;
                seen.Reverse(from, i - from);
            }
    }
}
