using Generator;

namespace ContentBuild.Tables;

/// <summary>
/// content/texts/Kind.txt: cells parted by |, one line a text, with its English and Korean. "12" is the first text of id 12 and "12.Desc"
/// its text Desc; "12-15" is that of four ids. The other languages have a folder each, texts/Th/Kind.txt with the columns Id and Th.
/// </summary>
internal static class TextSheets
{
    private const string Original = "En";
    private static readonly string[] Languages = [Original, "Ko", "Ja", "CN", "TW", "Th", "UG", "Vi"];

    public static bool IsLanguageOrId(string name) => name == "Id" || Languages.Contains(name);

    public static bool HasColumn(TableDefinition kind, string name) =>
        IsLanguageOrId(name) || kind.Columns.Any(column => column.KoreanOnly && column.Header == name);

    /// <param name="tables">The tables of the kind, one for each language.</param>
    public static void Read(IEnumerable<SheetLine> lines, TableDefinition kind, List<SourceTable> tables, ThaiWords thai)
    {
        var rows = new Dictionary<int, Dictionary<string, Text>>();
        // The originals come first: a translation only adds to them.
        foreach (var line in lines.OrderBy(IsTranslation))
            if (Place(line, kind) is var (first, last, name))
                for (var id = first; id <= last; id++) Add(line, rows, id, name);

        foreach (var table in tables)
        {
            var language = table.Name.EndsWith("Kr") ? "Ko" : table.Name[^2..];
            foreach (var (id, row) in rows)
            {
                foreach (var text in row.Values.Where(text => text.In(language) is null && text.IsWantedIn(language)))
                    text.Line.Missing($"has no text in {language}");
                var cells = Array.ConvertAll(table.Columns, column => Cell(table, column, id, row, language));
                // Names are typed in and compared, so they hold nothing that cannot be seen.
                if (language == "Th" && !kind.Name.EndsWith('_')) cells = Array.ConvertAll(cells, thai.Part);
                var line = row.Values.Select(text => text.In(language)).FirstOrDefault(own => own is not null) ?? row.Values.First().Line;
                table.Rows.Add(new SourceRow(line, cells));
            }
            if (kind.Name == "EventUiMessage") FillGaps(table.Rows);
        }
    }

    private static bool IsTranslation(SheetLine line) => !line.Sheet.Names.Contains(Original);

    /// <summary>The ids and the name of a line's text; none when it names nothing.</summary>
    private static (int First, int Last, string Name)? Place(SheetLine line, TableDefinition kind)
    {
        var names = kind.Columns.Where(column => column != kind.Key && !column.KoreanOnly).Select(column => column.Header).ToList();
        var (before, name) = line.Cells[0].Split('.') is [var first, var second] ? (first, second) : (line.Cells[0], names[0]);
        var ids = before.Split('-');
        if (!int.TryParse(ids[0], out var from) | !int.TryParse(ids[^1], out var to) || ids.Length > 2 || to < from)
            line.Fault($"'{before}' is no id");
        else if (!names.Contains(name)) line.Fault($"{kind.Name} has no text '{name}'");
        else if (line.Cells.Length > line.Sheet.Names.Length)
            line.Fault($"{line.Cells.Length} cells for {line.Sheet.Names.Length} columns");
        else return (from, to, name);
        return null;
    }

    private static void Add(SheetLine line, Dictionary<int, Dictionary<string, Text>> rows, int id, string name)
    {
        var text = rows.GetValueOrDefault(id)?.GetValueOrDefault(name);
        if (IsTranslation(line))
        {
            if (text is null) line.Fault("there is no such text in English");
            else text.Translate(line);
        }
        else if (line[Original].Length == 0) line.Fault("has no English text");
        else if (text is not null) line.Fault($"{id}.{name} stands in line {text.Line.Number} already");
        else
        {
            if (!rows.TryGetValue(id, out var row)) rows[id] = row = [];
            row[name] = new Text(line);
        }
    }

    /// <summary>The game looks for no more event texts than there are rows, so a number without a text gets one: itself.</summary>
    private static void FillGaps(List<SourceRow> rows)
    {
        for (var i = 0; i < rows.Count; i++)
            if (int.Parse(rows[i].Cells[0]) > i + 1) rows.Insert(i, rows[i] with { Cells = [$"{i + 1}", $"{i + 1}"] });
    }

    private static string Cell(SourceTable table, TableColumn column, int id, Dictionary<string, Text> row, string language)
    {
        if (column == table.Definition.Key) return id.ToString();
        if (column.KoreanOnly)
            return row.Values.Select(text => text.Line[column.Header])
                .FirstOrDefault(cell => cell.Length > 0, column.Type == "text" ? "" : "0");
        if (!row.TryGetValue(column.Header, out var text)) return "";
        return (text.In(language)?[language] ?? text.Line[Original]).Replace(",", "{comma}");
    }

    /// <summary>One text with its translations.</summary>
    private sealed class Text(SheetLine line)
    {
        private readonly Dictionary<string, SheetLine> translations = [];

        public SheetLine Line => line;

        /// <summary>The line where its words in a language stand.</summary>
        public SheetLine? In(string language) => translations.GetValueOrDefault(language) ?? (line[language].Length > 0 ? line : null);

        /// <summary>A language that nobody has begun shows the English texts. In one that was begun, they are listed as missing.</summary>
        public bool IsWantedIn(string language) =>
            line.Sheet.Names.Contains(language) || Directory.Exists(Path.Combine(line.Sheet.Content, "texts", language));

        public void Translate(SheetLine translation)
        {
            foreach (var language in translation.Sheet.Names.Where(name => Languages.Contains(name) && translation[name].Length > 0))
                if (In(language) is { } other) translation.Fault($"stands in {other.Sheet.File}({other.Number}) already");
                else translations[language] = translation;
        }
    }
}
