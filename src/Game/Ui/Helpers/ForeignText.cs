namespace Game.Ui;

/// <summary>What other people wrote, made fit for a label: it stays in its place and cannot colour or turn what stands around it.</summary>
public static class ForeignText
{
    /// <summary>A label takes these two signs for a line break, unless a joiner without width stands between them.</summary>
    private const string TypedBreak = @"\n", HarmlessBreak = "\\\u2060n";

    /// <summary>A name, or a line of talk.</summary>
    public static string Line(string? text, int longest = 24) => Page(text, 1, longest);

    /// <summary>Breaks beyond so many lines become spaces; what is too long ends in dots.</summary>
    public static string Page(string? text, int lines, int longest) =>
        Markup.Neutral(Plain(text, lines, longest)).Replace(TypedBreak, HarmlessBreak);

    /// <summary>Like <see cref="Page"/>, for an input field or a request, where colour marks mean nothing anyway.</summary>
    public static string Plain(string? text, int lines, int longest)
    {
        text ??= "";
        if (text.Length > longest) text = text[..(longest - (char.IsHighSurrogate(text[longest - 2]) ? 2 : 1))] + "…";
        var parts = string.Concat(text.ReplaceLineEndings("\n").Where(IsHarmless)).Split('\n', lines);
        return string.Join('\n', parts.Select(part => part.Replace('\n', ' ')));
    }

    private static bool IsHarmless(char letter) => letter == '\n' || !(char.IsControl(letter) || TurnsDirection(letter));

    private static bool TurnsDirection(char letter) =>
        letter is '\u061C' or '\u200E' or '\u200F' or (>= '\u202A' and <= '\u202E') or (>= '\u2066' and <= '\u2069');
}
