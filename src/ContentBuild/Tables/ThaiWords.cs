using System.Text;
using System.Text.RegularExpressions;
using Engine;

namespace ContentBuild.Tables;

/// <summary>
/// Thai has no spaces between words, and may break a line only there. The words of our texts stand in texts/Th/words.list and its parts
/// (words.Chapter3.list), one a line; a space without width is put between them, where the engine breaks lines.
/// </summary>
internal sealed partial class ThaiWords
{
    private const int UnknownLetter = 8;

    private readonly HashSet<string> words;
    private readonly int longest;
    private readonly Report report;

    public ThaiWords(string content, Report report)
    {
        words = [.. SourceFile.Files(Path.Combine(content, "texts", "Th")).Where(file => file.EndsWith(".list"))
            .SelectMany(File.ReadLines).Select(line => line.Trim())];
        longest = words.Select(word => word.Length).DefaultIfEmpty().Max();
        this.report = report;
    }

    public string Part(string text) => words.Count == 0 ? text : Run().Replace(text, run => Split(run.Value));

    /// <summary>The fewest words that make up the run; letters that no word covers count more than any word.</summary>
    private string Split(string run)
    {
        var cost = new int[run.Length + 1];
        var start = new int[run.Length + 1];
        for (var end = 1; end <= run.Length; end++)
        {
            (cost[end], start[end]) = (cost[end - 1] + UnknownLetter, end - 1);
            for (var from = Math.Max(0, end - longest); from < end; from++)
                if (cost[from] + 1 < cost[end] && words.Contains(run[from..end])) (cost[end], start[end]) = (cost[from] + 1, from);
        }

        var pieces = new List<string>();
        for (var end = run.Length; end > 0; end = start[end]) pieces.Insert(0, run[start[end]..end]);
        if (!pieces.TrueForAll(words.Contains)) report.Missing($"texts/Th/words.list: lacks a word of {string.Join(' ', pieces)}");

        var result = new StringBuilder(pieces[0]);
        for (var i = 1; i < pieces.Count; i++)
        {
            // Beside letters that are no known word nobody can tell where one ends.
            if (words.Contains(pieces[i - 1]) && words.Contains(pieces[i])) result.Append(LineBreaks.WordEnd);
            result.Append(pieces[i]);
        }
        return result.ToString();
    }

    /// <summary>Digits and the signs for "again" and "and so on" belong to the word before them.</summary>
    [GeneratedRegex("[\u0E01-\u0E2E\u0E30-\u0E3A\u0E40-\u0E45\u0E47-\u0E4E]+")]
    private static partial Regex Run();
}
