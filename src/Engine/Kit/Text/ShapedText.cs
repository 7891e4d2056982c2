using Buffer = HarfBuzzSharp.Buffer;
using Direction = HarfBuzzSharp.Direction;

namespace Engine;

/// <summary>A glyph in its place; lengths are shares of the font size.</summary>
internal struct ShapedGlyph
{
    public ushort Id;
    public byte Font;
    /// <summary>The letter that it stands for, or the first of several.</summary>
    public int Letter;
    public float Advance, X, Y;
}

/// <summary>Letters of one font and one direction; its glyphs stand in the order in which they are seen.</summary>
internal readonly record struct ShapedRun(int From, int To, byte Level, int FirstGlyph, int EndGlyph);

/// <summary>
/// One paragraph as HarfBuzz shapes it. It does not depend on size or width, and is kept: a label that changes between known texts costs
/// nothing.
/// </summary>
internal sealed class ShapedText
{
    private const int MostKept = 3000;
    private static readonly Buffer buffer = new();
    private static readonly List<ShapedGlyph> glyphs = [];
    private static readonly List<ShapedRun> runs = [];
    /// <summary>Two generations: what was used since the last change of generations stays.</summary>
    private static Dictionary<(string, FontFace, bool, bool), ShapedText> young = new(MostKept), old = [];

    public required string Text { get; init; }
    public required ShapedGlyph[] Glyphs { get; init; }
    public required ShapedRun[] Runs { get; init; }
    /// <summary>What each letter adds to the width; 0 inside a letter of several characters.</summary>
    public required float[] Advances { get; init; }
    public required bool RightToLeft { get; init; }

    public static ShapedText Of(string text, FontFace font, bool bold, bool rightToLeft)
    {
        var key = (text, font, bold, rightToLeft);
        if (young.TryGetValue(key, out var shaped)) return shaped;
        if (!old.TryGetValue(key, out shaped)) shaped = Shape(text, font, bold, rightToLeft);
        if (young.Count >= MostKept) (old, young) = (young, new(MostKept));
        return young[key] = shaped;
    }

    private static ShapedText Shape(string text, FontFace font, bool bold, bool rightToLeft)
    {
        rightToLeft = rightToLeft ? Bidi.HasRightToLeft(text) : FirstLetterRunsLeft(text);
        var levels = Bidi.Levels(text, rightToLeft);
        glyphs.Clear();
        runs.Clear();
        var advances = new float[text.Length];
        for (var from = 0; from < text.Length;)
        {
            var level = levels is null ? (byte)0 : levels[from];
            var file = FileOf(text, from);
            var to = from + 1;
            while (to < text.Length && (levels is null || levels[to] == level)
                && (!LineBreaks.IsWhole(text, to) || FileOf(text, to) == file))
                to++;
            var first = glyphs.Count;
            AddRun(text, from, to, level, file);
            runs.Add(new ShapedRun(from, to, level, first, glyphs.Count));
            from = to;
        }
        foreach (var glyph in glyphs) advances[glyph.Letter] += glyph.Advance;
        return new ShapedText { Text = text, Glyphs = [.. glyphs], Runs = [.. runs], Advances = advances, RightToLeft = rightToLeft };

        // After Chinese and Japanese letters the dots of … stand at half height, as in the font of those letters.
        FontFile FileOf(string text, int at)
        {
            var letter = at;
            while (letter > 0 && text[letter] == '…') letter--;
            return font.For(letter < at && LineBreaks.IsIdeograph(text[letter]) ? text[letter] : CodepointAt(text, at), bold);
        }
    }

    private static void AddRun(string text, int from, int to, byte level, FontFile file)
    {
        if (file.Shaper is null)
        {
            for (var i = from; i < to; i++)
            {
                var id = (ushort)(char.IsWhiteSpace(text[i]) ? 0 : 1);
                glyphs.Add(new ShapedGlyph { Id = id, Font = file.Index, Letter = i, Advance = 0.55f });
            }
            return;
        }
        buffer.ClearContents();
        buffer.AddUtf16(text, from, to - from);
        buffer.GuessSegmentProperties();
        buffer.Direction = level % 2 == 1 ? Direction.RightToLeft : Direction.LeftToRight;
        file.Shaper.Shape(buffer);
        var infos = buffer.GetGlyphInfoSpan();
        var positions = buffer.GetGlyphPositionSpan();
        for (var i = 0; i < infos.Length; i++)
            glyphs.Add(new ShapedGlyph
            {
                Id = (ushort)infos[i].Codepoint,
                Font = file.Index,
                Letter = (int)infos[i].Cluster,
                Advance = positions[i].XAdvance / (float)FontFile.Em,
                X = positions[i].XOffset / (float)FontFile.Em,
                Y = positions[i].YOffset / (float)FontFile.Em,
            });
    }

    private static bool FirstLetterRunsLeft(string text)
    {
        foreach (var c in text)
            if (char.IsLetter(c)) return Bidi.IsRightToLeft(c);
        return false;
    }

    private static int CodepointAt(string text, int at) =>
        char.IsHighSurrogate(text[at]) && at + 1 < text.Length && char.IsLowSurrogate(text[at + 1])
            ? char.ConvertToUtf32(text[at], text[at + 1])
            : text[at];
}
