using System.Text.RegularExpressions;

namespace Generator;

/// <summary>One column: the header of the table text and where the row keeps the value.</summary>
public sealed record TableColumn(string Type, string Header, string? List, int Place, string? KeptIn, string? Reference, bool KoreanOnly,
    bool MayBeMissing)
{
    /// <summary>The property is named like the header, beginning with a capital.</summary>
    public string Name => char.ToUpperInvariant(Header[0]) + Header[1..];
}

/// <summary>
/// One rule table, or one kind of texts with a table for each language. The rows of a table that joins another one are
/// rows of that one too: they share its ids.
/// </summary>
public sealed record TableDefinition(string Name, string[] Languages, bool HasDictionary, string? Joins)
{
    private static readonly string[] AllLanguages = ["CN", "En", "Ja", "Ko", "TW", "Th", "UG", "Vi"];

    private static readonly Regex ColumnForm = new("""
        ^(?<korean>\+)?
        (?<stem>[A-Za-z_]\w*?)
        (?:(?<from>\d+)\.\.(?<to>\d+)|\[(?<from>\d+)(?:\.\.(?<to>\d+))?(?<list>\]))?
        (?<missing>\?)?
        (?:=(?<kept>[^>]+))?
        (?:>(?<reference>\S+))?$
        """, RegexOptions.IgnorePatternWhitespace);

    public List<TableColumn> Columns { get; } = [];

    public bool IsTexts => Languages.Length > 0;

    public TableColumn Key => Columns[0];

    /// <summary>The classes and table texts that come of this definition.</summary>
    public IEnumerable<string> Tables => IsTexts ? Languages.Select(language => $"l_{Name}{language}") : [Name];

    /// <summary>The columns of one table; those for the translators' eyes stand in the Korean one only.</summary>
    public IEnumerable<TableColumn> ColumnsOf(string table) =>
        Columns.Where(column => !column.KoreanOnly || table.EndsWith("Ko") || table.EndsWith("Kr"));

    /// <summary>Reads a definition file. The form is told at the top of src/Rules/Tables/Items.tables.</summary>
    public static List<TableDefinition> Read(string[] lines)
    {
        var tables = new List<TableDefinition>();
        for (var i = 0; i < lines.Length; i++)
        {
            var words = lines[i].Split(' ', StringSplitOptions.RemoveEmptyEntries);
            if (words.Length == 0 || words[0].StartsWith('#')) continue;
            if (!char.IsWhiteSpace(lines[i][0])) tables.Add(ReadHead(words));
            else if (tables.Count == 0) throw new DefinitionFault(i + 1, "a column stands before the first table");
            else foreach (var word in words.Skip(1)) tables[^1].Columns.AddRange(ReadColumn(words[0], word, i + 1));
        }
        return tables;
    }

    private static TableDefinition ReadHead(string[] words)
    {
        string[]? After(string word) =>
            Array.IndexOf(words, word) is var at and >= 0
                ? [.. words.Skip(at + 1).TakeWhile(next => next is not ("in" or "with" or "joins"))]
                : null;

        return words[0] == "texts"
            ? new(words[1], After("in") ?? AllLanguages, After("with") is ["DicTable"], null)
            : new(words[0], [], false, After("joins")?.Single());
    }

    private static IEnumerable<TableColumn> ReadColumn(string type, string word, int line)
    {
        var form = ColumnForm.Match(word);
        if (!form.Success) throw new DefinitionFault(line, $"'{word}' is no column");
        string? Part(string name) => form.Groups[name].Success ? form.Groups[name].Value : null;

        var stem = Part("stem")!;
        var first = Part("from") is { } from ? int.Parse(from) : 0;
        for (var number = first; number <= int.Parse(Part("to") ?? $"{first}"); number++)
            yield return new TableColumn(type, first == 0 ? stem : $"{stem}{number}", Part("list") is null ? null : stem, number,
                Part("kept"), Part("reference"), Part("korean") is not null, Part("missing") is not null);
    }
}
