using System.Globalization;

namespace Engine;

/// <summary>
/// Word wrapping, where a line may end: Chinese and Japanese between letters, others at spaces. Thai has spaces without width between its
/// words; a text without them, as players write, breaks between letters. A number keeps its unit, as in "6 s".
/// </summary>
internal static class LineBreaks
{
    /// <summary>The space without width.</summary>
    public const char WordEnd = '\u200B';

    private const string CannotStart = "!%),.:;?]}…”、。，．・：；？！ー」』】〕）］｝〉》ぁぃぅぇぉっゃゅょゎァィゥェォッャュョヮヵヶ々ゝゞฯๆ";
    private const string CannotEnd = "([{“「『【〔（［｛〈《$¥₩";

    /// <summary>Between the letter at <paramref name="at"/> and the one before.</summary>
    public static bool Allowed(string text, int at)
    {
        char before = text[at - 1], after = text[at];
        if (before is ' ' or '\t' or '\u3000' or WordEnd) return after is not (' ' or '\t' or '\u3000' or 'ๆ') && !IsUnit(text, at);
        if (after is ' ' or '\t' or '\u3000' || !IsWhole(text, at) || CannotEnd.Contains(before) || CannotStart.Contains(after))
            return false;
        if (IsThai(before) && IsThai(after)) return !IsThaiLead(before) && !IsThaiTail(after) && !text.Contains(WordEnd);
        return IsIdeograph(before) || IsIdeograph(after);
    }

    /// <summary>
    /// True where a Japanese line may end but had better not: in the middle of a word, or before its endings. A phrase begins with anything
    /// but hiragana, and after a sign, after を, or after the particle of a word in katakana.
    /// </summary>
    public static bool IsWithinPhrase(string text, int at)
    {
        char before = text[at - 1], after = text[at];
        if (!char.IsLetterOrDigit(before) || !char.IsLetterOrDigit(after) || !text.AsSpan().ContainsAnyInRange('ぁ', 'ヺ')) return false;
        if (!IsHiragana(after)) return !IsHiragana(before) || before is 'お' or 'ご';
        return before != 'を' && !(at > 1 && text[at - 2] is >= 'ァ' and <= 'ー' && "がはにでとも".Contains(before) && !"はもの".Contains(after));
    }

    /// <summary>False inside a letter that is written with several characters.</summary>
    public static bool IsWhole(string text, int at) => !char.IsLowSurrogate(text[at])
        && text[at] is not ('\u200D' or '\u2060') && text[at - 1] is not ('\u200D' or '\u2060')
        && char.GetUnicodeCategory(text[at])
            is not (UnicodeCategory.NonSpacingMark or UnicodeCategory.SpacingCombiningMark or UnicodeCategory.EnclosingMark);

    private static bool IsUnit(string text, int at) =>
        at > 1 && char.IsAsciiDigit(text[at - 2]) && text[at] is ('s' or 'h' or 'd')
            && (at + 1 == text.Length || !char.IsLetter(text[at + 1]));

    private static bool IsHiragana(char c) => c is >= 'ぁ' and <= 'ゟ';
    private static bool IsThai(char c) => c is >= '\u0E00' and <= '\u0E7F';
    private static bool IsThaiLead(char c) => c is >= 'เ' and <= 'ไ';
    private static bool IsThaiTail(char c) => c is 'ะ' or 'า' or 'ำ' or 'ๅ';

    /// <summary>Chinese characters, kana and wide signs; not Hangul, which breaks at spaces.</summary>
    public static bool IsIdeograph(char c) =>
        c is >= '\u2E80' and <= '\u312F' or >= '\u31A0' and <= '\u9FFF' or >= '\uF900' and <= '\uFAFF' or >= '\uFF00' and <= '\uFFEF'
            || char.IsSurrogate(c);
}
