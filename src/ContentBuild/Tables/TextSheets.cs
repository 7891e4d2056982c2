using Generator;

namespace ContentBuild.Tables;

/// <summary>
/// content/texts/Kind.txt: cells parted by |, one line a text, one column a language. "12" is the first text of id 12 and
/// "12.Desc" its text Desc. A language without a text shows the English one.
/// </summary>
internal static class TextSheets
{
    private static readonly string[] Languages = ["Id", "En", "Ko", "Ja", "CN", "TW", "Th", "UG", "Vi"];

    public static bool HasColumn(TableDefinition kind, string name) =>
        Languages.Contains(name) || kind.Columns.Any(column => column.KoreanOnly && column.Header == name);

    /// <param name="tables">The tables of the kind, one for each language.</param>
    public static void Read(IEnumerable<SheetLine> lines, TableDefinition kind, List<SourceTable> tables)
    {
        var texts = kind.Columns.Where(column => column != kind.Key && !column.KoreanOnly).Select(column => column.Header).ToList();
        var rows = new Dictionary<int, Dictionary<string, SheetLine>>();
        foreach (var line in lines)
        {
            var (before, text) = line.Cells[0].Split('.') is [var first, var second] ? (first, second) : (line.Cells[0], texts[0]);
            if (!int.TryParse(before, out var id)) line.Fault($"'{before}' is no id");
            else if (!texts.Contains(text)) line.Fault($"{kind.Name} has no text '{text}'");
            else if (line.Cells.Length > line.Sheet.Names.Length) line.Fault($"{line.Cells.Length} cells for {line.Sheet.Names.Length} columns");
            else if (line["En"].Length == 0) line.Fault("has no English text");
            else
            {
                if (line["Ko"].Length == 0) line.Sheet.Report.Missing($"{line.Sheet.File}({line.Number}): has no Korean text");
                if (!rows.TryGetValue(id, out var row)) rows[id] = row = [];
                if (!row.TryAdd(text, line)) line.Fault($"{id}.{text} stands in line {row[text].Number} already");
            }
        }

        foreach (var table in tables)
        {
            foreach (var (id, row) in rows)
                table.Rows.Add(new SourceRow(row.Values.First(), Array.ConvertAll(table.Columns, column => Cell(table, column, id, row))));
            if (kind.Name == "EventUiMessage") FillGaps(table.Rows);
        }
    }

    /// <summary>The game looks for no more event texts than there are rows, so a number without a text gets one: itself.</summary>
    private static void FillGaps(List<SourceRow> rows)
    {
        for (var i = 0; i < rows.Count; i++)
            if (int.Parse(rows[i].Cells[0]) > i + 1) rows.Insert(i, rows[i] with { Cells = [$"{i + 1}", $"{i + 1}"] });
    }

    private static string Cell(SourceTable table, TableColumn column, int id, Dictionary<string, SheetLine> row)
    {
        if (column == table.Definition.Key) return id.ToString();
        if (column.KoreanOnly)
            return row.Values.Select(line => line[column.Header]).FirstOrDefault(cell => cell.Length > 0, column.Type == "text" ? "" : "0");
        if (!row.TryGetValue(column.Header, out var text)) return "";
        var own = text[table.Name.EndsWith("Kr") ? "Ko" : table.Name[^2..]];
        return (own.Length > 0 ? own : text["En"]).Replace(",", "{comma}");
    }
}
