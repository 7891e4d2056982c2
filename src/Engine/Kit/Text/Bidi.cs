using System.Globalization;

namespace Engine;

/// <summary>
/// Which way each letter of a line runs: the Unicode rules for mixed directions, without the explicit embedding marks, which nobody types
/// here. Even levels run from left to right, odd ones from right to left. Two rules are simpler, for the names and numbers that texts are
/// filled with: brackets and quotation marks run as the line does, and so does a number that a space parts from the Latin letters before
/// it.
/// </summary>
internal static class Bidi
{
    private enum Kind : byte { Left, Right, Number, ArabicNumber, Unit, Sign, Separator, Mark, Bracket, Neutral }

    public static bool IsRightToLeft(char c) =>
        c is >= '\u0590' and <= '\u08FF' or >= '\uFB1D' and <= '\uFDFF' or >= '\uFE70' and <= '\uFEFC' or '\u200F';

    /// <summary>A line without any such letter, such as a time or a foreign name, runs from left to right in every language.</summary>
    public static bool HasRightToLeft(string text) =>
        text.AsSpan().ContainsAnyInRange('\u0590', '\u08FF') || text.AsSpan().ContainsAnyInRange('\uFB1D', '\uFDFF')
        || text.AsSpan().ContainsAnyInRange('\uFE70', '\uFEFC');

    /// <summary>None when all runs from left to right.</summary>
    public static byte[]? Levels(string text, bool rightToLeft)
    {
        if (!rightToLeft && !HasRightToLeft(text)) return null;
        var kinds = new Kind[text.Length];
        var start = rightToLeft ? Kind.Right : Kind.Left;
        for (var i = 0; i < text.Length; i++) kinds[i] = KindOf(text[i]) is var kind && kind == Kind.Bracket ? start : kind;
        ResolveNumbers(text, kinds, start);

        var levels = new byte[text.Length];
        for (var i = 0; i < text.Length;)
        {
            if (kinds[i] != Kind.Neutral)
            {
                levels[i] = kinds[i] switch
                {
                    Kind.Left => (byte)(rightToLeft ? 2 : 0),
                    Kind.Right => 1,
                    _ => 2,
                };
                i++;
                continue;
            }
            // What stands between two letters of one direction takes it, anything else that of the line. Numbers count as right to left.
            var end = i;
            while (end < text.Length && kinds[end] == Kind.Neutral) end++;
            var before = i == 0 ? start : Side(kinds[i - 1]);
            var after = end == text.Length ? start : Side(kinds[end]);
            var side = before == after ? before : start;
            for (; i < end; i++) levels[i] = side == Kind.Right ? (byte)1 : (byte)(rightToLeft ? 2 : 0);
        }
        return levels;
    }

    private static Kind Side(Kind kind) => kind == Kind.Left ? Kind.Left : Kind.Right;

    /// <summary>Every mark, separator, sign and unit becomes part of what it belongs to, or neutral.</summary>
    private static void ResolveNumbers(string text, Kind[] kinds, Kind start)
    {
        for (var i = 0; i < kinds.Length; i++)
            if (kinds[i] == Kind.Mark) kinds[i] = i == 0 ? Kind.Neutral : kinds[i - 1];
        for (var i = 0; i < kinds.Length; i++)
            if (kinds[i] == Kind.Separator) kinds[i] = IsInsideNumber(kinds, i) ? kinds[i - 1] : Kind.Neutral;
            else if (kinds[i] == Kind.Sign) kinds[i] = IsSignOfNumber(text, kinds, i) ? Kind.Number : Kind.Neutral;
            else if (kinds[i] == Kind.Unit) i = ResolveUnits(kinds, i);
        RunWithLetters(text, kinds, start);
    }

    private static bool IsInsideNumber(Kind[] kinds, int at) => at > 0 && at + 1 < kinds.Length
        && kinds[at - 1] is Kind.Number or Kind.ArabicNumber && kinds[at + 1] == kinds[at - 1];

    /// <summary>A hyphen behind a number is none: it joins the word that follows.</summary>
    private static bool IsSignOfNumber(string text, Kind[] kinds, int at) =>
        at + 1 < kinds.Length && kinds[at + 1] == Kind.Number && (at == 0 || !char.IsLetterOrDigit(text[at - 1]));

    /// <summary>All that stand together belong to a number on either side. Returns the last of them.</summary>
    private static int ResolveUnits(Kind[] kinds, int first)
    {
        var end = first;
        while (end < kinds.Length && kinds[end] == Kind.Unit) end++;
        var joins = first > 0 && kinds[first - 1] == Kind.Number || end < kinds.Length && kinds[end] == Kind.Number;
        kinds.AsSpan(first..end).Fill(joins ? Kind.Number : Kind.Neutral);
        return end - 1;
    }

    /// <summary>Numbers after Latin letters run with these.</summary>
    private static void RunWithLetters(string text, Kind[] kinds, Kind start)
    {
        var last = start;
        for (var i = 0; i < kinds.Length; i++)
            if (kinds[i] is Kind.Left or Kind.Right) last = kinds[i];
            else if (start == Kind.Right && char.IsWhiteSpace(text[i])) last = Kind.Right;
            else if (kinds[i] == Kind.Number && last == Kind.Left) kinds[i] = Kind.Left;
    }

    private static Kind KindOf(char c) => c switch
    {
        >= '0' and <= '9' => Kind.Number,
        >= '\u0660' and <= '\u0669' or >= '\u06F0' and <= '\u06F9' => Kind.ArabicNumber,
        '%' or '#' or '$' or '€' or '₩' or '¥' or '°' => Kind.Unit,
        '+' or '-' or '×' => Kind.Sign,
        '(' or ')' or '[' or ']' or '«' or '»' => Kind.Bracket,
        '.' or ',' or ':' or '/' => Kind.Separator,
        _ when char.GetUnicodeCategory(c) is UnicodeCategory.NonSpacingMark or UnicodeCategory.Format => Kind.Mark,
        _ when char.IsLetter(c) || char.IsSurrogate(c) => IsRightToLeft(c) ? Kind.Right : Kind.Left,
        _ => Kind.Neutral,
    };
}
