namespace Game.Lobby;

/// <summary>The words of <see cref="l_Prohibited"/>.</summary>
public sealed class WordFilter(IReadOnlyList<l_Prohibited> rows)
{
    private const int InNames = 1, InChat = 2, InBoth = 3;

    private readonly HashSet<string> nameWords = [.. Words(rows, InNames)];
    /// <summary>Longest first: a word inside another must not keep that one from being found.</summary>
    private readonly string[] chatWords = [.. Words(rows, InChat).OrderByDescending(word => word.Length)];

    /// <summary>Only the whole name counts.</summary>
    public bool Forbids(string name) => nameWords.Contains(name.ToLowerInvariant());

    /// <summary>A star for each letter of a banned word, and for the gaps that were meant to hide it.</summary>
    public string Mask(string text)
    {
        var joined = text.ToLowerInvariant().Replace(" ", "").Replace("&", "");
        char[]? letters = null;
        foreach (var word in chatWords)
            if (joined.Contains(word, StringComparison.Ordinal)) Mask(letters ??= text.ToCharArray(), word);
        return letters is null ? text : new(letters);
    }

    /// <summary>A letter that breaks a match does not begin the next one.</summary>
    private static void Mask(Span<char> text, string word)
    {
        var (start, matched) = (0, 0);
        for (var i = 0; i < text.Length; i++)
        {
            if (char.ToLowerInvariant(text[i]) == word[matched])
            {
                if (matched++ == 0) start = i;
                if (matched < word.Length) continue;
                text[start..(i + 1)].Fill('*');
                matched = 0;
            }
            else if (text[i] is not (' ' or '&')) matched = 0;
        }
    }

    private static IEnumerable<string> Words(IEnumerable<l_Prohibited> rows, int place) => rows
        .Where(row => row.Filter == place || row.Filter == InBoth)
        .Select(row => System.Net.WebUtility.UrlDecode(row.Text.ToLowerInvariant()).Trim())
        .Where(word => word != "")
        .Distinct();
}
