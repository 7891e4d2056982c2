using System.Text.RegularExpressions;
using Generator;

namespace ContentBuild.Tables;

/// <summary>
/// content/texts/Chapter3.txt, its parts (Chapter3.Beasts.txt) and their translations: the texts of a chapter together, whatever their
/// kind. The kind stands before the id, as in "StageMessage 21.Scenario"; else it is written as <see cref="TextSheets"/> tells.
/// </summary>
internal sealed partial class ChapterTexts
{
    private readonly ILookup<string, SheetLine> lines;

    public ChapterTexts(string content, Report report) =>
        lines = SourceFile.Files(Path.Combine(content, "texts")).Where(file => file.EndsWith(".txt") && IsOne(Path.GetFileName(file).Split('.')[0]))
            .SelectMany(file => new Sheet(content, file, '|', TextSheets.IsLanguageOrId, report).Lines)
            .ToLookup(line => line.Cells[0].Split(' ')[0]);

    public static bool IsOne(string name) => Name().IsMatch(name);

    public IEnumerable<SheetLine> Of(string kind) =>
        lines[kind].Select(line => line with { Cells = [line.Cells[0][kind.Length..].TrimStart(), .. line.Cells[1..]] });

    public void CheckKinds(IEnumerable<TableDefinition> definitions)
    {
        var kinds = definitions.Where(definition => definition.IsTexts).Select(definition => definition.Name).ToHashSet();
        foreach (var line in lines.Where(of => !kinds.Contains(of.Key)).SelectMany(of => of)) line.Fault("begins with no kind of texts");
    }

    [GeneratedRegex(@"^Chapter\d+$")]
    private static partial Regex Name();
}
